using System.Text.RegularExpressions;

namespace Marrowick;

/// <summary>Names of simulated players, from the words in content/names.json: always the same one for a seed.</summary>
public static partial class NameGen
{
    static readonly Dictionary<string, List<string>> s_Words = Content.Read<Dictionary<string, List<string>>>("names.json");

    /// <summary>Of any kind and script, gamers' tags among them.</summary>
    public static string Next(int seed) => Make("Next", seed);

    /// <summary>Nothing but a person's name.</summary>
    public static string NextRealistic(int seed) => Make("NextRealistic", seed);

    static string Make(string forms, int seed)
    {
        var random = new Xorshift(unchecked(seed * 7919));
        return Part().Replace(Any(forms), part => Any(part.Groups[1].Value));

        string Any(string part) =>
            int.TryParse(part, out var end) ? $"{random.Int(1, end)}" : random.Of(s_Words.GetValueOrDefault(part, [])) ?? "";
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Part();
}
