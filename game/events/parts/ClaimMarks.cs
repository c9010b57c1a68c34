namespace Marrowick;

/// <summary>Which prizes of a ladder the player has taken. They are saved by their numbers from 0.</summary>
/// <param name="ending">Stands behind the number.</param>
public sealed class ClaimMarks(SavedFamily<bool> saved, int count, string ending = "")
{
    readonly bool[] m_Taken = new bool[count];

    public bool this[int index] => m_Taken[index];

    /// <summary>Index of the first one not taken, or how many there are.</summary>
    public int Next => Array.IndexOf(m_Taken, false) is >= 0 and var next ? next : m_Taken.Length;

    /// <summary>Those that are taken.</summary>
    public List<int> All
    {
        get => [.. Enumerable.Range(0, m_Taken.Length).Where(index => m_Taken[index])];
        set
        {
            Clear();
            foreach (var index in value.Where(index => index < m_Taken.Length)) Take(index);
        }
    }

    public void Load()
    {
        for (var i = 0; i < m_Taken.Length; i++) m_Taken[i] = Mark(i).LoadOrWrite(false);
    }

    public void Take(int index) => Set(index, true);

    /// <summary>Also those of a ladder that once was longer, and may be again.</summary>
    public void Clear()
    {
        for (var i = 0; i < m_Taken.Length; i++) Set(i, false);
        for (var i = m_Taken.Length; Mark(i).Exists; i++) Mark(i).Value = false;
    }

    Saved<bool> Mark(int index) => saved[$"{index}{ending}"];

    void Set(int index, bool taken)
    {
        if (m_Taken[index] != taken) Mark(index).Value = m_Taken[index] = taken;
    }
}
