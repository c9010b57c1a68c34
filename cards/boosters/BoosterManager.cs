namespace Marrowick;

/// <summary>The player's boosters. Every grant and every use goes through here and is saved at once.</summary>
public sealed class BoosterManager : Singleton<BoosterManager>
{
    static readonly string[] s_Types = [.. Enum.GetNames<BoosterType>().Where(static name => name != nameof(BoosterType.None))];

    static readonly SavedFamily<bool> s_Unlock = new("*Unlock") { Members = s_Types };
    static readonly SavedFamily<int> s_Amount = new("*Amount") { Members = s_Types };
    static readonly Saved<bool> KeyBoosterUndoConverted = new("BoosterUndoConverted");

    /// <summary>Undo, magnet, choose-topic, joker: the order of the bar.</summary>
    public List<Booster> Boosters { get; } = [];

    protected override void OnCreated()
    {
        foreach (var data in BoosterDataBase.LoadAll())
        {
            var booster = new Booster(data);
            booster.Unlock = s_Unlock[data.BoosterType].LoadOrWrite(false);
            booster.Amount = s_Amount[data.BoosterType].LoadOrWrite(0);
            Boosters.Add(booster);
        }
        MigrateSuggestSilent();
    }

    public Booster? GetBooster(BoosterType type) => Boosters.Find(booster => booster.BoosterType == type);

    public void Save(Booster booster)
    {
        s_Amount[booster.BoosterType].Value = booster.Amount;
        s_Unlock[booster.BoosterType].Value = booster.Unlock;
    }

    /// <summary>Takes over what another device saved. The boosters themselves stay, buttons hold on to them.</summary>
    public override void Load()
    {
        foreach (var booster in Boosters)
        {
            if (s_Unlock[booster.BoosterType] is { Exists: true } unlock) booster.Unlock = unlock.Value;
            if (s_Amount[booster.BoosterType] is { Exists: true } amount) booster.Amount = amount.Value;
        }
    }

    // Grants

    public void UnlockBooster(BoosterType type)
    {
        if (GetBooster(type) is not { } booster) return;
        booster.Unlock = true;
        Save(booster);
    }

    public void AddBoosterAmount(Booster booster, int amount)
    {
        booster.Amount += amount;
        Save(booster);
    }

    /// <summary>The analytics hear of it where a placement is given.</summary>
    public void AddAllBoosterReal(BoosterType type, int amount, string? placement)
    {
        if (GetBooster(type) is not { } booster) return;
        AddBoosterAmount(booster, amount);
        if (placement != null) AnalyticManager.LogEvent("booster_earn", ("booster_name", booster.LogName), ("placement", placement), ("value", amount));
    }

    // Use

    /// <summary>One booster was used on the board. In its lesson that is free.</summary>
    public void DirectPayBooster(Booster booster)
    {
        var isGift = GamePlayManager.Ins.Lessons.TakeGift(booster.BoosterType);
        if (!isGift) AddBoosterAmount(booster, -1);
        EventManager.Trigger(new OnUseBooster());
        if (isGift) return;
        AnalyticManager.LogEvent("booster_spend", ("booster_name", booster.LogName),
            ("level", LevelManager.Ins.NumberText), ("placement", "Gameplay"));
    }

    // Players of early versions had hints; those become undos

    static bool IsSuggestConverted => KeyBoosterUndoConverted.Value;

    static bool LegacySuggestUnlock => s_Unlock[BoosterType.Suggest].Value;

    /// <summary>Who had unlocked hints is told by a popup at home first.</summary>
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
        AddBoosterAmount(undo, Math.Max(0, old));
        if (old > 0 || unlock) hints.Value = 0;
        KeyBoosterUndoConverted.Value = true;
        return true;
    }
}
