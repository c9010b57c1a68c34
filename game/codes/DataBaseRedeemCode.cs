namespace Marrowick;

/// <summary>Contents of the parcel behind a redeem code, as read from the database. Fields that are missing there are 0.</summary>
public sealed class DataBaseRedeemCode
{
    /// <summary>The code, spelt as in the database.</summary>
    public string RedeemCode = "";

    /// <summary>Index of the level to which the player is moved. 0 leaves their level as it is.</summary>
    public int IndexLevel = 0;

    public int Coin = 0;
    public int Booster1 = 0;
    public int Booster2 = 0;
    public int Booster3 = 0;
    public int Booster4 = 0;

    /// <summary>Duration of the unlimited hearts, in seconds.</summary>
    public int UnlimitedHeart = 0;

    public IReadOnlyList<Reward> Contents => Rewards.Now(
    [
        new(RewardType.Coin, Coin), new(RewardType.UnlimitedLives, UnlimitedHeart),
        new(RewardType.Booster1, Booster1), new(RewardType.Booster2, Booster2), new(RewardType.Booster3, Booster3), new(RewardType.Booster4, Booster4),
    ]);
}
