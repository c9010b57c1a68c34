namespace Marrowick;

/// <summary>The card backs that the player owns, and the one in use.</summary>
public sealed class VisualGamePlayManager : Singleton<VisualGamePlayManager>
{
    public IReadOnlyList<BackCardData> ListBackCardData { get; } = [];
    public VisualGamePlayData VisualGamePlayData { get; private set; } = new();
    public Look BackCardNormalUse { get; private set; } = new CardBack();

    /// <summary>The same for cards under others, of which little shows.</summary>
    public Look BackCardCoveredUse { get; private set; } = new CardBack(false);

    public Look BackCardInPackUse { get; private set; } = new CardBack();
    public BackCardType BackCardTypeUse { get; private set; }
    public ThemeType ThemeType { get; private set; }

    public void Initialize() { }
    public void CheckUnLockBackCard() { }
    public void AddBackCardHave(string key) { }
    public void ChangeBackCard(string key) { }
    public void UnlockAllBackCard() { }
    public void AnimBackCard(string key, Action? ActionUse, Action? ActionClose, bool MustbeUsed) { }
}
