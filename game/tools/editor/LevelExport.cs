namespace Marrowick;

/// <summary>Copies what the level editor has written to where a designer finds it.</summary>
public static class LevelExport
{
    public static string Downloads => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "Downloads", "level save");

    public static void ToDownloads() =>
        EventManager.Trigger(new OnNotice(NewLevelEditer.Try(() => CopyTo(Downloads)) ?? Downloads));

    /// <summary>Copies all levels and forms to this folder. Older copies are replaced.</summary>
    public static void CopyTo(string folder)
    {
        Directory.CreateDirectory(folder);
        var source = LevelDataJsonUtility.GetPersistentLevelFolderFullPath();
        string[] levels = Directory.Exists(source) ? Directory.GetFiles(source, "*.json") : [];
        if (levels.Length > 0) Directory.CreateDirectory(Path.Combine(folder, "Level"));
        foreach (var level in levels) File.Copy(level, Path.Combine(folder, "Level", Path.GetFileName(level)), overwrite: true);
        var forms = DataFormModeJsonUtility.GetPersistentJsonFullPath();
        if (File.Exists(forms)) File.Copy(forms, Path.Combine(folder, Path.GetFileName(forms)), overwrite: true);
        Log.Info($"[HomeUI] Exported {levels.Length} level(s), mod={File.Exists(forms)} → {folder}");
    }
}
