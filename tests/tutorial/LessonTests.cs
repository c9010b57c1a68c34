/*
 * Plays scripted openings through the same calls that a player's moves reach, and checks that each
 * step is accepted and counted. Load deals a level from a seed and starts play, then Follow hands
 * each word of the script to Make and lets the world run before the next. A script thus depends on
 * the deal, on the rules for moves and on the time that animations take.
 */
namespace Marrowick.Tests;

/// <summary>
/// Plays levels that open with a lesson, as it leads. "2T1" moves the run on dock 2 to topic dock 1, "RD0" moves the newest
/// card of the ready row to dock 0, and "draw" takes a card from the pile.
/// </summary>
public class LessonTests
{
    /// <summary>
    /// Must stay above the two fields below: initialisers run in this order, and the managers come
    /// from this world.
    /// </summary>
    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly GamePlayManager m_Play = GamePlayManager.Ins;
    readonly TableManager m_Table = TableManager.Ins;

    void Load(int index, int seed)
    {
        // The seed has to be set before loading, because the deal draws on it.
        m_World.Seed(seed);
        LevelManager.Ins.IndexLevel = index;
        m_Play.LoadLevel(index, false);
        m_Play.ChangeState(StateGamePlay.Play);
        GameManager.Ins.ChangeState(GameState.Play);
        m_World.Run(1);
    }

    void Follow(string script)
    {
        foreach (var step in script.Split(' '))
        {
            Make(step);
            m_World.Run(4);
        }
    }

    internal static void Make(string step)
    {
        var (play, table) = (GamePlayManager.Ins, TableManager.Ins);
        var moves = play.Counts.MoveUse;
        if (step == "draw") Assert.True(play.Hand.DrawCard());
        else
        {
            var fromRow = step[0] == 'R';
            var isPicked = fromRow ? play.Hand.PickFromRow(DockPackManager.Ins.CardsInRow()[^1])
                : play.Hand.PickFromDock(table.ListDockUnlock[step[0] - '0']);
            Assert.True(isPicked, step);
            // Places are single digits counted from 0 among the unlocked docks, so a dock that
            // opens during play can shift them.
            var to = step[2] - '0';
            play.Hand.DropOn(step[1] == 'D' ? table.ListDockUnlock[to] : table.ListDockTopicUnlock[to]);
        }
        // A refused drop raises no error by itself. The counter must rise by exactly one, which
        // also catches steps that are counted twice.
        Assert.True(play.Counts.MoveUse == moves + 1, $"{step} was refused after {moves} moves");
    }

    int[] Heights => [.. m_Table.ListDockUnlock.Select(dock => dock.ListCard.Count)];

    [Fact]
    public void TheFirstLevelGoesAsItsTutorialShowsAndThenOnToTheWin()
    {
        Load(0, 1);
        Assert.Equal([4, 5, 6], Heights);
        Follow("2T2 1T1 1T1 2T1 2T2 1T2 0D1 0D1 1D0 draw RT0 draw RT2 0T0 0T0 2D0");
        Assert.Equal([1, 1, 2], Heights);
        Follow("draw RT0 draw RT0 0T0 1T0 2T0 2T0");
        Assert.Equal(0, m_Play.Counts.NumberTopic);
    }

    [Theory]
    [InlineData(16, "draw RT1 2D0 0T1")]
    [InlineData(27, "3D1 draw RD1 1T2")]
    [InlineData(81, "3D1 1T1")]
    public void TheLevelThatBringsAModeIsDealtForItsLesson(int number, string script)
    {
        // The lesson has to work for each of these deals, not just for a lucky one. Numbers count
        // from 1 and indexes from 0.
        for (var seed = 1; seed <= 10; seed++)
        {
            Load(number - 1, seed);
            Follow(script);
        }
    }
}
