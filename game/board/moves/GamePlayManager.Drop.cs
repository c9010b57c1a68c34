namespace Marrowick;

/// <summary>What happens when cards are let go: a move, or a kind word why not.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>Seconds after which the streak counts a move.</summary>
    const float c_StreakOfDock = .15f;
    const float c_StreakOfTopic = .35f;

    const float c_UntilReminder = 8;

    Tween? m_DeadEnd;

    /// <summary>Lets go of the cards: where they are, they are dropped, or they go back.</summary>
    internal void EndSelection()
    {
        if (CardSelect.Count == 0) return;
        if (!CanDrop)
        {
            ExplainRefusal();
            ReturnSelectionToOrigin();
        }
        else if (DockSelect is { } dock) PlaceSelectionIntoDock(dock);
        else PlaceSelectionIntoTopicDock(DockTopicSelect!);
        LowerSelection();
    }

    /// <summary>The chosen target takes the held cards.</summary>
    public bool CanDrop => DockSelect is { } dock ? DropRule.FitsDock(CardSelect, dock)
        : DockTopicSelect is { } topicDock && DropRule.FitsTopicDock(CardSelect, topicDock);

    void ReturnSelectionToOrigin()
    {
        var lead = CardSelect[0];
        BeginAnimCount(lead.CardInDockReady ? .4f : .1f);
        if (lead.CardInDockReady) DockPackManager.Ins.ReturnCardReady(lead);
        else lead.Dock!.SetupDock(DockSetupMode.BackFromSelect, false);
    }

    /// <summary>Says why the cards can't stay where they were let go; silent over their own dock or over nothing.</summary>
    void ExplainRefusal()
    {
        string? text;
        if (DockTopicSelect is { } topicDock)
        {
            text = DropRule.WhyNotTopicDock(CardSelect, topicDock);
            topicDock.AninDontSameTopic();
        }
        else if (DockSelect is { } dock && dock != CardSelect[0].Dock)
        {
            text = DropRule.WhyNotDock(CardSelect[0], dock);
            dock.TopCard?.EffectBackCard();
            HoverOutLine.Flash(false);
        }
        else
        {
            return;
        }
        AudioControler.Ins.PlayAudio(AudioControler.BackCard, .7f);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        StreakManager.Ins.ResetStreak();
        EffectControler.Ins.ForgetMoves();
        if (text != null) EventManager.Trigger(new OnBoardNotice(Texts.Get(text)));
    }

    void LowerSelection()
    {
        CardSelect[0].Effect.CloseNameTopic();
        foreach (var card in CardSelect)
            if (card.Effect.StateUp) card.Effect.UpCard();
        ClearSelection();
    }

    void ClearSelection()
    {
        CardSelect.Clear();
        DockSelect = null;
        DockTopicSelect = null;
    }

    void PlaceSelectionIntoDock(DockControler dock)
    {
        var top = dock.TopCard;
        var lead = CardSelect[0];
        if (lead.CardInDockReady || top is { StateCard: not StateCard.Joker } && lead.StateCard != StateCard.Joker) StreakManager.Ins.AddStreakAfter(c_StreakOfDock);
        CommadBoosterUndo.Ins.RecordDrop(CardSelect, dock, null);
        BeginAnimCount(.25f);
        if (top != null) HoverOutLine.Flash(true);
        LeaveRow();
        if (lead.StateCard != StateCard.Joker) UseStep();
        var origin = lead.Dock;
        foreach (var card in CardSelect) card.SetParent(dock.CardP);
        origin?.SetupDock(DockSetupMode.LastOnly, false);
        dock.SetupDock(DockSetupMode.Normal, false);
        if (top is { StateCard: not StateCard.Joker }) After(.2f, () => EffectControler.Ins.Praise(dock));
        TriggerKeyIfNeeded(origin?.TopCard);
        After(.5f, CheckForEnd);
    }

    void PlaceSelectionIntoTopicDock(DockTopicControler dock)
    {
        dock.Anim.Hurry();
        CommadBoosterUndo.Ins.RecordDrop(CardSelect, null, dock);
        TableManager.Ins.TriggerLockGlass(DropRule.IceHits(CardSelect));
        WaitForEnd((CardSelect.Count - 1) * .07f + (CardSelect[0].StateCard == StateCard.Icon ? 1.04f : .69f));
        if (dock.CompletesWith(CardSelect)) CountTopic();
        LeaveRow();
        MoveSelectionToTopicSequential(dock);
        UseStep();
        StreakManager.Ins.AddStreakAfter(c_StreakOfTopic);
    }

    /// <summary>A card from the ready row gives up its place there for good.</summary>
    void LeaveRow()
    {
        var card = CardSelect[0];
        if (!card.CardInDockReady) return;
        card.CardInDockReady = false;
        DockPackManager.Ins.TakeCardReady(card);
    }

    /// <summary>The last pending move into a topic dock tells whether the moves have run out.</summary>
    void WaitForEnd(float seconds)
    {
        CountLose++;
        BeginAnimCount(seconds + .3f);
        After(seconds, () =>
        {
            if (--CountLose == 0) CheckForEnd();
        });
    }

    /// <summary>No moves left loses; no card that fits is a dead end, and the player hears of the ways out.</summary>
    public void CheckForEnd()
    {
        TableManager.Ins.LetLadybugGo();
        if (Counts.currentStep < 1) Lose();
        else if (Counts.NumberTopic > 0 && !DropRule.IsAnyMoveLeft()) TellOfDeadEnd();
    }

    /// <summary>Again and again, until the player has found one.</summary>
    void TellOfDeadEnd()
    {
        m_DeadEnd?.Kill();
        m_DeadEnd = After(c_UntilReminder, CheckForEnd);
        if (CurrenStateGamePlay != StateGamePlay.Play || UIManager.Ins.IsBlockRay || BoosterControler.Ins.BoosterRun) return;
        EventManager.Trigger(new OnBoardNotice(Texts.Get("NothingFits")));
        Bar.PointAtWaysOut();
    }

    /// <summary>One topic less to go. The last one wins, in the books at once, on the screen when its box is sealed.</summary>
    public void CountTopic()
    {
        Counts.NumberTopic--;
        CountCheckWin++;
        m_Unsealed++;
        if (Counts.NumberTopic > 0) return;
        TriggerWin = true;
        Bar.SettingButton.SetInteractable(false);
        BoosterControler.Ins.BlockAllBooster = true;
        World.Current.Guard(WinLevelDataFirt); // a fault here must not make the hand drop its cards again
    }

    /// <summary>Spends one move; the first level has them without end.</summary>
    public void UseStep()
    {
        Counts.MoveUse++;
        if (LevelManager.Ins.IndexLevel > 0 && !TutorialRetry) Counts.currentStep--;
        Bar.ChangeStep(Counts.currentStep);
        TableManager.Ins.Triggerladybug();
    }
}
