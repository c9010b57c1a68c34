/*
 * Animates a key from its card to a padlock and then swings or opens that padlock. Run flies the
 * key and hands over to Click, which ends at once or, for an opening lock, goes on through
 * BreakChains and Finish. The later steps compare the card's mark with the padlock seen at the
 * start, and leave the card alone if it has changed.
 */
namespace Marrowick;

/// <summary>Shows a key that flies from its card to a lock. The counts of the lock have changed already.</summary>
public static class KeyFlight
{
    const float c_Size = 110;
    const float c_FlyTime = .8f, c_TurnTime = .2f, c_OpenTime = .55f;

    /// <summary>Lets the key fly. The action is called when the lock has taken it and, if it has opened, is gone.</summary>
    public static void Run(CardControler key, CardControler locked, Action done)
    {
        var padlock = locked.Mark;
        // Read at the start and passed on, because another key may lower the count during the
        // flight. With two keys left to go, the first still only swings the padlock.
        var opens = locked.InfoMode.NumberLockKey < 1;
        if (padlock == null || !World.Current.Watched)
        {
            // Takes as long as the watched show: 1 second, or 1.55 if the lock opens.
            Tween.Call(c_FlyTime + c_TurnTime + (opens ? c_OpenTime : 0), () => Finish(locked, padlock, opens, done));
            return;
        }
        var hue = KeyHue.Of(locked.InfoMode.TypeModeLockKey);
        var flying = EffectControler.Ins.Add(new Image(new KeyIcon(hue), c_Size, c_Size));
        flying.WorldPosition = key.Mark?.WorldPosition ?? key.WorldPosition;
        flying.Rotation = key.Mark?.Rotation ?? 0;
        var start = flying.Position;
        // Converted to the parent's space, in which the tweens below move the key.
        var goal = flying.Parent!.ToLocal(padlock.WorldPosition) - new Vector2(0, 12);
        // Bends the path away from the goal: a key that starts on the left swings out further
        // left.
        var side = start.X < goal.X ? -1 : 1;
        new Sequence()
            .Append(flying.MoveTo(start + new Vector2(0, 46), .22f).Ease(Ease.OutBack))
            .Join(flying.ScaleTo(1.35f, .22f).Ease(Ease.OutBack))
            .Join(flying.TurnTo(0, .22f))
            .Append(flying.Path([(start + goal) / 2 + new Vector2(side * 40, 150), goal], .43f).Ease(Ease.InOutQuad))
            .Join(flying.TurnTo(side * 20, .43f))
            .Append(flying.ScaleTo(.62f, .15f).Ease(Ease.InBack))
            .Append(flying.TurnBy(-side * 110, c_TurnTime).Ease(Ease.OutBack))
            .On(flying)
            .OnDone(() =>
            {
                flying.Destroy();
                Click(locked, padlock, opens, done);
            });
    }

    static void Click(CardControler locked, CardMark padlock, bool opens, Action done)
    {
        AudioControler.Ins.PlayAudio(AudioControler.UnLockMode);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        // The card has lost or changed its mark during the flight, but the caller must still hear
        // that the key is done.
        if (locked.Mark != padlock)
        {
            done();
            return;
        }
        EffectControler.Ins.RunEffect($"EffectKey{locked.InfoMode.TypeModeLockKey}", padlock.WorldPosition);
        locked.ShowKeysUsed();
        if (!opens)
        {
            padlock.Swing();
            done();
            return;
        }
        padlock.SpringOpen();
        // Comes after about .25 seconds, when the padlock has finished its punch of .24 and begins
        // to drop.
        Tween.Call(c_OpenTime * .45f, () => BreakChains(locked, padlock));
        Tween.Call(c_OpenTime, () => Finish(locked, padlock, opens, done));
    }

    static void BreakChains(CardControler locked, CardMark padlock)
    {
        if (locked.Mark != padlock) return;
        locked.Effect.CardRenderP.Chained = false;
        locked.Effect.Land();
        EffectControler.Ins.RunEffect("EffectChains", locked.WorldPosition);
    }

    static void Finish(CardControler locked, CardMark? padlock, bool opens, Action done)
    {
        if (padlock != null && locked.Mark == padlock)
        {
            if (opens) locked.RemoveMarks();
            else locked.ShowKeysUsed();
        }
        done();
    }
}
