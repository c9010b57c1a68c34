using System.Collections;

namespace Marrowick;

/// <summary>The bars over and under the board, below every popup. They hold no state of the level; the level tells them what to show.</summary>
public sealed partial class GameplayUI : UICanvas
{
    /// <summary>Seconds that a tap on the settings waits for the board. No booster works longer.</summary>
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

    /// <summary>Dresses for a new level.</summary>
    public void Configure(TypeLevel type)
    {
        m_HardIntro.Hide();
        Dress(type);
        ButtonSkipTutorial.SetActive(false);
    }

    public void SetNameLevel(int IDLevel) => m_Title.Say("LevelNumber", IDLevel);

    /// <summary>Ads were bought away, or a level begins: makes room for the banner or takes it back.</summary>
    public void BottomPositionUpdate() => Arrange(HasBanner);

    /// <summary>An ad is wanted along the lower edge; a tap on its cross offers to be rid of ads.</summary>
    public bool ShowsBanner
    {
        set
        {
            m_BannerWait?.Stop();
            m_Banner.Fade(false, .2f);
            if (value && HasBanner) m_BannerWait = Run(ShowCross());
        }
    }

    /// <summary>A cross without its banner would close nothing.</summary>
    IEnumerator ShowCross()
    {
        yield return new Wait.Until(() => MaxManager.Ins.IsBannerReady);
        m_Banner.Fade(true);
    }

    /// <summary>A moment into the first level: not everybody is new.</summary>
    public void OfferSkip() => ButtonSkipTutorial.Fade(true);

    /// <summary>He speaks from where boosters and banner are; they come back when he has gone.</summary>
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

    /// <summary>He speaks over the shade, above the boosters or higher.</summary>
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

    /// <summary>Light along the edges while a move is taken back.</summary>
    public void GlowUndo(bool on)
    {
        m_UndoGlow.KillTweens();
        m_UndoGlow.FadeTo(on ? 1 : 0, .3f);
    }

    // Boosters

    public BoosterContainer ButtonOf(BoosterType type) => boosterContainers.First(button => button.Booster?.BoosterType == type);

    /// <summary>Counts, and what more of each would cost the purse as it is now.</summary>
    public void UpdateBoosterDisplay()
    {
        var boosters = BoosterManager.Ins.Boosters;
        for (var i = 0; i < boosterContainers.Count; i++)
        {
            boosterContainers[i].SetActive(i < boosters.Count);
            if (i < boosters.Count) boosterContainers[i].Configure(boosters[i]);
        }
    }

    /// <summary>Its introduction was claimed.</summary>
    /// <param name="gift">It flies from there to its button.</param>
    public void UnlockBooster(Booster booster, Image gift, Action UnlockEventComplete)
    {
        booster.Unlock = true;
        booster.Amount += BoosterUnlockUI.Pieces;
        ButtonOf(booster.BoosterType).UnlockBoosterContainer(gift, UnlockEventComplete);
    }

    /// <summary>Moves and topics come and go in many places: the buttons follow what is on the board now.</summary>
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

    /// <summary>No card fits any more: the joker and the gear wave. What magnet and bullseye fetch mostly frees no other card.</summary>
    public void PointAtWaysOut()
    {
        var ways = boosterContainers.Where(static button => button.Booster is { BoosterType: BoosterType.Joker, Unlock: true })
            .Append(SettingButton).ToList();
        for (var i = 0; i < ways.Count; i++) ways[i].Face!.Rest().PunchScale(.18f, .7f, 3).Delay(.3f + .15f * i);
    }

    /// <summary>A banner over the deal tells that the level is a hard one.</summary>
    public void Warn(TypeLevel type)
    {
        if (type != TypeLevel.Normal) m_HardIntro.Play(type);
    }

    // Buttons

    /// <summary>The first level can be paused, too, but has no button for it.</summary>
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

    /// <summary>A tap right after a move or a booster waits for its end. Once a popup has come it means nothing any more.</summary>
    static IEnumerator PauseWhenStill()
    {
        if (MustWait) yield return new Wait.Until(static () => !MustWait || UIManager.Ins.IsBlockRay, c_Patience);
        if (!MustWait) GamePlayManager.Host.Pause();
    }

    static bool MustWait => BoosterControler.Ins.BlockAllBooster || Board.BlockPauseUI;

    static void ShowPopupBanner() => GamePlayManager.Host.OfferNoAds();

    /// <summary>Who asked for the lesson again may leave it at once.</summary>
    void EventClickButtonSkipTutorial()
    {
        if (Board.TutorialRetry) SkipLesson();
        else UIManager.Ins.OpenUI<SkipTutorialUI>();
    }

    /// <summary>The first level is over, and won.</summary>
    public void SkipLesson()
    {
        ButtonSkipTutorial.SetActive(false);
        Board.WinLevelDataFirt();
        Board.WinLevel();
    }
}
