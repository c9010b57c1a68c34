/*
 * Plays small boards in a simulated world to pin down when the ladybug closes a column, how a
 * closed column answers, and when it leaves again. Each test builds its own TestBoard, moves cards
 * through the hand or the pointer, lets time pass with World.Run, and then reads the docks of the
 * table. The tests after the first one call ExpectLadybug before the step that is to bring the
 * ladybug.
 */
namespace Marrowick.Tests;

public class LadybugTests
{
    [Fact]
    public void TheLadybugClosesDocksInTurn()
    {
        var board = new TestBoard("A1|A2", pile: "A3 A4 A5 B1 B2 B3 B4 B5 C1 C2 C3 C4 C5 D1 D2 D3");
        board.Table.BringLadybug();
        var taken = new List<int>();
        for (var i = 0; i < 16; i++)
        {
            board.Level.Hand.DrawCard();
            board.World.Run(1);
            taken.Add(board.Table.ListDockUnlock.FindIndex(dock => dock.ModPossession));
        }
        // Sixteen draws give sixteen entries, -1 while no column is closed. The eighth draw brings
        // the ladybug: three entries on one column, four on the other, two on the first again, and
        // 7 + 3 + 4 + 2 = 16.
        Assert.All(taken[..7], dock => Assert.Equal(-1, dock));
        Assert.True(taken[7] >= 0);
        var (first, next) = (taken[7], 1 - taken[7]);
        Assert.Equal([first, first, first, next, next, next, next, first, first], taken[7..]);
        var closed = board.Dock(taken[^1]);
        // PickFromDock refuses without a notice, so the tap and the drop below account for one
        // notice each.
        Assert.False(board.Level.Hand.PickFromDock(closed));
        board.World.Tap(closed.WorldPosition);
        Assert.Equal([Texts.Get("LadybugRests")], board.Notices);
        board.World.Drag(board.Dock(1 - taken[^1]).TopCard!.WorldPosition, closed.WorldPosition);
        Assert.Equal(2, board.Notices.Count);
    }

    /// <summary>Makes the ladybug come with the next move.</summary>
    static void ExpectLadybug(TestBoard board)
    {
        // The counter is put one short of the threshold, which spares the tests the idle draws
        // that the first one counts.
        board.Table.BringLadybug();
        board.Table.CountOpen = DataGameManager.Ins.NumberStepFirtLadybug - 1;
    }

    [Fact]
    public void WhoReachesForACardBeforeTheLadybugHasLandedMayHaveIt()
    {
        var board = new TestBoard("A1|A2", pile: "A3 A4");
        ExpectLadybug(board);
        board.Level.Hand.DrawCard();
        board.World.Run(.5f);
        var dock = board.Table.LastDockLadybug!;
        board.World.Pointer.Press(dock.TopCard!.WorldPosition);
        board.World.Run(.1f);
        // LastDockLadybug is read anew: as the pressed dock is free and this one is taken, the
        // ladybug must have turned to the other column.
        Assert.Equal((1, false, true), (board.Level.Hand.CardSelect.Count, dock.ModPossession, board.Table.LastDockLadybug!.ModPossession));
    }

    [Fact]
    public void WhoLaysACardDownBeforeTheLadybugHasLandedMayDoSo()
    {
        var board = new TestBoard("A1|A2", pile: "A3 A4");
        ExpectLadybug(board);
        board.Level.Hand.DrawCard();
        board.World.Run(.3f);
        // With two columns, 1 - to is the one that the ladybug isn't heading for.
        var to = board.Table.ListDockUnlock.IndexOf(board.Table.LastDockLadybug!);
        board.World.Drag(board.Dock(1 - to).TopCard!.WorldPosition, board.Dock(to).TopCard!.WorldPosition, .1f);
        Assert.Equal((2, 0), (board.Dock(to).ListCard.Count, board.Notices.Count));
    }

    [Fact]
    public void OnAnEmptyColumnTheLadybugSpeaksToo()
    {
        var board = new TestBoard("|", pile: "A3 A4");
        ExpectLadybug(board);
        board.Level.Hand.DrawCard();
        board.World.Run(2);
        // An empty column has no top card to aim at, so the dock itself is tapped.
        board.World.Tap(board.Table.LastDockLadybug!);
        Assert.Equal([Texts.Get("LadybugRests")], board.Notices);
    }

    /// <summary>A booster may take the last card that could be drawn, and no later move would make the ladybug leave.</summary>
    [Fact]
    public void TheLadybugLeavesWhenNothingIsLeftToDraw()
    {
        var board = new TestBoard("A1|A2", "A:3||", pile: "A3");
        ExpectLadybug(board);
        board.Table.Triggerladybug();
        Assert.Contains(board.Table.ListDockUnlock, dock => dock.ModPossession);
        // Emptying the pile directly stands for the booster, so no move is counted here.
        board.Pack.ListData.Clear();
        for (var move = 0; move < 2; move++) board.Level.CheckForEnd();
        Assert.DoesNotContain(board.Table.ListDockUnlock, dock => dock.ModPossession);
        Assert.True(board.Table.Ladybug!.IsWaiting);
    }

    /// <summary>The ladybug may land on a column that the current move, or its undo, is just changing.</summary>
    [Fact]
    public void UnderTheLadybugCardsLieInOnePile()
    {
        // Several seeds keep the result from resting on a single random course.
        for (var seed = 0; seed < 4; seed++)
        {
            var board = new TestBoard("A1 A2 A3 B1|A4 B2|", pile: "A:4 B:2", world: World.Headless(seed));
            ExpectLadybug(board);
            board.Move(0, board.Dock(2));
            board.World.Run(2);
            var taken = board.Table.LastDockLadybug!;
            // A position near zero for every card means that they lie on one another instead of
            // being fanned out.
            Assert.All(taken.ListCard, static card => Assert.InRange(card.Position.Length(), 0, .001f));
            Assert.True(board.Undo());
            board.World.Run(2);
            Assert.Equal(("A1 A2 A3 B1", true), (board.Show(0), taken.ModPossession));
            Assert.All(taken.ListCard, static card => Assert.InRange(card.Position.Length(), 0, .001f));
        }
    }
}
