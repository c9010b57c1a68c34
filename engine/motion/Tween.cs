namespace Marrowick.Engine;

/// <summary>
/// Moves a value over time. A tween starts by itself with the next frame, or when its sequence reaches it, and reads its start value then.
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

    /// <summary>Seconds of one run, without delay and loops.</summary>
    public float Seconds { get; private protected set; }

    public bool Alive { get; private set; } = true;

    internal bool IsReal { get; private set; }
    internal bool IsIdle { get; private set; }
    internal Sequence? Owner { get; set; }
    internal Node? Target { get; private set; }

    /// <summary>Name of the value that this tween swings around its start, while that value is away from there.</summary>
    internal string? Swings { get; set; }

    internal float DelayTime { get; private set; }
    internal int LoopCount { get; private set; } = 1;

    /// <summary>Seconds with delay and all loops. Infinite for an endless tween.</summary>
    public float Length => LoopCount < 0 ? float.PositiveInfinity : (DelayTime + Seconds * LoopCount) / m_Speed;

    public Tween Ease(EaseCurve curve) { m_Ease = curve; return this; }
    public Tween Delay(float seconds) { DelayTime = MathF.Max(0, seconds); return this; }

    /// <summary>
    /// Sets how often the tween runs, or -1 for endless. With yoyo it runs there and back, each way counting as one. An endless tween is
    /// <see cref="Idly"/>, and rests while nobody can see it.
    /// </summary>
    public Tween Loops(int count, bool yoyo = false)
    {
        (LoopCount, m_Yoyo) = (count, yoyo);
        return count < 0 ? Idly() : this;
    }

    /// <summary>Makes the tween run on real time, whatever the game's speed.</summary>
    public Tween Real() { IsReal = true; return this; }

    /// <summary>Marks a small motion that only pleases the eye. While nobody touches the game, it is drawn in fewer frames.</summary>
    public Tween Idly() { IsIdle = true; return this; }

    /// <summary>Makes the tween this many times as fast, from where it is now.</summary>
    public Tween Speed(float factor)
    {
        m_Time *= m_Speed / factor;
        m_Speed = factor;
        return this;
    }

    /// <summary>Adds a callback after the delay, just before the first step.</summary>
    public Tween OnStart(Action action) { m_OnStart += action; return this; }

    public Tween OnStep(Action action) { m_OnStep += action; return this; }
    public Tween OnDone(Action action) { m_OnDone += action; return this; }

    /// <summary>Adds a callback for the end of the tween, whether it is done or killed.</summary>
    public Tween OnKill(Action action) { m_OnKill += action; return this; }

    /// <summary>Kills the tween when this node is destroyed.</summary>
    public Tween Link(Node node) { m_Link = node; return this; }

    /// <summary>Kills the tween when this node is hidden or destroyed.</summary>
    public Tween LinkActive(Node node) { m_Link = node; m_DiesWhenHidden = true; return this; }

    /// <summary>
    /// Makes the tween belong to this node, so that <see cref="NodeTweens.KillTweens"/> kills it, as does the node's end.
    /// </summary>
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

    /// <summary>Jumps to the end and calls back as if it had been reached.</summary>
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

    /// <summary>Shows the state at this time, counted from the beginning. A sequence may also run it backwards.</summary>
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

    /// <summary>Shows the state at this time as a step of a sequence, which reports its own end, once.</summary>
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

    /// <summary>Makes the tween run anew in the next round of its sequence.</summary>
    internal virtual void Rewind()
    {
        m_Over = false;
        if (Target is { Alive: true } && Target.Moving?.Contains(this) != true) (Target.Moving ??= []).Add(this);
    }

    private protected float Eased(float part) => m_Ease(part);

    /// <summary>Reads the start value of the tween.</summary>
    private protected abstract void Begin();

    private protected abstract void Show(int turn, float part);

    // Factory methods

    public static Tween Float(float from, float to, float seconds, Action<float> set) =>
        new ValueTween<float>(seconds, () => from, set, to, float.Lerp);

    public static Tween To(Func<float> get, Action<float> set, float to, float seconds) =>
        new ValueTween<float>(seconds, get, set, to, float.Lerp);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new ValueTween<Vector2>(seconds, get, set, to, Vector2.Lerp);

    public static Tween To(Func<int> get, Action<int> set, int to, float seconds) =>
        new ValueTween<int>(seconds, get, set, to, static (a, b, t) => (int)MathF.Round(a + (b - a) * t));

    /// <summary>
    /// Calls an action after this time. The call outlives hiding and level changes; it can be killed by the returned tween.
    /// </summary>
    public static Tween Call(float delay, Action action, bool real = false)
    {
        var call = new ValueTween<float>(delay, static () => 0, static _ => { }, 0, static (_, _, _) => 0);
        call.OnDone(action);
        return real ? call.Real() : call;
    }
}
