namespace Marrowick;

/// <summary>Keys and the locks that they open.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>A key that has come to the top of its dock is used, once.</summary>
    static void FireKey(DockControler? dock)
    {
        if (dock?.TopCard is not { InfoMode.Mode: TypeMode.Key } key) return;
        ObSever.Notifi("TriggerKeyMod", key);
        key.InfoMode.Mode = TypeMode.Normal;
    }

    /// <summary>The key takes one off every lock of its colour. The counts change at once, the flights only follow.</summary>
    void TriggerKeyMod(object[] Data)
    {
        var key = (CardControler)Data[0];
        foreach (var dock in TableManager.Ins.ListDockUnlock)
            foreach (var card in dock.ListCard)
                if (card.InfoMode.Mode == TypeMode.Lock && card.InfoMode.TypeModeLockKey == key.InfoMode.TypeModeLockKey) UseKey(key, card);
        key.RemoveMarks();
    }

    void UseKey(CardControler key, CardControler locked)
    {
        var opens = --locked.InfoMode.NumberLockKey < 1;
        var uncovers = opens && locked.Dock!.TopCard == locked;
        if (opens) locked.InfoMode.Mode = TypeMode.Normal;
        if (uncovers) locked.Hidden = false;
        var release = BeginAnimCount(3.5f);
        KeyFlight.Run(key, locked, InThisLevel(() =>
        {
            if (uncovers) locked.Uncover(0);
            release();
        }));
    }
}
