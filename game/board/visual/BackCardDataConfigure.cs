using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Marrowick;

/// <summary>All card backs in the order in which they are shown, from content/board.</summary>
public sealed class BackCardDataConfigure
{
    static readonly Lazy<BackCardDataConfigure> s_Shipped = new(() => Load(Assets.Path("content/board/card-backs.json")));
    static readonly JsonSerializerOptions s_Strict = new(JsonSerializerDefaults.Web) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    public static BackCardDataConfigure Shipped => s_Shipped.Value;

    public required IReadOnlyList<BackCardData> ListBackCardData { get; init; }

    public BackCardData? Find(string? key) => ListBackCardData.FirstOrDefault(back => back.key == key);

    static BackCardDataConfigure Load(string path)
    {
        var entries = JsonSerializer.Deserialize<Entry[]>(File.ReadAllBytes(path), s_Strict) ?? [];
        return new BackCardDataConfigure { ListBackCardData = [.. entries.Select(entry => entry.Build())] };
    }

    /// <summary>One card back as it stands in the file. Without a level it can only be won.</summary>
    sealed record Entry([property: JsonRequired] string Key, [property: JsonRequired] string Light, [property: JsonRequired] string Dark,
        [property: JsonRequired] string Line, int? Level = null, bool Diamonds = false)
    {
        public BackCardData Build() => new(Key, Level == null ? TypeUnlock.Gift : TypeUnlock.LevelUnLock, Level ?? 0,
            Diamonds ? BackCardType.Card : BackCardType.Zelto,
            new CardBack { Light = SKColor.Parse(Light), Dark = SKColor.Parse(Dark), Line = SKColor.Parse(Line), Diamonds = Diamonds });
    }
}
