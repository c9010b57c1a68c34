using System.Globalization;

namespace Marrowick;

/// <summary>Reads the values that the makers have set remotely. A wrong one is named, and the value before it stays.</summary>
public sealed class RemoteValues(IRemoteConfig source, Action<string> complain)
{
    readonly HashSet<string> m_Known = [];

    public string Text(string key, string now, Predicate<string> isRight, string rule) => Right(key, isRight, rule, now) ?? now;

    public int Number(string key, int now) =>
        Right(key, IsNumber, "a whole number above 0", now) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : now;

    /// <summary>Returns a switch, or false if the makers leave it out.</summary>
    public bool Switch(string key) =>
        Right(key, static text => text is "true" or "false" or "1" or "0", "true or false", "false") is "true" or "1";

    /// <summary>Returns the JSON text of a record. Fields that the game doesn't know are named, though the rest can be read.</summary>
    public string Record<T>(string key)
    {
        var json = Get(key);
        if (json != "" && Content.MistakeIn<T>(json) is { } mistake) complain($"{key}: {mistake}");
        return json;
    }

    /// <summary>Names all keys that nobody has asked for, as they must be misspelt. To be called when all is read.</summary>
    public void NameTheRest()
    {
        foreach (var key in source.Keys.Except(m_Known)) complain($"{key} is unknown to the game");
    }

    static bool IsNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0;

    string? Right(string key, Predicate<string> isRight, string rule, object now)
    {
        var text = Get(key);
        if (isRight(text)) return text;
        if (text != "") complain($"{key} has to be {rule}, not \"{text}\"; the game keeps \"{now}\"");
        return null;
    }

    string Get(string key)
    {
        m_Known.Add(key);
        return source.GetString(key);
    }
}
