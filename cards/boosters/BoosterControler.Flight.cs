namespace Marrowick;

/// <summary>The flight of a card that a booster moves, from wherever it lay into its topic dock.</summary>
public sealed partial class BoosterControler
{
    /// <summary>How far from the middle of the board a lifted and tilted card can hang without being cut off at the side.</summary>
    const float c_InSight = 370 / TableManager.Unit;

    BoosterStage? m_Stage;

    internal BoosterStage Stage => m_Stage ??= new BoosterStage(Table);

    /// <summary>Flies a card up, over and down into the dock, which gives way a little.</summary>
    void PlayMagnetFlyAnim(CardControler card, DockTopicControler dock, bool completesTopic, Action landed)
    {
        var random = World.Current.Random;
        var start = card.Position;
        var lifted = new Vector2(Math.Clamp(start.X + random.Float(-1, 1), -c_InSight, c_InSight), start.Y + 4);
        var target = Stage.Flights.ToLocal(dock.WorldPosition);
        Stage.Lift(dock);
        new Sequence()
            .Append(card.MoveTo(lifted, .42f).Ease(Ease.OutCubic))
            .Join(card.ScaleTo(1.15f, .42f).Ease(Ease.OutBack))
            .Join(card.TurnTo(random.Float(-20, 20), .42f).Ease(Ease.OutCubic))
            .Append(card.MoveTo(target, .55f).Ease(Ease.InCubic))
            .Join(card.ScaleTo(1, .55f).Ease(Ease.InBack))
            .Join(card.TurnTo(0, .15f).Ease(Ease.OutQuart))
            .Call(() => Land(dock, completesTopic, landed))
            .Append(card.ScaleTo(1.08f, .1f))
            .Append(card.ScaleTo(1, .15f).Ease(Ease.OutBackBy(1.5f)))
            .On(card);
    }

    static void Land(DockTopicControler dock, bool completesTopic, Action landed)
    {
        EffectControler.Ins.RunEffect(completesTopic ? "LastCardComplete" : "EffectInTopic", dock.WorldPosition);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        dock.Rest().PunchScale(.12f, .2f, 5, .4f);
        TableManager.Ins.TriggerAnimLockGlassBreak();
        landed();
    }

    /// <summary>Makes a card that has arrived lie in its topic dock like any other.</summary>
    static void Settle(CardControler card, DockTopicControler dock) => Board.Boxes.AnimtopicInstant(dock, [card]);
}
