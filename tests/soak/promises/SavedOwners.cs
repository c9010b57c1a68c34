using System.Reflection;

namespace Marrowick.Soak;

/// <summary>Tells which class declares a saved value: whose it is.</summary>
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

    /// <summary>The way from home to it, as their names or those of its saved values say.</summary>
    public static bool BelongsTo(string owner, FeatureButton button)
    {
        var name = button.GetType().Name.Replace("Button", "");
        return owner.StartsWith(name, StringComparison.Ordinal)
            || s_All.Value.Exists(known => known.Owner == owner && known.Key.Key.StartsWith(name, StringComparison.Ordinal));
    }
}
