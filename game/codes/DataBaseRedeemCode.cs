namespace Marrowick;

/// <summary>The parcel behind a code, as the makers write it. Missing numbers are 0.</summary>
public sealed class DataBaseRedeemCode
{
    /// <summary>As it is written in the database.</summary>
    public string RedeemCode = "";

    /// <summary>Index of the level to put the player back to, when above 0.</summary>
    public int IndexLevel = 0;

    public int Coin = 0;
    public int Booster1 = 0;
    public int Booster2 = 0;
    public int Booster3 = 0;
    public int Booster4 = 0;

    /// <summary>Seconds.</summary>
    public int UnlimitedHeart = 0;

    public IReadOnlyList<Reward> Contents => Rewards.Now(
    [
        new(RewardType.Coin, Coin), new(RewardType.UnlimitedLives, UnlimitedHeart),
        new(RewardType.Booster1, Booster1), new(RewardType.Booster2, Booster2), new(RewardType.Booster3, Booster3), new(RewardType.Booster4, Booster4),
    ]);
}
