namespace Marrowick;

/// <summary>What designers say of an event, in a file of its own under content/events. An event with a mistake in it stays closed.</summary>
public abstract class EventConfig
{
    /// <summary>More levels than anybody wins: it stays closed.</summary>
    public const int Never = 1_000_000;

    /// <summary>So many levels have to be won before it opens.</summary>
    public int LevelUnlock = Never;

    /// <summary>How long it goes on each time.</summary>
    public int Days = 7;

    public static T Read<T>(string name) where T : EventConfig, new()
    {
        var config = Content.Read<T>($"events/{name}");
        if (config.Mistake() is not { } mistake) return config;
        Log.Error($"content/events/{name}: {mistake}; the event stays closed");
        return new T();
    }

    /// <summary>Names the first thing that can't be right; null if all is well.</summary>
    protected internal abstract string? Mistake();
}
