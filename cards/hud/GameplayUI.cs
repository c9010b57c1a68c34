using System.Collections;

namespace Marrowick;

/// <summary>The bars over and under the board, below every popup. They hold no state of the level; the level tells them what to show.</summary>
public sealed partial class GameplayUI : UICanvas
{
    /// <summary>Most seconds that a tap on the settings waits for the board. No booster works longer.</summary>
    const float c_Patience = 3;

    Routine? m_Pausing;
    Routine? m_BannerWait;

    public override TopBar? Bar => TopBar.Hidden;

    static GamePlayManager Board => GamePlayManager.Ins;

    static bool IsFirstLevel => Board.BoardNumber == 1 || Board.TutorialRetry;

    static bool HasBanner => !GameManager.RemoveAds && !IsFirstLevel;

    protected override void OnEnabled()
    {
        this.Listen<OnBoardNotice>(m_Notice.Show);
        this.Listen<OnBannerGone>(_ => ShowsBanner = false);
    }

    public override void Open()
    {
        base.Open();
        ToBack();
        BottomPositionUpdate();
        RectBoosterP.Rest().SetActive(!IsFirstLevel);
        UpdateBoosterDisplay();
    }

    public override void CloseDirectly()
    {
        AdsManager.Ins.HindBanner();
        base.CloseDirectly();
    }

    /// <summary>Dresses the bars for a new level of this type.</summary>
    public void Configure(TypeLevel type)
    {
        m_HardIntro.Hide();
        Dress(type);
        ButtonSkipTutorial.SetActive(false);
    }

    public void SetNameLevel(int IDLevel) => m_Title.Say("LevelNumber", IDLevel);

    /// <summary>Makes room for the banner or takes it back. Called when a level begins, or when ads were removed for money.</summary>
    public void BottomPositionUpdate() => Arrange(HasBanner);

    /// <summary>True if an ad is wanted along the lower edge. A tap on its cross offers to remove all ads.</summary>
    public bool ShowsBanner
    {
        set
        {
            m_BannerWait?.Stop();
            m_Banner.Fade(false, .2f);
            if (value && HasBanner) m_BannerWait = Run(ShowCross());
        }
    }

    /// <summary>Shows the cross as soon as the banner is there. Without a banner it would close nothing.</summary>
    IEnumerator ShowCross()
    {
        yield return new Wait.Until(() => MaxManager.Ins.IsBannerReady);
        m_Banner.Fade(true);
    }

    /// <summary>Shows the button that skips the first level. Called a moment after the deal, as not everybody is new to the game.</summary>
    public void OfferSkip() => ButtonSkipTutorial.Fade(true);

    /// <summary>Hides the boosters while the keeper speaks from their place, or brings them back.</summary>
    public void MakeRoomForKeeper(bool on)
    {
        if (on)
        {
            Keeper.At(20, 16);
            Keeper.Layer = null;
            RectBoosterP.Fade(false, .2f);
            return;
        }
        Keeper.Leave();
        BottomPositionUpdate();
        if (!IsFirstLevel) RectBoosterP.Fade(true);
    }

    /// <summary>Lets the keeper explain something over the dimmed board, above the boosters or higher.</summary>
    public void Explain(string key, float y)
    {
        Keeper.At(20, y);
        (Keeper.Layer, Keeper.Order) = (Layers.Top, 1);
        Keeper.Say(key);
    }

    // Moves

    public void ChangeStepDontAnimate(int NumberStep) => Moves.Set(NumberStep);

    public void ChangeStep(int NumberStep) => Moves.Change(NumberStep);

    public void UpdateStepMove() => Moves.CountTo(Board.Counts.currentStep);

    /// <summary>Lets the edges of the screen glow while a move is taken back, until its cards have landed.</summary>
    public void GlowUndo(bool on)
    {
        m_UndoGlow.KillTweens();
        m_UndoGlow.FadeTo(on ? 1 : 0, .3f).Delay(on ? 0 : .4f);
    }

    // Boosters

    public BoosterContainer ButtonOf(BoosterType type) => boosterContainers.First(button => button.Booster?.BoosterType == type);

    /// <summary>Updates how many boosters there are, or what one costs.</summary>
    public void UpdateBoosterDisplay()
    {
        var boosters = BoosterManager.Ins.Boosters;
        for (var i = 0; i < boosterContainers.Count; i++)
        {
            boosterContainers[i].SetActive(i < boosters.Count);
            if (i < boosters.Count) boosterContainers[i].Configure(boosters[i]);
        }
    }

    /// <summary>Unlocks a booster whose introduction was claimed, and adds the first pieces.</summary>
    /// <param name="gift">Picture that flies from its place to the button.</param>
    public void UnlockBooster(Booster booster, Image gift, Action UnlockEventComplete)
    {
        booster.Unlock = true;
        booster.Amount += BoosterUnlockUI.Pieces;
        ButtonOf(booster.BoosterType).UnlockBoosterContainer(gift, UnlockEventComplete);
    }

    /// <summary>Updates the buttons in each frame, because moves and topics come and go in many places.</summary>
    protected override void OnFrame()
    {
        HighCanvas.Ins.Displace(m_Plaque, Moves);
        UpdateUndoBlackPanel();
        Board.CheckOpenBooster();
        SettingButton.SetInteractable(Board is { TriggerWin: false, Lessons.Only: null });
    }

    /// <summary>Greys the undo button while there is nothing to undo.</summary>
    public void UpdateUndoBlackPanel() => Grey(static booster => booster.BoosterType == BoosterType.Undo, !CommadGoBack.HasCommandToUndo());

    /// <summary>Greys magnet and choose-topic while no topic is open.</summary>
    public void ActiveShowBooster(bool ActiveType) => Grey(static booster => booster.NeedsTopic, ActiveType);

    void Grey(Predicate<Booster> which, bool on)
    {
        foreach (var button in boosterContainers)
        {
            var isGrey = on && button.IsOpen;
            if (button.Booster is { } booster && which(booster) && button.IsBlackPanelActive != isGrey) button.SetBlackPanel(isGrey);
        }
    }

    /// <summary>Lets the joker and the gear wave, because no card fits any more. Magnet and choose-topic mostly free no card.</summary>
    public void PointAtWaysOut()
    {
        var ways = boosterContainers.Where(static button => button.Booster is { BoosterType: BoosterType.Joker, Unlock: true })
            .Append(SettingButton).ToList();
        for (var i = 0; i < ways.Count; i++) ways[i].Face!.Rest().PunchScale(.18f, .7f, 3).Delay(.3f + .15f * i);
    }

    /// <summary>Shows the banner of a hard level over its deal.</summary>
    public void Warn(TypeLevel type)
    {
        if (type != TypeLevel.Normal) m_HardIntro.Play(type);
    }

    // Buttons

    /// <summary>Pauses the level, or leaves the choice of a topic. The first level can be paused, too, but has no button for it.</summary>
    public override void BackKey()
    {
        if (Board.UndoRunning || BoosterControler.Ins.LeaveChoice()) return;
        if (SettingButton.ActiveSelf) SettingButton.Click();
        else SettingClickEvent();
    }

    void SettingClickEvent()
    {
        m_Pausing?.Stop();
        m_Pausing = Run(PauseWhenStill());
    }

    /// <summary>Pauses as soon as a move or booster has ended. The tap is forgotten if a popup comes first.</summary>
    static IEnumerator PauseWhenStill()
    {
        if (MustWait) yield return new Wait.Until(static () => !MustWait || UIManager.Ins.IsBlockRay, c_Patience);
        if (!MustWait) GamePlayManager.Host.Pause();
    }

    static bool MustWait => BoosterControler.Ins.BlockAllBooster || Board.BlockPauseUI;

    static void ShowPopupBanner() => GamePlayManager.Host.OfferNoAds();

    /// <summary>Skips the lesson at once if the player had asked for it again, or else asks first.</summary>
    void EventClickButtonSkipTutorial()
    {
        if (Board.TutorialRetry) SkipLesson();
        else UIManager.Ins.OpenUI<SkipTutorialUI>();
    }

    /// <summary>Ends the first level as won.</summary>
    public void SkipLesson()
    {
        Board.WinLevelDataFirt();
        Board.WinLevel();
    }
}
