using System.Runtime.CompilerServices;

namespace Marrowick;

/// <summary>Base of an event's configuration, a file under content/events. With a serious mistake in it the event stays closed.</summary>
public abstract class EventConfig
{
    /// <summary>Value of <see cref="LevelUnlock"/> that nobody reaches: the event stays closed.</summary>
    public const int Never = 1_000_000;

    const int c_MostDays = 1000;

    /// <summary>Number of levels that must be won before the event opens.</summary>
    public int LevelUnlock = Never;

    /// <summary>Length of the event in days. A player's first round of a <see cref="LocalEvent{T, TConfig}"/> is shorter.</summary>
    public int Days = 7;

    public static T Read<T>(string name) where T : EventConfig, new() =>
        Content.TryRead<T>($"events/{name}") is { } config && Check($"events/{name}", config, "the event stays closed") is { } sound ? sound : new T();

    /// <summary>Reads the configuration of each month, January first. "season-pass-12.json" changes the usual one for December.</summary>
    public static T[] ReadMonths<T>(string name, T usual) where T : EventConfig, new() => Content.ReadMonths($"events/{name}", usual,
        () => (T)usual.MemberwiseClone(), static (file, own) => Check(file, own, "the month is as any other"));

    /// <summary>Resets what the event can do without, and returns null if a serious mistake remains.</summary>
    static T? Check<T>(string file, T config, string otherwise) where T : EventConfig, new()
    {
        Action<string> complain = mistake => Log.Error($"content/{file}: {mistake}");
        config.Days = Sound(config.Days, config.Days is > 0 and <= c_MostDays, new T().Days, $"must be 1 to {c_MostDays}", complain, nameof(Days));
        config.Settle(complain);
        if (config.Mistake() is not { } mistake) return config;
        complain($"{mistake}; {otherwise}");
        return null;
    }

    /// <summary>Resets invalid settings that the event can do without, and reports each of them.</summary>
    protected internal virtual void Settle(Action<string> complain) { }

    /// <summary>Returns the setting if it is right. Otherwise reports it and returns the other value.</summary>
    protected static T Sound<T>(T setting, bool isRight, T other, string rule, Action<string> complain,
        [CallerArgumentExpression(nameof(setting))] string field = "")
    {
        if (!isRight) complain($"{field} {rule}");
        return isRight ? setting : other;
    }

    /// <summary>Removes all names that don't exist, and reports each of them.</summary>
    protected static void KeepKnown(List<string> names, Predicate<string> isKnown, string kind, Action<string> complain,
        [CallerArgumentExpression(nameof(names))] string field = "")
    {
        foreach (var name in names.FindAll(name => !isKnown(name)))
        {
            complain($"{field} names \"{name}\", which is no {kind}");
            names.Remove(name);
        }
    }

    /// <summary>Describes the first mistake that keeps the event closed. Returns null if there is none.</summary>
    protected internal abstract string? Mistake();

    /// <summary>Returns the first mistake in a ladder of prizes, or null. Each row must need more than the last and have rewards.</summary>
    protected static string? MistakeOn<T>(List<T> ladder, Func<T, int> needs, Func<T, List<Reward>> brings,
        [CallerArgumentExpression(nameof(ladder))] string field = "")
    {
        for (var i = 0; i < ladder.Count; i++)
        {
            var (rung, rewards) = (needs(ladder[i]), brings(ladder[i]));
            if (rung <= (i == 0 ? 0 : needs(ladder[i - 1]))) return $"{field}, row {i + 1}: {rung} isn't higher than the row before";
            if (!IsPrize(rewards)) return $"{field}, row {i + 1}: needs rewards, each with an Amount above 0";
        }
        return ladder.Count > 0 ? null : $"{field} is empty";
    }

    /// <summary>True if there are rewards and each has a type and an amount.</summary>
    protected internal static bool IsPrize(List<Reward> rewards) =>
        rewards.Count > 0 && rewards.TrueForAll(static reward => reward is { Type: not RewardType.None, Amount: > 0 });
}
