namespace Marrowick;

/// <summary>What happens when cards are dropped: a move, or a friendly notice why it isn't possible.</summary>
public sealed partial class Hand
{
    /// <summary>Seconds until the combo shows a move onto a dock, or into a topic dock.</summary>
    const float c_StreakOfDock = .15f;
    const float c_StreakOfTopic = .35f;

    /// <summary>Seconds until the player has seen a draw or a move onto a column, and the end of the level is checked.</summary>
    const float c_Seen = .5f;

    /// <summary>The same for a move into a topic dock: with pictures, with a title card alone, and for each card after the first.</summary>
    const float c_PictureSeen = .69f, c_TitleSeen = 1.04f, c_NextSeen = .07f;

    /// <summary>Drops the held cards on the place under them, or returns them if they don't fit there.</summary>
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

    /// <summary>True if the place under the held cards takes them.</summary>
    public bool CanDrop => Takes(Target);

    bool Takes(Node? place) => !IsAgainstLesson(place) && (place is DockControler dock ? DropRule.FitsDock(CardSelect, dock)
        : place is DockTopicControler topicDock && DropRule.FitsTopicDock(CardSelect, topicDock));

    static bool IsAgainstLesson(Node? place) => Board.Lessons.Only is { } only && only.To != place;

    void ReturnSelectionToOrigin()
    {
        var lead = CardSelect[0];
        Board.BeginAnimCount(lead.CardInDockReady ? .4f : .1f);
        if (lead.Dock is { } dock) LayInto(dock, DockSetupMode.BackFromSelect);
        else DockPackManager.Ins.ReturnCardReady(lead);
    }

    static bool IsOverLadybug => World.Current.Pointer is { Held: false } pointer && IsLadybugAt(pointer.Position);

    static bool IsLadybugAt(Vector2 point) => TableManager.Ins.ListDockUnlock.Exists(dock => dock.ModPossession && dock.Collider.Contains(point));

    static void ExplainLadybug() => BoardNotice.Say("LadybugRests");

    /// <summary>Explains why nothing can be taken here: a lock, ice and the ladybug say what helps, any other card only shakes.</summary>
    static void ExplainObstacle(CardControler? card, Vector2 at)
    {
        if (Board.Lessons.Only != null || card is { OpensSoon: true }) return;
        card ??= DockPackManager.Ins.CardsInRow().FindLast(older => older.Contains(at));
        if (card is { IsLocked: true })
        {
            card.EffectBackCard();
            BoardNotice.Say(DropRule.Locked);
        }
        else if (card != null) card.Effect.ShakeCard();
        else if (TableManager.Ins.ListDockTopicUnlock.Find(dock => dock.LockGlass && dock.Collider.Contains(at)) is { } frozen)
        {
            frozen.AninDontSameTopic();
            BoardNotice.Say(DropRule.Frozen);
        }
        else if (TableManager.Ins.Ladybug is { IsFlying: false } && IsLadybugAt(at)) ExplainLadybug(); // on an empty column
    }

    /// <summary>Tells why the cards can't stay where they were dropped. Says nothing over their own dock or beside all docks.</summary>
    void ExplainRefusal()
    {
        string? text;
        if (IsAgainstLesson(Target))
        {
            GamePlayManager.Bar.Keeper.Wave();
            return;
        }
        if (DockTopicSelect is { } topicDock)
        {
            if (topicDock.IsComplete) return; // the dock will be free in a moment
            text = DropRule.WhyNotTopicDock(CardSelect, topicDock);
            topicDock.AninDontSameTopic();
        }
        else if (DockSelect is { } dock && dock != CardSelect[0].Dock)
        {
            text = DropRule.WhyNotDock(CardSelect[0], dock);
            dock.TopCard?.EffectBackCard();
            Board.HoverOutLine.Flash(false);
        }
        else
        {
            if (IsOverLadybug) ExplainLadybug();
            return;
        }
        AudioControler.Ins.PlayAudio(AudioControler.BackCard, .7f);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        StreakManager.Ins.ResetStreak();
        Board.SaveSoon(); // otherwise the lost combo would be back after a sudden end of the game
        EffectControler.Ins.ForgetMoves();
        if (text != null) BoardNotice.Say(text);
    }

    void LowerSelection()
    {
        CardSelect[0].Effect.CloseNameTopic();
        foreach (var card in CardSelect)
            if (card.Effect.StateUp) card.Effect.UpCard();
        ClearSelection();
    }

    public void ClearSelection()
    {
        CardSelect.Clear();
        Target = null;
    }

    void PlaceSelectionIntoDock(DockControler dock)
    {
        var top = dock.TopCard;
        var lead = CardSelect[0];
        var isOnCard = top is { StateCard.HasTopic: true } && lead.StateCard.HasTopic;
        if (lead.CardInDockReady || isOnCard) StreakManager.Ins.AddStreak(c_StreakOfDock);
        CommadBoosterUndo.Ins.RecordDrop(CardSelect, dock, null);
        Board.BeginAnimCount(.25f);
        if (top != null) Board.HoverOutLine.Flash(true);
        LeaveRow();
        if (lead.StateCard != StateCard.Joker) Board.UseStep();
        var origin = lead.Dock;
        LayInto(dock, DockSetupMode.Normal);
        origin?.SetupDock(DockSetupMode.LastOnly, false);
        if (top is { StateCard.HasTopic: true }) Board.After(.2f, () => EffectControler.Ins.Praise(dock));
        Board.After(c_Seen, Board.CheckForEnd);
    }

    void LayInto(DockControler dock, DockSetupMode mode)
    {
        foreach (var card in CardSelect) card.SetParent(dock.CardP);
        dock.SetupDock(mode, false);
    }

    void PlaceSelectionIntoTopicDock(DockTopicControler dock)
    {
        TopicBoxes.MakeRoom(dock);
        CommadBoosterUndo.Ins.RecordDrop(CardSelect, null, dock);
        TableManager.Ins.TriggerLockGlass(DropRule.IceHits(CardSelect));
        Board.WaitForEnd((CardSelect.Count - 1) * c_NextSeen + (CardSelect[0].StateCard == StateCard.Icon ? c_TitleSeen : c_PictureSeen));
        StreakManager.Ins.AddStreak(c_StreakOfTopic); // before the win, which pays the combo
        if (dock.CompletesWith(CardSelect)) Board.CountTopic();
        LeaveRow();
        Board.Boxes.MoveSelectionToTopicSequential(dock, CardSelect);
        Board.UseStep();
    }

    /// <summary>Removes a played card from the ready row, if it came from there.</summary>
    void LeaveRow()
    {
        if (CardSelect[0].CardInDockReady) DockPackManager.Ins.TakeCardReady(CardSelect[0]);
    }
}
