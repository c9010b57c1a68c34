namespace Marrowick;

/// <summary>
/// A saved number, text, switch or moment: <c>static readonly Saved&lt;int&gt; s_Score = new("CoinMania_Score");</c>
/// </summary>
public sealed class Saved<T>(string key) : SavedKey(key, typeof(T)) where T : notnull
{
    /// <summary>0, false, "" or the first moment of all when there is none. Never writes by itself.</summary>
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

    /// <summary>The value, or this first one, which is saved then: what a progress lacks, a device that takes it over keeps of its own.</summary>
    public T LoadOrWrite(T first)
    {
        if (!Exists) Value = first;
        return Value;
    }

    /// <summary>False if it is so already.</summary>
    public bool Change(T value)
    {
        if (Value.Equals(value)) return false;
        Value = value;
        return true;
    }

    /// <summary>What other devices see stays saved as nothing: what is missing here would be left there.</summary>
    public override void Forget()
    {
        var nothing = typeof(T) == typeof(string) ? (T)(object)"" : default!;
        if (StaysHere) World.Current.Prefs.Delete(Key);
        else if (!Exists || !Value.Equals(nothing)) Value = nothing;
    }
}
