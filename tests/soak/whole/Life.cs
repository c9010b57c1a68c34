using System.Runtime.ExceptionServices;

namespace Marrowick.Soak;

/// <summary>One player's time with the game, from the first start on. The same seed lives the same life.</summary>
sealed class Life(int seed, LifePlan plan)
{
    /// <summary>Seconds of the sitting on each day. People would need half an hour to do as much.</summary>
    const float c_Sitting = 1200;

    /// <summary>Days from one purchase to the next, more or less.</summary>
    const int c_BuysEvery = 5;

    /// <summary>Seconds without anything to tap after which the game counts as dead.</summary>
    const float c_Dead = 15;

    /// <summary>Seconds without a move, however much is tapped, after which the player counts as stuck.</summary>
    const float c_Stuck = 900;

    /// <summary>What the store does from time to time.</summary>
    static readonly Platform.Trouble[] s_Troubles =
    [
        Platform.Trouble.None, Platform.Trouble.PurchaseFails, Platform.Trouble.PurchaseWaits, Platform.Trouble.ConfirmationLost,
        Platform.Trouble.OrderTwice, Platform.Trouble.SlowStore, Platform.Trouble.Offline, Platform.Trouble.Silent,
    ];

    readonly Random m_Random = new(seed);
    readonly Preferences m_Saved = plan.Days > 0 && plan.Folder != null ? Preferences.Open(Path.Combine(plan.Folder, $"{seed}", "preferences.db")) : new();
    readonly Books m_Books = new();
    readonly Popups m_Popups = new();
    Diary m_Diary = null!;
    readonly SavedKeys m_Keys = new();
    readonly Queue<string> m_Deeds = new();
    World m_World = null!;
    Person m_Person = null!;
    Exception? m_Fault;
    int m_Starts;
    readonly Table m_Table = new();
    bool m_IsCheckDue;
    int m_Level;
    int m_MovesOfLevel;
    double m_LastMove;

    /// <summary>Time at which this sitting began. A new start of the game goes on with it.</summary>
    double m_Sat;

    public int Seed => seed;
    public Diary Diary => m_Diary;

    /// <summary>True if the player spends money now and then, as every other one does who lives by days.</summary>
    public bool Pays => plan.Days == 0 || seed % 2 == 1;

    public int Moves { get; private set; }
    public int Wins => m_Books.Wins;
    public int Losses => m_Books.Losses;
    public Locks Locks { get; } = new();

    /// <summary>What went wrong, or null if nothing did.</summary>
    public string? Trouble { get; private set; }

    /// <summary>What the player did last, to explain the trouble.</summary>
    public string Story => $"  start {m_Starts}, level {m_Level}, {m_World.Clock.RealTime:0.0} s\n    {string.Join("\n    ", m_Deeds)}";

    public void Live(Func<bool> goOn)
    {
        try
        {
            m_Diary = new Diary(m_Books);
            Start();
            while (LevelManager.Ins.IndexLevel < plan.Last && (plan.Days == 0 ? goOn() : m_Diary.Day < plan.Days)) Act();
        }
        catch (Exception fault)
        {
            Trouble = fault is Finding ? fault.Message : fault.ToString();
            m_Level = LevelManager.Ins.Number;
            if (plan.Folder != null) m_World.Shot(Path.Combine(plan.Folder, $"{seed}.png"));
        }
    }

    public void End() => m_Saved.Dispose();

    /// <summary>Starts the game on what is saved.</summary>
    void Start()
    {
        var now = m_World?.Clock.Now ?? plan.From?.AddHours(19);
        var sat = m_World?.Clock.RealTime - m_Sat ?? 0;
        m_World = World.Headless(seed * 100 + ++m_Starts);
        if (now is { } time) m_World.Clock.Set(time);
        m_World.Watched = false;
        m_World.Prefs = m_Saved;
        if (m_Starts == 1 && plan.First > 1) BeginLater();
        m_World.Get<NetworkTime>().IsLocal = true;
        m_World.Set(new Services
        {
            Analytics = m_Diary, IsDebugBuild = false,
            Trouble = Pays ? Platform.Trouble.None : Platform.Trouble.PurchaseFails,
        });
        m_Diary.Begin();
        m_World.OnFault = fault => m_Fault ??= fault;
        App.Start(m_World);
        while (m_World.Find<GameManager>() is not { Active: true }) Step(.1f);
        m_World.Root.Add(new Witness(this));
        m_Person = new Person(m_World, m_Random, m_Deeds, plan.Days == 0 ? Habits.None : Habits.Typical);
        m_LastMove = 0;
        m_Sat = m_World.Clock.RealTime - sat;
    }

    /// <summary>Saves progress for a player who begins at a later level. Every other one gets many coins and boosters.</summary>
    void BeginLater()
    {
        foreach (var key in new[] { GameSave.CURREN_INDEX_LEVEL.Key, GameSave.REAL_CURREN_INDEX_LEVEL.Key }) m_Saved.Set(key, plan.First - 1);
        if (seed % 2 == 0) return;
        m_Saved.Set("PLAYER_COIN", 20000);
        foreach (var type in new[] { BoosterType.Undo, BoosterType.Magnet, BoosterType.ChooseTopic, BoosterType.Joker }) m_Saved.Set($"{type}Amount", 100);
    }

    void Step(float seconds)
    {
        m_World.Step(seconds);
        ThrowFault();
    }

    void ThrowFault()
    {
        if (m_Fault != null) ExceptionDispatchInfo.Throw(m_Fault);
    }

    void Act()
    {
        switch (m_Random.Next(2000))
        {
            case 0:
                m_Deeds.Enqueue("quits the game");
                m_World.Quit();
                Start();
                break;
            case 1:
                m_Deeds.Enqueue("kills the game");
                Start();
                break;
            case < 6 when plan.Days == 0:
                m_World.Pause();
                m_World.Clock.Set(m_World.Clock.Now.AddMinutes(m_Random.Next(1, 600)));
                m_World.Resume();
                break;
        }
        if (plan.Days > 0 && m_World.Clock.RealTime - m_Sat > c_Sitting) Sleep();
        if (m_Random.Next(100) == 0)
            m_World.Get<Services>().Trouble = Pays ? s_Troubles[m_Random.Next(s_Troubles.Length)] : Platform.Trouble.PurchaseFails;
        m_Person.Act();
        ThrowFault();
        var now = m_World.Clock.RealTime;
        if (now - m_Person.LastChance > c_Dead) throw new Finding("nothing can be tapped any more");
        if (now - m_LastMove > c_Stuck) throw new Finding("no tap leads on");
    }

    /// <summary>Lets time pass until the next evening. Most players close the game meanwhile.</summary>
    void Sleep()
    {
        m_Diary.Day++;
        m_World.Pause();
        m_World.Clock.Set(m_World.Clock.Now.Date.AddDays(1).AddHours(19 + 2 * m_Random.NextDouble()));
        if (m_Random.Next(4) > 0) Start();
        else m_World.Resume();
        m_Sat = m_World.Clock.RealTime;
        m_Person.IsBuying = Pays && m_Random.Next(c_BuysEvery) == 0;
    }

    void Watch()
    {
        var clock = m_World.Clock;
        m_Books.Compare();
        if (GameManager.Ins.CurrenGameState == GameState.Home && TutorialControl.Ins.PointsAt != null && !UIManager.Ins.IsOpened<SpotlightUI>())
            throw new Finding("a hand points at nothing");
        if (clock.Frame % 6 != 0) return;
        CountMoves();
        m_Keys.Check();
        m_Diary.Watch();
        m_Popups.Watch(6 * clock.Delta);
        Locks.Watch(6 * clock.RealDelta, m_Person.SeesBoard);
    }

    void CountMoves()
    {
        var moves = GamePlayManager.Ins.Counts.MoveUse;
        if (moves > m_MovesOfLevel)
        {
            Moves += moves - m_MovesOfLevel;
            m_LastMove = m_World.Clock.RealTime;
        }
        if (moves != m_MovesOfLevel && moves % 5 == 0) m_IsCheckDue = true;
        if (m_IsCheckDue && !GamePlayManager.Ins.BlockUndo)
        {
            m_IsCheckDue = false;
            m_Table.Check();
        }
        m_MovesOfLevel = moves;
    }

    /// <summary>Looks at the books and the locks at the end of every frame.</summary>
    sealed class Witness(Life life) : Node
    {
        protected override void OnLate() => life.Watch();
    }
}
