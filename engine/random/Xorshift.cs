namespace Marrowick.Engine;

/// <summary>
/// Random generator that can be seeded, saved and restored. Its numbers are part of what the game saves and compares: never change them.
/// </summary>
public sealed class Xorshift
{
    uint m_X, m_Y, m_Z, m_W;

    public Xorshift() : this(Environment.TickCount) { }

    public Xorshift(int seed) => Seed(seed);

    public (uint X, uint Y, uint Z, uint W) State
    {
        get => (m_X, m_Y, m_Z, m_W);
        set => (m_X, m_Y, m_Z, m_W) = value;
    }

    public void Seed(int seed)
    {
        m_X = (uint)seed;
        m_Y = m_X * 1812433253 + 1;
        m_Z = m_Y * 1812433253 + 1;
        m_W = m_Z * 1812433253 + 1;
    }

    public uint Next()
    {
        var t = m_X ^ m_X << 11;
        (m_X, m_Y, m_Z) = (m_Y, m_Z, m_W);
        return m_W = m_W ^ m_W >> 19 ^ t ^ t >> 8;
    }

    /// <summary>Returns a number from a up to, but without, b, or a if both are the same.</summary>
    public int Int(int a, int b) =>
        a == b ? a : a < b ? (int)(a + Next() % ((long)b - a)) : (int)(a - Next() % ((long)a - b));

    /// <summary>Returns any of these items, or the default if there are none.</summary>
    public T? Of<T>(IReadOnlyList<T> items) => items.Count == 0 ? default : items[Int(0, items.Count)];

    /// <summary>Shuffles the list. Every order is equally likely.</summary>
    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = Int(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>Returns a number between 0 and 1, both included.</summary>
    public float Value() => (Next() & 0x7FFFFF) / 8388607f;

    /// <summary>Returns a number between a and b, both included.</summary>
    public float Float(float a, float b)
    {
        var part = Value();
        return a * part + b * (1 - part);
    }

    /// <summary>Returns a point in the circle of radius 1.</summary>
    public Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Float(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Value());
    }
}
