namespace Marrowick;

/// <summary>One of the statistics that are shown for every player.</summary>
/// <param name="Key">Key of its name. The key of its explanation has "_Text" at the end.</param>
/// <param name="Of">Returns a player's number. Null for a statistic that will come with a later feature.</param>
public sealed record PlayerFact(Look Picture, Hue Hue, string Key, Func<PlayerEntry, int>? Of)
{
    public static readonly PlayerFact[] All =
    [
        new(new Picture("bullseye"), Hue.Lagoon, "Fact_FirstTry", player => player.FirstTryWins),
        new(new Bee(), Hue.Plum, "Fact_CardStreak", player => player.ZeltoStreakWins),
        new(new HotAirBalloon("bear"), Hue.Leaf, "Fact_SkyStreak", player => player.PropellerMaxStreak),
        new(new Picture("framed-picture"), Hue.Coral, "Fact_Albums", player => player.AlbumComplete),
        new(new ClimbIcon(), Hue.Gold, "Fact_Climbs", player => player.ClimbingWins),
        new(new RaceCart("bear", Hue.Coral), Hue.Lagoon, "Fact_Rushes", player => player.ZeltoRushWins),
        new(new GiftBox(Hue.Coral, Hue.Gold), Hue.Leaf, "Fact_Soon", null),
        new(new Picture("love-letter"), Hue.Lagoon, "Fact_Soon", null),
    ];

    public string Explanation => Texts.Get(Of == null ? "ComingSoon" : Key + "_Text");
}
