namespace Marrowick.Tests;

public class MoveTests
{
    [Fact]
    public void ARunMovesOntoItsTopicAndUncoversWhatLayBelow()
    {
        var board = new TestBoard("#C1 #B1 A1 A2|A3", "A:3| |", pile: "B:1 C:1");
        board.Move(0, board.Dock(1));
        Assert.Equal("#C1 B1", board.Show(0));
        Assert.Equal("A3 A1 A2", board.Show(1));
        Assert.Equal(49, board.Level.currentStep);
    }
}
