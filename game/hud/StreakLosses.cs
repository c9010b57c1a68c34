namespace Marrowick;

/// <summary>Tells which running streaks a lost level would set back, as they stand at one moment.</summary>
readonly record struct StreakLosses(bool Race, bool Sky, bool Card, bool Arena)
{
    public bool Any => Race || Sky || Card || Arena;

    /// <summary>Keys of the texts that tell of the loss. At the foot of the climb there is no streak yet: a loss costs a rest.</summary>
    public (string Title, string Text) Words =>
        Sky || Card || Arena || RaceStreakManager.Ins.CurrentStep > 0 ? ("LoseStreakQuestion", "LoseStreak") : ("Climb_Title", "Climb_Rule2");

    /// <summary>All streaks that would fall, each with its value before and after: the climb, the sky, the cards, the arena.</summary>
    public IEnumerable<(Look Picture, Func<int, string> Height, int From, int To)> All
    {
        get
        {
            var (climb, sky, cards, arena) = (RaceStreakManager.Ins, SkyStreakManager.Ins, CardStreakManager.Ins, ArenaRaceManager.Ins);
            if (Race) yield return (new ClimbIcon(), static step => $"{step}/{RaceStreakManager.Top}", climb.CurrentStep, 0);
            if (Sky) yield return (SkyStreakUI.Balloon, static step => $"{step}", sky.CurrentStreak, sky.CheckpointStreak);
            if (Card) yield return (new Bee(), Times, cards.GetMultiplierNumber(cards.CurrentWinStreak), cards.GetMultiplierNumber(0));
            if (Arena) yield return (new FlameIcon(), Times, arena.PointsOfNextWin, arena.Config.GetMultiple(0));

            static string Times(int points) => $"x{points}";
        }
    }

    public static StreakLosses Now() => new(RaceStreakManager.Ins.CanShowLoseSectionOnPopup(),
        SkyStreakManager.Ins.CanShowLoseSectionOnPopup(), CardStreakManager.Ins.CanShowLoseSectionOnPopup(),
        ArenaRaceManager.Ins.CanShowLoseSectionOnPopup());
}
