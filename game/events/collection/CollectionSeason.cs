namespace Marrowick;

/// <summary>Place and name of a season, by the month in which it begins.</summary>
/// <param name="Badge">Badge for players who find all cards of the season.</param>
public sealed record CollectionSeason(string Id, SeasonScene Scene, string Badge)
{
    static readonly CollectionSeason[] s_All =
    [
        new("02", new BirdGarden(), "Token2"), new("04", new TulipFields(), "Token3"), new("06", new SunflowerHill(), "Token4"),
        new("08", new Harbour(), "Token1"), new("10", new MapleWoods(), "Token5"), new("12", new SnowyCabin(), "Token6"),
    ];

    /// <summary>Key of the season's name.</summary>
    public string Name => $"Season_{Id}";

    /// <param name="month">Month in which the season begins.</param>
    public static CollectionSeason Of(int month) => s_All.First(season => season.Id == $"{month:00}");

    /// <summary>Returns the season whose albums bring this badge, or null for the badge of a second round.</summary>
    public static CollectionSeason? WithBadge(string badge) => s_All.FirstOrDefault(season => season.Badge == badge);

    /// <summary>Returns the key of a badge's name.</summary>
    public static string NameOfBadge(string badge) => $"SeasonBadge_{WithBadge(badge)?.Id ?? "Twice"}";
}
