using System.Globalization;

namespace Marrowick;

/// <summary>
/// The first copy of the level files. Where the game's folder can't be written, the level editor keeps its files beside its progress, and
/// begins with those that the game comes with. It happens once, and again only after a designer has deleted them all.
/// </summary>
public static class RuntimeJsonBootstrap
{
    static StartOptions Options => World.Current.Get<StartOptions>();

    /// <summary>File whose existence says that the copy was made.</summary>
    static string Marker => Path.Combine(Options.Data, ".runtime_json_initialized");

    /// <summary>Makes the first copy, unless it was made before. Files that a designer has written meanwhile stay as they are.</summary>
    public static void EnsureSeededFromStreamingAssets()
    {
        if (Options.EditsGame || File.Exists(Marker)) return;
        var forms = Path.GetFileName(DataFormModeJsonUtility.GetPersistentJsonFullPath());
        var hasForms = Copy(Path.Combine(Options.Edited, forms), forms) || Copy(Assets.Path("content/levels/" + forms), forms);
        var shipped = Path.Combine(Options.Edited, "Level");
        string[] files = Directory.Exists(shipped) ? Directory.GetFiles(shipped, "*.json") : [];
        var levels = files.Count(file => Copy(file, Path.Combine("Level", Path.GetFileName(file))));
        if (hasForms || levels > 0) File.WriteAllText(Marker, DateTime.UtcNow.ToString("o", CultureInfo.InvariantCulture));
        Log.Info($"[RuntimeJsonBootstrap] Export lần đầu → persistentDataPath (mod={hasForms}, levels={levels})");
    }

    public static void ClearInitializedMarker()
    {
        if (File.Exists(Marker)) File.Delete(Marker);
    }

    /// <summary>Copies a file, unless there is a copy already. Returns false if nothing was copied.</summary>
    static bool Copy(string file, string name)
    {
        var copy = Path.Combine(Options.Levels, name);
        if (!File.Exists(file) || File.Exists(copy)) return false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
            return true;
        }
        catch (Exception fault) when (Content.IsBadFile(fault))
        {
            Log.Warn($"{file} can't be copied: {fault.Message}");
            return false;
        }
    }
}
