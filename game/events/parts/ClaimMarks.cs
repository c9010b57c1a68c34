namespace Marrowick;

/// <summary>Which prizes of a ladder the player has taken. They are saved by their numbers from 0.</summary>
/// <param name="ending">Stands behind the number.</param>
public sealed class ClaimMarks(SavedFamily<bool> saved, int count, string ending = "")
{
    public bool this[int index] => Mark(index).Value;

    /// <summary>Index of the first one not taken, or how many there are.</summary>
    public int Next => Enumerable.Range(0, count).FirstOrDefault(index => !this[index], count);

    /// <summary>Those that are taken.</summary>
    public List<int> All
    {
        get => [.. Enumerable.Range(0, count).Where(index => this[index])];
        set
        {
            Clear();
            foreach (var index in value.Where(index => index < count)) Take(index);
        }
    }

    /// <summary>All are saved from the start.</summary>
    public void Load()
    {
        for (var i = 0; i < count; i++) Mark(i).LoadOrWrite(false);
    }

    public void Take(int index) => Mark(index).Change(true);

    /// <summary>Also those of a ladder that once was longer, and may be again.</summary>
    public void Clear()
    {
        for (var i = 0; i < count || Mark(i).Exists; i++) Mark(i).Change(false);
    }

    Saved<bool> Mark(int index) => saved[$"{index}{ending}"];
}
