namespace Marrowick.Engine;

/// <summary>An instrument, which turns one note into samples. Equal notes sound equal.</summary>
public abstract record Voice
{
    public const int Rate = 44100;

    /// <summary>Pitch in hertz of notes that name none, such as a drum's.</summary>
    public float Pitch { get; init; } = 440;

    public float Volume { get; init; } = 1;

    public Tape Play(Tone tone)
    {
        var tape = new Tape((int)(Length(tone) * Rate));
        Play(tape.Samples, tone);
        return tape;
    }

    /// <summary>Returns the seconds until a tone can't be heard any more.</summary>
    public abstract float Length(Tone tone);

    protected abstract void Play(Span<float> samples, Tone tone);

    /// <summary>Returns the factor per sample by which a sound falls to a thousandth in this time.</summary>
    protected static float Decay(float seconds) => MathF.Exp(-6.9f / (seconds * Rate));

    /// <summary>Fades the last seconds of a sound, so that it ends without a click.</summary>
    protected static void FadeOut(Span<float> samples, float seconds)
    {
        var end = Math.Min(samples.Length, (int)(seconds * Rate));
        for (var i = 0; i < end; i++) samples[^(i + 1)] *= (float)i / end;
    }

    /// <summary>Returns the volume of a sample while the sound begins, so that it starts without a click.</summary>
    protected static float Rise(int sample, float seconds) => MathF.Min(1, sample / (seconds * Rate));
}
