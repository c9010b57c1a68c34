namespace Marrowick.Engine;

/// <summary>Plays chords the way a hand does on the keys: each turned over until it lies near the one before.</summary>
sealed class Hand
{
    int[]? m_First;
    int[]? m_Last;

    /// <summary>Returns the keys of the next chord in rising order. The first chord stays as it is written.</summary>
    public int[] Reach(int[] keys)
    {
        if (m_Last != null) keys = Turns(keys).MinBy(Effort)!;
        m_First ??= keys;
        return m_Last = keys;
    }

    static IEnumerable<int[]> Turns(int[] keys)
    {
        for (var turn = -keys.Length; turn <= keys.Length; turn++)
            yield return keys.Select((_, i) => TurnedKey(keys, i + turn)).Order().ToArray();
    }

    static int TurnedKey(int[] keys, int place)
    {
        var octave = (int)Math.Floor((double)place / keys.Length);
        return keys[place - octave * keys.Length] + 12 * octave;
    }

    /// <summary>
    /// Returns how far the fingers have to move. Half tones that rub, a hand that moves as one block and one that wanders off cost extra.
    /// </summary>
    double Effort(int[] keys)
    {
        var way = keys.Sum(key => m_Last!.Min(last => Math.Abs(key - last))) + m_Last!.Sum(last => keys.Min(key => Math.Abs(key - last)));
        var rubs = keys.Zip(keys.Skip(1)).Count(pair => pair.Second - pair.First == 1);
        var isBlock = keys.Length == m_Last!.Length && keys[0] != m_Last[0]
            && keys.Zip(m_Last).All(pair => pair.First - pair.Second == keys[0] - m_Last[0]);
        return way + 9 * rubs + (isBlock ? 4 : 0) + .7 * Math.Abs(keys.Average() - m_First!.Average());
    }
}
