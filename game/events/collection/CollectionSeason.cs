namespace Marrowick;

/// <summary>Place and name of a season, by the month in which it begins.</summary>
public sealed record CollectionSeason(string Id, SeasonScene Scene)
{
    static readonly CollectionSeason[] s_All =
    [
        new("02", new BirdGarden()), new("04", new TulipFields()), new("06", new SunflowerHill()), new("08", new Harbour()),
        new("10", new MapleWoods()), new("12", new SnowyCabin()),
    ];

    static readonly CollectionSeason s_Default = new("default", new TrainValley());

    /// <summary>Keys of the texts.</summary>
    public string Name => $"Season_{Id}";
    public string BadgeName => $"SeasonBadge_{Id}";

    /// <param name="month">1 to 12.</param>
    public static CollectionSeason Of(int month) => s_All.FirstOrDefault(season => season.Id == $"{month:00}") ?? s_Default;

    /// <summary>The one whose little house this badge shows; null without a badge.</summary>
    public static CollectionSeason? OfBadge(string token) =>
        UserPofileData.Shipped.BadgeOf(token) is SeasonBadge badge
            ? s_All.FirstOrDefault(season => season.Scene == badge.Season) ?? s_Default
            : null;
}
