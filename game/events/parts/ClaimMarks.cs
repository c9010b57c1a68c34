namespace Marrowick;

/// <summary>Which prizes of a ladder the player has taken. Each is saved under a key of its own: the prefix and its number from 0.</summary>
public sealed class ClaimMarks(string prefix, int count)
{
    readonly bool[] m_Taken = new bool[count];

    public bool this[int index] => m_Taken[index];

    /// <summary>Index of the first one not taken, or how many there are.</summary>
    public int Next => Array.IndexOf(m_Taken, false) is >= 0 and var next ? next : m_Taken.Length;

    public void Load()
    {
        for (var i = 0; i < m_Taken.Length; i++) m_Taken[i] = CloudSaveManager.Ins.LoadOrWrite($"{prefix}{i}", false);
    }

    public void Take(int index) => Set(index, true);

    public void Clear()
    {
        for (var i = 0; i < m_Taken.Length; i++) Set(i, false);
    }

    void Set(int index, bool taken)
    {
        if (m_Taken[index] != taken) CloudSaveManager.Ins.SaveData($"{prefix}{index}", m_Taken[index] = taken);
    }
}
