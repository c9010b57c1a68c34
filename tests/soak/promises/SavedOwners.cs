using System.Reflection;

namespace Marrowick.Soak;

/// <summary>Finds the class that a saved value belongs to, because it declares it.</summary>
static class SavedOwners
{
    static readonly Lazy<List<(SavedKey Key, string Owner)>> s_All = new(static () =>
        [.. from floor in (Assembly[])[typeof(Reward).Assembly, typeof(HomeUI).Assembly, typeof(GamePlayManager).Assembly, typeof(SavedKey).Assembly]
            from type in floor.GetTypes()
            where !type.ContainsGenericParameters
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where typeof(SavedKey).IsAssignableFrom(field.FieldType)
            let key = (SavedKey)field.GetValue(null)!
            orderby key.IsFamily
            select (key, type.Name)]);

    public static string Of(string key) => s_All.Value.Find(known => known.Key.Holds(key)).Owner ?? "";

    /// <summary>True if the button leads from home to this class, judging by the names of the class and of its saved values.</summary>
    public static bool BelongsTo(string owner, FeatureButton button)
    {
        var name = button.GetType().Name.Replace("Button", "");
        return owner.StartsWith(name, StringComparison.Ordinal)
            || s_All.Value.Exists(known => known.Owner == owner && known.Key.Key.StartsWith(name, StringComparison.Ordinal));
    }
}
