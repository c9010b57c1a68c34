namespace Marrowick;

/// <summary>
/// Key of a saved value, and its kind. It must be a static field of the class that uses it, where <see cref="CloudSaveKeyConst"/> finds it,
/// or the value would never come back from the cloud.
/// </summary>
public abstract class SavedKey(string key, Type type)
{
    /// <summary>The key as it is stored. In a family, a star stands for what its members differ by.</summary>
    public string Key => key;

    /// <summary>What stands before and behind the star, or the whole key of a single value.</summary>
    protected string[] Parts { get; } = key.Split('*');

    public bool IsFamily => Parts.Length > 1;

    /// <summary>The only members of a family, if other keys look like its own. Null: any.</summary>
    public string[]? Members { get; init; }

    /// <summary>Returns what stands for the star in a key of this family, or null for any other key.</summary>
    public string? MemberIn(string other)
    {
        var (before, after) = (Parts[0], Parts[1]);
        if (!other.StartsWith(before, StringComparison.Ordinal) || !other.EndsWith(after, StringComparison.Ordinal)) return null;
        if (other.Length < before.Length + after.Length || other == after) return null;
        var member = other[before.Length..^after.Length];
        return Members == null || Members.Contains(member) ? member : null;
    }

    public bool Holds(string other) => IsFamily ? MemberIn(other) != null : other == key;

    public abstract void Forget();

    public typeData Kind { get; } = type == typeof(int) ? typeData.Int
        : type == typeof(bool) ? typeData.Bool
        : type == typeof(float) ? typeData.Float
        : type == typeof(long) || type == typeof(DateTime) ? typeData.Long : typeData.String;

    /// <summary>True if the value stays on this device, and no other one sees it.</summary>
    public bool StaysHere { get; init; }

    /// <summary>True if the value stays on this device, and is deleted when another player signs in.</summary>
    public bool LeavesWithPlayer { get; init => (field, StaysHere) = (value, value); }

    /// <summary>True if the value stays on this device, and is put away for its player while another one is signed in.</summary>
    public bool WaitsForPlayer { get; init => (field, StaysHere) = (value, value); }
}
