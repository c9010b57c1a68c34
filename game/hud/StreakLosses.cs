namespace Marrowick;

/// <summary>Which running streaks a lost level would set back, as it stands at one moment.</summary>
readonly record struct StreakLosses(bool Race, bool Sky, bool Card, bool Arena)
{
    public bool Any => Race || Sky || Card || Arena;

    /// <summary>Keys of what is said to that. At the foot of the climb there is no streak yet, and a loss costs a rest.</summary>
    public (string Title, string Text) Words =>
        Sky || Card || Arena || RaceStreakManager.Ins.CurrentStep > 0 ? ("LoseStreakQuestion", "LoseStreak") : ("Climb_Title", "Climb_Rule2");

    /// <summary>All that would fall, each with how far it has come: the climb, the sky, the cards, the arena.</summary>
    public IEnumerable<(Look Picture, string Height)> All
    {
        get
        {
            if (Race) yield return (new ClimbIcon(), HeightOfClimb(RaceStreakManager.Ins.CurrentStep));
            if (Sky) yield return (SkyStreakUI.Balloon, $"{SkyStreakManager.Ins.CurrentStreak}");
            if (Card) yield return (new Bee(), $"x{CardStreakManager.Ins.GetMultiplierNumber(CardStreakManager.Ins.CurrentWinStreak)}");
            if (Arena) yield return (new FlameIcon(), $"x{ArenaRaceManager.Ins.PointsOfNextWin}");
        }
    }

    public static string HeightOfClimb(int step) => $"{step}/{RaceStreakManager.Top}";

    public static StreakLosses Now() => new(RaceStreakManager.Ins.CanShowLoseSectionOnPopup(),
        SkyStreakManager.Ins.CanShowLoseSectionOnPopup(), CardStreakManager.Ins.CanShowLoseSectionOnPopup(),
        ArenaRaceManager.Ins.CanShowLoseSectionOnPopup());
}
