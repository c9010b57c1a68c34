namespace Marrowick;

public sealed partial class SkyStreakUI
{
    /// <summary>Height of the free sky above the last chest, and of the town below the ladder.</summary>
    const float c_Above = 684, c_Below = 175;

    readonly ScrollView m_Sky;
    readonly SkyStreakRung[] m_Rungs;
    readonly Image m_Balloon;

    /// <summary>Fades in when the round is over, and asks the player to go on.</summary>
    readonly Rect m_End;
    readonly TextButton m_Continue;

    public SkyStreakUI() : base("Sky_Streak", Hue.Plum, () => Streak.WaitingForRecycle ? TimeSpan.Zero : Streak.GetRemainingTime(),
        (new HotAirBalloon("bear"), "SkyStreak_Rule1"), (new PennantIcon(Hue.Coral), "SkyStreak_Rule2"), (new ChestIcon(), "SkyStreak_Rule3"))
    {
        Place.Add(new Image(new EveningSky(), 0, 0)).Stretch();
        for (var i = 0; i < 6; i++) Place.Add(new DriftingCloud(i));
        var count = Streak.Milestones.Count;
        var world = new Rect(World.Width, c_Above + count * SkyStreakRung.Tall + c_Below);
        m_Sky = Place.Add(new ScrollView(World.Width, 0, world));
        m_Sky.Stretch();
        var town = world.Add(new Rect(World.Width, 280));
        town.SetAnchor(.5f, 0).Anchored = new Vector2(0, 140);
        town.Add(new Image(new TownRoofs(), World.Width, 280));
        m_Rungs = [.. Enumerable.Range(0, count).Select(i => world.Add(new SkyStreakRung(i)).At(0, HeightOf(i) - SkyStreakRung.Above))];
        foreach (var rung in m_Rungs) rung.ToBack();
        town.Add(new MarketStall(.62f)).Position = new Vector2(-88, -426);
        m_Balloon = world.Add(new Image(null, 348, 570));
        m_Balloon.SetAnchor(0, 1);
        m_End = Place.Add(new Rect(World.Width, 300) { Touch = true, Pivot = new Vector2(.5f, 0) });
        m_End.SetAnchor(.5f, 0);
        foreach (var x in (float[])[-420, 420, 0]) m_End.Add(new Image(new PinkCloud(), 900, 450) { Position = new Vector2(x, -50) });
        m_Continue = m_End.Add(new TextButton(Hue.Leaf, "Continue", 520, 160) { Position = new Vector2(0, 10) });
        m_End.SetActive(false);
    }

    /// <summary>Returns the balloon's place after this number of wins: beside that rung, or on the roofs for 0.</summary>
    Vector2 BalloonAt(int streak)
    {
        var index = Math.Max(0, Streak.Milestones.FindIndex(row => row.streakValue >= streak));
        return new Vector2(208, 100 - HeightOf(index) - m_Rungs[index].DepthOf(streak));
    }

    /// <summary>Returns the distance of a chest's cloud from the top of the sky.</summary>
    static float HeightOf(int index) => c_Above + (Streak.Milestones.Count - 1 - index) * SkyStreakRung.Tall;
}
