namespace Marrowick;

/// <summary>
/// Base of an event that comes back every few days, by the device's clock. It opens at its level, is told of each won or lost level, and
/// begins a new round at home when the old one is over. The event itself decides what wins and losses mean, and saves it.
/// </summary>
/// <param name="file">File with the configuration, under content/events.</param>
public abstract class LocalEvent<T, TConfig>(string file, Saved<string> start) : EventBase<T, TConfig>(file)
    where T : LocalEvent<T, TConfig>, new() where TConfig : EventConfig, new()
{
    /// <summary>The event's rounds. Made on first use, because tests change <see cref="EventConfig.Days"/> before.</summary>
    protected EventWindow Window => field ??= new EventWindow(start, Config.Days, static () => World.Current.Clock.Now);

    /// <summary>True if the last won level counted for this event.</summary>
    public bool CountedLastWin { get; private set; }

    /// <summary>True if home still has to explain the event.</summary>
    public bool NeedShowTutorial { get; private set; }

    public bool IsEventActive() => Window.Own != "" && !Window.IsOver;

    public TimeSpan GetRemainingTime() => IsEventActive() ? Window.Left : TimeSpan.Zero;

    /// <summary>True while wins and losses count.</summary>
    protected virtual bool IsRunning => IsFeatureUnlocked() && IsEventActive();

    /// <summary>Loads the player's progress, and leaves it as it is while the event is closed, be it by a mistake in its file.</summary>
    public override void Load()
    {
        Read();
        if (!IsFeatureUnlocked()) return;
        // Players who quit right after the win that opened the event, or were past that level before it existed, still hear the rules
        NeedShowTutorial |= Window.Own == "";
        RefreshEventIfExpired();
    }

    /// <summary>True while something that was won has yet to be seen or paid. No new round begins until then.</summary>
    protected abstract bool HoldsOn { get; }

    /// <summary>Begins a new round if the old one is over and nothing in it waits for the player.</summary>
    public void RefreshEventIfExpired()
    {
        if (IsFeatureUnlocked() && !IsEventActive() && !HoldsOn) Begin();
    }

    /// <summary>Moves the player into the round that runs now, without any progress.</summary>
    protected void Begin()
    {
        Window.GoOn();
        StartOver();
    }

    /// <summary>Returns true if the player hasn't seen the rules yet, and begins their first round. Further calls return false.</summary>
    public bool IsFirstLook()
    {
        if (!NeedShowTutorial) return false;
        NeedShowTutorial = false;
        RefreshEventIfExpired();
        return true;
    }

    /// <summary>Loads what the player has reached.</summary>
    protected abstract void Read();

    /// <summary>Resets what the player has reached, and saves that.</summary>
    protected abstract void StartOver();

    protected abstract void CountWin(OnCompleteLevel win);

    protected abstract void CountLoss();

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(OnWin);
        this.Listen<OnLoseLevel>(OnLose);
        RefreshAtHome(RefreshEventIfExpired);
    }

    public void OnWin(OnCompleteLevel win)
    {
        CountedLastWin = IsRunning;
        if (CountedLastWin) CountWin(win);
        else NeedShowTutorial |= IsFeatureUnlocked() && Window.Own == "";
    }

    public void OnLose(OnLoseLevel loss)
    {
        if (IsRunning) CountLoss();
    }
}
