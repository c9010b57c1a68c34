namespace Marrowick;

/// <summary>The faces of a race. Each step shows nine other teams; three of them fall there, and three others come up to the next one.</summary>
static class ClimbTeams
{
    public const int Shown = 9, Fallen = 3;

    static readonly string[] s_Faces =
    [
        "panda", "koala", "tiger-face", "frog", "unicorn", "penguin", "rabbit-face", "pig-face", "lion", "fox", "cow-face", "hamster", "monkey-face",
        "dog-face", "cat-face", "mouse-face", "horse-face", "wolf", "front-facing-baby-chick", "polar-bear", "owl", "moose", "boar", "dragon-face",
    ];

    static readonly Hue[] s_Grounds = [Hue.Coral, Hue.Leaf, Hue.Plum, Hue.Gold, Hue.Lagoon];

    public static int Faces => s_Faces.Length;

    public static TeamMarker Own => new(UserProfileManager.Ins.Portrait.Picture!, UserProfileManager.Ins.Portrait.Ground, Own: true);

    /// <summary>In an order of its own in each race.</summary>
    public static TeamMarker Rival(int number)
    {
        int[] order = [.. Enumerable.Range(0, s_Faces.Length)];
        new Xorshift(BotSeed.Spread(BotSeed.Of(ClimbRecord.Run) + 1)).Shuffle(order);
        var face = order[number % order.Length];
        return new TeamMarker(s_Faces[face], s_Grounds[(face + number / order.Length) % s_Grounds.Length]);
    }
}
