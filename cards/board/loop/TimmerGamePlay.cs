namespace Marrowick;

/// <summary>Measures how long the player has been playing the level, in real seconds without pauses.</summary>
public sealed class TimmerGamePlay : Singleton<TimmerGamePlay>
{
    static readonly Saved<float> s_Elapsed = new("Timer_Main_Elapsed") { WaitsForPlayer = true };
    static readonly Saved<bool> s_Running = new("Timer_Main_Running") { WaitsForPlayer = true };

    double m_StartTime;
    float m_Elapsed;

    public bool IsRunning { get; private set; }

    static double Now => World.Current.Clock.RealTime;

    /// <summary>Starts from 0 when the cards are dealt: the time before doesn't count.</summary>
    public void StartTimer()
    {
        m_Elapsed = 0;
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
        s_Elapsed.Value = GetElapsedTime();
        s_Running.Value = IsRunning;
    }

    /// <summary>Restores the saved time. The time while the game was closed doesn't count.</summary>
    public void LoadTimers()
    {
        m_Elapsed = s_Elapsed.Value;
        m_StartTime = Now;
        IsRunning = s_Running.Value;
    }
}
