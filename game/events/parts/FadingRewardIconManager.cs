namespace Marrowick;

/// <summary>Shows a claimed reward as an icon that floats up from its cell, and updates the purse.</summary>
public class FadingRewardIconManager : Singleton<FadingRewardIconManager>
{
    public void Work(Node source, Reward reward)
    {
        var parent = HighCanvas.Ins.Flights;
        var amount = (reward.Type == RewardType.Coin ? "+" : "") + RewardSlot.AmountOf(reward);
        parent.Add(new FadingRewardIcon(parent.SpotAt(source.WorldPosition), RewardIcon.Of(reward), amount));
        if (reward.Type == RewardType.Coin) CurrencyManager.Ins.SetOut(reward.Amount);
        if (reward.Type == RewardType.UnlimitedLives) CurrencyManager.Ins.BeginInfinityHeart(reward.Amount);
        HighCanvas.Ins.LoadHeart();
    }
}
