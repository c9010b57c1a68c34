namespace Marrowick.Engine;

/// <summary>
/// A value on its way. It starts with the next frame by itself, or when its sequence reaches it, and reads its start value then.
/// Killing it never completes it.
/// </summary>
public abstract class Tween
{
    EaseCurve m_Ease = Engine.Ease.Default;
    Action? m_OnStart, m_OnStep, m_OnDone, m_OnKill;
    Node? m_Link;
    bool m_DiesWhenHidden;
    bool m_Yoyo;
    float m_Speed = 1;
    double m_Time; // a game may stay open for weeks, and a float would stand still by then
    bool m_Started;
    bool m_Over;

    protected Tween(float seconds)
    {
        Seconds = MathF.Max(0, seconds);
        World.Current.Tweens.Add(this);
    }

    /// <summary>Of one run, without delay and loops.</summary>
    public float Seconds { get; private protected set; }

    public bool Alive { get; private set; } = true;

    internal bool IsReal { get; private set; }
    internal bool IsIdle { get; private set; }
    internal Sequence? Owner { get; set; }
    internal Node? Target { get; private set; }
    internal float DelayTime { get; private set; }
    internal int LoopCount { get; private set; } = 1;

    /// <summary>Delay and all loops; infinite when endless.</summary>
    public float Length => LoopCount < 0 ? float.PositiveInfinity : (DelayTime + Seconds * LoopCount) / m_Speed;

    public Tween Ease(EaseCurve curve) { m_Ease = curve; return this; }
    public Tween Delay(float seconds) { DelayTime = MathF.Max(0, seconds); return this; }

    /// <summary>
    /// How often it runs, -1 without end; there and back with yoyo, each way counting as one. Without end it is <see cref="Idly"/>, and rests
    /// while nobody can see it.
    /// </summary>
    public Tween Loops(int count, bool yoyo = false)
    {
        (LoopCount, m_Yoyo) = (count, yoyo);
        return count < 0 ? Idly() : this;
    }

    /// <summary>Runs on real time, whatever the game's speed.</summary>
    public Tween Real() { IsReal = true; return this; }

    /// <summary>A small motion that only pleases the eye: while nobody touches the game, fewer pictures of it will do.</summary>
    public Tween Idly() { IsIdle = true; return this; }

    /// <summary>So many times as fast, from where it is now on.</summary>
    public Tween Speed(float factor)
    {
        m_Time *= m_Speed / factor;
        m_Speed = factor;
        return this;
    }

    /// <summary>After the delay, just before the first step.</summary>
    public Tween OnStart(Action action) { m_OnStart += action; return this; }

    public Tween OnStep(Action action) { m_OnStep += action; return this; }
    public Tween OnDone(Action action) { m_OnDone += action; return this; }

    /// <summary>At the end, however it comes: done or killed.</summary>
    public Tween OnKill(Action action) { m_OnKill += action; return this; }

    /// <summary>Ends with this node's life.</summary>
    public Tween Link(Node node) { m_Link = node; return this; }

    /// <summary>Ends when this node is hidden or destroyed.</summary>
    public Tween LinkActive(Node node) { m_Link = node; m_DiesWhenHidden = true; return this; }

    /// <summary>Belongs to this node: <see cref="NodeTweens.KillTweens"/> ends it, as does the node's end.</summary>
    public Tween On(Node node)
    {
        Target?.Moving?.Remove(this);
        Target = node;
        (node.Moving ??= []).Add(this);
        return this;
    }

    public void Kill()
    {
        if (!Alive) return;
        End();
        m_OnKill?.Invoke();
    }

    /// <summary>Jumps to the end and reports it.</summary>
    public void Complete()
    {
        if (!Alive) return;
        if (LoopCount < 0) LoopCount = 1;
        Seek(Length);
        if (Alive) Finish();
    }

    private protected virtual void End()
    {
        Alive = false;
        m_Over = true;
        Target?.Moving?.Remove(this);
    }

    internal void Advance(float seconds)
    {
        if (m_Link != null && (!m_Link.Alive || m_DiesWhenHidden && !m_Link.Active))
        {
            Kill();
            return;
        }
        if (LoopCount < 0 && (Target ?? m_Link) is { IsSeen: false }) return;
        m_Time += seconds;
        Seek(m_Time);
        if (Alive && m_Over) Finish();
    }

    void Finish()
    {
        End();
        m_OnDone?.Invoke();
        m_OnKill?.Invoke();
    }

    /// <summary>Shows the state at this time since its begin; a sequence may also run it backwards.</summary>
    internal void Seek(double time)
    {
        time = time * m_Speed - DelayTime;
        if (time < 0 && !m_Started) return;
        if (!m_Started)
        {
            m_Started = true;
            m_OnStart?.Invoke();
            if (!Alive) return;
            Begin();
        }
        var turns = Seconds > 0 ? Math.Max(0, time) / Seconds : LoopCount < 0 ? 0 : LoopCount;
        var over = LoopCount >= 0 && turns >= LoopCount - 1e-5f;
        if (over) turns = LoopCount;
        var turn = (int)turns;
        if (over && turn > 0) turn--;
        var part = (float)(turns - turn);
        Show(turn, RunsBack(turn) ? 1 - part : part);
        m_OnStep?.Invoke();
        m_Over = over;
    }

    /// <summary>Within a sequence the steps report their own end, once.</summary>
    internal void SeekAsStep(float time)
    {
        var wasOver = m_Over;
        Seek(time);
        if (m_Over && !wasOver && Alive)
        {
            Target?.Moving?.Remove(this);
            m_OnDone?.Invoke();
        }
    }

    internal bool IsOver => m_Over;

    private protected bool RunsBack(int turn) => m_Yoyo && turn % 2 == 1;

    /// <summary>Makes it run anew in the next round of its sequence.</summary>
    internal virtual void Rewind()
    {
        m_Over = false;
        if (Target is { Alive: true } && Target.Moving?.Contains(this) != true) (Target.Moving ??= []).Add(this);
    }

    private protected float Eased(float part) => m_Ease(part);

    /// <summary>Reads the start value.</summary>
    private protected abstract void Begin();

    private protected abstract void Show(int turn, float part);

    // Making them

    public static Tween Float(float from, float to, float seconds, Action<float> set) =>
        new ValueTween<float>(seconds, () => from, set, to, float.Lerp);

    public static Tween To(Func<float> get, Action<float> set, float to, float seconds) =>
        new ValueTween<float>(seconds, get, set, to, float.Lerp);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new ValueTween<Vector2>(seconds, get, set, to, Vector2.Lerp);

    public static Tween To(Func<int> get, Action<int> set, int to, float seconds) =>
        new ValueTween<int>(seconds, get, set, to, static (a, b, t) => (int)MathF.Round(a + (b - a) * t));

    /// <summary>A call after a while. It outlives hiding and level changes; kill it by its handle.</summary>
    public static Tween Call(float delay, Action action, bool real = false)
    {
        var call = new ValueTween<float>(delay, static () => 0, static _ => { }, 0, static (_, _, _) => 0);
        call.OnDone(action);
        return real ? call.Real() : call;
    }
}
