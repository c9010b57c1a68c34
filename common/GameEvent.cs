namespace Marrowick;

/// <summary>A message on the <see cref="EventManager"/>. All messages of a layer stand in one file, to be seen at a glance.</summary>
public abstract record GameEvent;

/// <summary>Coins were added to the balance.</summary>
/// <param name="Placement">Reason, as the analytics call it; "" for a won level.</param>
public sealed record OnCoinAdd(int CoinAmount, string Placement = "") : GameEvent;

/// <summary>Coins are gone from the balance.</summary>
public sealed record OnCoinSpent(int Amount) : GameEvent;

/// <summary>The purse has counted down a payment.</summary>
public sealed record OnCoinPay(int PayAmount) : GameEvent;

/// <summary>Asks for a toast, in the middle or floating up from an element.</summary>
public sealed record OnNotice(string Content) : GameEvent
{
    public Rect? NoticeAnchor { get; init; }
    public Vector2 NoticeAnchorOffset { get; init; }

    /// <summary>True if the toast stays until the player presses something, because there is something to write down.</summary>
    public bool UntilPress { get; init; }
}

/// <summary>A rewarded ad that the player asked for has come. Missions count these.</summary>
public sealed record OnWatchAds : GameEvent;

/// <summary>An ad of any kind was asked for, so the next one has to wait.</summary>
public sealed record OnAdAsked : GameEvent;

/// <summary>The banner isn't wanted any more.</summary>
public sealed record OnBannerGone : GameEvent;

/// <summary>A product was bought and what it brings is booked. Screens have to show what is different now.</summary>
public sealed record OnIAPPurchase(string ProductId) : GameEvent;

/// <summary>Progress from another device has come, and every manager has read it. Screens have to show what is different now.</summary>
public sealed record OnCloudNews : GameEvent;

/// <summary>An interstitial starts or ends, and its cover has to come or go.</summary>
public sealed record OnAdBreak(bool IsActive) : GameEvent;

/// <summary>Names the next interstitial for the analytics.</summary>
public sealed record SendInterData(string interPlacement, string levelInter) : GameEvent;

/// <summary>Names the next rewarded ad for the analytics.</summary>
public sealed record SendRewardData : GameEvent
{
    public string levelReward { get; init; } = "";
    public string button_name { get; init; } = "";
    public string reward_name { get; init; } = "";
    public string reward_type { get; init; } = "";
    public int value { get; init; }
    public string rewardPlacement { get; init; } = "";
}
