namespace Marrowick;

/// <summary>
/// Pauses a level. Going on and going home cost nothing, and the board waits; playing it again counts as a loss and asks first.
/// </summary>
public sealed partial class PauseUI : PopupUI
{
    public override TopBar? Bar => m_Confirm.ActiveSelf ? TopBar.Plain : TopBar.Usual;

    static GamePlayManager Board => GamePlayManager.Ins;

    public override void Open()
    {
        base.Open();
        Label.Match(m_Home.Label, m_Replay.Label);
        Board.Hand.CancelSelectionForSave();
        Board.ChangeState(StateGamePlay.Pause);
        ShowSettings(true, 0);
        if (TutorialControl.Exists()) TutorialControl.Ins.StopHandLoop();
        Board.AdBreaks.ApplyAdsCountdownPauseFloor();
        var isFirst = LevelManager.Ins is { IndexLevel: 0, Draft: null };
        m_Home.SetInteractable(!isFirst, true);
        m_Replay.SetInteractable(!isFirst && !Board.TutorialRetry, true);
        m_Tutorial.SetInteractable(!isFirst && !Board.TutorialRetry, true);
        Closed += GoOn;
    }

    void ShowSettings(bool settings, float seconds)
    {
        Sheet.Fade(settings, seconds);
        m_Confirm.Fade(!settings, seconds);
        m_Streaks.Hide();
    }

    void Continue() => Close(c_FadeTime);

    /// <summary>Goes on with the level, unless it was left or has ended meanwhile.</summary>
    static void GoOn()
    {
        if (Board.CurrenStateGamePlay == StateGamePlay.Pause) Board.ChangeState(StateGamePlay.Play);
    }

    // Home

    void OnHomeClick()
    {
        BoardSave.Ins.SaveStateGame(true, false);
        Board.ChangeState(StateGamePlay.Transition);
        m_Home.SetInteractable(false);
        AdsManager.Ins.TryShowInterOnLeaving("popup_pause_quitHome", BackHome);
    }

    static void BackHome()
    {
        AdsManager.Ins.HindBanner();
        MarketManager.Ins.LeaveLevel();
    }

    // Once more from the start

    /// <summary>Asks whether to lose a heart, then whether to lose a streak. With unlimited hearts the first page is left out.</summary>
    void OnReplayClick()
    {
        if (!CurrencyManager.Ins.HasHeart)
        {
            UIManager.Ins.OpenUI<LiveOutUI>();
            return;
        }
        var losses = StreakLosses.Now();
        Action next = losses.Any ? () => ConfirmStreak(losses) : OnReplay;
        if (CurrencyManager.Ins.IsUnlimited)
        {
            next();
            return;
        }
        Ask("Replay");
        m_Loss.ShowTry();
        m_Yes.SetListener(next);
    }

    void Ask(string title)
    {
        ShowSettings(false, c_FadeTime);
        m_Confirm.Ribbon.Label.Say(title);
    }

    void ConfirmStreak(StreakLosses losses)
    {
        Ask(losses.Words.Title);
        m_Loss.ShowStreak(losses);
        m_Streaks.ShowLoss(losses);
        m_Yes.SetListener(() =>
        {
            OnReplay();
            if (losses.Race) Close(c_FadeTime);
        });
    }

    /// <summary>Books the loss and plays the level again. A player who falls from the climb sees that first.</summary>
    void OnReplay()
    {
        m_Yes.RemoveListener();
        Board.BookLoss("quit_replay", "lose_replay");
        RaceStreakManager.Ins.PlayLosePresentation(() => AdsManager.Ins.TryShowInterOnLeaving("popup_pause_replay", Board.PlayAgain));
    }
}
