using System.Text.Json.Serialization;
using SkiaSharp;

namespace Marrowick;

/// <summary>All card backs in the order in which they are shown, from content/board.</summary>
public sealed class BackCardDataConfigure
{
    static readonly Lazy<BackCardDataConfigure> s_Shipped = new(Load);

    public static BackCardDataConfigure Shipped => s_Shipped.Value;

    public required IReadOnlyList<BackCardData> ListBackCardData { get; init; }

    public BackCardData? Find(string? key) => ListBackCardData.FirstOrDefault(back => back.key == key);

    /// <summary>The plain one is there in any case.</summary>
    static BackCardDataConfigure Load()
    {
        var backs = Content.Read<List<Entry>>("board/card-backs.json").ConvertAll(entry => entry.Build());
        if (backs.Count == 0) backs.Add(new BackCardData("Normal", TypeUnlock.LevelUnLock, 0, BackCardType.Zelto, new CardBack()));
        return new BackCardDataConfigure { ListBackCardData = backs };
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
