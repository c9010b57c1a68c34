using System.Runtime.CompilerServices;

namespace Marrowick;

/// <summary>What designers say of an event, in a file of its own under content/events. An event with a mistake in it stays closed.</summary>
public abstract class EventConfig
{
    /// <summary>More levels than anybody wins: it stays closed.</summary>
    public const int Never = 1_000_000;

    const int c_MostDays = 1000;

    /// <summary>So many levels have to be won before it opens.</summary>
    public int LevelUnlock = Never;

    /// <summary>How long it goes on each time. The first time of a <see cref="LocalEvent{T, TConfig}"/> is shorter.</summary>
    public int Days = 7;

    public static T Read<T>(string name) where T : EventConfig, new() =>
        Content.TryRead<T>($"events/{name}") is { } config && Check($"events/{name}", config, "the event stays closed") is { } sound ? sound : new T();

    /// <summary>For each month, January first. A file of its own says what is otherwise in one: "season-pass-12.json" in December.</summary>
    public static T[] ReadMonths<T>(string name, T usual) where T : EventConfig, new() => Content.ReadMonths($"events/{name}", usual,
        () => (T)usual.MemberwiseClone(), static (file, own) => Check(file, own, "the month is as any other"));

    /// <summary>Null for one that can't be mended.</summary>
    static T? Check<T>(string file, T config, string otherwise) where T : EventConfig, new()
    {
        Action<string> complain = mistake => Log.Error($"content/{file}: {mistake}");
        config.Days = Sound(config.Days, config.Days is > 0 and <= c_MostDays, new T().Days, $"must be 1 to {c_MostDays}", complain, nameof(Days));
        config.Settle(complain);
        if (config.Mistake() is not { } mistake) return config;
        complain($"{mistake}; {otherwise}");
        return null;
    }

    /// <summary>Looks through what the event can do without. A mistake is named, and the event goes on as if nothing stood there.</summary>
    protected internal virtual void Settle(Action<string> complain) { }

    /// <summary>The setting, or another one in its place where it can't be right.</summary>
    protected static T Sound<T>(T setting, bool isRight, T other, string rule, Action<string> complain,
        [CallerArgumentExpression(nameof(setting))] string field = "")
    {
        if (!isRight) complain($"{field} {rule}");
        return isRight ? setting : other;
    }

    /// <summary>Takes out what nothing is called.</summary>
    protected static void KeepKnown(List<string> names, Predicate<string> isKnown, string kind, Action<string> complain,
        [CallerArgumentExpression(nameof(names))] string field = "")
    {
        foreach (var name in names.FindAll(name => !isKnown(name)))
        {
            complain($"{field} names \"{name}\", which is no {kind}");
            names.Remove(name);
        }
    }

    /// <summary>Names the first thing that can't be right; null if all is well.</summary>
    protected internal abstract string? Mistake();

    /// <summary>The same for a ladder of prizes: each needs more than the one before, and brings something.</summary>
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

    /// <summary>There is something in it, and each part brings something.</summary>
    protected internal static bool IsPrize(List<Reward> rewards) =>
        rewards.Count > 0 && rewards.TrueForAll(static reward => reward is { Type: not RewardType.None, Amount: > 0 });
}
