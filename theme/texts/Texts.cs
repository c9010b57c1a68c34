using System.Collections.Frozen;
using System.Text;
using System.Text.Json;

namespace Marrowick;

/// <summary>Everything the game says, in 14 languages, from content/texts/*.json.</summary>
public static class Texts
{
    /// <summary>Codes of the languages, in the order of the language screen. Saved choices are indices: only ever add at the end.</summary>
    public static readonly IReadOnlyList<string> Languages = ["en", "ru", "es", "de", "pt", "ja", "ko", "vi", "fr", "id", "ms", "ar", "it", "pl"];

    const int c_Broken = int.MaxValue;

    static readonly Lazy<FrozenDictionary<string, string?[]>> s_Texts = new(() => Load(Assets.Path("content/texts"), Log.Error));

    public static string Language => World.Current.Get<Language>().Code;

    /// <summary>Returns a text in the player's language, with {0}, {1}... filled in. Falls back to English, then to the key.</summary>
    public static string Get(string key, params ReadOnlySpan<object?> args)
    {
        var text = In(Language, key);
        return args.Length == 0 ? text : string.Format(null, text, args);
    }

    public static string In(string language, string key) => Find(s_Texts.Value, key, language);

    /// <summary>Returns the index of a language, or that of English if the game doesn't speak it.</summary>
    public static int IndexOf(string language)
    {
        for (var i = 0; i < Languages.Count; i++)
            if (Languages[i] == language) return i;
        return 0;
    }

    public static bool Has(string key) => s_Texts.Value.ContainsKey(key);

    /// <summary>Shows the text with this key, and follows the player's language from then on.</summary>
    public static Label Say(this Label label, string key, params object?[] args) => label.Show(() => Get(key, args));

    /// <summary>Shows the amount of a reward.</summary>
    public static Label Say(this Label label, Reward reward) => label.Show(() => RewardSlot.AmountOf(reward));

    internal static string Find(FrozenDictionary<string, string?[]> texts, string key, string language)
    {
        if (!texts.TryGetValue(key, out var all)) return key;
        return all[IndexOf(language)] ?? all[0] ?? key;
    }

    /// <summary>Reads all files of a folder. Damaged texts are reported and left out.</summary>
    internal static FrozenDictionary<string, string?[]> Load(string folder, Action<string> complain)
    {
        var texts = new Dictionary<string, string?[]>();
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [];
        foreach (var file in files.Order(StringComparer.Ordinal))
            Content.ReadRows(file, complain, (key, row) =>
            {
                Action<string> tell = mistake => complain($"{Content.NameOf(file)}: \"{key}\" {mistake}");
                string?[] all = [.. Languages.Select(language =>
                    row.TryGetProperty(language, out var text) && text.ValueKind == JsonValueKind.String ? text.GetString() : null)];
                if (all.Contains(null)) tell($"has no text for {string.Join(", ", Languages.Where((_, i) => all[i] == null))}");
                DropUnfillable(all, tell);
                if (!texts.TryAdd(key, all)) throw new FormatException("it stands in another file already");
            });
        if (texts.Count == 0) complain($"no texts in {folder}");
        return texts.ToFrozenDictionary();
    }

    /// <summary>Drops texts with a broken brace, or with more places than most other languages have: they couldn't be filled in.</summary>
    static void DropUnfillable(string?[] all, Action<string> complain)
    {
        if (!all.Any(static text => text.AsSpan().ContainsAny('{', '}'))) return;
        var usual = all.OfType<string>().GroupBy(PlacesIn).MaxBy(static same => same.Count())!.Key;
        for (var i = 0; i < all.Length; i++)
        {
            if (all[i] is not { } text) continue;
            var places = PlacesIn(text);
            if (places <= usual && places != c_Broken) continue;
            complain($"can't be filled in: \"{text}\"");
            all[i] = null;
        }
    }

    static int PlacesIn(string text)
    {
        try
        {
            return CompositeFormat.Parse(text).MinimumArgumentCount;
        }
        catch (FormatException)
        {
            return c_Broken;
        }
    }
}
