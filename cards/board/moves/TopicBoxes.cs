namespace Marrowick;

/// <summary>Cards on their way into topic docks, and what happens when a topic is complete.</summary>
public sealed class TopicBoxes : Node
{
    const float c_BetweenCards = .16f;
    const float c_SlipIn = .18f;

    /// <summary>Speed of the last topic's closing box, as a factor: a little faster than others, and much faster after a tap.</summary>
    const float c_LastSpeed = 1.25f, c_HastySpeed = 3.7f;

    /// <summary>True if the player has tapped since the level was won, and wants to go on.</summary>
    bool m_WantsOn;

    /// <summary>Number of complete topics whose boxes haven't gone yet.</summary>
    public int CountCheckWin { get; private set; }

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>Counts a complete topic, whose box will close in a moment.</summary>
    public void Expect() => CountCheckWin++;

    /// <summary>Forgets all boxes, because the board is cleared.</summary>
    public void Forget()
    {
        CountCheckWin = 0;
        m_WantsOn = false;
    }

    /// <summary>Moves held cards into a topic dock. All are booked at once; then the title card drops in, and the others follow.</summary>
    public void MoveSelectionToTopicSequential(DockTopicControler dock, IEnumerable<CardControler> held)
    {
        var cards = held.ToList();
        var origin = cards[0].Dock;
        dock.CardP.Rest(); // it may still be scaled by the last landing, which would make the new cards larger
        foreach (var card in cards) card.SetParent(dock.CardP); // as they lay in the hand, the title card on top
        if (cards.Exists(card => card.OderCard)) cards.Reverse();
        var title = cards.Find(card => card.StateCard == StateCard.Icon);
        if (title != null)
        {
            cards.Remove(title);
            dock.Collect(title);
            dock.Brought = cards.Count;
            title.Effect.ShowCount(cards.Count, title.NumberCardTopic); // taken right after an undo, it may still count the cards that it lay on
            DropTitle(dock, title, isAlone: cards.Count == 0);
        }
        Animtopic(dock, cards);
        origin?.SetupDock(DockSetupMode.LastOnly, false);
    }

    void DropTitle(DockTopicControler dock, CardControler title, bool isAlone)
    {
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        title.KillTweens();
        title.Layer = Layers.Moving;
        title.Rotation = 0;
        new Sequence()
            .Append(title.MoveTo(new Vector2(0, .7f), .22f).Ease(Ease.OutCubic))
            .Join(title.ScaleTo(1.2f, .22f).Ease(Ease.OutBack))
            .Append(title.MoveTo(Vector2.Zero, .15f).Ease(Ease.InQuart))
            .Join(title.ScaleTo(1, .15f).Ease(Ease.InQuad))
            .On(title)
            .OnDone(Board.InThisLevel(() =>
            {
                dock.Bump(-.15f);
                AudioControler.Ins.PlayAudio(AudioControler.EndAddTopic);
                EffectControler.Ins.RunEffect("EffectCardTopic", dock.WorldPosition);
                if (!isAlone) return; // the title card's own cards have yet to slip in under it
                title.Layer = null;
                Board.After(.2f, () => EffectControler.Ins.Praise(dock));
            }));
    }

    /// <summary>Books cards in a topic dock and lets them fly there, one after the other.</summary>
    void Animtopic(DockTopicControler dock, List<CardControler> cards)
    {
        if (cards.Count == 0) return;
        var release = Board.BeginAnimCount(cards.Count * c_BetweenCards + 1.5f);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        DataFirtMagnet(dock, cards);
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            card.KillTweens();
            card.Layer = Layers.Moving;
            card.Effect.ChangeStateIconNoAnim(true);
            dock.Flights.Add(Fly(card).Delay(i * c_BetweenCards).OnDone(Board.InThisLevel(() => Land(dock, card, release))));
        }
    }

    /// <summary>Flies a card into its dock: a short swing back, then an arc to the middle, where it slips under the title card.</summary>
    static Tween Fly(CardControler card)
    {
        var start = card.Position;
        var back = start == Vector2.Zero ? start : start + Vector2.Normalize(start) * .14f;
        return new Sequence()
            .Append(card.MoveTo(back, .07f))
            .Join(card.ScaleTo(.8f, .07f))
            .Append(card.Path([start / 2 + new Vector2(0, 1.4f), Vector2.Zero], .42f).Ease(Ease.InOutSine))
            .Join(card.ScaleTo(.94f, .42f).Ease(Ease.InQuad))
            .Speed(1.25f)
            .On(card);
    }

    void Land(DockTopicControler dock, CardControler card, Action release)
    {
        dock.Flying--;
        dock.Rest(card);
        dock.Bump(.07f);
        TableManager.Ins.TriggerAnimLockGlassBreak();
        ComboManager.Ins.OnCardAddedToTopic(dock.WorldPosition);
        AudioControler.Ins.PlayProgressiveSFX("NtoT", dock.Landed);
        EffectControler.Ins.RunEffect("EffectInTopic", dock.WorldPosition);
        if (!dock.Flights.Exists(static flight => flight.Alive)) // the hand's cards have all slipped in; a magnet's may still come
            dock.ListCardInDock.ForEach(static card => card.Layer = null);
        if (dock.Flying > 0) return;
        release();
        if (CheckFDockTopic(dock)) EffectControler.Ins.RunEffect("LastCardComplete", dock.WorldPosition);
        else Board.After(.2f, () => EffectControler.Ins.Praise(dock));
    }

    /// <summary>
    /// Closes the box around a full topic, or returns false. For the rules the dock is free at once, on the screen only once the box has
    /// gone.
    /// </summary>
    bool CheckFDockTopic(DockTopicControler dock)
    {
        if (!dock.IsComplete || dock.Flying > 0) return false;
        dock.Restack();
        var cards = dock.ListCardInDock.ToArray();
        dock.Free();
        EventManager.Trigger(new OnTopicComplete(dock.WorldPosition));
        dock.Anim.RunAnim(Board.InThisLevel(() =>
        {
            foreach (var card in cards) card.Return();
            EffectControler.Ins.RunEffect("EffectPort", dock.WorldPosition);
        }), Board.InThisLevel(() =>
        {
            EffectControler.Ins.RunEffect("EffectFNDock", dock.WorldPosition);
            AudioControler.Ins.PlayAudio(AudioControler.SFNDockTopic, .2f);
            if (--CountCheckWin > 0 || Board.Counts.NumberTopic > 0) return;
            Board.WinLevel(dock.WorldPosition);
            AudioControler.Ins.PlayAudio(AudioControler.LevelCompleted);
        }));
        return true;
    }

    protected override void OnFrame()
    {
        if (!Board.TriggerWin) return;
        m_WantsOn |= World.Current.Pointer.Down;
        foreach (var dock in TableManager.Ins.ListDockTopicUnlock) dock.Anim.Hasten(m_WantsOn ? c_HastySpeed : c_LastSpeed);
    }

    /// <summary>Frees a full topic dock at once, because the next topic comes: cards in flight land, and the box goes.</summary>
    public static void MakeRoom(DockTopicControler dock)
    {
        if (dock.IsComplete) dock.Flights.ToList().ForEach(flight => flight.Complete());
        dock.Anim.Hurry();
    }

    // For boosters, which fly their cards themselves: here, too, cards are booked before they fly

    /// <summary>Books cards in a topic dock that they have yet to reach.</summary>
    public void DataFirtMagnet(DockTopicControler dock, List<CardControler> cards)
    {
        foreach (var card in cards) dock.Collect(card);
        dock.Flying += cards.Count;
    }

    /// <summary>Lets booked cards slip in together, then completes the topic if it is full.</summary>
    public void AnimtopicInstant(DockTopicControler dock, List<CardControler> cards)
    {
        dock.Flying -= cards.Count;
        foreach (var card in cards) FinishMagnetCardVisual(card, dock);
        CheckFDockTopic(dock);
    }

    /// <summary>Lands one booked card.</summary>
    void FinishMagnetCardVisual(CardControler card, DockTopicControler dock)
    {
        card.KillTweens();
        card.SetParent(dock.CardP);
        card.Rotation = 0;
        card.Effect.ChangeStateIconNoAnim(true);
        card.MoveTo(Vector2.Zero, c_SlipIn).Ease(Ease.OutCubic);
        card.ScaleTo(1, c_SlipIn).Ease(Ease.OutBack).OnDone(Board.InThisLevel(() =>
        {
            dock.Rest(card);
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
            AudioControler.Ins.PlayProgressiveSFX("NtoT", dock.CardP.Children.Count);
            EffectControler.Ins.RunEffect("EffectInTopic", dock.WorldPosition);
        }));
    }
}
