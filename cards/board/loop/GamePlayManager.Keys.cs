namespace Marrowick;

/// <summary>Keys and the locks that they open.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>Uses up a key when it comes to the top of its dock or a booster takes it. Does nothing for other cards.</summary>
    public static void TriggerKeyIfNeeded(CardControler? card)
    {
        if (card?.InfoMode.Mode != TypeMode.Key) return;
        Ins.TriggerKeyMod(card);
        card.InfoMode.Mode = TypeMode.Normal;
    }

    /// <summary>Counts down every lock of the key's colour. The counts change at once, the flying keys only show it.</summary>
    void TriggerKeyMod(CardControler key)
    {
        foreach (var card in TableManager.Ins.CardsWith(TypeMode.Lock, key.InfoMode.TypeModeLockKey)) UseKey(key, card);
        key.RemoveMarks();
    }

    void UseKey(CardControler key, CardControler locked)
    {
        var opens = --locked.InfoMode.NumberLockKey < 1;
        var uncovers = opens && locked.Dock!.TopCard == locked;
        if (opens) locked.InfoMode.Mode = TypeMode.Normal;
        if (uncovers) (locked.Hidden, locked.OpensSoon) = (false, true);
        var release = BeginAnimCount(3.5f);
        KeyFlight.Run(key, locked, InThisLevel(() =>
        {
            if (uncovers) locked.Uncover(0);
            release();
        }));
    }
}
