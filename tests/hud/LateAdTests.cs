/*
 * Splits a rewarded ad into two reports, so that a test can move the player in between. Ask taps
 * the button and reports the ad hidden, the test then leaves the screen, and Answer reports the
 * reward and lets two seconds pass. The constructor puts the fake network in place before
 * AdsManager initializes, and marks the ad as ready before a button is tapped.
 */
namespace Marrowick.Tests;

/// <summary>Tests what a rewarded ad brings when the player is already somewhere else.</summary>
public class LateAdTests
{
    readonly TestBoard m_Board = new("A1 A2|B1 B2", "A:5 A3|", steps: 1);
    readonly AdTests.Network m_Ads = new();

    static GamePlayManager Level => GamePlayManager.Ins;

    public LateAdTests()
    {
        m_Board.World.Set(new Services { Ads = m_Ads });
        AdsManager.Ins.Initialize(() => { });
        m_Ads.Ready.Add(Accounts.Shipped.rewardIDs[0]);
        CurrencyManager.Ins.Coin = 5000;
    }

    void Ask(BaseButton button)
    {
        m_Board.World.Tap(button);
        Assert.Single(m_Ads.Shown);
        m_Ads.Tell(AdMoment.Hidden, AdKind.Rewarded, Accounts.Shipped.rewardIDs[0]);
    }

    void Answer()
    {
        m_Ads.Tell(AdMoment.Rewarded, AdKind.Rewarded, Accounts.Shipped.rewardIDs[0]);
        m_Board.World.Run(2);
    }

    [Fact]
    public void MovesDontReviveALostBoard()
    {
        Level.Counts.currentStep = 0;
        Level.Lose();
        m_Board.World.Run(.5f);
        var offer = UIManager.Ins.GetUI<OutOfMoveUI>();
        Ask(offer.Find<CoinOrAd>()!.Ad);
        Level.GiveUp();
        Answer();
        // The late reward adds no moves, and the lost level stays lost.
        Assert.Equal((0, StateGamePlay.Lose, true), (Level.Counts.currentStep, Level.CurrenStateGamePlay, UIManager.Ins.IsOpened<LoseUI>()));
    }

    [Fact]
    public void DoubledCoinsComeButLeadNowhere()
    {
        Level.WinLevelDataFirt();
        Level.WinLevel();
        m_Board.World.Run(3);
        var screen = UIManager.Ins.GetUI<WinUI>();
        Ask(screen.All<TextButton>().First());
        screen.Close(0);
        // The prize of the win is already in the purse here, so the ad must add exactly one more
        // WinPrize.
        var coins = CurrencyManager.Ins.Coin;
        Answer();
        Assert.Equal((coins + Level.WinPrize, false), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<HomeUI>()));
        Assert.Equal(CurrencyManager.FormatCoinDisplay(CurrencyManager.Ins.Coin), HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    [Fact]
    public void ABoosterWaitsForItsUse()
    {
        var booster = BoosterManager.Ins.GetBooster(BoosterType.Joker)!;
        booster.Unlock = true;
        Level.Counts.currentStep = 9;
        var popup = UIManager.Ins.OpenUI<BuyBoosterUI>();
        popup.Configure(booster);
        m_Board.World.Run(.5f);
        // Makes the popup offer the ad, whatever it would choose by itself.
        popup.Find<CoinOrAd>()!.OffersAd = true;
        Ask(popup.Find<CoinOrAd>()!.Ad);
        popup.Close(0);
        UIManager.Ins.OpenUI<PauseUI>();
        Answer();
        // The booster is added to the stock but doesn't start, because the pause now lies over the
        // board.
        Assert.Equal((1, false, StateGamePlay.Pause), (booster.Amount, BoosterControler.Ins.BoosterRun, Level.CurrenStateGamePlay));
    }
}
