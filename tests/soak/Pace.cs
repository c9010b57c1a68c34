namespace Marrowick.Soak;

/// <summary>
/// Measures the seconds from the last card of a level to the first move of the next one, for a patient player, who watches everything and
/// taps each button once, and for an impatient one, who taps five times a second. Screens that open by themselves aren't counted.
/// </summary>
/// <param name="folder">Folder for a picture of every tenth of a second, or null for none.</param>
sealed class Pace(string? folder)
{
    /// <summary>Number of levels that are won first, so that the events have begun and told their rules.</summary>
    const int c_Before = 5;

    const float c_Frame = 1 / 60f;

    /// <summary>Seconds until the patient player taps a button, and seconds between two taps of the impatient one.</summary>
    const float c_Watches = 1, c_Hurries = .2f;

    /// <summary>Seconds on one screen after which both players look for its way out, unless it says what to do.</summary>
    const float c_Stuck = 3.5f;

    /// <summary>Number of days, wins a day, and the level to begin with, at which most features are open.</summary>
    const int c_Days = 7, c_WinsADay = 15, c_AllOpen = 26;

    /// <summary>Keys of the texts that ask for a tap anywhere.</summary>
    static readonly string[] s_Asks = ["Album_TapToOpen", "TapToContinue", "TapToClaim"];

    readonly World m_World = World.Headless();
    readonly Table m_Table = new();

    /// <summary>Screens that opened by themselves since the win, and those of them that opened at home.</summary>
    readonly List<string> m_Screens = [], m_AtHome = [];

    bool m_IsPatient = true, m_IsMeasured;

    /// <summary>True if home has nothing more to show, so that PLAY answers at once.</summary>
    bool m_IsHomeFree;

    Vector2 m_Finger = new(0, -500);
    BaseButton? m_Green;
    UICanvas? m_Top;

    /// <summary>Time at which the last card of the level was dropped. All other times are counted from there.</summary>
    double m_Start;

    /// <summary>Time since which there has been this green button to tap, or nothing new to watch.</summary>
    double m_Seen;

    /// <summary>Times of the last tap, of the tap on PLAY, and of the opening of the topmost screen.</summary>
    double m_Tapped, m_Played, m_Opened;

    /// <summary>Seconds in screens that opened by themselves, and seconds from home to the first move without them.</summary>
    double m_Elsewhere, m_Way;
    int m_Ads;

    public static void Run(IReadOnlyList<int> levels, int cores, string? folder)
    {
        Console.WriteLine("                seconds until there is");
        Console.WriteLine("level             popup   home   PLAY   move   not counted: screens that opened by themselves");
        var lines = new string[2 * levels.Count];
        Parallel.For(0, lines.Length, new ParallelOptions { MaxDegreeOfParallelism = cores }, i =>
        {
            var (level, kind) = (levels[i / 2], i % 2 == 0 ? "patient" : "impatient");
            lines[i] = $"{level,5} {kind,-9} {new Pace(folder == null ? null : Path.Combine(folder, $"{level}-{kind}")).Measure(level, i % 2 == 0)}";
        });
        foreach (var line in lines) Console.WriteLine(line);
    }

    /// <summary>
    /// Prints how often PLAY leads straight on during the holiday party, which screens come first otherwise, and how long the way from home
    /// to the first move is. Each day starts the game anew.
    /// </summary>
    public static void CountScreens()
    {
        Console.WriteLine($"\nfrom level {c_AllOpen} on screens open by themselves at home");
        var lives = new (List<Visit> Starts, List<Visit> Wins)[2];
        Parallel.For(0, lives.Length, i => lives[i] = Live(isPatient: i == 0));
        foreach (var (i, (starts, wins)) in lives.Index())
        {
            Console.WriteLine(i == 0 ? "for who watches" : "for who taps");
            Tell("wins", wins);
            Tell("starts", starts);
        }
    }

    static (List<Visit> Starts, List<Visit> Wins) Live(bool isPatient)
    {
        var saved = new Preferences();
        List<Visit> starts = [], wins = [];
        for (var day = 0; day < c_Days; day++)
        {
            var pace = new Pace(null) { m_IsPatient = isPatient };
            pace.m_World.Prefs = saved;
            pace.m_World.Clock.Set(new DateTime(2026, 12, 12 + day, 20, 0, 0));
            pace.Start(c_AllOpen);
            if (day > 0) starts.Add(pace.AtHome);
            for (var i = 0; i < c_WinsADay; i++)
            {
                pace.Win();
                wins.Add(pace.AtHome);
            }
        }
        return (starts, wins);
    }

    static void Tell(string what, List<Visit> visits)
    {
        var names = visits.SelectMany(static visit => visit.Screens).CountBy(static name => name).OrderByDescending(static name => name.Value);
        Console.WriteLine($"  after {Of100(visits.Count(static visit => visit.Screens.Count > 0))} of 100 {what}: "
            + string.Join(", ", names.Select(name => $"{name.Key} {Of100(name.Value)}")));
        foreach (var kind in visits.GroupBy(static visit => visit.Screens.Count > 0).OrderBy(static kind => kind.Key))
        {
            var longest = kind.MaxBy(static visit => visit.Seconds)!;
            Console.WriteLine($"    {(kind.Key ? "with a screen" : "without")}: "
                + $"{kind.Average(static visit => visit.Seconds):0.0} s from home to the first move, "
                + $"at most {longest.Seconds:0.0} {string.Join(", ", longest.Screens)}");
        }

        string Of100(int count) => $"{100.0 * count / visits.Count:0}";
    }

    /// <summary>A visit to home: the screens that opened there, and the seconds to the first move without them.</summary>
    sealed record Visit(List<string> Screens, double Seconds);

    Visit AtHome => new([.. m_AtHome], m_Way);

    string Measure(int number, bool isPatient)
    {
        Start(number);
        (m_IsPatient, m_IsMeasured) = (isPatient, true);
        return Win();
    }

    /// <summary>Starts at home and wins all levels before this one. A saved game goes on where it ended.</summary>
    void Start(int number)
    {
        App.StartAtHome(m_World, prepare: () =>
        {
            HomeUI.Only = null;
            GameSave.CURREN_INDEX_LEVEL.LoadOrWrite(Math.Max(1, number - c_Before - 1));
        });
        EventManager.AddListener<SendRewardData>(_ => m_Ads++);
        EventManager.AddListener<OnHomeStep>(home => m_IsHomeFree = home.Step == null);
        UIManager.Ins.GetUI<HomeUI>().PlayButton.SetListenerUp(() => m_Played = Waited);
        PlayOn();
        while (LevelManager.Ins.Number < number) Win();
    }

    double Now => m_World.Clock.Time - m_Start;

    /// <summary>Seconds since the last card, without the time in screens that opened by themselves.</summary>
    double Waited => Now - m_Elsewhere;

    string Win()
    {
        RaceStreakManager.Ins.TryStart();
        LastCard.Lay();
        m_World.Run(2); // the deal has come to rest
        m_Screens.Clear();
        m_AtHome.Clear();
        m_Start = m_World.Clock.Time;
        m_Seen = m_Tapped = m_Played = m_Elsewhere = m_Way = m_Opened = 0;
        LastCard.Play();
        return PlayOn();
    }

    /// <summary>Goes on until a card can be moved. Returns the measured times and the screens that opened.</summary>
    string PlayOn()
    {
        double popup = 0, home = 0;
        var looks = 0;
        while (!CanMove())
        {
            if (Now > 90)
                throw new InvalidOperationException($"level {LevelManager.Ins.IndexLevel}: no way on from {UIManager.Ins.BackTopUI?.GetType().Name}");
            Act();
            m_World.Step(c_Frame);
            if (folder != null && m_IsMeasured && m_World.Clock.Frame % 6 == 0) m_World.Shot(Path.Combine(folder, $"{Now:00.0}.png"), 270, 480);
            var isHome = UIManager.Ins.IsOpened<HomeUI>();
            if (isHome || m_Way > 0 && !IsElsewhere) m_Way += c_Frame;
            if (UIManager.Ins.BackTopUI != m_Top) (m_Top, m_Opened) = (UIManager.Ins.BackTopUI, Now);
            if (IsElsewhere)
            {
                m_Elsewhere += c_Frame;
                var name = m_Top!.GetType().Name;
                if (!m_Screens.Contains(name)) m_Screens.Add(name);
                if (isHome && !m_AtHome.Contains(name)) m_AtHome.Add(name);
            }
            if (++looks % 3 > 0) continue;
            var green = UIManager.Ins.GreenButton;
            if (green != m_Green || green is PlayButton && !m_IsHomeFree || m_IsPatient && green == null && !IsAsked) m_Seen = Now;
            m_Green = green;
            if (popup == 0 && UIManager.Ins.IsOpened<WinUI>() && green != null) popup = Waited;
            if (home == 0 && isHome) home = Waited;
        }
        return $"{At(popup)} {At(home)} {At(m_Played)} {At(Waited)}   {string.Join(", ", m_Screens)}{(m_Ads > 0 ? " AND AN AD" : "")}";

        static string At(double seconds) => seconds == 0 ? "     -" : $"{seconds,6:0.0}";
    }

    /// <summary>True while a screen is open that has opened by itself.</summary>
    static bool IsElsewhere => UIManager.Ins.BackTopUI is not (null or WinUI or HomeUI or GameplayUI);

    /// <summary>
    /// Presses the green button, or the place where it was. Screens that opened by themselves are left with a key, once the patient player
    /// has watched what plays there.
    /// </summary>
    void Act()
    {
        if (IsElsewhere)
        {
            if (m_IsPatient ? IsWatching() : Now < m_Seen + c_Hurries) return;
            if (m_Top is not IntrolUI && Now < m_Opened + c_Stuck * 2) m_World.Keys.PressBack();
            else m_World.Keys.PressEnter(); // the back key had no effect, or another press would pause the level
            m_Tapped = m_Seen = Now;
            return;
        }
        if (m_Green != null) m_Finger = m_Green.WorldMiddle;
        if (m_IsPatient ? m_Green == null || Now < m_Seen + c_Watches : Now < m_Tapped + c_Hurries) return;
        m_Tapped = m_Seen = Now;
        m_World.Pointer.Press(m_Finger);
        m_World.Pointer.Release();

        bool IsWatching()
        {
            var isPlaying = m_Top is CollectionPackOpenUI || IsAsked || Now < m_Opened + c_Stuck;
            if (!isPlaying) return false;
            var asksForTap = m_Green != null || IsAsked;
            return !asksForTap || Now < m_Seen + c_Watches;
        }
    }

    /// <summary>True if the screen asks for a tap anywhere, as when a pack waits to be opened.</summary>
    static bool IsAsked => UIManager.Ins.BackTopUI?.All<Label>()
        .Any(static label => label.Active && s_Asks.Any(key => label.Text == Texts.Get(key))) == true;

    /// <summary>Moves the pointer to a card that fits somewhere. Returns true if the game would let it be taken.</summary>
    bool CanMove()
    {
        if (UIManager.Ins.BackTopUI is not GameplayUI || !m_Table.Game.Active || m_Table.Game.Counts.NumberTopic == 0) return false;
        var dock = m_Table.Moves().Find(static move => !move.IsDraw && !move.IsFromRow).Run?[0].Dock;
        m_Finger = dock == null ? PackCardControl.Ins.Pile.Top : dock.CardP.ToWorld(dock.PlaceOf(dock.ListCard.Count - 1));
        m_World.Pointer.MoveTo(m_Finger);
        return m_World.Pointer.BoardInvites;
    }
}
