namespace Marrowick;

/// <summary>
/// A saved number, text, switch or moment: <c>static readonly Saved&lt;int&gt; s_Score = new("CoinMania_Score");</c>
/// </summary>
public sealed class Saved<T>(string key) : SavedKey(key, typeof(T)) where T : notnull
{
    /// <summary>The saved value, or 0, false, "" or the first moment of all if there is none. Reading never writes.</summary>
    public T Value
    {
        get => CloudSaveManager.Load<T>(Key);
        set
        {
            if (StaysHere) CloudSaveManager.SaveHere(Key, value);
            else CloudSaveManager.Ins.SaveData(Key, value);
        }
    }

    public bool Exists => World.Current.Prefs.Has(Key);

    /// <summary>
    /// Returns the value. If there is none, this first one is saved: without it, a device that takes over this progress would keep its own.
    /// </summary>
    public T LoadOrWrite(T first)
    {
        if (!Exists) Value = first;
        return Value;
    }

    /// <summary>Saves another value. Returns false if it is the old one.</summary>
    public bool Change(T value)
    {
        if (Value.Equals(value)) return false;
        Value = value;
        return true;
    }

    /// <summary>Deletes the value. A value that other devices see is saved as empty instead, or they would keep theirs.</summary>
    public override void Forget()
    {
        var nothing = typeof(T) == typeof(string) ? (T)(object)"" : default!;
        if (StaysHere) World.Current.Prefs.Delete(Key);
        else if (!Exists || !Value.Equals(nothing)) Value = nothing;
    }
}
