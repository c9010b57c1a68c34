using System.Globalization;
using Marrowick.Soak;

namespace Marrowick.Tests;

/// <summary>
/// A player's days in a few letters: "W" wins a level, "L" loses one, "R" closes the game and starts it again, "+1d", "+5h", "+9m" and
/// "-2d" move the clock, "A" opens what has come for the album. An event adds letters of its own. <see cref="HomeUI.Only"/> outlasts a new start.
/// </summary>
sealed class EventGame
{
    /// <summary>A level by which every feature has opened, and would have if each did so some levels later.</summary>
    public const int AllOpen = 65;

    /// <summary>So many levels are won when the next win opens an event.</summary>
    public static int Before<T>(string file) where T : EventConfig, new() => EventConfig.Read<T>(file).LevelUnlock - 1;

    readonly Dictionary<char, Action> m_Steps;
    readonly Preferences m_Prefs = new();
    readonly SavedKeys m_Keys = new();
    readonly Paid m_Paid = new();
    DateTime m_Now;

    /// <param name="now">By the player's own clock, or with a Z by UTC, as seasons and sales count.</param>
    public EventGame(int level, string now, params (char Letter, Action Step)[] steps)
    {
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

    /// <summary>What any game saves is another test's: one forgotten key must not break those of all events.</summary>
    void Do(char letter)
    {
        if (!"WLRA".Contains(letter)) m_Keys.Pass();
        m_Steps[letter]();
        if (!"WLRA".Contains(letter)) m_Keys.Check();
    }

    /// <summary>Goes on with the back key, every so many seconds, until home is free and the album has nothing to show.</summary>
    /// <param name="check">Runs in between.</param>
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
