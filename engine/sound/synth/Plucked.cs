namespace Marrowick.Engine;

/// <summary>Sound of a string: a burst of noise that runs round in a loop as long as one swing and grows duller each time.</summary>
/// <param name="Ring">Seconds until the string has faded.</param>
/// <param name="Bright">How bright the string sounds, from 0 (felt) to 1 (steel).</param>
sealed record Plucked(float Ring, float Bright) : Voice
{
    public override float Length(Tone tone) => MathF.Min(Ring, tone.Seconds + .35f);

    protected override void Play(Span<float> samples, Tone tone)
    {
        var swing = Rate / tone.Pitch - .5f;
        var size = (int)swing;
        var rest = swing - size;
        var line = new float[size + 1];
        var noise = new Noise(11);
        var soft = 0f;
        var sum = 0f;
        for (var i = 0; i < line.Length; i++)
        {
            soft += (noise.Next() - soft) * (.12f + .6f * Bright);
            line[i] = soft;
            sum += soft;
        }
        for (var i = 0; i < line.Length; i++) line[i] -= sum / line.Length;
        var keep = MathF.Pow(.001f, 1 / (Ring * tone.Pitch));
        var last = 0f;
        var held = (int)(tone.Seconds * Rate);
        var release = Decay(.3f);
        var level = 1.6f;
        for (int i = 0, at = 0; i < samples.Length; i++)
        {
            var next = line[(at + 1) % line.Length];
            var now = line[at] * rest + next * (1 - rest);
            samples[i] = now * level * Rise(i, .002f);
            line[at] = (now + last) * .5f * keep;
            last = now;
            at = (at + 1) % line.Length;
            if (i > held) level *= release;
        }
        FadeOut(samples, .05f);
    }
}
