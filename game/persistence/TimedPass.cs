namespace Marrowick;

/// <summary>A pass that counts for some days alone, wherever it was bought.</summary>
/// <param name="Key">Whether the player has it.</param>
/// <param name="Start">When the days began that the player is in.</param>
/// <param name="IsOver">Whether only their prizes are left.</param>
sealed record TimedPass(string Key, string Start, string IsOver)
{
    static Preferences Prefs => World.Current.Prefs;

    /// <summary>Those in which the player is on this device.</summary>
    public string Days => $"{Prefs.GetString(Start)} {Prefs.GetBool(IsOver)}";

    /// <summary>Null without the pass.</summary>
    public string? PaidDays => Prefs.GetBool(Key) ? Days : null;

    public string? PaidDaysIn(IReadOnlyDictionary<string, object> values) =>
        values.GetValueOrDefault(Key) is true ? $"{values.GetValueOrDefault(Start)} {values.GetValueOrDefault(IsOver) is true}" : null;
}
