/*
 * Runs an iterator as a script that pauses between frames. World calls Step when the routine
 * starts and then in its normal or end-of-frame pass, and each call resumes the innermost iterator
 * until one yields something to wait for. Nested iterators sit on a stack, so a finished one hands
 * back to its caller within the same call. Finishing, failing and stopping all end in CleanUp.
 */
using System.Collections;

namespace Marrowick.Engine;

/// <summary>
/// Steps that can wait, so that a scripted moment is read from top to bottom. A routine belongs to a node and ends when that is hidden.
/// </summary>
public sealed class Routine(Node host, IEnumerator steps)
{
    readonly Stack<IEnumerator> m_Steps = new([steps]);
    object? m_Wait;
    double m_Until;
    bool m_Stepping;

    public bool Running { get; private set; } = true;

    internal bool AtEndOfFrame => ReferenceEquals(m_Wait, Wait.EndOfFrame);

    /// <summary>Ends the routine now. The finally blocks of its steps run, innermost first.</summary>
    public void Stop()
    {
        if (!Running) return;
        Running = false;
        host.Forget(this);
        // During a step the iterator is still executing and its finally blocks can't run yet, so
        // Step cleans up after MoveNext has returned.
        if (!m_Stepping) CleanUp();
    }

    internal void Step()
    {
        var clock = World.Current.Clock;
        if (!Running || !IsWaitOver(clock)) return;
        m_Wait = null;
        m_Stepping = true;
        try
        {
            while (Running && m_Steps.Count > 0)
            {
                var top = m_Steps.Peek();
                if (!top.MoveNext())
                {
                    m_Steps.Pop();
                    (top as IDisposable)?.Dispose();
                    continue;
                }
                // The steps may have called Stop themselves; what they yielded is then dropped.
                if (!Running) break;
                if (top.Current is IEnumerator nested)
                {
                    m_Steps.Push(nested);
                    continue;
                }
                m_Wait = top.Current;
                // Yielding 0.5 at game time 2 gives 2.5; only numeric waits read this.
                m_Until = clock.Time + (m_Wait is IConvertible seconds ? seconds.ToDouble(null) : 0);
                return;
            }
            Running = false;
            host.Forget(this);
        }
        catch (Exception)
        {
            Running = false;
            host.Forget(this);
            throw;
        }
        finally
        {
            m_Stepping = false;
            if (!Running) CleanUp();
        }
    }

    bool IsWaitOver(Clock clock) => m_Wait switch
    {
        null => true,
        Wait wait => wait.IsOver(clock),
        Routine other => !other.Running,
        Tween tween => !tween.Alive,
        IConvertible => clock.Time >= m_Until - 1e-6,
        var other => throw new InvalidOperationException($"a routine can't wait for {other}"),
    };

    void CleanUp()
    {
        while (m_Steps.Count > 0) (m_Steps.Pop() as IDisposable)?.Dispose();
    }
}
