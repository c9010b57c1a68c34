/*
 * Checks that the step counter plays its few-moves sound once when the count falls to 9, keeps
 * quiet below that, and plays it again after the count has risen and falls to 9 anew.
 */
namespace Marrowick.Tests;

public class StepCounterTests
{
    [Fact]
    public void TheLastMovesAreAnnouncedOnceAndAgainAfterMoreWereBought()
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", steps: 12);
        var heard = new List<int>();
        var left = 0;
        board.World.Get<SoundBoard>().Played += (name, _) =>
        {
            if (name == AudioControler.FewMoves) heard.Add(left);
        };
        var counter = UIManager.Ins.GetUI<GameplayUI>().Find<StepCounter>()!;
        for (left = 11; left >= 7; left--) counter.Change(left);
        counter.CountTo(17);
        for (left = 16; left >= 0; left--) counter.Change(left);
        Assert.Equal([9, 9], heard);
    }
}
