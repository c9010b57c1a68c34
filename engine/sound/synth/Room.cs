namespace Marrowick.Engine;

/// <summary>Echo of a small warm room, different on each side.</summary>
static class Room
{
    /// <summary>Seconds for which the echo goes on after the last sound.</summary>
    public const float Tail = .9f;

    /// <summary>
    /// Lengths of the echo loops in samples. Two loops are computed side by side, which takes no longer than one: within a loop each sample
    /// has to wait for the one before.
    /// </summary>
    static readonly (int, int)[] s_Loops = [(1557, 1617), (1491, 1422), (1277, 1356)];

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
        foreach (var (one, other) in s_Loops)
        {
            var (first, second) = (new Loop(one + apart), new Loop(other + apart));
            for (var i = 0; i < dry.Length; i++) sum[i] += first.Next(dry[i]) + second.Next(dry[i]);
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

    /// <summary>Loop that repeats the sound after this many samples, softer and duller each time.</summary>
    struct Loop(int length)
    {
        readonly float[] m_Line = new float[length];
        int m_At;
        float m_Soft;

        public float Next(float dry)
        {
            var past = m_Line[m_At];
            m_Soft = past * .55f + m_Soft * .45f;
            m_Line[m_At] = dry + m_Soft * .8f;
            if (++m_At == m_Line.Length) m_At = 0;
            return past;
        }
    }
}
