using System.Collections.Frozen;
using System.Text.Json;

namespace Marrowick;

/// <summary>Everything the game says, in 14 languages, from content/texts/*.json.</summary>
public static class Texts
{
    /// <summary>In the order of the language screen. A saved choice is a place in this list: only ever add at its end.</summary>
    public static readonly IReadOnlyList<string> Languages = ["en", "ru", "es", "de", "pt", "ja", "ko", "vi", "fr", "id", "ms", "ar", "it", "pl"];

    static readonly Lazy<FrozenDictionary<string, string?[]>> s_Texts = new(() => Load(Assets.Path("content/texts"), Console.Error.WriteLine));

    public static string Language => World.Current.Get<Language>().Code;

    /// <summary>The text in the player's language, with {0}, {1}... filled in. English serves where a translation is missing, then the key.</summary>
    public static string Get(string key, params ReadOnlySpan<object?> args)
    {
        var text = In(Language, key);
        return args.Length == 0 ? text : string.Format(null, text, args);
    }

    public static string In(string language, string key) => Find(s_Texts.Value, key, language);

    /// <summary>That of English for a language which the game doesn't speak.</summary>
    public static int IndexOf(string language)
    {
        for (var i = 0; i < Languages.Count; i++)
            if (Languages[i] == language) return i;
        return 0;
    }

    public static bool Has(string key) => s_Texts.Value.ContainsKey(key);

    /// <summary>Shows this text and follows the language from then on.</summary>
    public static Label Say(this Label label, string key, params object?[] args) => label.Show(() => Get(key, args));

    /// <summary>Shows how much of it there is.</summary>
    public static Label Say(this Label label, Reward reward) => label.Show(() => RewardSlot.AmountOf(reward));

    internal static string Find(FrozenDictionary<string, string?[]> texts, string key, string language)
    {
        if (!texts.TryGetValue(key, out var all)) return key;
        return all[IndexOf(language)] ?? all[0] ?? key;
    }

    /// <summary>Reads all files of a folder. What is damaged costs one line and leaves the rest.</summary>
    internal static FrozenDictionary<string, string?[]> Load(string folder, Action<string> complain)
    {
        var texts = new Dictionary<string, string?[]>();
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [];
        foreach (var file in files.Order(StringComparer.Ordinal))
        {
            var name = $"texts/{Path.GetFileName(file)}";
            try
            {
                using var document = JsonDocument.Parse(File.ReadAllBytes(file));
                foreach (var entry in document.RootElement.EnumerateObject())
                {
                    var all = new string?[Languages.Count];
                    for (var i = 0; i < all.Length; i++)
                        if (entry.Value.TryGetProperty(Languages[i], out var text) && text.ValueKind == JsonValueKind.String) all[i] = text.GetString();
                        else complain($"{name}: \"{entry.Name}\" has no text for \"{Languages[i]}\"");
                    if (!texts.TryAdd(entry.Name, all)) complain($"{name}: \"{entry.Name}\" stands in another file already");
                }
            }
            catch (Exception fault) when (Content.IsBadFile(fault) || fault is InvalidOperationException)
            {
                complain($"{name} can't be read: {fault.Message}");
            }
        }
        if (texts.Count == 0) complain($"no texts in {folder}");
        return texts.ToFrozenDictionary();
    }
}
