namespace Marrowick.Engine;

/// <summary>Instrument whose tone lasts as long as it is held and grows brighter as it swells: flute, horn, strings, pads.</summary>
/// <param name="Attack">Seconds until the tone is full.</param>
/// <param name="Release">Seconds in which the tone fades after the note.</param>
/// <param name="Vibrato">How far the pitch swings, as a share of it.</param>
/// <param name="Breath">Strength of the air in the tone.</param>
/// <param name="Levels">Levels of the overtones, the pitch itself first.</param>
sealed record Blown(float Attack, float Release, float Vibrato, float Breath, params float[] Levels) : Voice
{
    /// <summary>Number of players beside the first, each a little out of tune.</summary>
    public int Choir { get; init; }

    public override float Length(Tone tone) => tone.Seconds + Release;

    protected override void Play(Span<float> samples, Tone tone)
    {
        for (var player = 0; player <= Choir; player++)
        {
            var detune = 1 + (player % 2 == 0 ? player : -player - 1) * .0016f;
            var phase = player * .37f;
            for (var i = 0; i < samples.Length; i++)
            {
                var time = (float)i / Rate;
                var swing = Vibrato * MathF.Sin(MathF.Tau * (5.1f + player * .3f) * time) * Math.Clamp(time * 2 - .3f, 0, 1);
                phase += tone.At(time / tone.Seconds) * detune * (1 + swing) / Rate;
                phase -= (int)phase;
                // Computes each overtone from the two before it, so that one sine is enough for all of them.
                var (now, cos) = MathF.SinCos(phase * MathF.Tau);
                var step = 2 * cos;
                var before = 0f;
                var sum = 0f;
                var bloom = Math.Clamp(.45f + .2f * time / Attack, 0, 1) * Math.Clamp(1 - .5f * (time - tone.Seconds) / Release, 0, 1);
                var share = 1f;
                foreach (var level in Levels)
                {
                    sum += now * level * share;
                    share *= bloom;
                    (before, now) = (now, step * now - before);
                }
                samples[i] += sum / (Choir + 1);
            }
        }
        Shape(samples, tone);
    }

    void Shape(Span<float> samples, Tone tone)
    {
        var noise = new Noise(23);
        var air = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Rate;
            var rise = MathF.Min(1, time / Attack);
            var fall = Math.Clamp(1 - (time - tone.Seconds) / Release, 0, 1);
            air += (noise.Next() - air) * .25f;
            samples[i] = (samples[i] + air * Breath) * rise * rise * (3 - 2 * rise) * fall * fall;
        }
    }
}
