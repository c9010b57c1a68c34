namespace Marrowick;

/// <summary>Knows which card backs the player owns and uses, and which theme the board has.</summary>
public sealed class VisualGamePlayManager : Singleton<VisualGamePlayManager>
{
    const string c_Default = "Normal";

    static readonly Saved<string> BackCardKey = new("JsonBackCardConfigureKey"), s_New = new("NewBackCard");
    static readonly Saved<bool> s_KnowsHalloween = new("Is_Active_Halloween_Event_2026");

    public VisualGamePlayManager() => Apply(Configure.Find(c_Default)!);

    static BackCardDataConfigure Configure => BackCardDataConfigure.Shipped;

    public IReadOnlyList<BackCardData> ListBackCardData => Configure.ListBackCardData;
    public VisualGamePlayData VisualGamePlayData { get; private set; } = new();
    public CardBack BackCardNormalUse { get; private set; } = null!;

    /// <summary>The card back in use, as it looks on cards that lie under others and show little of it.</summary>
    public CardBack BackCardCoveredUse { get; private set; } = null!;

    /// <summary>The fronts that go with the card back in use.</summary>
    public CardFronts FrontsUse { get; private set; } = null!;

    /// <summary>Card back that came with a won level, until home has shown it. It is saved, so it can wait for the next start.</summary>
    public BackCardData? NewBackCard
    {
        get => Configure.Find(s_New.Value);
        set => s_New.Value = value?.key ?? "";
    }

    /// <summary>Theme of the board. It doesn't change during a level.</summary>
    public ThemeType ThemeType { get; private set; }

    /// <summary>Theme of a level that begins now.</summary>
    public static ThemeType ThemeOfToday => FirebaseManager.Ins.Halloween.Includes(SeverTime.Now) ? ThemeType.Halloween : ThemeType.Normal;

    /// <summary>True if it is Halloween and the player hasn't been told yet.</summary>
    public static bool IsHalloweenNew => ThemeOfToday == ThemeType.Halloween && !s_KnowsHalloween.Value;

    public static void MarkHalloweenSeen() => s_KnowsHalloween.Value = true;

    /// <summary>Sets the theme of the next level, which may begin on another day.</summary>
    public void DressBoard() => ThemeType = ThemeOfToday;

    /// <summary>Reads what the player owns, mends what is missing, and adds what their level has unlocked.</summary>
    public override void Load()
    {
        VisualGamePlayData = JsonText.Read<VisualGamePlayData>(BackCardKey.Value,
            static fault => Log.Error($"{BackCardKey.Key}: {fault}")) ?? new VisualGamePlayData();
        var data = VisualGamePlayData;
        var hasBacks = data.BackCardHave is { Count: > 0 };
        if (!hasBacks) data.BackCardHave = [c_Default];
        if (!hasBacks || Configure.Find(data.BackCardUse) == null)
        {
            data.BackCardUse = c_Default;
            SaveData();
        }
        Apply(Configure.Find(data.BackCardUse)!);
        CheckUnLockBackCard();
        if (ThemeOfToday == ThemeType.Normal) s_KnowsHalloween.Forget(); // new again next time
    }

    void Apply(BackCardData back)
    {
        BackCardNormalUse = back.BackCardNormal;
        BackCardCoveredUse = back.BackCardNormal with { Disc = false };
        FrontsUse = new CardFronts(back.BackCardNormal.Frame);
    }

    void SaveData() => BackCardKey.Value = JsonText.Write(VisualGamePlayData);

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(UnlockByWin);

    void UnlockByWin(OnCompleteLevel win)
    {
        var owned = VisualGamePlayData.BackCardHave.Count;
        CheckUnLockBackCard();
        if (VisualGamePlayData.BackCardHave.Count > owned) NewBackCard = Configure.Find(VisualGamePlayData.BackCardHave[^1]);
    }

    public void CheckUnLockBackCard()
    {
        foreach (var back in ListBackCardData)
            if (back.LevelUnLock <= LevelManager.Ins.IndexLevel) AddBackCardHave(back.key);
    }

    public void AddBackCardHave(string key)
    {
        if (VisualGamePlayData.BackCardHave.Contains(key)) return;
        VisualGamePlayData.BackCardHave.Add(key);
        SaveData();
    }

    /// <summary>Uses a card back that the player owns. Cards on the board change at once.</summary>
    public void ChangeBackCard(string key)
    {
        if (!VisualGamePlayData.BackCardHave.Contains(key) || Configure.Find(key) is not { } back) return;
        VisualGamePlayData.BackCardUse = key;
        Apply(back);
        SaveData();
    }
}
