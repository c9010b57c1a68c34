namespace Marrowick;

/// <summary>The file of the forms of keys and locks: the shipped one, and the level editor's own.</summary>
public static class DataFormModeJsonUtility
{
    const string c_File = "DataFormMode.json";

    public static string GetPersistentJsonFullPath() => Path.Combine(World.Current.Get<StartOptions>().Levels, c_File);

    public static DataFormMode Shipped() => Read(Assets.Path("content/levels/" + c_File)) ?? new DataFormMode();

    /// <summary>Returns the forms that every player gets: a designer's where there are some, else the shipped ones.</summary>
    public static DataFormMode Played() => ReadIfThere(Path.Combine(World.Current.Get<StartOptions>().Edited, c_File)) ?? Shipped();

    /// <summary>Returns the editor's forms where there are some, else those of the game.</summary>
    public static DataFormMode Load() => ReadIfThere(GetPersistentJsonFullPath()) ?? Played();

    static DataFormMode? ReadIfThere(string path) => File.Exists(path) ? Read(path) : null;

    /// <summary>Reads forms, and logs and leaves out those with a mistake. Returns null if no others are there.</summary>
    static DataFormMode? Read(string path)
    {
        if (JsonText.ReadFile<DataFormMode>(path, static _ => null) is not { } forms) return null;
        var wrong = forms.ListStepFormMode.FindAll(static form => Mistake(form) != null);
        foreach (var form in wrong) Log.Warn($"{path}: a form is left aside: {Mistake(form)}");
        forms.ListStepFormMode.RemoveAll(wrong.Contains);
        return wrong.Count > 0 && forms.ListStepFormMode.Count == 0 ? null : forms;
    }

    public static string? Mistake(DataFormMode forms) => forms.ListStepFormMode.Select(Mistake).FirstOrDefault(static mistake => mistake != null);

    /// <summary>Returns what is wrong with a form, or null. Each lock must have its keys, or its cards are lost to the player.</summary>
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

    /// <summary>Deletes the editor's forms, so that the shipped ones count again. Returns false if there were none.</summary>
    public static bool DeletePersistentJson()
    {
        var exists = File.Exists(GetPersistentJsonFullPath());
        File.Delete(GetPersistentJsonFullPath());
        RuntimeJsonBootstrap.ClearInitializedMarker();
        return exists;
    }
}
