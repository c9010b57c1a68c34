namespace Marrowick;

/// <summary>
/// Local date and time for everything that runs by date. Network time is carried on by the time since, so turning the device's clock
/// changes nothing. Where no network has answered, and for testers, it is the device's clock.
/// </summary>
public static class SeverTime
{
    static State Measured => World.Current.Get<State>();

    public static bool Initialized { get => Measured.Initialized; set => Measured.Initialized = value; }

    public static DateTime Now
    {
        get
        {
            var clock = World.Current.Clock;
            if (!Measured.Initialized || Measured.ServerTime is not { } time) return clock.Now;
            if (GameManager.Exists() && GameManager.Ins.IsCheat) return clock.Now;
            return time.AddSeconds(clock.Uptime - Measured.StartupTime).ToLocalTime();
        }
    }

    /// <summary>The current time in UTC, for what begins and ends everywhere at once.</summary>
    public static DateTime UtcNow => Now.ToUniversalTime();

    /// <param name="time">Null if the device's clock has to do. That may be put right while the game runs.</param>
    public static void SetServerTime(DateTime? time)
    {
        Measured.ServerTime = time?.ToUniversalTime(); // summer time may begin or end while the game runs
        Measured.StartupTime = World.Current.Clock.Uptime;
        Measured.Initialized = true;
    }

    sealed class State
    {
        public DateTime? ServerTime;
        public double StartupTime;
        public bool Initialized;
    }
}
