namespace Marrowick;

/// <summary>
/// Names a saved value and knows its kind. It stands in a static field of the class that uses it: there <see cref="CloudSaveKeyConst"/>
/// finds it, or the value would never come back from the cloud.
/// </summary>
public abstract class SavedKey(string key, Type type)
{
    /// <summary>As it is stored. In a family a star stands for what its members differ by.</summary>
    public string Key => key;

    /// <summary>What stands before and behind the star; of a single value the whole key.</summary>
    protected string[] Parts { get; } = key.Split('*');

    public bool IsFamily => Parts.Length > 1;

    /// <summary>The only ones of a family, where foreign keys look alike.</summary>
    public string[]? Members { get; init; }

    /// <summary>What stands for the star in a key of the family; null in any other.</summary>
    public string? MemberIn(string other)
    {
        var isAlike = other.StartsWith(Parts[0], StringComparison.Ordinal) && other.EndsWith(Parts[1], StringComparison.Ordinal)
            && other.Length >= Parts[0].Length + Parts[1].Length && other != Parts[1];
        return isAlike && other[Parts[0].Length..^Parts[1].Length] is var member && Members?.Contains(member) != false ? member : null;
    }

    public bool Holds(string other) => IsFamily ? MemberIn(other) != null : other == key;

    public abstract void Forget();

    public typeData Kind { get; } = type == typeof(int) ? typeData.Int
        : type == typeof(bool) ? typeData.Bool
        : type == typeof(float) ? typeData.Float
        : type == typeof(long) || type == typeof(DateTime) ? typeData.Long : typeData.String;

    /// <summary>It belongs to this device: no other one sees it.</summary>
    public bool StaysHere { get; init; }

    /// <summary>It stays here as well, but no longer than the player: who signs in behind them doesn't find it.</summary>
    public bool LeavesWithPlayer { get; init => (field, StaysHere) = (value, value); }

    /// <summary>It stays here and waits for its player, while another one is signed in.</summary>
    public bool WaitsForPlayer { get; init => (field, StaysHere) = (value, value); }
}
