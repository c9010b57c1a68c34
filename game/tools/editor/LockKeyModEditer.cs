namespace Marrowick;

/// <summary>
/// Edits the forms by which levels place keys and locks. Unsaved changes are kept, also for the next start. A method that returns a text
/// has failed and written nothing: the text tells why.
/// </summary>
public sealed class LockKeyModEditer
{
    readonly Dictionary<StepFormMode, List<List<DataCardLockKey>>> m_Seen = [];
    DataFormMode m_Forms = DataFormModeJsonUtility.Load();

    public LockKeyModEditer()
    {
        var unfinished = File.Exists(UnfinishedPath) ? JsonText.ReadFile<DataFormMode>(UnfinishedPath, _ => null) : null;
        foreach (var form in unfinished?.ListStepFormMode ?? [])
            if (m_Forms.Find(form.NameFormMode) is { } saved) m_Seen[saved] = DocksOf(form);
        Show(0);
    }

    static string UnfinishedPath => Path.Combine(NewLevelEditer.UnfinishedFolder, "DataFormMode.json");

    public int Index { get; private set; }

    public string Name => m_Forms.ListStepFormMode.ElementAtOrDefault(Index)?.NameFormMode ?? "";

    public int Count => m_Forms.ListStepFormMode.Count;

    /// <summary>Places in each dock of the open form, the bottom one first.</summary>
    public List<List<DataCardLockKey>> Docks { get; private set; } = [];

    public void Show(int index)
    {
        Index = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        Docks = [];
        if (Count == 0) return;
        var form = m_Forms.ListStepFormMode[Index];
        if (!m_Seen.ContainsKey(form)) m_Seen[form] = DocksOf(form);
        Docks = m_Seen[form];
    }

    static List<List<DataCardLockKey>> DocksOf(StepFormMode form)
    {
        var docks = new List<List<DataCardLockKey>>();
        foreach (var entry in form.ListDataCardLockKey)
        {
            while (docks.Count <= entry.IndexDock) docks.Add([]);
            var dock = docks[entry.IndexDock];
            while (dock.Count <= entry.IndexCard) dock.Add(new DataCardLockKey());
            dock[entry.IndexCard] = entry;
        }
        return docks;
    }

    public int IndexOf(string name) => m_Forms.ListStepFormMode.FindIndex(form => form.NameFormMode == name);

    /// <summary>True if any form has unsaved changes.</summary>
    public bool IsChanged => Unfinished.Count > 0;

    List<StepFormMode> Unfinished
    {
        get
        {
            var changed = new List<StepFormMode>();
            foreach (var form in m_Forms.ListStepFormMode)
            {
                if (!m_Seen.TryGetValue(form, out var docks)) continue;
                var now = FormOf(form.NameFormMode, docks);
                var saved = FormOf(form.NameFormMode, DocksOf(form));
                if (JsonText.Write(now) != JsonText.Write(saved)) changed.Add(now);
            }
            return changed;
        }
    }

    /// <summary>Stores unsaved changes in a file of their own. Called after each change, so that nothing is lost.</summary>
    public string? Keep() => NewLevelEditer.Try(() =>
    {
        if (Unfinished is [_, ..] forms) JsonText.WriteFile(UnfinishedPath, new DataFormMode { ListStepFormMode = forms });
        else if (File.Exists(UnfinishedPath)) File.Delete(UnfinishedPath);
    });

    /// <summary>Discards all unsaved changes.</summary>
    public void Drop()
    {
        m_Seen.Clear();
        Show(Index);
    }

    static StepFormMode FormOf(string name, List<List<DataCardLockKey>> docks)
    {
        var keys = docks.SelectMany(dock => dock).Where(cell => cell.Mode == TypeMode.Key).ToLookup(key => key.TypeModeLockKey);
        var cells = docks.SelectMany((dock, d) => dock.Select((cell, c) => cell with
        {
            NumberLockKey = cell.Mode == TypeMode.Lock ? keys[cell.TypeModeLockKey].Count() : cell.NumberLockKey,
            IndexDock = d,
            IndexCard = c,
        }));
        return new StepFormMode { NameFormMode = name, ListDataCardLockKey = [.. cells] };
    }

    /// <returns>Reason why the form wasn't saved, or null if it was.</returns>
    public string? SaveData(string name)
    {
        name = name.Trim();
        if (Count == 0) return Texts.Get("Editor_NoForm");
        if (name is "" or LevelDataBase.c_NoForm) return Texts.Get("Editor_FormName");
        if (name != Name && m_Forms.Find(name) != null) return Texts.Get("Editor_FormExists", name);
        var form = FormOf(name, Docks);
        return LockMistake(form) ?? (name == Name ? SpoiledLevel(form) : WhoNeedsIt())
            ?? Store([.. m_Forms.ListStepFormMode[..Index], form, .. m_Forms.ListStepFormMode[(Index + 1)..]], Index);
    }

    public string? AddFormMode()
    {
        var number = Count + 1;
        while (m_Forms.Find($"Form{number}") != null) number++;
        return Store([.. m_Forms.ListStepFormMode, new StepFormMode { NameFormMode = $"Form{number}" }], Count);
    }

    public string? RemoveFormMode() => WhoNeedsIt() ?? Store([.. m_Forms.ListStepFormMode.Where((_, i) => i != Index)], Index);

    static string? LockMistake(StepFormMode form)
    {
        var locks = form.ListDataCardLockKey.FindAll(entry => entry.Mode == TypeMode.Lock);
        foreach (var entry in locks)
        {
            if (entry.NumberLockKey == 0) return NewLevelEditer.InDock(entry.IndexDock, Texts.Get("Editor_LockWithoutKey"));
            if (locks.Exists(other => other != entry && other.TypeModeLockKey == entry.TypeModeLockKey))
                return NewLevelEditer.InDock(entry.IndexDock, Texts.Get("Editor_TwoLocks"));
        }
        return null;
    }

    /// <summary>Levels of the game that use the open form, with their indices.</summary>
    IEnumerable<(int Index, LevelDataBase Level)> Users => Enumerable.Range(0, NewLevelEditer.Count)
        .Select(index => (index, LevelManager.Ins.StoredLevel(index)!)).Where(level => level.Item2.NameModKeyLock == Name);

    /// <summary>Returns a notice if a level uses the open form, even an unsaved one. The form then can't be deleted or renamed.</summary>
    string? WhoNeedsIt()
    {
        for (var i = 0; i < NewLevelEditer.Count; i++)
            if (LevelManager.Ins.StoredLevel(i)!.NameModKeyLock == Name || NewLevelEditer.ReadUnfinished(i)?.NameModKeyLock == Name)
                return Texts.Get("Editor_FormUsed", i + 1);
        return null;
    }

    string? SpoiledLevel(StepFormMode form)
    {
        foreach (var (index, level) in Users)
            if (NewLevelEditer.DealMistake(level, form) is { } mistake) return Texts.Get("Editor_FormSpoils", index + 1, mistake);
        return null;
    }

    /// <summary>Restores the forms that the game comes with. If a level needs one of the present forms, that is opened instead.</summary>
    public string? DeleteAllPersistentData()
    {
        var own = World.Current.Get<StartOptions>().EditsGame ? DataFormModeJsonUtility.Shipped() : DataFormModeJsonUtility.Played();
        for (var i = 0; i < Count; i++)
        {
            Show(i);
            if ((own.Find(Name) is { } form ? SpoiledLevel(form) : WhoNeedsIt()) is { } refusal) return refusal;
        }
        if (DataFormModeJsonUtility.DeletePersistentJson())
            Log.Info("[LockKeyModEditer] Deleted → " + DataFormModeJsonUtility.GetPersistentJsonFullPath());
        m_Forms = DataFormModeJsonUtility.Load();
        Show(0);
        return null;
    }

    string? Store(List<StepFormMode> list, int next)
    {
        var forms = new DataFormMode { ListStepFormMode = list };
        var refusal = DataFormModeJsonUtility.Mistake(forms) ?? NewLevelEditer.Try(() =>
            DataFormModeJsonUtility.WriteToFile(forms, DataFormModeJsonUtility.GetPersistentJsonFullPath()));
        if (refusal != null) return refusal;
        Log.Info("[LockKeyModEditer] Saved JSON → " + DataFormModeJsonUtility.GetPersistentJsonFullPath());
        m_Forms = forms;
        Show(next);
        return null;
    }
}
