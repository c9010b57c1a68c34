namespace Marrowick;

/// <summary>List of topics, or of pictures, of which a level may have one at most.</summary>
public sealed record ExclusionList(string ListName, List<string> Names)
{
    /// <summary>Text of exclusions.csv, in which designers write the lists.</summary>
    public static string ShippedCsv => File.ReadAllText(Assets.Path("content/topics/exclusions.csv"));

    /// <summary>Reads all lists of a kind, such as "Topic". Each row holds the kind, the name of the list and one entry.</summary>
    public static List<ExclusionList> FromCsv(string? csvText, string kind)
    {
        var entries = new List<(string List, string Name)>();
        foreach (var line in (csvText ?? "").ReplaceLineEndings("\n").Split('\n'))
            if (SplitCsvLine(line) is [var type, var list and not "", var name and not "", ..] && type.Equals(kind, StringComparison.OrdinalIgnoreCase))
                entries.Add((list, name));
        return [.. entries.GroupBy(entry => entry.List, entry => entry.Name).Select(list => new ExclusionList(list.Key, [.. list]))];
    }

    /// <summary>Splits a row into its fields. A field in quotes may hold commas, and two quotes stand for one.</summary>
    static List<string> SplitCsvLine(string line)
    {
        List<string> fields = [""];
        var isQuoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (isQuoted && line[i] == '"' && i + 1 < line.Length && line[i + 1] == '"') fields[^1] += line[++i];
            else if (line[i] == '"') isQuoted = !isQuoted;
            else if (line[i] == ',' && !isQuoted) fields.Add("");
            else fields[^1] += line[i];
        }
        return fields.ConvertAll(static field => field.Trim());
    }
}
