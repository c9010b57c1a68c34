namespace Marrowick;

/// <summary>How long the player has been playing the level, in real seconds, pauses left out.</summary>
public sealed class TimmerGamePlay : Singleton<TimmerGamePlay>
{
    const string c_Elapsed = "Timer_Main_Elapsed";
    const string c_Running = "Timer_Main_Running";

    double m_StartTime;
    float m_Elapsed;

    public bool IsRunning { get; private set; }

    static double Now => World.Current.Clock.RealTime;

    public void StartTimer()
    {
        m_Elapsed = 0;
        IsRunning = true;
        m_StartTime = Now;
    }

    public void PauseTimer()
    {
        m_Elapsed = GetElapsedTime();
        IsRunning = false;
    }

    public void ContinueTimer()
    {
        if (IsRunning) return;
        m_StartTime = Now;
        IsRunning = true;
    }

    public void ResetTimer()
    {
        m_Elapsed = 0;
        IsRunning = false;
    }

    public float GetElapsedTime() => m_Elapsed + (IsRunning ? (float)(Now - m_StartTime) : 0);

    public int GetTimerInSeconds() => (int)GetElapsedTime();

    public void SaveTimers()
    {
        World.Current.Prefs.Set(c_Elapsed, GetElapsedTime());
        World.Current.Prefs.Set(c_Running, IsRunning);
    }

    /// <summary>The time that the game was closed doesn't count.</summary>
    public void LoadTimers()
    {
        m_Elapsed = World.Current.Prefs.GetFloat(c_Elapsed);
        m_StartTime = Now;
        IsRunning = World.Current.Prefs.GetBool(c_Running);
    }
}
