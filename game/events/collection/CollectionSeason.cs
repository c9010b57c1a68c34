namespace Marrowick;

/// <summary>Place and name of a season, by the month in which it begins.</summary>
/// <param name="Badge">For who finds all of its cards.</param>
public sealed record CollectionSeason(string Id, SeasonScene Scene, string Badge)
{
    static readonly CollectionSeason[] s_All =
    [
        new("02", new BirdGarden(), "Token2"), new("04", new TulipFields(), "Token3"), new("06", new SunflowerHill(), "Token4"),
        new("08", new Harbour(), "Token1"), new("10", new MapleWoods(), "Token5"), new("12", new SnowyCabin(), "Token6"),
    ];

    /// <summary>Key of the text.</summary>
    public string Name => $"Season_{Id}";

    /// <param name="month">In which it begins.</param>
    public static CollectionSeason Of(int month) => s_All.First(season => season.Id == $"{month:00}");

    /// <summary>The season whose albums bring it; null for the badge of a second round.</summary>
    public static CollectionSeason? WithBadge(string badge) => s_All.FirstOrDefault(season => season.Badge == badge);

    /// <summary>Key of the text.</summary>
    public static string NameOfBadge(string badge) => $"SeasonBadge_{WithBadge(badge)?.Id ?? "Twice"}";
}
