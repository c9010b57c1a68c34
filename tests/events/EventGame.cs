using System.Globalization;
using Marrowick.Soak;

namespace Marrowick.Tests;

/// <summary>
/// Plays the days of a player, written in a few letters: "W" wins a level, "L" loses one, "R" closes the game and starts it again, "+1d",
/// "+5h", "+9m" and "-2d" move the clock, and "A" opens what waits for the album. Tests add letters of their own.
/// <see cref="HomeUI.Only"/> is kept at a new start.
/// </summary>
sealed class EventGame
{
    /// <summary>Number of won levels at which every feature is open, and the next new frame is far away.</summary>
    public const int AllOpen = 145;

    /// <summary>Returns the number of won levels after which the next win opens the event with this file.</summary>
    public static int Before<T>(string file) where T : EventConfig, new() => EventConfig.Read<T>(file).LevelUnlock - 1;

    readonly Dictionary<char, Action> m_Steps;
    readonly Action m_SetNumbers;
    readonly Preferences m_Prefs = new();
    readonly SavedKeys m_Keys = new();
    readonly Paid m_Paid = new();
    DateTime m_Now;

    /// <param name="now">Time of the first start, by the player's clock, or in UTC if it ends with Z, as seasons and sales need it.</param>
    public EventGame(int level, string now, params (char Letter, Action Step)[] steps) : this(level, now, static () => { }, steps) { }

    /// <param name="setNumbers">
    /// Sets the goals, prizes and durations on which the test depends, so that designers can change them. Called at each start, before
    /// progress is loaded.
    /// </param>
    public EventGame(int level, string now, Action setNumbers, params (char Letter, Action Step)[] steps)
    {
        m_SetNumbers = setNumbers;
        m_Now = DateTime.Parse(now, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        m_Steps = steps.ToDictionary(step => step.Letter, step => step.Step);
        m_Steps.TryAdd('W', Win);
        m_Steps.TryAdd('L', () => EventManager.Trigger(new OnLoseLevel()));
        m_Steps.TryAdd('R', Start);
        m_Steps.TryAdd('A', SeeAlbum);
        m_Prefs.Set(GameSave.CURREN_INDEX_LEVEL.Key, level);
        World = World.Headless();
        HomeUI.Only = [];
        Start();
    }

    public World World { get; private set; }

    public void Play(string days)
    {
        foreach (var step in days.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (step[0] is '+' or '-') Wait(step);
            else foreach (var letter in step) Do(letter);
        }
    }

    /// <summary>Runs a step. Saved keys are only checked for an event's own letters: a fault must not fail all events' tests.</summary>
    void Do(char letter)
    {
        if (!"WLRA".Contains(letter)) m_Keys.Pass();
        m_Steps[letter]();
        if (!"WLRA".Contains(letter)) m_Keys.Check();
    }

    /// <summary>Presses the back key again and again, until home is free and the album has nothing to show.</summary>
    /// <param name="check">Called many times between two presses.</param>
    public void TapThrough(float every = 1, Action? check = null)
    {
        for (var i = 0; i < 400 && (CollectionNews.IsDue || UIManager.Ins.BackTopUI is not HomeUI { IsShowing: false }); i++)
        {
            if (UIManager.Ins.BackTopUI is CollectionWildCardOpenUI picker && picker.Find<CollectionCardContainer>() is { Active: true } card)
            {
                World.Run(.5f);
                World.Tap(card);
                World.Tap(picker.Find<TextButton>()!);
                World.Tap(picker.Find<TextButton>()!); // quick hands
            }
            else World.Keys.PressBack();
            for (var time = 0f; time < every; time += 1 / 15f)
            {
                World.Run(1 / 15f);
                check?.Invoke();
            }
        }
    }

    void Start()
    {
        var steps = HomeUI.Only;
        World = World.Headless();
        World.Watched = false;
        World.Prefs = m_Prefs;
        World.Clock.Set(m_Now);
        App.StartAtHome(World, prepare: () =>
        {
            HomeUI.Only = steps;
            m_Paid.Listen();
        });
        m_SetNumbers();
        World.Step(1 / 60f);
    }

    void Wait(string time)
    {
        var number = int.Parse(time[..^1], CultureInfo.InvariantCulture);
        World.Clock.Set(m_Now += time[^1] switch
        {
            'd' => TimeSpan.FromDays(number),
            'h' => TimeSpan.FromHours(number),
            _ => TimeSpan.FromMinutes(number),
        });
    }

    static void SeeAlbum()
    {
        var album = CollectionManager.Ins;
        album.MarkSeasonEndSeen();
        album.MarkSeasonStartSeen();
        while (album.TryOpenNextPendingPack(out _)) { }
        while (album.NextWildCard is { } isGold) album.UseWildCard(album.GetWildCardChoice(isGold)[0]);
    }

    static void Win()
    {
        LevelManager.Ins.IndexLevel++;
        GameSave.Ins.SaveIndexLevel();
        EventManager.Trigger(new OnCompleteLevel(3) { Level = LevelManager.Ins.IndexLevel });
    }
}
