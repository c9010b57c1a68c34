namespace Marrowick.Engine;

/// <summary>
/// Something that a routine can wait for. It may also yield null (a frame), a number (game seconds), a tween or other steps.
/// </summary>
public abstract class Wait
{
    /// <summary>Waits until the tweens and late steps of this frame are done.</summary>
    public static readonly Wait EndOfFrame = new Until(() => true);

    internal abstract bool IsOver(Clock clock);

    /// <summary>Waits until the condition is true, but at most this long, in game seconds or real ones.</summary>
    public class Until(Func<bool> isTrue, float seconds = float.PositiveInfinity, bool real = false) : Wait
    {
        readonly double m_End = TimeOf(World.Current.Clock, real) + seconds;

        internal override bool IsOver(Clock clock) => isTrue() || TimeOf(clock, real) >= m_End - 1e-6;

        static double TimeOf(Clock clock, bool real) => real ? clock.RealTime : clock.Time;
    }

    /// <summary>Waits for real seconds, whatever the game's speed.</summary>
    public sealed class Real(float seconds) : Until(() => false, seconds, real: true);
}
