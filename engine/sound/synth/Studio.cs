/*
 * Turns a score into 16-bit samples, left and right in turns. Record plays each distinct pair of
 * voice and tone once, and Mix lays that take down at the start of every note that shares it, on a
 * left, a right and a mono tape. The mono tape feeds the room, if the recipe has one. CutRumble
 * must run before Master, because rumble that Measure still found would lower the gain.
 */
namespace Marrowick.Engine;

/// <summary>Plays a score into samples.</summary>
static class Studio
{
    /// <summary>Loudness that the loudest twentieth of a second of every sound gets, whatever volume its instruments have.</summary>
    const float c_Loudness = .17f;
    const float c_Peak = .8f;

    /// <summary>Plays a score. Returns its samples, left and right in turns.</summary>
    public static short[] Record(Score score, Recipe recipe)
    {
        var length = (int)(score.Seconds * Voice.Rate);
        using var onLeft = new Tape(length);
        using var onRight = new Tape(length);
        var left = onLeft.Samples;
        var right = onRight.Samples;
        using (var both = new Tape(length))
        {
            foreach (var notes in score.Notes.GroupBy(note => (note.Voice, note.Tone)))
            {
                using var take = notes.Key.Voice.Play(notes.Key.Tone);
                foreach (var note in notes) Mix(take.Samples, note, left, right, both.Samples);
            }
            if (recipe.Room > 0) Room.Add(both.Samples, left, right, recipe.Room);
        }
        CutRumble(left);
        CutRumble(right);
        return Master(left, right, recipe.Volume, score.IsMusic);
    }

    static void Mix(Span<float> take, Note note, Span<float> left, Span<float> right, Span<float> both)
    {
        var start = (int)(note.Start * Voice.Rate);
        // The square roots keep a note's power equal wherever it stands: Side 0 is all left, 1 all
        // right, and .5 gives each channel about .71 of the volume. Side has to stay within 0 and
        // 1, or a root is NaN.
        var onLeft = note.Volume * MathF.Sqrt(1 - note.Side);
        var onRight = note.Volume * MathF.Sqrt(note.Side);
        for (var i = 0; i < take.Length && start + i < both.Length; i++)
        {
            left[start + i] += take[i] * onLeft;
            right[start + i] += take[i] * onRight;
            both[start + i] += take[i] * note.Volume;
        }
    }

    /// <summary>Removes deep rumble, which no loudspeaker plays but which eats up loudness.</summary>
    static void CutRumble(Span<float> samples)
    {
        var slow = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            // The running average follows what lies below about 42 Hz (.006 × 44100 / 2π);
            // subtracting it leaves the rest.
            slow += (samples[i] - slow) * .006f;
            samples[i] -= slow;
        }
    }

    static short[] Master(Span<float> left, Span<float> right, float volume, bool keepLength)
    {
        var (loudest, peak) = Measure(left, right);
        // The stricter limit wins: a loudest of .34 and a peak of 2 allow .5 and .4, so .4 is
        // taken. The floor of 1e-6 keeps silence from dividing by zero.
        var gain = MathF.Min(c_Loudness / MathF.Max(loudest, 1e-6f), c_Peak / MathF.Max(peak, 1e-6f)) * volume;
        var length = left.Length;
        if (!keepLength)
            while (length > 1 && MathF.Max(MathF.Abs(left[length - 1]), MathF.Abs(right[length - 1])) * gain < .0008f) length--;
        var fade = Math.Min(length, Voice.Rate / 25);
        var samples = GC.AllocateUninitializedArray<short>(length * 2, pinned: true); // the sound device reads the samples where they lie
        for (var i = 0; i < length; i++)
        {
            var scale = gain * short.MaxValue * MathF.Min(1, (float)(length - i) / fade);
            samples[i * 2] = (short)Math.Clamp(left[i] * scale, short.MinValue, short.MaxValue);
            samples[i * 2 + 1] = (short)Math.Clamp(right[i] * scale, short.MinValue, short.MaxValue);
        }
        return samples;
    }

    static (float Loudest, float Peak) Measure(Span<float> left, Span<float> right)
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
            // A shorter last window is still divided by the full size, so a brief tail counts as
            // quieter than it is.
            loudest = MathF.Max(loudest, MathF.Sqrt(sum / (2 * window)));
        }
        return (loudest, peak);
    }
}
