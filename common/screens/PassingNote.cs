namespace Marrowick;

/// <summary>Goes by itself. After a glance the next press sends it away; else it stays until slow eyes have read it.</summary>
public abstract class PassingNote : Rect
{
    Tween? m_Showing;

    /// <summary>It was there for a glance; who reads on may, until the next press.</summary>
    bool m_IsWaiting;

    bool m_IsLeaving;

    protected PassingNote(float width = 0, float height = 0) : base(width, height) => BlocksInput = false;

    /// <summary>Seconds that slow eyes take.</summary>
    protected abstract float ReadingTime { get; }

    /// <summary>By itself, or by a press.</summary>
    public bool IsGone => !m_IsWaiting && m_Showing is not { Alive: true };

    /// <summary>Of what was shown before, nothing goes on.</summary>
    protected void Stop()
    {
        m_Showing?.Kill();
        m_IsWaiting = m_IsLeaving = false;
    }

    protected void Play(Tween motion) => m_Showing = motion.Link(this);

    /// <param name="coming">How it comes into sight.</param>
    /// <param name="untilPress">It waits for that, however long it takes.</param>
    protected void Stay(Sequence coming, float glance, bool untilPress = false)
    {
        coming.Wait(glance).Call(() => m_IsWaiting = true);
        if (!untilPress) coming.Wait(MathF.Max(0, ReadingTime - glance)).OnDone(Leave);
        Play(coming);
    }

    protected void Leave()
    {
        if (m_IsLeaving) return;
        Stop();
        m_IsLeaving = true;
        Play(Vanish());
    }

    protected abstract Tween Vanish();

    /// <summary>What it is about is out of sight.</summary>
    protected virtual bool IsOutdated => false;

    protected override void OnLate()
    {
        if (m_IsWaiting && (World.Current.Pointer.Down || IsOutdated)) Leave();
    }
}
