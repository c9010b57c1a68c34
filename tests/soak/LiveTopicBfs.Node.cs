using System.Text;

namespace Marrowick.Soak;

public static partial class LiveTopicBfs
{
    /// <param name="Number">Number of its place on the board, from 1.</param>
    readonly record struct TopicDock(string Topic, int Remaining, bool IsUnderIce, int Number);

    readonly record struct Card(int Id, DataImportLevel Data, bool IsOpen)
    {
        public string Topic => Data.SelectedTopic!;
        public bool IsTitle => Data.StateCard == StateCard.Icon;
    }

    /// <summary>A position in the search. The last card of each list is the free one.</summary>
    sealed class Node
    {
        readonly List<Card>[] m_Docks;

        /// <summary>True for open piles, whose cards go one by one. Nothing can be laid there until they are empty.</summary>
        readonly bool[] m_IsStack;
        readonly List<Card> m_Stock;
        readonly List<Card> m_Waste;
        readonly TopicDock[] m_Topics;
        readonly Node? m_Parent;
        readonly string m_Action = "";

        public Node(CurrenStateGame board)
        {
            var id = 0;
            m_Docks = [.. board.ListStateCardInDock.Select(dock => dock.ListCardInDock.ConvertAll(card => new Card(id++, card.Data!, card.Open)))];
            m_IsStack = [.. board.ListStateCardInDock.Select(dock => dock.StackCard)];
            m_Stock = [.. Enumerable.Reverse(board.ListCardInPack).Select(card => new Card(id++, card, false))];
            m_Waste = [.. board.ListDataWait.Concat(board.ListDataInDockPack).Select(card => new Card(id++, card, true))];
            m_Topics = [.. SavedBoardCheck.TopicDocks(board)
                .Select((dock, i) =>
                    new TopicDock(dock.TopicIndock?.TopicName ?? "", dock.MaxNumberTopic - dock.CurrenNamberTopic, dock.LockGlass, i + 1))
                .Where(dock => dock.Topic != "")];
        }

        Node(Node parent, string action)
        {
            m_Parent = parent;
            m_Action = action;
            Depth = parent.Depth + 1;
            m_Docks = Array.ConvertAll(parent.m_Docks, cards => cards[..]);
            m_IsStack = [.. parent.m_IsStack];
            m_Stock = parent.m_Stock[..];
            m_Waste = parent.m_Waste[..];
            m_Topics = [.. parent.m_Topics];
        }

        public int Depth { get; }

        /// <summary>Returns all moves from the board to this position.</summary>
        public IEnumerable<string> Steps() => m_Parent == null ? [] : m_Parent.Steps().Append(m_Action);

        /// <summary>Returns a title card that can be taken and whose topic isn't open yet, or null.</summary>
        public DataImportLevel? FindAccessibleTopic()
        {
            foreach (var cards in m_Docks.Append(m_Waste))
                if (cards is [.., { IsOpen: true, IsTitle: true } top] && !Array.Exists(m_Topics, dock => dock.Topic == top.Topic)) return top.Data;
            return null;
        }

        /// <summary>Returns each position that a single move leads to.</summary>
        public IEnumerable<Node> Expand(bool allowEmpty)
        {
            for (var from = 0; from <= m_Docks.Length; from++)
            {
                var isRow = from == m_Docks.Length;
                var cards = isRow ? m_Waste : m_Docks[from];
                var run = isRow || m_IsStack[from] ? cards.TakeLast(1).ToList() : Run(cards);
                if (run.Count == 0) continue;
                var what = isRow ? "Move rolled card" : $"Move stack: Dock {from + 1}";
                for (var to = 0; to < m_Topics.Length; to++)
                {
                    var dock = m_Topics[to];
                    if (run.Count > dock.Remaining || dock.IsUnderIce && !isRow || run.Exists(card => card.IsTitle || card.Topic != dock.Topic)) continue;
                    var next = Take(from, run.Count, $"{what} -> Topic Dock {dock.Number}");
                    next.m_Topics[to] = dock with { Remaining = dock.Remaining - run.Count };
                    yield return next;
                }
                for (var to = 0; to < m_Docks.Length; to++)
                {
                    if (to == from || m_IsStack[to]) continue;
                    var fits = m_Docks[to] is [.., var top]
                        ? top is { IsOpen: true, IsTitle: false } && top.Topic == run[0].Topic : allowEmpty;
                    if (!fits) continue;
                    var next = Take(from, run.Count, $"{what} -> Dock {to + 1}");
                    next.m_Docks[to].AddRange(run);
                    yield return next;
                }
            }
            if (m_Stock.Count == 0) yield break;
            var drawn = new Node(this, "Roll Pack");
            drawn.m_Waste.Add(m_Stock[^1] with { IsOpen = true });
            drawn.m_Stock.RemoveAt(m_Stock.Count - 1);
            yield return drawn;
        }

        /// <summary>Returns the open cards of one topic that move together. A title card can only be the last of them.</summary>
        static List<Card> Run(List<Card> cards)
        {
            var start = cards.Count - 1;
            while (start > 0 && cards[start - 1] is { IsOpen: true, IsTitle: false } below && below.Topic == cards[^1].Topic) start--;
            return cards.Count > 0 ? cards[start..] : [];
        }

        /// <summary>Returns the position without the last cards of a dock or of the ready row. The card below them is open then.</summary>
        Node Take(int from, int count, string action)
        {
            var next = new Node(this, action);
            var cards = from == m_Docks.Length ? next.m_Waste : next.m_Docks[from];
            cards.RemoveRange(cards.Count - count, count);
            if (cards.Count > 0) cards[^1] = cards[^1] with { IsOpen = true };
            else if (from < m_Docks.Length) next.m_IsStack[from] = false;
            return next;
        }

        /// <summary>Returns a text that is equal for positions with the same cards in the same places.</summary>
        public string Key()
        {
            var key = new StringBuilder();
            foreach (var cards in m_Docks.Append(m_Stock).Append(m_Waste))
            {
                foreach (var card in cards) key.Append((char)(2 * card.Id + (card.IsOpen ? 2 : 1)));
                key.Append('\0');
            }
            foreach (var isStack in m_IsStack) key.Append(isStack ? '1' : '0');
            foreach (var dock in m_Topics) key.Append((char)dock.Remaining);
            return key.ToString();
        }
    }
}
