namespace Marrowick;

/// <summary>Which running streaks a lost level would set back, as it stands at one moment.</summary>
readonly record struct StreakLosses(bool Race, bool Sky, bool Card)
{
    public bool Any => Race || Sky || Card;

    /// <summary>Only one is shown: the climb before the sky, the sky before the cards.</summary>
    public Look Picture => Race ? new ClimbIcon() : Sky ? new HotAirBalloon("bear") : new Bee();

    public static StreakLosses Now() => new(RaceStreakManager.Ins.CanShowLoseSectionOnPopup(),
        SkyStreakManager.Ins.CanShowLoseSectionOnPopup(), CardStreakManager.Ins.CanShowLoseSectionOnPopup());
}
