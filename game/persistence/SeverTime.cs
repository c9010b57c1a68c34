namespace Marrowick;

/// <summary>
/// The clock of everything that runs by date: network time carried on by the time since, so turning the device's clock moves
/// nothing. A local date and time. Until the network has answered, and for those who build the game, it is the device's clock.
/// </summary>
public static class SeverTime
{
    static State Set => World.Current.Get<State>();

    public static bool Initialized { get => Set.Initialized; set => Set.Initialized = value; }

    public static DateTime Now
    {
        get
        {
            var clock = World.Current.Clock;
            if (!Set.Initialized || GameManager.Exists() && GameManager.Ins.IsCheat) return clock.Now;
            return Set.ServerTime.AddSeconds(clock.Uptime - Set.StartupTime);
        }
    }

    public static void SetServerTime(DateTime time)
    {
        Set.ServerTime = time;
        Set.StartupTime = World.Current.Clock.Uptime;
        Set.Initialized = true;
    }

    sealed class State
    {
        public DateTime ServerTime;
        public double StartupTime;
        public bool Initialized;
    }
}
