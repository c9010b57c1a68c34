namespace Marrowick.Engine;

/// <summary>What a routine can yield besides nothing (a frame), a number (game seconds), a tween or other steps.</summary>
public abstract class Wait
{
    /// <summary>Goes on after the tweens and late steps of this frame.</summary>
    public static readonly Wait EndOfFrame = new Until(() => true);

    internal abstract bool IsOver(Clock clock);

    /// <summary>So many seconds at most, of the game or real ones.</summary>
    public class Until(Func<bool> isTrue, float seconds = float.PositiveInfinity, bool real = false) : Wait
    {
        readonly double m_End = TimeOf(World.Current.Clock, real) + seconds;

        internal override bool IsOver(Clock clock) => isTrue() || TimeOf(clock, real) >= m_End - 1e-6;

        static double TimeOf(Clock clock, bool real) => real ? clock.RealTime : clock.Time;
    }

    /// <summary>Real seconds, whatever the game's speed.</summary>
    public sealed class Real(float seconds) : Until(() => false, seconds, real: true);
}
