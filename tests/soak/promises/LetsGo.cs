namespace Marrowick.Soak;

/// <summary>
/// No screen may come by itself for ever, rules may be told only once, and home must let the player play on. Each screen that is left
/// also shows that it has a way out.
/// </summary>
sealed class LetsGo : Promise
{
    /// <summary>Number of new starts that are tried, more than there are screens that could wait for each other.</summary>
    const int c_Starts = 4;

    /// <summary>Number of times in a row after which a screen that comes between levels, but brings nothing, counts as a fault.</summary>
    const int c_Vain = 3;

    /// <summary>Most kinds of screens that may come before PLAY after a start.</summary>
    const int c_Most = 5;

    readonly HashSet<string> m_Told = [];
    readonly Dictionary<string, int> m_Vain = [];

    /// <summary>Number of changes between the devices until both have met the cloud again.</summary>
    int m_Apart;

    public override void Ask(Regular life, Deed deed)
    {
        var here = life.Sitting;
        if (here.World.Clock.Scale != 1) throw new Finding("time doesn't go on as it should at home", $"it runs at {here.World.Clock.Scale:0.0}");
        if (!here.HasMusic) throw new Finding("there is no music at home");
        if (!UIManager.Ins.GetUI<HomeUI>().PlayButton.IsReachable) throw new Finding("PLAY can't be tapped");
        if (life.IsOffline) m_Apart = 3;
        if (deed.Kind == DeedKind.OtherDevice && m_Apart-- > 0) m_Told.Clear(); // the other device can't know what was told
        foreach (var screen in here.Explained)
            if (!m_Told.Add(screen)) throw new Finding($"{screen} tells its rules again", "nobody has asked for them");
        if (deed.Kind is DeedKind.Sleep or DeedKind.Start)
        {
            if (here.AtHome.Count > c_Most) throw new Finding("too much comes before PLAY", string.Join(", ", here.AtHome));
            AskStarts(life);
        }
        if (deed is not { Kind: DeedKind.Win or DeedKind.Lose, Amount: 0 }) m_Vain.Clear();
        if (here.HasPaid) return;
        foreach (var screen in here.AtHome)
            if ((m_Vain[screen] = m_Vain.GetValueOrDefault(screen) + 1) >= c_Vain)
                throw new Finding($"{screen} comes again and again", $"{c_Vain} times between levels, and brings nothing");
    }

    static void AskStarts(Regular life)
    {
        var again = life.Sitting.AtHome.ToHashSet();
        var (saved, now) = (life.Saved, (DateTime?)null);
        for (var i = 0; i < c_Starts && again.Count > 0; i++)
        {
            var next = life.Twin(saved, i, life.Ways, now);
            (saved, now) = (next.World.Prefs, next.World.Clock.Now);
            again.IntersectWith(next.AtHome);
        }
        if (again.Count > 0) throw new Finding($"{again.First()} comes at each start", "though nothing has happened in between");
    }
}
