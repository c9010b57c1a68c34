using System.Text.RegularExpressions;

namespace Marrowick;

/// <summary>Makes up names of simulated players from the words in content/names.json. The same seed always returns the same name.</summary>
public static partial class NameGen
{
    const int c_Tries = 99;

    static readonly Dictionary<string, List<string>> s_Words = Content.Read<Dictionary<string, List<string>>>("names.json");

    /// <summary>Returns a name of any kind and script. It may be a gamer's tag.</summary>
    public static string Next(int seed) => Make(Words("Next"), seed);

    /// <summary>Returns a name that isn't in <paramref name="taken"/> yet and adds it there.</summary>
    public static string Next(int seed, HashSet<string> taken) =>
        Enumerable.Range(0, c_Tries).Select(i => Next(seed ^ i)).FirstOrDefault(taken.Add) ?? "";

    /// <summary>Returns a person's name, never a gamer's tag.</summary>
    public static string NextRealistic(int seed) => Make(Words("NextRealistic"), seed);

    /// <summary>Returns a gamer's tag or a name of one people: "German", or "" for English. Null returns only tags.</summary>
    public static string NextOf(string? people, int seed)
    {
        var own = people == null || seed % 3 == 0 ? "Tag}" : $"{{{people}First}}";
        return Make(Words("Next").FindAll(form => form.Contains(own)), seed);
    }

    static List<string> Words(string list) => s_Words.GetValueOrDefault(list, []);

    static string Make(List<string> forms, int seed)
    {
        var random = new Xorshift(unchecked(seed * 7919));
        var name = Part().Replace(random.Of(forms) ?? "", part =>
            int.TryParse(part.Groups[1].Value, out var end) ? $"{random.Int(1, end)}" : random.Of(Words(part.Groups[1].Value)) ?? "");
        return name is [.., 'в' or 'н'] && Words("RussianWomen").Contains(name.Split(' ')[0]) ? name + 'а' : name;
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Part();
}
