namespace Marrowick.Engine;

/// <summary>Plays a score into samples.</summary>
static class Studio
{
    /// <summary>What the loudest twentieth of a second of every sound comes to, so that recipes needn't care.</summary>
    const float c_Loudness = .17f;
    const float c_Peak = .8f;

    /// <summary>Left and right in turns.</summary>
    public static short[] Record(Score score, Recipe recipe)
    {
        var length = (int)(score.Seconds * Voice.Rate);
        var left = new float[length];
        var right = new float[length];
        var both = new float[length];
        var takes = new Dictionary<(Voice, Tone), float[]>();
        foreach (var note in score.Notes)
        {
            if (!takes.TryGetValue((note.Voice, note.Tone), out var take)) takes[(note.Voice, note.Tone)] = take = note.Voice.Play(note.Tone);
            var start = (int)(note.Start * Voice.Rate);
            var onLeft = note.Volume * MathF.Sqrt(1 - note.Side);
            var onRight = note.Volume * MathF.Sqrt(note.Side);
            for (var i = 0; i < take.Length && start + i < length; i++)
            {
                left[start + i] += take[i] * onLeft;
                right[start + i] += take[i] * onRight;
                both[start + i] += take[i] * note.Volume;
            }
        }
        if (recipe.Room > 0) Room.Add(both, left, right, recipe.Room);
        CutRumble(left);
        CutRumble(right);
        if (score.IsMusic) EvenOut(left, right);
        return Master(left, right, recipe.Volume, score.IsMusic);
    }

    /// <summary>Takes away what no loudspeaker plays but what eats up loudness.</summary>
    static void CutRumble(float[] samples)
    {
        var slow = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            slow += (samples[i] - slow) * .006f;
            samples[i] -= slow;
        }
    }

    /// <summary>Brings quiet passages of music half the way up to the loud ones: beside the effects they would be lost.</summary>
    static void EvenOut(float[] left, float[] right)
    {
        const float slow = 1f / (2 * Voice.Rate);
        var (loudest, _) = Measure(left, right);
        var power = loudest * loudest;
        for (var i = 0; i < left.Length; i++)
        {
            power += ((left[i] * left[i] + right[i] * right[i]) / 2 - power) * slow;
            var gain = MathF.Min(4, MathF.Sqrt(loudest / MathF.Max(MathF.Sqrt(power), 1e-6f)));
            left[i] *= gain;
            right[i] *= gain;
        }
    }

    static short[] Master(float[] left, float[] right, float volume, bool keepLength)
    {
        var (loudest, peak) = Measure(left, right);
        var gain = MathF.Min(c_Loudness / MathF.Max(loudest, 1e-6f), c_Peak / MathF.Max(peak, 1e-6f)) * volume;
        var length = left.Length;
        if (!keepLength)
            while (length > 1 && MathF.Max(MathF.Abs(left[length - 1]), MathF.Abs(right[length - 1])) * gain < .0008f) length--;
        var fade = Math.Min(length, Voice.Rate / 25);
        var samples = new short[length * 2];
        for (var i = 0; i < length; i++)
        {
            var scale = gain * short.MaxValue * MathF.Min(1, (float)(length - i) / fade);
            samples[i * 2] = (short)Math.Clamp(left[i] * scale, short.MinValue, short.MaxValue);
            samples[i * 2 + 1] = (short)Math.Clamp(right[i] * scale, short.MinValue, short.MaxValue);
        }
        return samples;
    }

    static (float Loudest, float Peak) Measure(float[] left, float[] right)
    {
        const int window = Voice.Rate / 20;
        float loudest = 0, peak = 0;
        for (var start = 0; start < left.Length; start += window)
        {
            var sum = 0f;
            var end = Math.Min(left.Length, start + window);
            for (var i = start; i < end; i++)
            {
                sum += left[i] * left[i] + right[i] * right[i];
                peak = MathF.Max(peak, MathF.Max(MathF.Abs(left[i]), MathF.Abs(right[i])));
            }
            loudest = MathF.Max(loudest, MathF.Sqrt(sum / (2 * window)));
        }
        return (loudest, peak);
    }
}
