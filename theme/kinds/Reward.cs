namespace Marrowick;

/// <summary>An amount of one kind of reward; lives count in seconds. In content files: <c>{ "Type": "Coin", "Amount": 50 }</c>.</summary>
public record struct Reward(RewardType Type, int Amount)
{
    public RewardType Type = Type;
    public int Amount = Amount;

    /// <summary>Replaces the usual picture of its kind wherever the reward stands alone: <c>"Picture": "wrapped-gift"</c>.</summary>
    public Picture? Picture;
}
