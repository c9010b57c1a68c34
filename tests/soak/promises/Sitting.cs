using System.Runtime.ExceptionServices;

namespace Marrowick.Soak;

/// <summary>
/// Runs the game from one start to its end, and uses it like a player. Levels begin with their last card, so that a month passes in
/// seconds.
/// </summary>
sealed class Sitting
{
    const float c_Frame = 1 / 30f;

    /// <summary>Seconds without anything new until home counts as free, and until the player counts as stuck.</summary>
    const float c_Rest = 1.2f, c_Stuck = 150;

    /// <summary>Seconds until a purchase that has to wait has arrived for sure.</summary>
    const float c_Consent = 65;

    /// <summary>Most buttons that are pressed on one screen without being paid for it.</summary>
    const int c_Presses = 12;

    /// <summary>Number of frames between two checks of what is always in sight.</summary>
    const int c_Glance = 10;

    /// <summary>One in this many screens that come by themselves is taken for a snapshot.</summary>
    const int c_SnapshotEvery = 12;

    readonly Ways m_Ways;
    readonly Dictionary<string, int> m_Came = [];
    Exception? m_Fault;
    int m_FramesLeft = int.MaxValue, m_SnapshotAt;

    public Sitting(Preferences saved, Services services, DateTime now, int seed, Ways ways)
    {
        m_Ways = ways;
        World = World.Headless(seed);
        World.Clock.Set(Began = now);
        World.Watched = false;
        World.Prefs = saved;
        World.Get<NetworkTime>().IsLocal = true;
        World.Set(services);
        World.OnFault = fault => m_Fault ??= fault;
        var stage = services.Stage;
        App.Start(World);
        services.Stage = stage; // ads are over at once, and the store's sheets accepted
    }

    public World World { get; }

    public DateTime Began { get; }

    /// <summary>What followed from the last deed, to explain how a promise was broken.</summary>
    public List<string> Story { get; } = [];

    public Receipts Receipts => (Receipts)World.Get<Services>().Analytics;

    /// <summary>Screens that have opened since the last deed, in their order.</summary>
    public List<string> Came { get; } = [];

    /// <summary>Screens that have opened by themselves at home since the last deed.</summary>
    public List<string> AtHome { get; } = [];

    /// <summary>Screens that have told their rules without being asked.</summary>
    public HashSet<string> Explained { get; } = [];

    /// <summary>True if the last deed has brought something besides the coins of a win.</summary>
    public bool HasPaid { get; private set; }

    /// <summary>Screen that was open right after a purchase in the last deed, or null.</summary>
    public string? Sold { get; private set; }

    /// <summary>True if music has been heard since home is free. Between two tracks there is none for a moment.</summary>
    public bool HasMusic { get; private set; }

    /// <summary>The game as it was saved while a screen was open that had come by itself, or null, as for most deeds.</summary>
    public Moment? Snapshot { get; private set; }

    public sealed record Moment(Preferences Saved, Dictionary<string, int> Paid, string Screen);

    /// <summary>Classes whose saved values the last deed has changed, if it was a win.</summary>
    public HashSet<string> Counted { get; } = [];

    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    public static IEnumerable<FeatureButton> Buttons => Home.All<FeatureButton>().Where(static button => button is { Active: true, IsLocked: false });

    /// <summary>Worth of what the player has received. It grows with each prize, but not with the coins of a win.</summary>
    int Worth => Receipts.Paid.Where(static paid => !paid.Key.EndsWith(" win")).Sum(static paid => paid.Value)
        + (MarketManager.Exists() ? BoosterManager.Ins.Boosters.Sum(static booster => booster.Amount) + CollectionManager.Ins.CollectedCount + CollectionManager.Ins.StarPoints : 0);

    /// <summary>Does a deed, and goes on until home is free. Returns false if the game was killed on the way.</summary>
    public bool Do(Deed deed)
    {
        World.MakeCurrent();
        Came.Clear();
        AtHome.Clear();
        Explained.Clear();
        Counted.Clear();
        Story.Clear();
        m_Came.Clear();
        Sold = null;
        (Snapshot, m_SnapshotAt) = (null, deed.Chance % c_SnapshotEvery);
        var worth = Worth;
        m_FramesLeft = deed.KilledAfter > 0 ? (int)(deed.KilledAfter / 10f / c_Frame) : int.MaxValue;
        try
        {
            switch (deed.Kind)
            {
                case DeedKind.Win:
                    Win(deed.Amount);
                    break;
                case DeedKind.Lose:
                    Lose(deed.Amount);
                    break;
                case DeedKind.Visit:
                    Visit(deed.Name, Use);
                    break;
                case DeedKind.Buy:
                    if (deed.Amount > 0) World.Get<Services>().Trouble |= Trouble.PurchaseWaits;
                    Visit(deed.Name, Buy);
                    World.Get<Services>().Trouble &= ~Trouble.PurchaseWaits;
                    if (deed.Amount == 0) break;
                    Rest();
                    Wait(c_Consent); // at home
                    break;
                case DeedKind.LeaveOpen:
                    PassHours(deed.Amount);
                    break;
            }
            Rest();
            HasPaid = Worth > worth;
            return true;
        }
        catch (Killed)
        {
            return false;
        }
        finally
        {
            m_FramesLeft = int.MaxValue;
        }
    }

    sealed class Killed : Exception;

    void Step()
    {
        if (m_FramesLeft-- <= 0) throw new Killed();
        World.Step(c_Frame);
        if (m_Fault != null) ExceptionDispatchInfo.Throw(m_Fault);
        if (World.Clock.Frame % c_Glance == 0) SaysWhatIs.Glance();
    }

    void Wait(float seconds)
    {
        for (var frames = seconds / c_Frame; frames > 0; frames--) Step();
    }

    /// <summary>Lets hours pass while the window stays open.</summary>
    void PassHours(int hours)
    {
        if (hours == 0) return;
        World.Clock.Set(World.Clock.Now.AddHours(hours));
        SeverTime.SetServerTime(World.Clock.Now); // the server's time has gone on, too
    }

    /// <summary>Leaves the game, after the cloud has had enough time to hear of everything.</summary>
    public void Leave()
    {
        Wait(8);
        World.Pause();
        Wait(2);
    }

    // Levels

    bool EnterLevel(int hours)
    {
        LastCard.Save();
        for (var time = 0f; time < c_Stuck; time += .1f)
        {
            Wait(.1f);
            var top = UIManager.Ins.BackTopUI;
            if (top is GameplayUI && GamePlayManager.Ins is { Active: true, BlockAllClick: false })
            {
                PassHours(hours);
                return true;
            }
            if (top is HomeUI home && !home.IsShowing) World.Tap(home.PlayButton);
            else if (top is LiveOutUI) return false; // no hearts left for today
            else if (top is not (null or HomeUI or GameplayUI)) Leave(top);
        }
        throw new Finding($"PLAY leads nowhere from {UIManager.Ins.BackTopUI?.GetType().Name}");
    }

    void Win(int hours)
    {
        if (!EnterLevel(hours) || LevelManager.Ins.IndexLevel == 0) return; // in the first level the lesson has another board
        var before = World.Prefs.Copy();
        LastCard.Play();
        Step();
        foreach (var key in World.Prefs.Keys.Concat(before.Keys))
            if (World.Prefs.GetString(key) != before.GetString(key) || World.Prefs.GetInt(key) != before.GetInt(key)) Counted.Add(SavedOwners.Of(key));
    }

    void Lose(int hours)
    {
        if (!EnterLevel(hours)) return;
        GamePlayManager.Ins.Counts.currentStep = 0;
        GamePlayManager.Ins.Lose();
    }

    // Home

    /// <summary>Visits every button and tab except invitations, and takes what is free. Returns false if nothing was paid.</summary>
    public bool TakeAll()
    {
        var paid = Receipts.Paid.Values.Sum();
        foreach (var name in Buttons.Where(static button => !Invites(button)).Select(static button => button.GetType().Name).Concat(Enum.GetNames<TabPage>()).ToList())
            if (name != "Home") Do(new Deed(DeedKind.Visit, 0, name));
        return Receipts.Paid.Values.Sum() > paid;
    }

    /// <summary>True if the button invites to an event that waits to be begun.</summary>
    public static bool Invites(FeatureButton button) => button.Shown?.Tag is { } tag && (tag == Texts.Get("StartButton") || tag == Texts.Get("Join"));

    void Visit(string name, Action<UICanvas> use)
    {
        if (Buttons.FirstOrDefault(button => button.GetType().Name == name) is { } button) World.Tap(button);
        else if (HomeTab.Ins.All<TabContainer>().FirstOrDefault(tab => $"{tab.Page}" == name) is { } tab) World.Tap(tab);
        else return;
        Wait(.6f);
        if (UIManager.Ins.BackTopUI is { } screen and not HomeUI) use(screen);
    }

    /// <summary>Presses the free buttons of a screen, as far as this player does that.</summary>
    void Use(UICanvas screen)
    {
        if (m_Ways.Declines(screen)) return;
        var pressed = new HashSet<BaseButton>();
        for (var (idle, paid) = (0, 0); idle < c_Presses && screen.Active; idle++)
        {
            if (Receipts.Paid.Values.Sum() is var now && now > paid) (idle, paid) = (0, now);
            if (UIManager.Ins.BackTopUI is { } top && top != screen)
            {
                Leave(top);
                continue;
            }
            var next = Free(screen).Where(button => !pressed.Contains(button) && m_Ways.Presses(button, screen)).MaxBy(static button => button == UIManager.Ins.GreenButton);
            if (next == null) return;
            pressed.Add(next);
            Story.Add($"presses {(next.Find<Label>()?.Text is { Length: > 0 } text ? $"\"{text}\"" : next.GetType().Name)}");
            World.Tap(next);
            Wait(.6f);
        }
    }

    /// <summary>Buys the first thing that is sold on this screen, or on a screen behind one of its buttons.</summary>
    void Buy(UICanvas screen)
    {
        foreach (var button in Free(screen).Take(c_Presses).Prepend(null))
        {
            if (button is { IsReachable: true })
            {
                World.Tap(button);
                Wait(.6f);
            }
            if (UIManager.Ins.BackTopUI?.All<PriceButton>().FirstOrDefault(static price => price is { Active: true, IsReachable: true }) is not { } price) continue;
            World.Tap(price);
            Wait(2);
            Sold = UIManager.Ins.BackTopUI?.GetType().Name;
            return;
        }
    }

    static IEnumerable<BaseButton> Free(UICanvas screen) => screen.All<BaseButton>().Where(static button =>
        button is { Active: true, IsInteractable: true, Costs: false, IsReachable: true } && !IsWayOut(button));

    /// <summary>Goes on until home is free and nothing new comes.</summary>
    void Rest()
    {
        for (float time = 0, free = 0; free < c_Rest; time += .1f)
        {
            if (time > c_Stuck) throw new Finding($"no way home from {UIManager.Ins.BackTopUI?.GetType().Name}");
            Wait(.1f);
            var top = UIManager.Ins.BackTopUI;
            var isFree = World.Find<GameManager>() is { Active: true } && top is HomeUI { IsShowing: false } && MarketManager.Ins.IsFree(Home);
            free = isFree ? free + .1f : 0;
            HasMusic = AudioControler.Ins.Music.Playing || isFree && HasMusic;
            switch (top)
            {
                case null or HomeUI:
                    break;
                case GameplayUI when GamePlayManager.Ins is { Active: true, BlockAllClick: false, TriggerWin: false, Counts.NumberTopic: > 0 }:
                    MarketManager.Ins.SaveGameBackToHome();
                    break;
                case GameplayUI:
                    break;
                case MarketPage:
                    World.Tap(HomeTab.Ins.All<TabContainer>().First(static tab => tab.Page == TabPage.Home));
                    Wait(.5f);
                    break;
                default:
                    Leave(top);
                    break;
            }
        }
    }

    /// <summary>True for the small buttons at the upper edge: a cross, or the way to the rules.</summary>
    static bool IsWayOut(BaseButton button) => button is SlabButton { Width: > 100 and < 130 };

    void Leave(UICanvas screen)
    {
        var name = screen.GetType().Name;
        var tries = m_Came.GetValueOrDefault(name);
        m_Came[name] = tries + 1;
        if (tries == 0) Came.Add(name);
        var isAtHome = Home.IsShowing;
        if (tries == 0 && isAtHome) AtHome.Add(name);
        Wait(.4f);
        if (screen is EventScreen && screen.All<InfoPanel>().Any(static panel => panel.Active)) Explained.Add(name);
        if (!screen.Active) return;
        if (isAtHome && tries == 0 && AtHome.Count == m_SnapshotAt) Snapshot = new Moment(World.Prefs.Copy(), new(Receipts.Paid), name);
        if (screen is CollectionWildCardOpenUI && (m_Ways.IsTidy || tries > 3) && screen.Find<CollectionCardContainer>() is { Active: true } card)
        {
            World.Tap(card);
            if (screen.Find<TextButton>() is { Active: true } take) World.Tap(take);
        }
        var way = m_Ways.Of(screen, tries);
        if (Story is [.., var last] && last.StartsWith(name)) Story.RemoveAt(Story.Count - 1);
        Story.Add($"{name} by {way}");
        var cross = screen.All<BaseButton>().FirstOrDefault(static button => button is { Active: true, IsReachable: true } && IsWayOut(button) && button.WorldPosition.X > 200);
        var end = screen.All<TextButton>().FirstOrDefault(static button => button.Active && button.Label.Text == Texts.Get("GiveUp"));
        if (screen is OutOfMoveUI && end != null) World.Tap(end);
        else if (way == Way.Answer && UIManager.Ins.GreenButton is { } green) World.Tap(green);
        else if (way == Way.Cross && cross != null) World.Tap(cross);
        else if (way == Way.Enter) World.Keys.PressEnter();
        else if (way == Way.Beside) World.Tap(new Vector2(-520, -600));
        else if (way == Way.Play && World.TouchedAt(Home.PlayButton.WorldPosition) is not BaseButton { Costs: true }) World.Tap(Home.PlayButton);
        else World.Keys.PressBack();
        Wait(.4f);
    }
}
