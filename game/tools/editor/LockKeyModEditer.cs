namespace Marrowick;

/// <summary>Changes the forms by which levels place keys and locks. What isn't saved is dropped when another form is shown.</summary>
public sealed class LockKeyModEditer
{
    DataFormMode m_Forms = DataFormModeJsonUtility.Load();

    public LockKeyModEditer() => Show(0);

    public int Index { get; private set; }

    public string Name => m_Forms.ListStepFormMode.ElementAtOrDefault(Index)?.NameFormMode ?? "";

    public int Count => m_Forms.ListStepFormMode.Count;

    /// <summary>The places of each dock, bottom first.</summary>
    public List<List<DataCardLockKey>> Docks { get; private set; } = [];

    public void Show(int index)
    {
        Index = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        Docks = [];
        foreach (var entry in m_Forms.ListStepFormMode.ElementAtOrDefault(Index)?.ListDataCardLockKey ?? [])
        {
            while (Docks.Count <= entry.IndexDock) Docks.Add([]);
            var dock = Docks[entry.IndexDock];
            while (dock.Count <= entry.IndexCard) dock.Add(new DataCardLockKey());
            (dock[entry.IndexCard].Mode, dock[entry.IndexCard].TypeModeLockKey) = (entry.Mode, entry.TypeModeLockKey);
        }
    }

    /// <returns>Why it was refused, and nothing is written; null when it is done. The same holds for all that follow.</returns>
    public string? SaveData(string name)
    {
        name = name.Trim();
        if (Count == 0) return "there is no form";
        if (name is "" or LevelDataBase.c_NoForm) return "the form needs a name";
        if (name != Name && m_Forms.Find(name) != null) return $"there is a {name} already";
        var cells = Docks.SelectMany((dock, d) => dock.Select((cell, c) => new DataCardLockKey
        {
            Mode = cell.Mode,
            TypeModeLockKey = cell.TypeModeLockKey,
            NumberLockKey = cell.Mode == TypeMode.Lock ? Docks.Sum(other => other.Count(key => key.Mode == TypeMode.Key && key.TypeModeLockKey == cell.TypeModeLockKey)) : 0,
            IndexDock = d,
            IndexCard = c,
        }));
        var form = new StepFormMode { NameFormMode = name, ListDataCardLockKey = [.. cells] };
        return Store([.. m_Forms.ListStepFormMode[..Index], form, .. m_Forms.ListStepFormMode[(Index + 1)..]], Index);
    }

    public string? AddFormMode()
    {
        var number = Count + 1;
        while (m_Forms.Find($"Form{number}") != null) number++;
        return Store([.. m_Forms.ListStepFormMode, new StepFormMode { NameFormMode = $"Form{number}" }], Count);
    }

    public string? RemoveFormMode() => Store([.. m_Forms.ListStepFormMode.Where((_, i) => i != Index)], Index);

    /// <summary>Back to the forms that the game comes with.</summary>
    public void DeleteAllPersistentData()
    {
        DataFormModeJsonUtility.DeletePersistentJson();
        m_Forms = DataFormModeJsonUtility.Load();
        Show(0);
    }

    string? Store(List<StepFormMode> list, int next)
    {
        var forms = new DataFormMode { ListStepFormMode = list };
        var refusal = DataFormModeJsonUtility.Mistake(forms) ?? NewLevelEditer.Try(() => DataFormModeJsonUtility.WriteToFile(forms, DataFormModeJsonUtility.GetPersistentJsonFullPath()));
        if (refusal != null) return refusal;
        m_Forms = forms;
        Show(next);
        return null;
    }
}
