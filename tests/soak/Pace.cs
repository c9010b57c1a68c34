namespace Marrowick.Soak;

/// <summary>
/// Seconds from the last card of a level to the first move of the next one: for somebody who watches everything and taps each button
/// once, and for somebody who taps five times a second. While a screen is open that has come by itself, the clock stands still.
/// </summary>
/// <param name="folder">Where a picture goes for every tenth of a second; null for none.</param>
sealed class Pace(string? folder)
{
    /// <summary>Levels won before, so that the events have begun and said their rules.</summary>
    const int c_Before = 5;

    const float c_Frame = 1 / 60f;

    /// <summary>Seconds until the patient one taps what there is to tap, and between two taps of the other.</summary>
    const float c_Watches = .8f, c_Hurries = .2f;

    /// <summary>Of somebody who wins them all, from the level on at which most features are open.</summary>
    const int c_Days = 7, c_WinsADay = 15, c_AllOpen = 26;

    [ThreadStatic] static bool s_IsHomeFree;

    readonly World m_World = World.Headless();
    readonly Table m_Table = new();
    readonly List<string> m_Screens = [], m_AtHome = [];
    bool m_IsPatient = true, m_IsMeasured;
    Vector2 m_Finger = new(0, -500);
    BaseButton? m_Green;

    /// <summary>Where the back key was pressed last.</summary>
    UICanvas? m_Left;

    double m_Start, m_Seen, m_Tapped, m_Played, m_Elsewhere;
    int m_Films;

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

    /// <summary>How often PLAY leads straight on while the holiday party lasts, and which screens come in between. Each day starts the game anew.</summary>
    public static void CountScreens()
    {
        var saved = new Preferences();
        List<List<string>> starts = [], wins = [];
        for (var day = 0; day < c_Days; day++)
        {
            var pace = new Pace(null);
            pace.m_World.Prefs = saved;
            pace.m_World.Clock.Set(new DateTime(2026, 12, 12 + day, 20, 0, 0));
            pace.Start(c_AllOpen);
            if (day > 0) starts.Add([.. pace.m_AtHome]);
            for (var i = 0; i < c_WinsADay; i++)
            {
                pace.Win();
                wins.Add([.. pace.m_AtHome]);
            }
        }
        Console.WriteLine($"\nfrom level {c_AllOpen} on screens open by themselves at home");
        Tell("wins", wins);
        Tell("starts", starts);

        static void Tell(string what, List<List<string>> visits)
        {
            var names = visits.SelectMany(static screens => screens).CountBy(static name => name).OrderByDescending(static name => name.Value);
            Console.WriteLine($"after {Of100(visits.Count(static screens => screens.Count > 0))} of 100 {what}: "
                + string.Join(", ", names.Select(name => $"{name.Key} {Of100(name.Value)}")));

            string Of100(int count) => $"{100.0 * count / visits.Count:0}";
        }
    }

    /// <summary>A line that the game has written to the console.</summary>
    public static void Hear(string text) => s_IsHomeFree = text.StartsWith("[Home]") ? text.EndsWith("free") : s_IsHomeFree;

    string Measure(int number, bool isPatient)
    {
        Start(number);
        (m_IsPatient, m_IsMeasured) = (isPatient, true);
        return Win();
    }

    /// <summary>At home, from where this level is reached, or further on where the last game ended.</summary>
    void Start(int number)
    {
        m_World.Fit(54, 96); // home has its pictures drawn ahead, which nobody will look at
        App.StartAtHome(m_World, () =>
        {
            HomeUI.Only = null;
            if (!m_World.Prefs.Has(GameSave.CURREN_INDEX_LEVEL)) m_World.Prefs.Set(GameSave.CURREN_INDEX_LEVEL, Math.Max(1, number - c_Before - 1));
        });
        EventManager.AddListener<SendRewardData>(_ => m_Films++);
        UIManager.Ins.GetUI<HomeUI>().PlayButton.AddListenerUp(() => m_Played = Waited);
        PlayOn();
        while (LevelManager.Ins.IndexLevel + 1 < number) Win();
    }

    double Now => m_World.Clock.Time - m_Start;

    /// <summary>Without the time in screens that opened by themselves.</summary>
    double Waited => Now - m_Elsewhere;

    string Win()
    {
        RaceStreakManager.Ins.TryStart();
        if (SkyStreakManager.Ins.WaitingForRecycle) SkyStreakManager.Ins.OnContinueNextEvent();
        LeaveOneCard();
        m_World.Run(2); // the deal has come to rest
        m_Screens.Clear();
        m_AtHome.Clear();
        m_Start = m_World.Clock.Time;
        m_Seen = m_Tapped = m_Played = m_Elsewhere = 0;
        if (!m_Table.Game.Hand.PickFromDock(m_Table.Docks[0])) throw new InvalidOperationException("the last card can't be picked");
        m_Table.Game.Hand.DropOn(null, m_Table.TopicDocks[0]);
        return PlayOn();
    }

    /// <summary>All that is left of the level is one card, and the place where it belongs.</summary>
    void LeaveOneCard()
    {
        var topic = DataGameManager.Ins.ListTopic[0];
        var cards = topic.ListImageTopic.Take(4).Select(picture => Card(StateCard.Nomarl, picture.Name)).ToList();
        var level = LevelManager.Ins;
        m_World.Prefs.Set("STATE_GAME_JSON", JsonText.Write(new CurrenStateGame
        {
            CurrenIndexGame = level.IndexLevel, RealIndexGame = level.RealIndexLevel, CurrenStepMove = 9, MaxStepMove = 60, MoveUse = 51,
            ListStateCardInDock = [new DockState { ListCardInDock = [cards[0]] }],
            ListDataInDockTopic = [new DockTopicState { TopicIndock = topic, ListCardInDock = [Card(StateCard.Icon, ""), .. cards[1..]] }],
        }));
        m_Table.Game.RepLoadLevel();
        if (m_Table.Game.newLoadLevel) throw new InvalidOperationException("the board was refused");

        StateCardInDock Card(StateCard kind, string picture) => new()
        {
            Open = true, Data = new DataImportLevel { StateCard = kind, SelectedTopic = topic.TopicName, NameSprite = picture, NumberCardTopic = 4 },
        };
    }

    /// <summary>Until a card can be moved.</summary>
    string PlayOn()
    {
        double popup = 0, home = 0;
        var looks = 0;
        while (!CanMove())
        {
            if (Now > 90) throw new InvalidOperationException($"level {LevelManager.Ins.IndexLevel}: no way on from {UIManager.Ins.BackTopUI?.GetType().Name}");
            Act();
            m_World.Step(c_Frame);
            if (folder != null && m_IsMeasured && m_World.Clock.Frame % 6 == 0) m_World.Shot(Path.Combine(folder, $"{Now:00.0}.png"), 270, 480);
            if (IsElsewhere)
            {
                m_Elsewhere += c_Frame;
                m_Tapped = Now;
                if (m_Green != null) (m_Green, m_Seen) = (null, Now);
                var name = UIManager.Ins.BackTopUI!.GetType().Name;
                if (!m_Screens.Contains(name)) m_Screens.Add(name);
                if (UIManager.Ins.GetUI<HomeUI>().Active && !m_AtHome.Contains(name)) m_AtHome.Add(name);
                continue;
            }
            if (++looks % 3 > 0) continue;
            var green = UIManager.Ins.GreenButton;
            if (green != m_Green || green is PlayButton && !s_IsHomeFree) m_Seen = Now;
            m_Green = green;
            if (popup == 0 && UIManager.Ins.IsOpened<WinUI>() && green != null) popup = Waited;
            if (home == 0 && UIManager.Ins.IsOpened<HomeUI>()) home = Waited;
        }
        return $"{At(popup)} {At(home)} {At(m_Played)} {At(Waited)}   {string.Join(", ", m_Screens)}{(m_Films > 0 ? " AND A FILM" : "")}";

        static string At(double seconds) => seconds == 0 ? "     -" : $"{seconds,6:0.0}";
    }

    /// <summary>A screen has opened by itself.</summary>
    static bool IsElsewhere => UIManager.Ins.BackTopUI is not (null or WinUI or HomeUI or GameplayUI);

    /// <summary>Presses what is green, or goes on where it was. Screens that have opened by themselves are left with the back key, or else with Enter.</summary>
    void Act()
    {
        if (m_Green != null) m_Finger = m_Green.WorldMiddle;
        else if (IsElsewhere && Now > m_Seen + (m_IsPatient ? c_Watches : c_Hurries))
        {
            m_Seen = Now;
            var screen = UIManager.Ins.BackTopUI;
            if (screen == m_Left) m_World.Keys.PressEnter();
            else m_World.Keys.PressBack();
            m_Left = screen == m_Left ? null : screen;
        }
        if (m_IsPatient ? m_Green == null || Now < m_Seen + c_Watches : Now < m_Tapped + c_Hurries) return;
        m_Tapped = m_Seen = Now;
        m_World.Pointer.Press(m_Finger);
        m_World.Pointer.Release();
    }

    /// <summary>The hand rests on a card that fits somewhere, and the game would let it be taken.</summary>
    bool CanMove()
    {
        if (UIManager.Ins.BackTopUI is not GameplayUI || !m_Table.Game.Active || m_Table.Game.Counts.NumberTopic == 0) return false;
        var dock = m_Table.Moves().Find(static move => !move.IsDraw && !move.IsFromRow).Run?[0].Dock;
        m_Finger = dock == null ? PackCardControl.Ins.Pile.Top : dock.CardP.ToWorld(dock.PlaceOf(dock.ListCard.Count - 1));
        m_World.Pointer.MoveTo(m_Finger);
        return m_World.Pointer.BoardInvites;
    }
}
