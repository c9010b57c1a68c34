namespace Marrowick.Engine;

/// <summary>Instrument that makes noise around a pitch: paper, cloth, brushes, wind.</summary>
/// <param name="Peak">Part of the note after which the noise is loudest.</param>
/// <param name="Width">Width of the noise, from 0 (almost a whistle) to 1 (plain noise).</param>
/// <param name="Curve">How steeply the noise rises and falls.</param>
sealed record Rushed(float Peak, float Width, float Curve) : Voice
{
    public override float Length(Tone tone) => tone.Seconds;

    protected override void Play(Span<float> samples, Tone tone)
    {
        var noise = new Noise(31);
        float low = 0, band = 0, soft = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var part = (float)i / samples.Length;
            var cut = 2 * MathF.Sin(MathF.PI * MathF.Min(tone.At(part), 7000) / Rate);
            low += cut * band;
            band += cut * (noise.Next() - low - (.15f + Width) * band);
            soft += (band - soft) * MathF.Min(1, cut * 1.4f);
            var shape = part < Peak ? part / Peak : 1 - (part - Peak) / (1 - Peak);
            samples[i] = soft * MathF.Pow(shape, Curve) * Rise(i, .001f);
        }
    }
}
