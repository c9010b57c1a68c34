/*
 * Checks the search for the shortest run of moves that uncovers a title card. FindEasiestTopic
 * takes no board: it reads the one that new TestBoard has just set up, so a board must be built
 * before the call. The first test also plays the returned steps on that board, which ties their
 * wording to the parsing done here. The other tests pin down a dock that gives its cards singly,
 * and the status that each limit returns.
 */
using static Marrowick.Soak.LiveTopicBfs;

namespace Marrowick.Tests;

public class LiveTopicBfsTests
{
    /// <summary>The moves that were found are also played, and must really free the title card.</summary>
    [Theory]
    [InlineData("#A1 A2|A:2", "|", "", "", "A")]
    [InlineData("#B:1 A1|A2", "|", "", "B1 A:2", "B", "Move stack: Dock 1 -> Dock 2")]
    [InlineData("#B:1 A1 A2|C1", "|A:2", "", "B1 C:1", "B", "Move stack: Dock 1 -> Topic Dock 2")]
    [InlineData("#B:1 A1|D1|", "|", "", "B1 A:1 D:1", "B", "Move stack: Dock 1 -> Dock 3")]
    [InlineData("A1|B1", "|", "", "C1 A:1 B:1 C:1", "A", "Roll Pack", "Roll Pack")]
    [InlineData("A1|B2", "|", "A:1 B1", "B:2", "A", "Move rolled card -> Dock 2")]
    [InlineData("A1|B2", "|B:2", "A:1 B1", "", "A", "Move rolled card -> Topic Dock 2")]
    [InlineData("#D:1 #C:1 B1|A1", "|B:2 B2", "", "A2 D1 C1 A:2", "C", "Move stack: Dock 1 -> Topic Dock 2")]
    public void TheShortestWayToTheNextTopicIsFound(string docks, string topics, string row, string pile, string topic, params string[] steps)
    {
        var board = new TestBoard(docks, topics, row, pile: pile);
        var before = board.Saved();
        var next = FindEasiestTopic(9, 1000, 60_000);
        Assert.Equal((Status.Found, TestBoard.Data(topic + ":1").SelectedTopic), (next.SearchStatus, next.TopicName));
        Assert.Equal(steps, next.Steps);
        // Searching must leave the game untouched, because the steps are played on this same board
        // afterwards.
        Assert.Equal(before, board.Saved());
        foreach (var step in steps)
        {
            if (step == "Roll Pack") Assert.True(board.Level.Hand.DrawCard());
            else
            {
                // The texts count docks from 1 and the board from 0, so "Move stack: Dock 1 ->
                // Dock 2" gives '1' - '1' = 0 here and 1 as the target. A rolled card comes from
                // the ready row, for which Move takes -1.
                var from = step.Contains("Move rolled") ? -1 : step["Move stack: Dock ".Length] - '1';
                if (step.Contains("Topic Dock")) board.Move(from, topic: board.Topic(step[^1] - '1'));
                else board.Move(from, board.Dock(step[^1] - '1'));
            }
            board.World.Run(2);
        }
        Assert.Contains(board.Table.ListDockUnlock.Select(dock => dock.TopCard).Append(board.Row.CardsInRow().LastOrDefault()),
            card => card is { Hidden: false, StateCard: StateCard.Icon } && card.SelectedTopic == next.TopicName);
    }

    [Fact]
    public void CardsOfAStackGoOneByOneAndNothingComesThere()
    {
        new TestBoard("B:1 A1 A2|A3", pile: "C1 C2 B1 A:3 C:2", change: board => board.ListStateCardInDock[0].StackCard = true);
        // A1 and A2 need a step each, whereas an ordinary dock gives both in one step.
        Assert.Equal(["Move stack: Dock 1 -> Dock 2", "Move stack: Dock 1 -> Dock 2"], FindEasiestTopic(9, 1000, 60_000).Steps);
    }

    [Fact]
    public void EachLimitHasAnAnswerOfItsOwn()
    {
        new TestBoard("#B:1 A1|D1|", pile: "B1 A:1 D:1");
        // As A1 may not go to the empty third dock, the pile has to help: the first roll brings
        // B1, the second A:1.
        Assert.Equal(["Roll Pack", "Roll Pack"], FindEasiestTopic(9, 1000, 60_000, allowAnyStackOnEmptyDock: false).Steps);
        // The start counts as a visited state, hence 1 although no step is allowed.
        Assert.Equal((Status.DepthLimit, 1), Answer(FindEasiestTopic(0, 1000, 60_000)));
        Assert.Equal((Status.StateLimit, 1), Answer(FindEasiestTopic(9, 1, 60_000)));
        Assert.Throws<ArgumentOutOfRangeException>(() => FindEasiestTopic(9, 0, 60_000));
        new TestBoard("A1|", "A:1|");
        Assert.Equal(Status.NoPath, FindEasiestTopic(9, 1000, 60_000).SearchStatus);
        new TestBoard("A1 J|", "A:1|");
        Assert.Equal((Status.UnsupportedState, 0), Answer(FindEasiestTopic(9, 1000, 60_000)));

        static (Status, int) Answer(Result result) => (result.SearchStatus, result.VisitedStates);
    }
}
