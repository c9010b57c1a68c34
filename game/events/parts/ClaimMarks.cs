namespace Marrowick;

/// <summary>Remembers which prizes of a ladder the player has taken. Each prize is saved by its index.</summary>
/// <param name="ending">Follows the index in the saved key.</param>
public sealed class ClaimMarks(SavedFamily<bool> saved, int count, string ending = "")
{
    public bool this[int index] => Mark(index).Value;

    /// <summary>Index of the first prize that isn't taken yet, or the number of prizes if all are.</summary>
    public int Next => Enumerable.Range(0, count).FirstOrDefault(index => !this[index], count);

    /// <summary>Indices of all taken prizes. Setting them clears every other mark.</summary>
    public List<int> All
    {
        get => [.. Enumerable.Range(0, count).Where(index => this[index])];
        set
        {
            Clear();
            foreach (var index in value.Where(index => index < count)) Take(index);
        }
    }

    /// <summary>Saves a value for every mark that has none, so that a device that takes over this progress replaces its own.</summary>
    public void Load()
    {
        for (var i = 0; i < count; i++) Mark(i).LoadOrWrite(false);
    }

    public void Take(int index) => Mark(index).Change(true);

    /// <summary>Marks every prize as not taken, also those that only the longer ladder of another version has.</summary>
    public void Clear()
    {
        for (var i = 0; i < count || Mark(i).Exists; i++) Mark(i).Change(false);
    }

    Saved<bool> Mark(int index) => saved[$"{index}{ending}"];
}
