namespace Marrowick;

/// <summary>Owns coins and hearts. Nobody else changes them.</summary>
public class CurrencyManager : Singleton<CurrencyManager>
{
    public int Coin { get; set; }
    public int Heart { get; set; }
    public int MaxHearts { get; private set; } = 5;
    public bool IsUnlimited => false;
    public bool IsFullHeart => IsUnlimited || Heart >= MaxHearts;

    public void Initialize() { }
    public void ReloadFromCloud() { }

    /// <summary>Books the coins and shows nothing; gives the balance before.</summary>
    public int AddCoinReal(int addCoin) => 0;

    /// <summary>Books the coins and shows the new balance at once.</summary>
    public void Add(int addCoin) { }

    /// <summary>Books the coins and counts the label up; the show follows later.</summary>
    public void AddCoinSilent(int addCoin) { }

    /// <summary>Books the coins and lets them fly to the counter, from the usual place, an element or a point of the tree.</summary>
    public void AddCoin(int addCoin, float DelayAnim = 0) { }
    public void AddCoin(Rect fromElement, int addCoin, float DelayAnim = 0) { }
    public void AddCoin(Vector2 position, int addCoin, float DelayAnim = 0) { }

    /// <summary>Only the show, for coins that are booked already.</summary>
    public void AddCoinAnimation(int fromCoin, int toCoin, float DelayAnim = 0) { }
    public void PlayAddCoinAnim(int fromCoin, int toCoin, float delayAnim = 0, Vector2 startPositionInHighCanvas = default) { }
    public void PlayAddCoinAnim(Rect fromElement, int fromCoin, int toCoin, float delayAnim = 0) { }
    public void PlayAddCoinAnim(Vector2 position, int fromCoin, int toCoin, float delayAnim = 0) { }

    /// <summary>Doesn't ask whether the coins suffice: callers do.</summary>
    public void Pay(int payPrice) { }

    public void LoseHeart(int amount) { }
    public void PlusHeart() { }
    public void PlusMaxHeart() { }
    public void SetMaxHearts(int newMaxHearts) { }

    public void ActivateInfinityHeartReal(float durationSeconds) { }
    public void ActivateInfinityHeart(float durationSeconds, bool needAnimation = false, float DelayTime = 0) { }
    public void PlayActivateInfinityHeartAnim(float delayTime, Vector2 startPosition = default, bool popupIconPopInFromZero = false) { }

    public int GetRemainingSecondsToNextHeart() => 0;
    public string GetFormattedHeartTimer() => "";
    public string GetUnlimitedFormattedTime() => "";
    public static string FormatHeartDurationDisplay(int secs) => "";
    public static string FormatCoinDisplay(int amount) => "";
}
