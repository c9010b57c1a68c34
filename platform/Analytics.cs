using System.Globalization;

namespace Marrowick.Platform;

/// <summary>Counts what players do. Values are texts, whole numbers and floating ones.</summary>
public interface IAnalytics
{
    void Log(string name, IReadOnlyList<(string Name, object Value)> parameters);

    void SetUserProperty(string name, string value);
}

/// <summary>Writes every event to the log, with the kind of each value.</summary>
public sealed class LocalAnalytics : IAnalytics
{
    public void Log(string name, IReadOnlyList<(string Name, object Value)> parameters) =>
        Engine.Log.Info($"[analytics] {name} {string.Join(", ", parameters.Select(Show))}");

    public void SetUserProperty(string name, string value) => Engine.Log.Info($"[analytics] the player's {name} is \"{value}\"");

    static string Show((string Name, object Value) parameter) => parameter.Value switch
    {
        string text => $"{parameter.Name}=\"{text}\"",
        double number => $"{parameter.Name}={number.ToString("0.0###", CultureInfo.InvariantCulture)}",
        var whole => string.Create(CultureInfo.InvariantCulture, $"{parameter.Name}={whole}"),
    };
}
