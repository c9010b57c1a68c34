namespace Marrowick.Engine;

/// <summary>Instrument of many small hits that are scattered over the length of the note: sparkles, coins, splinters.</summary>
/// <param name="Drop">Sound of each hit.</param>
/// <param name="PerSecond">Number of hits per second.</param>
/// <param name="Spread">How far the hits stray from the pitch, in octaves up and down.</param>
/// <param name="Thinning">0 spreads the hits evenly. With more, most of them come at the beginning.</param>
sealed record Shower(Struck Drop, float PerSecond, float Spread, float Thinning) : Voice
{
    static readonly int[] s_Steps = [0, 2, 4, 7, 9];

    /// <summary>True if the hits keep to the notes of one scale, so that they ring sweetly.</summary>
    public bool InTune { get; init; } = true;

    public override float Length(Tone tone) => tone.Seconds + Drop.Length(new Tone(tone.Pitch / 2, tone.Pitch / 2, .1f));

    protected override void Play(Span<float> samples, Tone tone)
    {
        var noise = new Noise(43);
        var count = MathF.Max(1, PerSecond * tone.Seconds);
        for (var i = 0; i < count; i++)
        {
            var part = MathF.Pow((i + .5f + noise.Next() * .45f) / count, 1 + Thinning);
            var octaves = noise.Next() * Spread;
            if (InTune) octaves = ToScale(octaves);
            var pitch = tone.At(part) * MathF.Pow(2, octaves);
            using var tape = Drop.Play(new Tone(pitch, pitch, .1f));
            var hit = tape.Samples;
            var start = (int)(part * tone.Seconds * Rate);
            var level = (.55f + .45f * noise.Next()) * (1 - part * .5f);
            for (var k = 0; k < hit.Length && start + k < samples.Length; k++) samples[start + k] += hit[k] * level;
        }
    }

    static float ToScale(float octaves)
    {
        var whole = MathF.Floor(octaves);
        return whole + s_Steps[(int)((octaves - whole) * s_Steps.Length)] / 12f;
    }
}
