namespace Marrowick;

/// <summary>
/// The teams that a race shows. Each step has nine others, or all if fewer are left. Three of them fall there, and new ones join the rest
/// at the next step.
/// </summary>
static class ClimbTeams
{
    public const int Shown = 9, Fallen = 3;

    static readonly Hue[] s_Grounds = [Hue.Coral, Hue.Leaf, Hue.Plum, Hue.Gold, Hue.Lagoon];

    static List<string> Pictures => RaceStreakManager.Ins.Config.Bots;

    public static TeamMarker Own => new(UserProfileManager.Ins.Portrait.Picture!, UserProfileManager.Ins.Portrait.Ground, Own: true);

    /// <summary>Returns the look of another team. Each race has them in an order of its own.</summary>
    public static TeamMarker Rival(int number)
    {
        int[] order = [.. Enumerable.Range(0, Pictures.Count)];
        new Xorshift(BotSeed.Spread(RaceStreakManager.Ins.Seed + 1)).Shuffle(order);
        var face = order[number % order.Length];
        return new TeamMarker(Pictures[face], s_Grounds[(face + number / order.Length) % s_Grounds.Length]);
    }
}
