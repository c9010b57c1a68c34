using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marrowick.Platform;

/// <summary>Values that the makers can change after the game is out.</summary>
public interface IRemoteConfig
{
    /// <summary>Values of the keys for which the makers have set nothing.</summary>
    Dictionary<string, string> Defaults { get; }

    /// <summary>Gets the newest values, which count from <see cref="Activate"/> on. Fails without a network.</summary>
    Task Fetch();

    /// <summary>Puts the values into use that were fetched last.</summary>
    Task Activate();

    /// <summary>Returns the value as text, or "" if there is none.</summary>
    string GetString(string key);

    /// <summary>Keys of all values that the makers have set.</summary>
    IEnumerable<string> Keys { get; }
}

/// <summary>Reads one JSON file, anew at each fetch, so it can be changed while the game runs.</summary>
public sealed class LocalRemoteConfig(Services services, string file) : IRemoteConfig
{
    JsonObject m_Fetched = [];
    JsonObject m_Values = [];

    public Dictionary<string, string> Defaults { get; } = [];

    /// <summary>Path of the JSON file.</summary>
    public string File { get; set; } = file;

    public Task Fetch() => services.Answer(() =>
    {
        try
        {
            m_Fetched = JsonNode.Parse(System.IO.File.ReadAllText(File), documentOptions: Content.Loose)!.AsObject();
            return true;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            throw new FormatException($"{Content.NameOf(File)}: {Content.Told(fault)}", fault);
        }
    });

    public Task Activate()
    {
        m_Values = m_Fetched;
        return Task.CompletedTask;
    }

    /// <summary>Returns the value as text, and that of a record as its JSON text.</summary>
    public string GetString(string key) => m_Values[key] switch
    {
        null => Defaults.GetValueOrDefault(key, ""),
        JsonValue value when value.TryGetValue<string>(out var text) => text,
        var other => other.ToJsonString(),
    };

    public IEnumerable<string> Keys => m_Values.Select(static value => value.Key);
}
