namespace Marrowick.Engine;

/// <summary>What designers write: JSON files under content/.</summary>
public static class Content
{
    /// <summary>A damaged or missing file costs one line that names it, and the record's own defaults serve.</summary>
    public static T Read<T>(string name) where T : class, new()
    {
        try
        {
            return JsonText.Read<T>(File.ReadAllText(Assets.Path($"content/{name}"))) ?? new T();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Error($"content/{name}: {fault.Message}");
            return new T();
        }
    }
}
