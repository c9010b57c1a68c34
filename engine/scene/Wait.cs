namespace Marrowick.Engine;

/// <summary>What a routine can yield besides nothing (a frame), a number (game seconds), a tween or other steps.</summary>
public abstract class Wait
{
    /// <summary>Goes on after the tweens and late steps of this frame.</summary>
    public static readonly Wait EndOfFrame = new Until(() => true);

    internal abstract bool IsOver(Clock clock);

    public sealed class Until(Func<bool> isTrue) : Wait
    {
        internal override bool IsOver(Clock clock) => isTrue();
    }

    /// <summary>Real seconds, whatever the game's speed.</summary>
    public sealed class Real(float seconds) : Wait
    {
        readonly double m_End = World.Current.Clock.RealTime + seconds;

        internal override bool IsOver(Clock clock) => clock.RealTime >= m_End - 1e-6;
    }
}
