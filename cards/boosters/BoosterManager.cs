namespace Marrowick;

/// <summary>The player's boosters. Whatever changes in them is saved at once.</summary>
public sealed class BoosterManager : Singleton<BoosterManager>
{
    static readonly string[] s_Types = [.. Enum.GetNames<BoosterType>().Where(static name => name != nameof(BoosterType.None))];

    static readonly SavedFamily<bool> s_Unlock = new("*Unlock") { Members = s_Types };
    static readonly SavedFamily<int> s_Amount = new("*Amount") { Members = s_Types };
    static readonly Saved<bool> KeyBoosterUndoConverted = new("BoosterUndoConverted");

    /// <summary>All boosters in the order of the bar: undo, magnet, choose-topic, joker.</summary>
    public List<Booster> Boosters { get; } = [];

    protected override void OnCreated()
    {
        foreach (var data in BoosterDataBase.LoadAll()) Boosters.Add(new Booster(data, s_Amount[data.BoosterType], s_Unlock[data.BoosterType]));
        Load();
        MigrateSuggestSilent();
    }

    public Booster? GetBooster(BoosterType type) => Boosters.Find(booster => booster.BoosterType == type);

    public override void Load()
    {
        foreach (var booster in Boosters)
        {
            s_Unlock[booster.BoosterType].LoadOrWrite(false);
            s_Amount[booster.BoosterType].LoadOrWrite(0);
        }
    }

    /// <summary>Adds boosters of one type. Analytics are told if a placement is given.</summary>
    public void AddAllBoosterReal(BoosterType type, int amount, string? placement)
    {
        if (GetBooster(type) is not { } booster) return;
        booster.Amount += amount;
        if (placement != null) AnalyticManager.LogEvent("booster_earn", ("booster_name", booster.LogName), ("placement", placement), ("value", amount));
    }

    // Use

    /// <summary>Takes away one booster that was used on the board, unless its lesson gives it for free.</summary>
    public void DirectPayBooster(Booster booster)
    {
        var isGift = GamePlayManager.Ins.Lessons.TakeGift(booster.BoosterType);
        if (!isGift) booster.Amount--;
        EventManager.Trigger(new OnUseBooster());
        if (isGift) return;
        AnalyticManager.LogEvent("booster_spend", ("booster_name", booster.LogName),
            ("level", LevelManager.Ins.NumberText), ("placement", "Gameplay"));
    }

    // Players of early versions had hints; those become undos

    static bool IsSuggestConverted => KeyBoosterUndoConverted.Value;

    static bool LegacySuggestUnlock => s_Unlock[BoosterType.Suggest].Value;

    /// <summary>True if a popup at home must first tell the player that their hints become undos.</summary>
    public bool NeedConvertSuggestPopup() => !IsSuggestConverted && LegacySuggestUnlock && GetBooster(BoosterType.Undo) != null;

    void MigrateSuggestSilent()
    {
        if (!IsSuggestConverted && !LegacySuggestUnlock) Convert(false);
    }

    public void ConvertSuggestToUndo()
    {
        if (IsSuggestConverted || !Convert(true)) return;
        CloudSaveManager.Ins.SyncCloud();
    }

    bool Convert(bool unlock)
    {
        if (GetBooster(BoosterType.Undo) is not { } undo) return false;
        var hints = s_Amount[BoosterType.Suggest];
        var old = hints.Value;
        undo.Unlock |= unlock;
        undo.Amount += Math.Max(0, old);
        if (old > 0 || unlock) hints.Value = 0;
        KeyBoosterUndoConverted.Value = true;
        return true;
    }
}
