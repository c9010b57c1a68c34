using System.Globalization;

namespace Marrowick;

/// <summary>Reads what the makers have set. A mistake is named, and what held before goes on.</summary>
public sealed class RemoteValues(IRemoteConfig source, Action<string> complain)
{
    readonly HashSet<string> m_Known = [];

    public string Text(string key, string now, Predicate<string> isRight, string rule) => Right(key, isRight, rule, now) ?? now;

    public int Number(string key, int now) =>
        Right(key, IsNumber, "a whole number above 0", now) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : now;

    /// <summary>Off where the makers leave it out.</summary>
    public bool Switch(string key) =>
        Right(key, static text => text is "true" or "false" or "1" or "0", "true or false", "false") is "true" or "1";

    /// <summary>The text of a record. What the record doesn't know is named, too, though the rest of it can be read.</summary>
    public string Record<T>(string key)
    {
        var json = Get(key);
        if (json != "" && Content.MistakeIn<T>(json) is { } mistake) complain($"{key}: {mistake}");
        return json;
    }

    /// <summary>Once all is read: what nobody has asked for is misspelt.</summary>
    public void NameTheRest()
    {
        foreach (var key in source.Keys.Except(m_Known)) complain($"{key} is nothing that the game knows");
    }

    static bool IsNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0;

    string? Right(string key, Predicate<string> isRight, string rule, object now)
    {
        var text = Get(key);
        if (isRight(text)) return text;
        if (text != "") complain($"{key} has to be {rule}, not \"{text}\"; \"{now}\" holds");
        return null;
    }

    string Get(string key)
    {
        m_Known.Add(key);
        return source.GetString(key);
    }
}
