namespace Marrowick.Tests;

public class ExtraDockTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheExtraDockOpensForItsPriceOrAnAdAndStaysOpen(bool isAd)
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", pile: "B:2 C:1 C1");
        GameManager.Ins.OffAdsReward = true;
        CurrencyManager.Ins.Coin = 5000;
        board.World.Tap(board.Table.DockBonus.WorldPosition);
        board.World.Run(.5f);
        var sale = UIManager.Ins.GetUI<BuySlotUI>().Find<CoinOrAd>()!;
        board.World.Tap(isAd ? sale.Ad : sale.Coins);
        Assert.Equal((isAd ? 5000 : 5000 - GameSetting.Ins.OpendockPrice, false), (CurrencyManager.Ins.Coin, board.Table.DockBonus.DockBonus));
        board.World.Run(1);
        board.Level.LoadLevel(20, true); // as after a new start
        Assert.Equal((false, false), (board.Level.newLoadLevel, board.Table.DockBonus.DockBonus));
        board.Level.ChangeState(StateGamePlay.Play);
        board.Level.Hand.DrawCard();
        board.World.Run(1);
        board.World.Drag(board.Row.CardsInRow()[0].WorldPosition, board.Table.DockBonus.WorldPosition + new Vector2(120, 150)); // nearly there
        Assert.True(board.Table.DockBonus.HasTopic);
        board.Level.LoadLevel(20, false);
        Assert.Equal((true, 0), (board.Table.DockBonus.DockBonus, board.Table.DockBonus.All<CardControler>().Count()));
    }

    /// <summary>Whoever has bought the dock for a title card brings it there at once, while the padlock still springs open.</summary>
    [Fact]
    public void TheExtraDockTakesCardsAsSoonAsItIsBought()
    {
        var board = new TestBoard("A1 A:5|", "C:5|D:5");
        board.Table.DockBonus.Unlock();
        for (var i = 0; i < 2; i++) board.World.Tap(board.Dock(0).TopCard!.WorldPosition);
        Assert.Equal("A:5 A1", TestBoard.Show(board.Table.DockBonus.ListCardInDock));
    }

    /// <summary>The sale would close at once, as the offer of more moves comes over it.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void AfterTheLastMoveNoExtraDockIsSold(int moves, bool isSold)
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", pile: "B:2 C:1 C1", steps: moves);
        board.World.Drag(board.Dock(0).TopCard!.WorldPosition, board.Topic(0).WorldPosition);
        board.World.Tap(board.Table.DockBonus.WorldPosition);
        Assert.Equal((moves - 1, isSold), (board.Level.Counts.currentStep, UIManager.Ins.IsOpened<BuySlotUI>()));
    }

    /// <summary>Frozen places don't count as free until their ice is broken.</summary>
    [Theory]
    [InlineData("B:2", false, false)]
    [InlineData("B:2", true, true)]
    [InlineData("B:2 C:1 C1", false, true)]
    public void AnExtraDockIsSoldOnlyWhileATopicHasNoPlace(string pile, bool isFrozen, bool isSold)
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", pile: pile, change: save =>
            (save.ListDataInDockTopic[1].LockGlass, save.ListDataInDockTopic[1].NumberLockGlass, save.ListDataInDockTopic[1].MaxNumberLockGlass) = (isFrozen, 3, 3));
        board.World.Tap(board.Table.DockBonus.WorldPosition);
        Assert.Equal((isSold, isSold ? 0 : 1), (UIManager.Ins.IsOpened<BuySlotUI>(), board.Notices.Count));
    }

    /// <summary>Without a title card within reach, the extra dock would stay as empty as the places that are free already.</summary>
    [Theory]
    [InlineData("#A:2 #D2 A1 A2|#B:1 #C:1 #C1 B1", "D:2 D1|", false)]
    [InlineData("#A:2 #D2 A1 A2|#B:1 #C1 #E2 B1 C:1", "D:2 D1|E:2 E1", true)]
    public void InADeadEndAnExtraDockIsSoldOnlyIfItLeadsOut(string docks, string topics, bool isSold)
    {
        var board = new TestBoard(docks, topics);
        Assert.False(DropRule.IsAnyMoveLeft());
        board.World.Tap(board.Table.DockBonus.WorldPosition);
        Assert.Equal((isSold, isSold ? 0 : 1), (UIManager.Ins.IsOpened<BuySlotUI>(), board.Notices.Count(Texts.Get("NothingFits").Equals)));
    }
}
