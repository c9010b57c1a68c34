/*
 * Says what the weekly leaderboard is set up with and checks it. Settle passes the token names
 * through KeepKnown; Mistake returns the first problem as text, or null.
 */
namespace Marrowick;

/// <summary>Configuration of the weekly leaderboard: its simulated players, and what the first three win.</summary>
public sealed class FakeLeaderboardDataConfig : EventConfig
{
    public List<string> BotAllowedTokenNames = [];
    public List<FakeUserData> AllFakeUserData = [];
    public List<FakeLeaderboardRewardData> FakeLeaderboardRewards = [];

    protected internal override void Settle(Action<string> complain) =>
        KeepKnown(BotAllowedTokenNames, UserPofileData.Shipped.IsToken, "token", complain);

    protected internal override string? Mistake()
    {
        // Saved entries are found again by UserId, which also seeds points and names.
        if (AllFakeUserData.DistinctBy(bot => bot.UserId).Count() < AllFakeUserData.Count)
            return "AllFakeUserData: each needs a UserId of its own";
        // PointsOf divides by MinutePerUpdateScore, so 0 would throw there.
        if (AllFakeUserData.Find(bot => bot.UserId == "" || bot.MinutePerUpdateScore < 1 || bot.PercentWinRate is < 0 or > 100) is { } bot)
            return $"AllFakeUserData, \"{bot.UserId}\": needs a UserId, a MinutePerUpdateScore above 0 and a PercentWinRate from 0 to 100";
        // An empty prize list passes.
        return FakeLeaderboardRewards.TrueForAll(row => IsPrize(row.rewards)) ? null
            : "FakeLeaderboardRewards: each needs rewards, each with an Amount above 0";
    }
}
