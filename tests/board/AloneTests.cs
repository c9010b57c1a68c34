/*
 * Plays the card game with a plain GameManager and checks that it gets along without the market's
 * assembly. The constructor builds the world, chooses the level and calls Open, which starts the
 * game and waits until clicks are taken. A test may call Open again to start from the saved board
 * in the same world. Both tests end by searching the node tree for anything from the market's
 * assembly.
 */
namespace Marrowick.Tests;

/// <summary>The card game needs no market around it: no coins, no events, no home.</summary>
public class AloneTests
{
    readonly World m_World = World.Headless();

    public AloneTests()
    {
        m_World.Watched = false;
        // Throws what the world reports as a fault, so that the test fails on it.
        m_World.OnFault = static fault => throw new InvalidOperationException(fault.Message, fault);
        TestBoard.Build(m_World, new GameManager());
        LevelManager.Ins.IndexLevel = 6;
        BoosterManager.Ins.Boosters.ForEach(static booster => booster.Unlock = true);
        Open();
    }

    static GamePlayManager Play => GamePlayManager.Ins;

    static (int Coins, int Hearts) Purse => (CurrencyManager.Ins.Coin, CurrencyManager.Ins.Heart);

    void Open()
    {
        Play.EventStartGame();
        m_World.Run(9);
        Assert.False(Play.BlockAllClick);
    }

    void AssertNothingElseWasMade() =>
        Assert.DoesNotContain(m_World.Root.All<Node>(), static node => node.GetType().Assembly == typeof(MarketManager).Assembly);

    [Fact]
    public void AMoveIsSavedAndCanBeTakenBackAfterANewStart()
    {
        var dealt = TestBoard.SavedNow();
        Assert.True(Play.Hand.DrawCard());
        m_World.Run(3);
        var moved = TestBoard.SavedNow();
        Assert.NotEqual(dealt, moved);

        Open();
        // The second start must take up the saved board instead of dealing a new one, and the undo
        // below must still know the move made before it.
        Assert.Equal((false, moved), (Play.newLoadLevel, TestBoard.SavedNow()));
        Assert.True(CommadGoBack.Ins.GoBack());
        m_World.Run(3);
        Assert.Equal(dealt, TestBoard.SavedNow());
        AssertNothingElseWasMade();
    }

    [Fact]
    public void AWinLeadsToTheNextLevelAndALossToTheSameAgain()
    {
        var purse = Purse;
        Play.WinCheat();
        m_World.Run(9);
        // Index 6 is board 7, as the index counts from zero, so the win leads to board 8. The loss
        // below stays there and adds one retry.
        Assert.Equal((8, false), (Play.BoardNumber, Play.BlockAllClick));
        Play.Lose();
        m_World.Run(9);
        Assert.Equal((8, false, 1), (Play.BoardNumber, Play.BlockAllClick, LevelManager.Retries(8)));
        Assert.Equal(purse, Purse);
        AssertNothingElseWasMade();
    }
}
