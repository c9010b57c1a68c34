/*
 * Drives its steps from its own clock: Insert places them, Show turns the part of the run into
 * seconds, and RunTo or RunBackTo seeks each step from there. Owning a step takes it away from the
 * world's list. Finished steps stay alive until the sequence ends, so that a further loop can
 * rewind them.
 */
namespace Marrowick.Engine;

/// <summary>Tweens and calls with a timetable of their own. It is a tween itself, so sequences nest, wait and loop.</summary>
public sealed class Sequence : Tween
{
    readonly List<(float At, Tween Step)> m_Steps = [];
    float m_LastStart;
    int m_Turn;
    bool m_Sorted = true;

    /// <summary>
    /// Any other curve would bend the timetable, as part * Seconds is the time of the steps.
    /// </summary>
    public Sequence() : base(0) => Ease(Engine.Ease.Linear);

    /// <summary>Adds a step after everything so far, the longest joined step included.</summary>
    public Sequence Append(Tween step) => Insert(Seconds, step);

    /// <summary>Adds a step that starts together with the one before.</summary>
    public Sequence Join(Tween step) => Insert(m_LastStart, step);

    public Sequence Insert(float at, Tween step)
    {
        step.Owner = this;
        m_LastStart = MathF.Max(0, at);
        if (m_Steps.Count > 0 && at < m_Steps[^1].At) m_Sorted = false;
        m_Steps.Add((m_LastStart, step));
        var length = step.Length;
        // An endless step doesn't lengthen the sequence, so the next Append may start beside it.
        // The length is read now, so set delay, loops and speed before.
        if (float.IsFinite(length)) Seconds = MathF.Max(Seconds, m_LastStart + length);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        m_LastStart = Seconds;
        Seconds += seconds;
        return this;
    }

    public Sequence Call(Action action) => CallAt(Seconds, action);

    public Sequence CallAt(float at, Action action) => Insert(at, Tween.Call(0, action));

    private protected override void Begin()
    {
        if (m_Sorted) return;
        // OrderBy is stable, so steps with the same start keep the order in which they were added.
        var order = m_Steps.OrderBy(step => step.At).ToList();
        m_Steps.Clear();
        m_Steps.AddRange(order);
    }

    private protected override void Show(int turn, float part)
    {
        if (turn != m_Turn)
        {
            // A frame may jump over the end of a round; this still finishes its last steps and
            // calls.
            if (!RunsBack(m_Turn)) RunTo(Seconds);
            m_Turn = turn;
            if (!RunsBack(turn))
                foreach (var (_, step) in m_Steps) step.Rewind();
        }
        if (RunsBack(turn)) RunBackTo(part * Seconds);
        else RunTo(part * Seconds);
    }

    void RunTo(float time)
    {
        for (var i = 0; i < m_Steps.Count && Alive; i++)
        {
            var (at, step) = m_Steps[i];
            // The tolerance absorbs rounding in summed times. A finished step is left out until it
            // is rewound, so its call comes once per round.
            if (step.Alive && !step.IsOver && time >= at - 1e-5f) step.SeekAsStep(MathF.Max(0, time - at));
        }
    }

    void RunBackTo(float time)
    {
        // Last to first, so that of two steps on one value the earlier one has the final word.
        for (var i = m_Steps.Count - 1; i >= 0 && Alive; i--)
        {
            var (at, step) = m_Steps[i];
            if (step.Alive && time - at < step.Length) step.Seek(MathF.Max(0, time - at));
        }
    }

    internal override void Rewind()
    {
        base.Rewind();
        m_Turn = 0;
        foreach (var (_, step) in m_Steps) step.Rewind();
    }

    private protected override void End()
    {
        // First, so that a step's callback that kills this sequence finds it dead already.
        base.End();
        foreach (var (_, step) in m_Steps) step.Kill();
    }
}
