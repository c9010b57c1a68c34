namespace Marrowick;

/// <summary>
/// Words on a plate that go by themselves. After a glance the next press sends them away; else they stay until slow eyes have read them.
/// </summary>
public abstract class PassingWords : Rect
{
    readonly Image m_Ground;
    readonly Label m_Text;
    readonly Vector2 m_Rim;
    Tween? m_Showing;

    /// <summary>They were there for a glance; who reads on may, until the next press.</summary>
    bool m_IsWaiting;

    bool m_IsLeaving;

    /// <param name="width">Of the longest line.</param>
    /// <param name="rim">What the plate is larger than the text.</param>
    protected PassingWords(float letters, float width, Vector2 rim)
    {
        BlocksInput = false;
        m_Rim = rim;
        m_Ground = Add(new Image(new Pill(), 0, 0));
        m_Text = Add(new Label(Letters.OnScene(letters), "", width) { Wrap = true });
    }

    protected string Words
    {
        get => m_Text.Text;
        set
        {
            m_Text.Text = value;
            Size = m_Ground.Size = m_Text.TextSize + m_Rim;
        }
    }

    protected float ReadingTime => m_Text.ReadingTime;

    /// <summary>By themselves, or by a press.</summary>
    public bool AreGone => !m_IsWaiting && m_Showing is not { Alive: true };

    /// <summary>Of what was shown before, nothing goes on.</summary>
    protected void Stop()
    {
        m_Showing?.Kill();
        m_IsWaiting = m_IsLeaving = false;
    }

    protected void Play(Tween motion) => m_Showing = motion.Link(this);

    /// <param name="coming">How they come into sight.</param>
    /// <param name="untilPress">They wait for it, however long that takes.</param>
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

    /// <summary>What they are about is out of sight.</summary>
    protected virtual bool IsOutdated => false;

    protected override void OnLate()
    {
        if (m_IsWaiting && (World.Current.Pointer.Down || IsOutdated)) Leave();
    }
}
