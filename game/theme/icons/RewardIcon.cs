namespace Marrowick;

/// <summary>The picture that stands for a kind of reward, on every screen.</summary>
public static class RewardIcon
{
    public static Look Of(RewardType type) => type switch
    {
        RewardType.Booster1 => new BoosterIcon(BoosterType.Undo),
        RewardType.Booster2 => new BoosterIcon(BoosterType.Magnet),
        RewardType.Booster3 => new BoosterIcon(BoosterType.ChooseTopic),
        RewardType.Booster4 => new BoosterIcon(BoosterType.Joker),
        RewardType.UnlimitedLives => new LivesIcon(),
        RewardType.Coin or RewardType.None => new CoinIcon(),
        _ => new PackIcon(type),
    };
}
