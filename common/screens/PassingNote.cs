namespace Marrowick;

/// <summary>Base of notices that go by themselves, once slow eyes have read them. After a glance, the next press sends them away.</summary>
public abstract class PassingNote : Rect
{
    Tween? m_Showing;

    /// <summary>True once the notice was there for a glance. The player may read on until the next press.</summary>
    bool m_IsWaiting;

    bool m_IsLeaving;

    protected PassingNote(float width = 0, float height = 0) : base(width, height) => BlocksInput = false;

    /// <summary>Seconds that slow eyes need to read the notice.</summary>
    protected abstract float ReadingTime { get; }

    /// <summary>True if the notice has gone, by itself or by a press.</summary>
    public bool IsGone => !m_IsWaiting && m_Showing is not { Alive: true };

    /// <summary>Ends whatever was shown before.</summary>
    protected void Stop()
    {
        m_Showing?.Kill();
        m_IsWaiting = m_IsLeaving = false;
    }

    protected void Play(Tween motion) => m_Showing = motion.Link(this);

    /// <param name="coming">Motion that brings the notice into sight.</param>
    /// <param name="untilPress">True if the notice waits for a press, however long that takes.</param>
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

    /// <summary>True if what the notice is about is out of sight.</summary>
    protected virtual bool IsOutdated => false;

    protected override void OnLate()
    {
        if (IsOutdated || m_IsWaiting && World.Current.Pointer.Down) Leave();
    }
}
