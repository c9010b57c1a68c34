/*
 * Checks a recorded move against the board and reverts it in two steps, state first and motion
 * second. `Fits` has to pass before `TakeBack`, which counts on the cards, docks and slots that it
 * has looked up. `TakeBack` changes lists, parents and counts at once and returns an action for
 * the visible part, which `Replay` calls after its pause. Side effects go through `Restore` once
 * the cards are back, since their recorded indexes are those from before the move.
 */
namespace Marrowick;

/// <summary>How each kind of move is undone. The board's state changes at once; the returned actions start the flights.</summary>
public sealed partial class CommadGoBack
{
    /// <summary>
    /// Delay added per card of a group, so the third card starts .16 s after the first.
    /// </summary>
    const float c_BetweenCards = .08f;

    /// <summary>Seconds in which a card that lay under a title card fades in above it.</summary>
    const float c_Emerge = .12f;

    static TableManager Table => TableManager.Ins;
    static DockPackManager Row => DockPackManager.Ins;
    static PackCardControl Pack => PackCardControl.Ins;

    /// <summary>
    /// Splits a record in two: these actions go to `TakeBack`, the others to `Restore`.
    /// </summary>
    static bool IsMove(ActionDo action) => action.ActionSource is ActionType.Dock or ActionType.DockPack or ActionType.Pack or ActionType.Shuffle;

    /// <summary>True if the board is as the move left it. A record that was edited or damaged may speak of other things.</summary>
    public static bool Fits(DataActionDo command)
    {
        // Exactly one action may move cards; the side effects are then checked against it.
        var moves = command.ListActionDo.FindAll(IsMove);
        return moves.Count == 1 && command.ListActionDo.TrueForAll(action => Fits(action, moves[0]));
    }

    /// <summary>
    /// A dock must now hold as many cards as the first moved one had below it: if cards left from
    /// index 3, three remain. Broken ice can't exceed the number of moved cards, and a flipped card
    /// or key must have lain right below them. A lock's number is one more than the keys of its
    /// colour still on the board, as the used key no longer counts: two left means 3.
    /// </summary>
    static bool Fits(ActionDo action, ActionDo move) => action.ActionSource switch
    {
        ActionType.GamePlay => true,
        ActionType.Dock => DockAt(action.IndexSource)?.ListCard.Count == action.IndexCard && MovedCards(action) != null,
        ActionType.DockPack => MovedCards(action) is { Count: 1 },
        ActionType.Pack => Row.CardsInRow().Count > 0,
        ActionType.Shuffle => Row.CardsInRow().Count == 0 && Pack.ListData.Count == action.ListCard?.Count,
        ActionType.LockIceAction => Table.ListDockTopicUnlock.ElementAtOrDefault(action.IndexDestination) is { } dock
            && action.NumberLockIce - dock.NumberLockGlass is > 0 and var broken && broken <= move.ListCard?.Count,
        ActionType.FlipCard or ActionType.TriggerKey => move.ActionSource == ActionType.Dock && action.IndexSource == move.IndexSource
            && action.IndexCard >= 0 && action.IndexCard == move.IndexCard - 1,
        ActionType.TriggerLock => DockAt(action.IndexSource)?.ListCard.ElementAtOrDefault(action.IndexCard) != null
            && action.NumberLock == Table.CardsWith(TypeMode.Key, action.TypeMode).Count + 1,
        _ => false,
    };

    /// <summary>
    /// Gives null for -1 or an index past the end, so a bad record fails the check without an
    /// exception.
    /// </summary>
    static DockControler? DockAt(int index) => Table.ListDockUnlock.ElementAtOrDefault(index);

    static DockTopicControler? TopicDockOf(ActionDo action) =>
        action.IsDockBonus ? Table.DockBonus : Table.ListDockTopicUnlock.ElementAtOrDefault(action.IndexDestination);

    /// <summary>Returns the moved cards on top of where the move put them, lowest first, or null if they aren't there.</summary>
    static List<CardControler>? MovedCards(ActionDo action)
    {
        var there = action.ActionDestination == ActionType.Dock ? DockAt(action.IndexDestination)?.ListCard : TopicDockOf(action)?.ListCardInDock;
        if (there == null || action.ListCard is not { Count: > 0 } moved) return null;
        var top = there.TakeLast(moved.Count).ToList();
        var cards = new List<CardControler>();
        foreach (var data in moved)
        {
            // Cards are compared by content, in any order. Skipping those already taken keeps two
            // equal records from matching the same card.
            if (top.Find(card => card.StateCard == data.StateCard && card.SelectedTopic == data.SelectedTopic && card.NameSprite == data.NameSprite
                && !cards.Contains(card)) is not { } card) return null;
            cards.Add(card);
        }
        return cards;
    }

    static Action TakeBack(ActionDo action) => action.ActionSource switch
    {
        ActionType.Pack => TakeBackDraw(),
        ActionType.Shuffle => TakeBackShuffle(),
        _ => TakeBackDrop(action),
    };

    static Action TakeBackDrop(ActionDo action)
    {
        // Must come before the removal below, because it finds the cards at their destination.
        var cards = MovedCards(action)!;
        var left = action.ActionDestination == ActionType.Dock ? DockAt(action.IndexDestination) : null;
        var leftTopic = left == null ? TopicDockOf(action) : null;
        leftTopic?.GiveBack(cards);
        left?.ListCard.RemoveAll(cards.Contains);
        foreach (var card in cards) card.SetActive(left != null || card.StateCard == StateCard.Icon); // the others lie under a title card until they fly
        // A move from the row has exactly one card, which `Fits` ensures, so the first is enough.
        var land = action.ActionSource == ActionType.Dock ? BackToDock(DockAt(action.IndexSource)!, cards, action.IndexCard) : BackToRow(cards[0]);
        return () =>
        {
            left?.SetupDock(DockSetupMode.LastOnly, false);
            leftTopic?.Restack();
            land();
        };
    }

    static Action BackToDock(DockControler dock, List<CardControler> cards, int index)
    {
        index = Math.Clamp(index, 0, dock.ListCard.Count);
        // Can only switch the flag back on, never off.
        dock.StackCard |= dock.WasStack;
        dock.ListCard.InsertRange(index, cards);
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].Dock = dock;
            cards[i].SetParent(dock.CardP);
            cards[i].Index = index + i;
            cards[i].Layer = Layers.Moving;
        }
        return () =>
        {
            dock.SetupDock(DockSetupMode.Normal, false);
            if (index > 0) dock.ShowWhole(dock.ListCard[index - 1]);
            for (var i = 0; i < cards.Count; i++) FlyHome(cards[i], dock, index + i, i * c_BetweenCards);
        };
    }

    static Action BackToRow(CardControler card)
    {
        // `RecordDrop` takes a card without a dock as one from the row.
        card.Dock = null;
        Row.PutBack(card);
        // The slot is known only after `PutBack` has placed the card.
        card.SetParent(Row.ListCardready[Row.IndexOfReady(card)]);
        card.Effect.ShowCount(0, card.NumberCardTopic);
        return () =>
        {
            if (!card.ActiveSelf) card.Alpha = 0; // it lay under a title card
            Row.ShowRow();
            card.Fade(true, c_Emerge);
        };
    }

    /// <summary>
    /// Takes the last card of the row, frees its slot before the waiting cards are pulled, and puts
    /// its data at the front of the pile's list.
    /// </summary>
    static Action TakeBackDraw()
    {
        var card = Row.CardsInRow()[^1];
        Row.ListCardready[Row.IndexOfReady(card)].CardReady = null;
        Row.PullFromWaitDataOnly();
        Pack.ListData.Insert(0, card.ExportData());
        Pack.CanShuffle = false;
        return () =>
        {
            Row.ShowRow();
            Pack.FlyOntoPile([card]);
        };
    }

    static Action TakeBackShuffle()
    {
        // Makes the cards from the pile's data, so this has to precede `Clear`.
        var cards = Pack.ListData.ConvertAll(CardControler.Make);
        Pack.ListData.Clear();
        Pack.CanShuffle = true;
        Row.Fill(cards);
        foreach (var card in cards) Pack.Deal(card);
        return () =>
        {
            Pack.UpdateNumberCount();
            Row.ShowRow();
            foreach (var card in Row.CardsInRow())
            {
                // Starts each card face down, so that it visibly turns over as in a draw.
                card.Effect.ChangeFaceInstant(false);
                card.Effect.ChangeFaceIn(DockPackManager.c_DrawTime, sound: false);
            }
        };
    }

    /// <summary>Reverts a side effect of the move. Cards that must turn over are added to the flips.</summary>
    static void Restore(ActionDo action, List<CardControler> flips)
    {
        var level = GamePlayManager.Ins;
        if (action.ActionSource == ActionType.GamePlay)
        {
            // Gives back one step at most: from 12 used moves to a recorded 11 is 1, and a damaged
            // record of 3 still yields 1.
            var spent = Math.Clamp(level.Counts.MoveUse - action.MoveUse, 0, 1);
            level.Counts.currentStep += spent;
            level.Counts.MoveUse -= spent;
            return;
        }
        if (action.ActionSource == ActionType.LockIceAction)
        {
            var dock = Table.ListDockTopicUnlock[action.IndexDestination];
            Table.Freeze(dock, action.NumberLockIce);
            dock.LockGlassAnim!.AnimLock();
            return;
        }
        // The index holds because the returned cards went on top and shifted nothing below them.
        var card = DockAt(action.IndexSource)!.ListCard[action.IndexCard];
        if (action.ActionSource == ActionType.TriggerKey)
        {
            // Ends here without a flip; a key that had lain face down has its own `FlipCard`
            // action.
            card.ConfigLockKey(TypeMode.Key, action.TypeMode, 0);
            return;
        }
        if (action.ActionSource == ActionType.TriggerLock)
            card.ConfigLockKey(TypeMode.Lock, action.TypeMode, action.NumberLock, Math.Max(action.NumberLock, card.InfoMode.MaxNumberLockKey));
        // Reached for both locks and flipped cards. Only a card that still shows its face is
        // queued to turn.
        card.Mark?.Settle(card == card.Dock!.TopCard, false);
        card.Cover();
        if (card.Effect.StateFace) flips.Add(card);
    }

    /// <summary>Flies a card to its place in an arc, and lets it land with a little weight.</summary>
    static void FlyHome(CardControler card, DockControler dock, int index, float delay)
    {
        var place = dock.PlaceOf(index);
        var way = Vector2.Distance(card.Position, place);
        card.KillTweens();
        card.Rotation = 0;
        new Sequence().Wait(delay)
            .Call(() =>
            {
                card.Fade(true, c_Emerge);
                // The arc's midpoint is raised by .35 of the distance, within .8 to 2: a way of 4
                // gives 1.4, a way of 10 gives 2.
                dock.ShowWhole(card);
            })
            .Append(card.Path([(card.Position + place) / 2 + new Vector2(0, Math.Clamp(.35f * way, .8f, 2)), place], .38f).Ease(Ease.OutCubic))
            .Join(card.ScaleTo(1, .38f))
            .Call(card.Effect.Land)
            .On(card)
            .OnKill(() =>
            {
                // Also holds for a flight that is cut short: the card must not stay hidden or on
                // the moving layer.
                card.SetActive(true);
                card.Layer = null;
            });
    }
}
