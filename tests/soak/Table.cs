using Marrowick;

namespace Marrowick.Soak;

/// <summary>A board in numbers: fast enough to play thousands of levels.</summary>
sealed class Table
{
    readonly Random m_Random;
    readonly bool m_Ladybug;
    int m_Opened;
    int m_SinceLanding;
    bool m_Landed;

    public readonly List<Card>[] Docks;
    public readonly bool[] Stacks;
    public readonly TopicDock[] Topics;

    /// <summary>Drawn cards, the newest last and alone free.</summary>
    public readonly List<Card> Row = [];

    public readonly Queue<Card> Pile;
    public int Steps;
    public int TopicsLeft;

    /// <summary>The dock under the ladybug, or -1.</summary>
    public int Closed = -1;

    public sealed class TopicDock
    {
        public string? Topic;
        public int Needed, Collected, Ice, Next;
    }

    public Table(LevelDataBase level, Deal deal, StepFormMode? form, Random random)
    {
        m_Random = random;
        m_Ladybug = level.Haveladybug;
        Docks = [.. deal.Docks.Select(dock => dock.Select(Make).ToList())];
        Stacks = [.. level.ListDock.Take(Docks.Length).Select(dock => dock.StackCard)];
        Topics = [.. level.ListDockTopic.Select(dock => new TopicDock { Ice = dock.NumberLockGlass })];
        Pile = new Queue<Card>(deal.Pack.Select(Make));
        TopicsLeft = level.NumberTopic;
        foreach (var entry in form?.ListDataCardLockKey ?? [])
        {
            var card = Docks[entry.IndexDock][entry.IndexCard];
            (card.Mode, card.Color, card.Keys) = (entry.Mode, entry.TypeModeLockKey, entry.NumberLockKey);
        }
        for (var d = 0; d < Docks.Length; d++)
            for (var i = 0; i < Docks[d].Count; i++)
                Docks[d][i].Hidden = !Stacks[d] && (i < Docks[d].Count - 1 || Docks[d][i].Mode == TypeMode.Lock);
    }

    static Card Make(DataImportLevel data) => new()
    {
        Topic = data.SelectedTopic!,
        Kind = data.StateCard,
        Needed = data.NumberCardTopic,
        Order = !data.TopicOder ? -1 : data.StateCard == StateCard.Icon ? 0 : data.IndexOder,
    };

    /// <summary>Index of the lowest card of the run on top.</summary>
    public int RunStart(int dock)
    {
        var cards = Docks[dock];
        var i = cards.Count - 1;
        if (Stacks[dock]) return i;
        while (i > 0 && !cards[i - 1].Hidden && cards[i - 1].Topic == cards[i].Topic && !cards[i - 1].IsIcon
            && (!cards[i].IsOrdered || cards[i - 1].Order == cards[i].Order + 1)) i--;
        return i;
    }

    bool IsFree(int dock) => dock != Closed && Docks[dock].Count > 0 && !Docks[dock][^1].Hidden;

    public List<Move> Moves()
    {
        var moves = new List<Move>();
        for (var d = 0; d < Docks.Length; d++)
        {
            if (!IsFree(d)) continue;
            var start = RunStart(d);
            for (var to = 0; to < Docks.Length; to++)
                if (to != d && FitsDock(Docks[d][start], to)) moves.Add(new Move(Way.DockToDock, d, to));
            for (var t = 0; t < Topics.Length; t++)
                if (FitsTopic(Docks[d][start..], t)) moves.Add(new Move(Way.DockToTopic, d, t));
        }
        if (Row.Count > 0)
        {
            for (var to = 0; to < Docks.Length; to++)
                if (FitsDock(Row[^1], to)) moves.Add(new Move(Way.RowToDock, 0, to));
            for (var t = 0; t < Topics.Length; t++)
                if (FitsTopic([Row[^1]], t)) moves.Add(new Move(Way.RowToTopic, 0, t));
        }
        if (Pile.Count + Row.Count > 0) moves.Add(new Move(Way.Draw));
        return moves;
    }

    bool FitsDock(Card lead, int to)
    {
        if (Stacks[to] || to == Closed) return false;
        if (Docks[to].Count == 0) return true;
        var top = Docks[to][^1];
        return !top.Hidden && !top.IsIcon && top.Topic == lead.Topic && (!lead.IsOrdered || top.Order == lead.Order + 1);
    }

    bool FitsTopic(List<Card> run, int t)
    {
        var dock = Topics[t];
        if (dock.Ice > 0) return false;
        var icon = run.Find(card => card.IsIcon);
        if (icon == null ? dock.Topic != run[0].Topic : dock.Topic != null) return false;
        if (!run[0].IsOrdered) return true;
        var next = icon == null ? dock.Next : 1;
        for (var i = run.Count - 1; i >= 0; i--)
            if (!run[i].IsIcon && run[i].Order != next++) return false;
        return true;
    }

    public void Do(Move move)
    {
        if (move.Way == Way.Draw)
        {
            if (Pile.Count == 0) Recycle();
            Row.Add(Pile.Dequeue());
            Spend();
            return;
        }
        List<Card> run;
        if (move.Way is Way.RowToDock or Way.RowToTopic)
        {
            run = [Row[^1]];
            Row.RemoveAt(Row.Count - 1);
        }
        else
        {
            var start = RunStart(move.From);
            run = Docks[move.From][start..];
            Docks[move.From].RemoveRange(start, run.Count);
            Uncover(move.From);
        }
        if (move.Way is Way.DockToDock or Way.RowToDock) Docks[move.To].AddRange(run);
        else Collect(Topics[move.To], run);
        Spend();
    }

    void Recycle()
    {
        foreach (var card in Row) Pile.Enqueue(card);
        Row.Clear();
    }

    void Uncover(int dock)
    {
        if (Docks[dock].Count == 0)
        {
            Stacks[dock] = false;
            return;
        }
        var top = Docks[dock][^1];
        if (top.Mode == TypeMode.Lock) return;
        top.Hidden = false;
        if (top.Mode != TypeMode.Key) return;
        top.Mode = TypeMode.Normal;
        for (var d = 0; d < Docks.Length; d++)
            foreach (var card in Docks[d])
                if (card.Mode == TypeMode.Lock && card.Color == top.Color && --card.Keys < 1)
                {
                    card.Mode = TypeMode.Normal;
                    if (card == Docks[d][^1]) card.Hidden = false;
                }
    }

    void Collect(TopicDock dock, List<Card> run)
    {
        var pictures = run.Count(card => !card.IsIcon);
        foreach (var other in Topics) other.Ice = Math.Max(0, other.Ice - pictures);
        if (run.Find(card => card.IsIcon) is { } icon) (dock.Topic, dock.Needed, dock.Collected, dock.Next) = (icon.Topic, icon.Needed, 0, 1);
        dock.Collected += pictures;
        dock.Next += pictures;
        if (dock.Collected < dock.Needed) return;
        dock.Topic = null;
        TopicsLeft--;
    }

    void Spend()
    {
        Steps++;
        if (!m_Ladybug) return;
        if (Pile.Count + Row.Count == 0)
        {
            Closed = -1;
            return;
        }
        if (!m_Landed)
        {
            if (++m_Opened < 8) return;
            m_Landed = true;
            Land();
        }
        if (++m_SinceLanding != 4) return;
        m_SinceLanding = 0;
        Land();
    }

    void Land()
    {
        var next = m_Random.Next(Docks.Length - (Closed < 0 ? 0 : 1));
        Closed = Closed >= 0 && next >= Closed ? next + 1 : next;
    }
}
