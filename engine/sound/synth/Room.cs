namespace Marrowick.Engine;

/// <summary>Echo of a small warm room, different on each side.</summary>
static class Room
{
    /// <summary>Seconds that it goes on after the last sound.</summary>
    public const float Tail = .9f;

    static readonly int[] s_Loops = [1557, 1617, 1491, 1422, 1277, 1356];
    static readonly int[] s_Blurs = [225, 556, 441];
    const int c_Apart = 23;

    public static void Add(Span<float> dry, Span<float> left, Span<float> right, float amount)
    {
        AddSide(dry, left, amount, 0);
        AddSide(dry, right, amount, c_Apart);
    }

    static void AddSide(Span<float> dry, Span<float> wet, float amount, int apart)
    {
        using var tape = new Tape(dry.Length);
        var sum = tape.Samples;
        foreach (var length in s_Loops)
        {
            var line = new float[length + apart];
            var soft = 0f;
            for (int i = 0, at = 0; i < dry.Length; i++)
            {
                var past = line[at];
                sum[i] += past;
                soft += (past - soft) * .55f;
                line[at] = dry[i] + soft * .8f;
                if (++at == line.Length) at = 0;
            }
        }
        foreach (var length in s_Blurs)
        {
            var line = new float[length + apart];
            for (int i = 0, at = 0; i < sum.Length; i++)
            {
                var past = line[at];
                line[at] = sum[i] + past * .5f;
                sum[i] = past - sum[i] * .5f;
                if (++at == line.Length) at = 0;
            }
        }
        for (var i = 0; i < wet.Length; i++) wet[i] += sum[i] * amount * .25f;
    }
}
