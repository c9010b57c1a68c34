namespace Marrowick.Engine;

/// <summary>Instrument that is hit once and rings: a bar, tine, bell or skin.</summary>
/// <param name="Ring">Seconds until an A above middle C has faded; lower notes ring longer.</param>
/// <param name="Knock">Strength of the mallet's own sound.</param>
/// <param name="Drop">How far above its pitch the sound starts, as on a drum.</param>
sealed record Struck(float Ring, float Knock, float Drop, params Partial[] Partials) : Voice
{
    const float c_Attack = .0015f;

    /// <summary>True if the end of a note stops the ringing early, as a hand on the string would.</summary>
    public bool Damped { get; init; }

    public override float Length(Tone tone) => Damped ? MathF.Min(RingOf(tone), tone.Seconds + .12f) : RingOf(tone);

    float RingOf(Tone tone) => Ring * Math.Clamp(MathF.Pow(440 / tone.Pitch, .45f), .4f, 2);

    protected override void Play(Span<float> samples, Tone tone)
    {
        var ring = RingOf(tone);
        foreach (var partial in Partials)
        {
            if (tone.Pitch * partial.Ratio > 14000) continue;
            var decay = Decay(ring * partial.Ring);
            var level = partial.Level;
            var phase = 0f;
            for (var i = 0; i < samples.Length; i++)
            {
                var pitch = tone.At(i / (tone.Seconds * Rate));
                if (Drop > 0) pitch *= 1 + Drop * MathF.Exp(-i / (.018f * Rate));
                phase += pitch * partial.Ratio / Rate;
                phase -= (int)phase;
                samples[i] += MathF.Sin(phase * MathF.Tau) * level;
                level *= decay;
            }
        }
        if (Knock > 0) AddKnock(samples);
        for (var i = 0; i < samples.Length && i < c_Attack * Rate; i++) samples[i] *= Rise(i, c_Attack);
        FadeOut(samples, .1f);
    }

    void AddKnock(Span<float> samples)
    {
        var noise = new Noise(7);
        var level = Knock;
        var decay = Decay(.018f);
        var soft = 0f;
        for (var i = 0; i < samples.Length && level > .001f; i++)
        {
            soft += (noise.Next() - soft) * .3f;
            samples[i] += soft * level;
            level *= decay;
        }
    }
}
