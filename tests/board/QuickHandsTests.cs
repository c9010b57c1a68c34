/*
 * Plays 25 seeded random games for each pause length on one fixed board, starting new moves while
 * earlier animations may still run. TryMove draws, or picks a card and drops it, through the
 * board's Hand. The world then advances a little, each tenth turn is followed by an undo, and
 * CheckBooks compares the lists, nodes and counters. When the topics or the turns run out, the
 * board gets six seconds to settle, after which it must either show the win screen or be fully
 * playable again.
 */
namespace Marrowick.Tests;

/// <summary>Simulates a player who never waits for an animation.</summary>
public class QuickHandsTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(.05f)]
    [InlineData(.3f)]
    public void NothingIsLostOrStuck(float pause)
    {
        Parallel.For(0, 25, seed =>
        {
            var board = new TestBoard("#A1 #B1 #C1 A2 A3|#B2 #A4 #C2 #D1 B3|#D2 #D3 #D4 C:5|#B4 #B5 D5", "A:5 A5||", "C3",
                pile: "B:5 D:5 J C4 C5", steps: 400);
            var chance = new Xorshift();
            chance.Seed(seed);
            for (var move = 0; move < 150 && board.Level.Counts.NumberTopic > 0; move++)
            {
                TryMove(board, chance);
                // The step is drawn between 0 and twice the pause, so .3 gives up to .6 seconds;
                // with 0 no time passes between moves.
                board.World.Step(chance.Float(0, 2 * pause));
                // Runs before the check, so the books are also compared straight after an undo,
                // while its animation has had no time yet.
                if (move % 10 == 0) board.Undo();
                CheckBooks(board, $"seed {seed}, move {move}");
            }
            board.World.Run(6);
            if (board.Level.Counts.NumberTopic > 0)
            {
                Assert.False(board.Level.BlockUndo, $"seed {seed}: undo stays blocked");
                // Both values must be the opposite of Hidden: an open card is clickable and shows
                // its face, a hidden one does neither.
                Assert.All(board.Table.ListDockUnlock.SelectMany(dock => dock.ListCard),
                    card => Assert.Equal((!card.Hidden, !card.Hidden), (card.CanClick, card.Effect.StateFace)));
            }
            else
            {
                Assert.True(UIManager.Ins.IsOpened<WinUI>(), $"seed {seed}: no win screen");
            }
        });
    }

    static void TryMove(TestBoard board, Xorshift chance)
    {
        // -2 draws or refills the pile, -1 takes the last card of the row, and 0 or more is the
        // index of a dock.
        var from = chance.Int(-2, board.Table.ListDockUnlock.Count);
        if (from == -2)
        {
            if (!board.Level.Hand.DrawCard()) board.Pack.ShuffleDeckEvent();
            return;
        }
        // The pick itself happens inside this condition. Beyond it a card is in the hand, which
        // CardSelect below relies on.
        if (from == -1 ? board.Row.CardsInRow().Count == 0 || !board.Level.Hand.PickFromRow(board.Row.CardsInRow()[^1])
            : board.Dock(from).TopCard is not { CanClick: true } || !board.Level.Hand.PickFromDock(board.Dock(from))) return;
        var docks = board.Table.ListDockUnlock.FindAll(dock => dock.CanDrop);
        var topics = board.Table.ListDockTopicUnlock.FindAll(dock => dock.CanDrop);
        var fits = topics.Find(dock => DropRule.FitsTopicDock(board.Level.Hand.CardSelect, dock));
        var topicDock = fits ?? (chance.Int(0, 9) == 0 ? chance.Of(topics) : null);
        // Both values must be read before the drop, because an accepted drop changes the board and
        // raises MoveUse.
        var (isDeadEnd, moves) = (!DropRule.IsAnyMoveLeft(), board.Level.Counts.MoveUse);
        board.Level.Hand.DropOn(topicDock ?? (Node?)chance.Of(docks));
        Assert.False(isDeadEnd && board.Level.Counts.MoveUse > moves, "whoever was told that nothing fits has found something");
    }

    /// <summary>Checks that lists and nodes agree, and that no card lies in two places.</summary>
    static void CheckBooks(TestBoard board, string when)
    {
        // Cards of the pile are missing here because they exist only as data in Pack.ListData; the
        // counts below add them.
        var all = board.Table.ListDockUnlock.SelectMany(dock => dock.ListCard)
            .Concat(board.Table.ListDockTopicUnlock.SelectMany(dock => dock.ListCardInDock))
            .Concat(board.Row.CardsInRow()).Concat(board.Row.ListCardWait).ToList();
        Assert.True(all.Count == all.Distinct().Count(), $"{when}: a card lies in two places");
        var titles = all.FindAll(card => card.StateCard == StateCard.Icon).ConvertAll(card => card.ExportData());
        // A completed topic no longer counts in NumberTopic, though its cards may still lie in the
        // dock. The test for more than 0 keeps out empty docks, where 0 equals 0.
        var full = board.Table.ListDockTopicUnlock.FindAll(dock => dock.MaxNumberTopic > 0 && dock.CurrenNamberTopic == dock.MaxNumberTopic);
        titles.RemoveAll(title => full.Exists(dock => dock.TopicIndock!.TopicName == title.SelectedTopic));
        titles.AddRange(board.Pack.ListData.FindAll(card => card.StateCard == StateCard.Icon));
        Assert.True(titles.Count == board.Level.Counts.NumberTopic, $"{when}: {titles.Count} topics, not {board.Level.Counts.NumberTopic}");
        foreach (var title in titles)
        {
            // The title B:5, for example, needs five B pictures in all, wherever they lie, on the
            // table or in the pile.
            var pictures = all.Count(card => card.StateCard == StateCard.Nomarl && card.SelectedTopic == title.SelectedTopic)
                + board.Pack.ListData.Count(card => card.StateCard == StateCard.Nomarl && card.SelectedTopic == title.SelectedTopic);
            Assert.True(pictures == title.NumberCardTopic, $"{when}: {pictures} of {title.NumberCardTopic} cards of {title.SelectedTopic}");
        }
        foreach (var dock in board.Table.ListDockUnlock)
        {
            // The comparison includes the order, so a card drawn at the wrong depth fails as well
            // as a missing one.
            var shown = dock.CardP.Children.Cast<CardControler>();
            Assert.True(dock.ListCard.SequenceEqual(shown), $"{when}: {dock.Name} lists {TestBoard.Show(dock.ListCard)}");
            Assert.True(dock.TopCard is not { Hidden: true }, $"{when}: the top of {dock.Name} is hidden");
        }
        Assert.True(board.Level.CountAnimRunning >= 0 && board.Level.Boxes.CountCheckWin >= 0, when);
    }
}
