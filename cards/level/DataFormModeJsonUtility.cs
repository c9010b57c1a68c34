namespace Marrowick;

/// <summary>The file of the forms of keys and locks: the shipped one, and the level editor's own.</summary>
public static class DataFormModeJsonUtility
{
    const string c_File = "DataFormMode.json";

    public static string GetPersistentJsonFullPath() => Path.Combine(World.Current.Get<StartOptions>().Levels, c_File);

    public static DataFormMode Shipped() => Read(Assets.Path("content/levels/" + c_File)) ?? new DataFormMode();

    /// <summary>Those that every player gets: a designer's where there are some.</summary>
    public static DataFormMode Played() => ReadIfThere(Path.Combine(World.Current.Get<StartOptions>().Edited, c_File)) ?? Shipped();

    /// <summary>The editor's forms where there are some, else those of the game.</summary>
    public static DataFormMode Load() => ReadIfThere(GetPersistentJsonFullPath()) ?? Played();

    static DataFormMode? ReadIfThere(string path) => File.Exists(path) ? Read(path) : null;

    /// <summary>A form with a mistake is left out, with a line that says what is wrong. Null if no other is there.</summary>
    static DataFormMode? Read(string path)
    {
        if (JsonText.ReadFile<DataFormMode>(path, static _ => null) is not { } forms) return null;
        foreach (var mistake in forms.ListStepFormMode.Select(Mistake).OfType<string>()) Log.Warn($"{path}: a form is left aside: {mistake}");
        var wrong = forms.ListStepFormMode.RemoveAll(static form => Mistake(form) != null);
        return wrong > 0 && forms.ListStepFormMode.Count == 0 ? null : forms;
    }

    public static string? Mistake(DataFormMode forms) => forms.ListStepFormMode.Select(Mistake).FirstOrDefault(static mistake => mistake != null);

    /// <summary>Each lock must have its keys, or its cards are lost to the player.</summary>
    static string? Mistake(StepFormMode form)
    {
        foreach (var entry in form.ListDataCardLockKey)
        {
            if (entry.IndexDock is < 0 or >= LevelDataBase.MostDocks || entry.IndexCard < 0)
                return $"{form.NameFormMode} names card {entry.IndexCard} of dock {entry.IndexDock}";
            var same = form.ListDataCardLockKey.FindAll(other => other.TypeModeLockKey == entry.TypeModeLockKey);
            var keys = same.Count(other => other.Mode == TypeMode.Key);
            if (entry.Mode == TypeMode.Lock && (keys == 0 || entry.NumberLockKey != keys || same.Count(other => other.Mode == TypeMode.Lock) > 1))
                return $"the {entry.TypeModeLockKey} lock of {form.NameFormMode} has NumberLockKey {entry.NumberLockKey}, and there are {keys} keys";
        }
        return null;
    }

    public static void WriteToFile(DataFormMode source, string filePath) => JsonText.WriteFile(filePath, source);

    /// <summary>Back to the shipped forms. False when there was nothing to delete.</summary>
    public static bool DeletePersistentJson()
    {
        var exists = File.Exists(GetPersistentJsonFullPath());
        File.Delete(GetPersistentJsonFullPath());
        RuntimeJsonBootstrap.ClearInitializedMarker();
        return exists;
    }
}
