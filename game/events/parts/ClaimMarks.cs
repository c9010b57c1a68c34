namespace Marrowick;

/// <summary>Which prizes of a ladder the player has taken. Each is saved under a key of its own: the prefix, its number from 0 and the ending.</summary>
public sealed class ClaimMarks(string prefix, int count, string ending = "")
{
    readonly bool[] m_Taken = new bool[count];

    public bool this[int index] => m_Taken[index];

    /// <summary>Index of the first one not taken, or how many there are.</summary>
    public int Next => Array.IndexOf(m_Taken, false) is >= 0 and var next ? next : m_Taken.Length;

    public void Load()
    {
        for (var i = 0; i < m_Taken.Length; i++) m_Taken[i] = CloudSaveManager.Ins.LoadOrWrite(KeyOf(i), false);
    }

    public void Take(int index) => Set(index, true);

    /// <summary>Also those of a ladder that once was longer, and may be again.</summary>
    public void Clear()
    {
        for (var i = 0; i < m_Taken.Length; i++) Set(i, false);
        for (var i = m_Taken.Length; CloudSaveManager.Ins.HasKey(KeyOf(i)); i++) CloudSaveManager.Ins.SaveData(KeyOf(i), false);
    }

    string KeyOf(int index) => $"{prefix}{index}{ending}";

    void Set(int index, bool taken)
    {
        if (m_Taken[index] != taken) CloudSaveManager.Ins.SaveData(KeyOf(index), m_Taken[index] = taken);
    }
}
