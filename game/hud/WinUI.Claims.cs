using System.Collections;

namespace Marrowick;

/// <summary>The coins of a win, doubled for a rewarded ad, and the way on: into the next level or home, maybe with an ad before.</summary>
public sealed partial class WinUI
{
    /// <summary>Seconds until the last coin has landed.</summary>
    const float c_Landing = 2;

    bool m_Claimed, m_PaysHere;

    /// <summary>Shows the purse if the next level follows, because the coins fly there. Otherwise they wait for home.</summary>
    public override TopBar? Bar => m_PaysHere ? TopBar.Plain : null;

    /// <summary>Number of the level that was won. The progress counts it already.</summary>
    static int Number => LevelManager.Ins.IndexLevel;

    /// <summary>True if something at home can't wait.</summary>
    static bool IsAwaitedAtHome
    {
        get
        {
            if (JourneyManager.Ins.Arrived != null) return true;
            if (CardStreakManager.Ins.IsEventActive()) return CardStreakManager.Ins.CanClaimReward();
            return HomeSteps.AfterWin.Any(static step => step.CallsHome && step.IsDue());
        }
    }

    void ClaimRewardLevelEvent()
    {
        SetInteractable(false);
        if (Number >= FirebaseManager.Ins.LevelRateApp) RateAppManager.Ins.TryAskForRating();
        EventManager.Trigger(new SendInterData("popup_win", $"{Number}"));
        if (IsAdAhead) Run(PayBeforeAd());
        else Claimed();
    }

    /// <summary>True if an ad comes next. The very first one doesn't wait for its time.</summary>
    static bool IsAdAhead => Number >= FirebaseManager.Ins.LevelShowInter && !GameManager.RemoveAds && MaxManager.Ins.IsReadyToShowInter()
        && (!AdsManager.Ins.FirstShowInter || AdsManager.Ins.IsInterDue);

    /// <summary>Pays the coins before an ad. It comes when the player has seen them land, or taps again.</summary>
    IEnumerator PayBeforeAd()
    {
        m_Claimed = true;
        PayHere(Settle(1));
        yield return c_Fresh;
        yield return new Wait.Until(static () => IsTapped || !HighCanvas.Ins.IsLookedAt, c_Landing);
        if (AdsManager.Ins.FirstShowInter)
        {
            AdsManager.Ins.TryShowInter(Claimed);
            yield break;
        }
        EventManager.Trigger(new SendInterData("popup_removeads_firstInterOffer", $"{Number}"));
        AdsManager.Ins.FirstShowInterFirstTime(OfferNoAds, Claimed);
    }

    /// <summary>Offers to remove all ads, after the very first one.</summary>
    void OfferNoAds()
    {
        AdsManager.Ins.FirstShowInter = true;
        UIManager.Ins.OpenUI<RemoveAdsSingleUI>().Closed += () => Run(LeaveWhenFree());
    }

    /// <summary>Goes on when this screen is on top again, so that the player first sees what they bought.</summary>
    IEnumerator LeaveWhenFree()
    {
        yield return new Wait.Until(() => UIManager.Ins.BackTopUI == this);
        Claimed();
    }

    void Claimed() => Leave(1);

    void ClaimX2RewardLevelEvent()
    {
        var coins = Board.WinPrize;
        WatchAd(new SendRewardData
        {
            levelReward = $"{Number}", button_name = "x2coin_button", reward_name = "x2coin", reward_type = "coins",
            value = coins, rewardPlacement = "popup_win",
        }, () =>
        {
            CurrencyManager.Ins.AddCoinReal(coins);
            ReportPrize(coins);
        }, () =>
        {
            if (m_Claimed) Fly(m_RewardText, coins);
            else Leave(2);
        });
    }

    /// <param name="times">How many times the prize was paid. All of it flies, because the purse hasn't shown any of the win yet.</param>
    void Leave(int times)
    {
        m_Claimed = true;
        SetInteractable(false);
        var won = m_PaysHere ? 0 : Settle(times);
        if (Number < GameSetting.Ins.LevelGoHome && !IsAwaitedAtHome)
        {
            PayHere(won);
            Run(StartNextLevel());
            return;
        }
        Home.WinActionCoin = () => Fly(Home.PlayButton, won);
        GoHomeFlow();
    }

    /// <summary>Reports the prize to analytics, and returns how many coins fly to the purse.</summary>
    static int Settle(int times)
    {
        ReportPrize(Board.WinPrize);
        return times * Board.WinPrize;
    }

    /// <summary>Reports coins to analytics: once for the win, and once more for the rewarded ad that doubles it.</summary>
    static void ReportPrize(int coins) =>
        AnalyticManager.LogEvent("resource_earn", ("level", $"{Number}"), ("value", coins), ("resource_name", "coin"), ("placement", "win"));

    /// <summary>Lets the coins fly here, as home doesn't come next. The popup folds up, so that nothing can be pressed any more.</summary>
    void PayHere(int won)
    {
        m_PaysHere = true;
        Fly(m_RewardText, won);
        m_Prize.FadeTo(0, .1f); // the flying coins and their amount take its place
        m_Popup.ScaleTo(new Vector2(1, 0), .25f).Ease(Ease.InCubic);
    }

    static void Fly(Rect source, int won) => CurrencyManager.Ins.PlayAddCoinAnim(source.WorldPosition, won);

    /// <summary>Starts the next level when the coins have flown, or at the next tap or Enter. A tap on an ad doesn't count.</summary>
    /// <remarks>Escape doesn't count either, as it could pause the new level. A level that was tried leads back to its editor.</remarks>
    IEnumerator StartNextLevel()
    {
        yield return null;
        yield return new Wait.Until(() => World.Current is { Pointer.Down: true } or { Keys.Enter: true } && World.Current.Clock.Scale > 0, c_Landing);
        if (LevelManager.Ins.Draft == null) Board.NextLevel();
        else GoHomeFlow();
    }

    void GoHomeFlow()
    {
        HighCanvas.Ins.GameTransitionEvent(() =>
        {
            Close(0);
            GameManager.Ins.GoHome();
        }, Home.RewardAnimationSequence);
    }

    void ContinueLevel1()
    {
        SetInteractable(false);
        if (Board.TutorialRetry)
        {
            GoHomeFlow();
            return;
        }
        PayHere(Board.WinPrize);
        Run(StartNextLevel());
    }
}
