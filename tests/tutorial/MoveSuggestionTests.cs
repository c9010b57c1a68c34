namespace Marrowick.Tests;

public class MoveSuggestionTests
{
    [Theory]
    [InlineData("two docks of a topic", "A1|B1|A2", "|", "", "", "Stack A1 > A2")]
    [InlineData("a dock into its topic", "A1 A2|B1", "A:5 A3|", "", "", "FillTopic A1 A2 > A")]
    [InlineData("the ready card onto a dock", "A1|B1", "|", "B2", "", "Stack B2 > B1")]
    [InlineData("a title into a free topic dock", "A1|B1", "|", "C:3", "", "OpenTopic C:3 > free")]
    [InlineData("a draw", "A1|B1", "|", "", "C1", "Draw")]
    public void ASuggestionIsAMoveThatHelps(string what, string docks, string topics, string row, string pile, string expected)
    {
        _ = new TestBoard(docks, topics, row, pile: pile);
        var move = MoveSuggestion.Find();
        var found = move is not { What: not MoveSuggestion.Kind.Draw } ? $"{move?.What}" : $"{move.What} {Show(move.Source)} > {Show(move.Target)}";
        Assert.True(expected == found, what);

        static string Show(IReadOnlyList<Node> nodes) =>
            nodes[0] is DockTopicControler topic ? topic.HasTopic ? "A" : "free" : TestBoard.Show(nodes.Cast<CardControler>());
    }

    [Fact]
    public void NothingIsSuggestedOntoAPileThatTakesNoCards()
    {
        var board = new TestBoard("A1|B1 A2", "|", change: save => save.ListStateCardInDock[1].StackCard = true);
        Assert.Equal((board.Dock(1).TopCard, board.Dock(0).TopCard), (MoveSuggestion.Find()!.Source[^1], MoveSuggestion.Find()!.Target[^1]));
    }
}
