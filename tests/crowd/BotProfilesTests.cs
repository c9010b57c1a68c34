namespace Marrowick.Tests;

public class BotProfilesTests
{
    /// <summary>The profile of a simulated player must not show wins in albums, climb or rush before these have opened for them.</summary>
    [Fact]
    public void NobodyHasWonInWhatOpensLater()
    {
        _ = new EventGame(EventGame.AllOpen, "2026-03-11 10:00");
        (int Wins, Func<BotData, int> Count)[] features =
        [
            (CollectionManager.Ins.Config.MinLevel, static bot => bot.AlbumComplete),
            (RaceStreakManager.Ins.Config.LevelUnlock, static bot => bot.ClimbingWins),
            (ZeltoRushManager.Ins.Config.LevelUnlock, static bot => bot.ZeltoRushWins),
        ];
        Assert.All(features, static feature =>
        {
            var bot = new BotData { Level = feature.Wins, AlbumPercent = 20, ClimbingPercent = 20, ZeltoRushPercent = 20 };
            BotProfiles.Count(bot);
            Assert.Equal(0, feature.Count(bot));
            bot.Level++;
            BotProfiles.Count(bot);
            Assert.True(feature.Count(bot) > 0);
        });
    }
}
