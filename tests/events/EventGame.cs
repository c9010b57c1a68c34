using System.Globalization;

namespace Marrowick.Tests;

/// <summary>
/// A player's days in a few letters: "W" wins a level, "L" loses one, "R" closes the game and starts it again, "+1d", "+5h" and "-2d"
/// move the clock. An event adds letters of its own.
/// </summary>
sealed class EventGame
{
    readonly Dictionary<char, Action> m_Steps;
    readonly Preferences m_Prefs = new();
    DateTime m_Now;

    public EventGame(int level, string now, params (char Letter, Action Step)[] steps)
    {
        m_Now = DateTime.Parse(now, CultureInfo.InvariantCulture);
        m_Steps = steps.ToDictionary(step => step.Letter, step => step.Step);
        m_Steps.TryAdd('W', Win);
        m_Steps.TryAdd('L', () => StreakLosses.Now().Apply(() => { }));
        m_Steps.TryAdd('R', Start);
        m_Prefs.Set(GameSave.CURREN_INDEX_LEVEL, level);
        World = World.Headless();
        Start();
    }

    public World World { get; private set; }

    public void Play(string days)
    {
        foreach (var step in days.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (step[0] is '+' or '-') Wait(step);
            else foreach (var letter in step) m_Steps[letter]();
        }
    }

    void Start()
    {
        World = World.Headless();
        World.Watched = false;
        World.Prefs = m_Prefs;
        World.Clock.Set(m_Now);
        App.StartAtHome(World);
        World.Step(1 / 60f);
    }

    void Wait(string time)
    {
        var number = int.Parse(time[..^1], CultureInfo.InvariantCulture);
        World.Clock.Set(m_Now += time[^1] == 'd' ? TimeSpan.FromDays(number) : TimeSpan.FromHours(number));
    }

    static void Win()
    {
        LevelManager.Ins.IndexLevel++;
        GameSave.Ins.SaveIndexLevel();
        EventManager.Trigger(new OnCompleteLevel(3) { Level = LevelManager.Ins.IndexLevel });
    }
}
