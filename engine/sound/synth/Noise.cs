namespace Marrowick.Engine;

/// <summary>White noise that is the same at every run.</summary>
struct Noise(uint seed)
{
    uint m_State = seed * 2654435761 | 1;

    /// <summary>Returns the next sample, from -1 to 1.</summary>
    public float Next()
    {
        m_State ^= m_State << 13;
        m_State ^= m_State >> 17;
        m_State ^= m_State << 5;
        return m_State / (float)(1u << 31) - 1;
    }
}
