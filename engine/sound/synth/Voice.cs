namespace Marrowick.Engine;

/// <summary>An instrument: turns one note into samples. Equal notes sound equal.</summary>
public abstract record Voice
{
    public const int Rate = 44100;

    /// <summary>Of a note that names no pitch, such as a drum's.</summary>
    public float Pitch { get; init; } = 440;

    public float Volume { get; init; } = 1;

    public Tape Play(Tone tone)
    {
        var tape = new Tape((int)(Length(tone) * Rate));
        Play(tape.Samples, tone);
        return tape;
    }

    /// <summary>In seconds, until nothing is heard any more.</summary>
    public abstract float Length(Tone tone);

    protected abstract void Play(Span<float> samples, Tone tone);

    /// <summary>Per sample, for something that falls to a thousandth in this time.</summary>
    protected static float Decay(float seconds) => MathF.Exp(-6.9f / (seconds * Rate));

    /// <summary>An end without a click.</summary>
    protected static void FadeOut(Span<float> samples, float seconds)
    {
        var end = Math.Min(samples.Length, (int)(seconds * Rate));
        for (var i = 0; i < end; i++) samples[^(i + 1)] *= (float)i / end;
    }

    /// <summary>A start without a click.</summary>
    protected static float Rise(int sample, float seconds) => MathF.Min(1, sample / (seconds * Rate));
}
