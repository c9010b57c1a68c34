using System.Collections;

namespace Marrowick;

/// <summary>Shows an interstitial ad in the middle of a long level, announced by a countdown.</summary>
public sealed class AdBreaks : Node
{
    const int c_AdsCountdownPauseFloorSeconds = 60;
    const float c_PanelIn = -100, c_PanelOut = -400;

    static readonly Saved<bool> s_KnowsAds = new("FirstShowAdsInGame");

    Routine? m_AdWatch;

    /// <summary>True while the countdown to an ad runs.</summary>
    public bool StartShowInter { get; private set; }

    /// <summary>Seconds left in the countdown to an ad.</summary>
    public float TimeWaitShowInter { get; private set; }

    static GamePlayManager Board => GamePlayManager.Ins;

    static GameplayUI Bar => GamePlayManager.Bar;

    static DataShowAdsInternIngamePlay AdRules => FirebaseManager.Ins.DataShowAdsInternIngamePlay;

    protected override void OnEnabled() => this.Listen<OnAdAsked>(_ => ResetCountDownAds());

    /// <summary>Stops the countdown and waits for the next moment when an ad is due.</summary>
    public void ResetCountDownAds()
    {
        StopStatePanelCountDown();
        m_AdWatch = Run(WatchForAds());
    }

    public void StopStatePanelCountDown()
    {
        m_AdWatch?.Stop();
        StartShowInter = false;
        TimeWaitShowInter = 0;
        RefreshAdsCountdownPanelVisibility();
    }

    /// <summary>Checks once a second whether an ad is due, then counts down to it. The countdown rests while the board is busy.</summary>
    IEnumerator WatchForAds()
    {
        while (!StartShowInter)
        {
            yield return 1f;
            if (!StartShowInter && IsAdDue()) StartCountdown(AdRules.MinTimeOnResumeGame);
        }
        while (TimeWaitShowInter > 0)
        {
            yield return 1f;
            if (IsBusy()) continue;
            TimeWaitShowInter--;
            RefreshAdsCountdownPanelVisibility();
        }
        yield return 1f;
        yield return new Wait.Until(() => !IsBusy());
        ShowInterstitial();
    }

    static bool IsBusy() => IsCovered || Board.UndoRunning || BoosterControler.Ins.BoosterRun;

    static bool IsCovered => UIManager.Ins.GetTopUI() is not (null or GameplayUI);

    bool IsAdDue()
    {
        var rules = AdRules;
        if (!rules.ActiveShowInterInGame || IsCovered || IsInterInGameLimitReached()) return false;
        var (moves, used) = (Board.Counts.maxStep, Board.Counts.MoveUse);
        if (moves < rules.NumberOfMovesRequired || used < rules.MinimumNumberOfMovesUsed || moves - used <= rules.NumberOfFinalMoves) return false;
        return AdsManager.Ins.FirstShowInter && AdsManager.Ins.CheckAllAdsCanShow() && MaxManager.Ins.IsReadyToShowInter();
    }

    public bool IsInterInGameLimitReached() => AdRules.NumberAdsInGamePerLevel >= 0 && Board.Counts.InterInGameCount >= AdRules.NumberAdsInGamePerLevel;

    void StartCountdown(float seconds)
    {
        StartShowInter = true;
        TimeWaitShowInter = seconds;
        RefreshAdsCountdownPanelVisibility();
    }

    void ShowInterstitial()
    {
        var shield = GameManager.Ins.Block(this);
        Board.Hand.EndSelection();
        EventManager.Trigger(new SendInterData("intern_in_game", LevelManager.Ins.IndexLevel.ToString()));
        TryShow(() =>
        {
            shield.Dispose();
            ResetCountDownAds();
        }, OfferToRemoveAds);
    }

    /// <summary>Shows an ad, if the level may have one more. Calls goOn in any case, and closed only when an ad has closed.</summary>
    internal void TryShow(Action goOn, Action closed)
    {
        if (IsInterInGameLimitReached()) goOn();
        else if (AdsManager.Ins.TryShowInterInGame(goOn, closed)) Board.Counts.InterInGameCount++;
    }

    /// <summary>Offers once to remove all ads, after the player's first ad in a level.</summary>
    static void OfferToRemoveAds()
    {
        if (s_KnowsAds.Change(true)) GamePlayManager.Host.OfferNoAds();
    }

    /// <summary>Slides the countdown panel in for the last seconds before an ad, and out otherwise.</summary>
    void RefreshAdsCountdownPanelVisibility()
    {
        if (!UIManager.Ins.IsLoaded<GameplayUI>()) return;
        var shows = StartShowInter && TimeWaitShowInter <= AdRules.MinTimeOnResumeGame;
        if (shows) Bar.TextCountDown.Say("AdIn", TimeWaitShowInter);
        var x = shows ? c_PanelIn : c_PanelOut;
        Bar.RectCountDownPanel.KillTweens();
        if (Bar.RectCountDownPanel.Anchored.X == x) return;
        Bar.RectCountDownPanel.AnchorX(x, .5f).Ease(Ease.Linear);
    }

    /// <summary>Seconds until the ad if the player pauses or leaves now: at least a minute, or 0 without a countdown.</summary>
    public float AdTimeAfterBreak => StartShowInter ? MathF.Max(TimeWaitShowInter, c_AdsCountdownPauseFloorSeconds) : 0;

    public void ApplyAdsCountdownPauseFloor()
    {
        TimeWaitShowInter = AdTimeAfterBreak;
        RefreshAdsCountdownPanelVisibility();
    }

    /// <summary>Watches for ads in a restored level, and continues the countdown if the game was quit during one.</summary>
    public void ResumeCountDownAds(CurrenStateGame save)
    {
        ResetCountDownAds();
        if (!save.CheckAdsMove || !save.SaveQuit || GameManager.RemoveAds) return;
        if (!MaxManager.Ins.IsReadyToShowInter() || IsInterInGameLimitReached()) return;
        var ads = AdsManager.Ins;
        var now = (float)World.Current.Clock.Time;
        ads.lastInterTime = now - AdRules.CappingInterInGame;
        ads.lastRewardTime = now - ads.RewardCappingTimer;
        StartCountdown(save.MoveAdsTime);
    }
}
