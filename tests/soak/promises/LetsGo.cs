namespace Marrowick.Soak;

/// <summary>
/// No screen comes by itself for ever, rules are told once, and whoever is back home can play on. That each screen has a way out is seen by
/// whoever takes it.
/// </summary>
sealed class LetsGo : Promise
{
    /// <summary>More starts than screens that could wait for each other.</summary>
    const int c_Starts = 4;

    /// <summary>So often the same screen must not come by itself between levels, with nothing else done, unless it brings something.</summary>
    const int c_Vain = 3;

    /// <summary>Kinds of screens that may come before PLAY after a start.</summary>
    const int c_Most = 5;

    readonly HashSet<string> m_Told = [];
    readonly Dictionary<string, int> m_Vain = [];

    /// <summary>So many times somebody goes to the other device until both have met the cloud again.</summary>
    int m_Apart;

    public override void Ask(Regular life, Deed deed)
    {
        var here = life.Sitting;
        if (here.World.Clock.Scale != 1) throw new Finding("time doesn't go on as it should at home", $"it runs at {here.World.Clock.Scale:0.0}");
        if (!here.HasMusic) throw new Finding("there is no music at home");
        if (!UIManager.Ins.GetUI<HomeUI>().PlayButton.IsReachable) throw new Finding("PLAY can't be tapped");
        if (life.IsOffline) m_Apart = 3;
        if (deed.Kind == DeedKind.OtherDevice && m_Apart-- > 0) m_Told.Clear(); // it can't know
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
