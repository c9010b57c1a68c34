namespace Marrowick;

/// <summary>So much of one kind; lives count in seconds. In content files: <c>{ "Type": "Coin", "Amount": 50 }</c>.</summary>
public record struct Reward(RewardType Type, int Amount)
{
    public RewardType Type = Type;
    public int Amount = Amount;

    /// <summary>Shown in place of its kind's, wherever the reward stands alone: <c>"Picture": "wrapped-gift"</c>.</summary>
    public Picture? Picture;
}
