namespace Marrowick;

/// <summary>
/// Base of an event that comes back every few days, by the device's clock. It opens with its level, hears of each won or lost level, and
/// begins new days at home when the old ones are over. What these mean and what is saved stands in the event itself.
/// </summary>
public abstract class LocalEvent<T, TConfig> : EventBase<T, TConfig> where T : LocalEvent<T, TConfig>, new() where TConfig : EventConfig, new()
{
    /// <param name="file">Of its numbers, under content/events.</param>
    protected LocalEvent(string file, Saved<string> start) : base(file) =>
        Window = new EventWindow(start, Config.Days, static () => World.Current.Clock.Now);

    protected EventWindow Window { get; }

    /// <summary>The level that was won last brought the player on.</summary>
    public bool CountedLastWin { get; private set; }

    /// <summary>Home explains the event the next time.</summary>
    public bool NeedShowTutorial { get; private set; }

    public bool IsEventActive() => Window.Own != "" && !Window.IsOver;

    public TimeSpan GetRemainingTime() => IsEventActive() ? Window.Left : TimeSpan.Zero;

    /// <summary>Wins and losses count.</summary>
    protected virtual bool IsRunning => IsFeatureUnlocked() && IsEventActive();

    /// <summary>A version that keeps the event closed, be it by a mistake in its file, leaves what was won for the next one.</summary>
    public override void Load()
    {
        Read();
        if (!IsFeatureUnlocked()) return;
        // Whoever left right after the win that opened it still hears the rules, and so does who was far beyond that before there was the event
        NeedShowTutorial |= Window.Own == "";
        RefreshEventIfExpired();
    }

    /// <summary>When the days are over the next ones wait: something that was won in them has yet to be seen or paid.</summary>
    protected abstract bool HoldsOn { get; }

    /// <summary>Begins new days when the old ones are over.</summary>
    public void RefreshEventIfExpired()
    {
        if (IsFeatureUnlocked() && !IsEventActive() && !HoldsOn) Begin();
    }

    /// <summary>The days that run now, from nothing.</summary>
    protected void Begin()
    {
        Window.GoOn();
        StartOver();
    }

    /// <summary>The player is about to see its rules. Says so once, and its days begin.</summary>
    public bool IsFirstLook()
    {
        if (!NeedShowTutorial) return false;
        NeedShowTutorial = false;
        RefreshEventIfExpired();
        return true;
    }

    /// <summary>Reads what the player has reached.</summary>
    protected abstract void Read();

    /// <summary>Nothing is won yet, and that is saved.</summary>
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
