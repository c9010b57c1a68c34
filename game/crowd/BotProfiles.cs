namespace Marrowick;

/// <summary>Makes up looks and statistics of simulated players from id and level, so that every device shows the same.</summary>
/// <param name="salt">Number that differs between leaderboards, so that the same id looks different on each.</param>
/// <param name="tokens">Names of the tokens that players may wear. If the list is empty, they may wear all.</param>
/// <param name="tokenLevel">Players above this level may get a token, with the chance tokenChance.</param>
public sealed class BotProfiles(int salt, List<string> tokens, int tokenLevel, float tokenChance)
{
    /// <summary>Fills in the looks and statistics that a player lacks.</summary>
    public void Complete(BotData bot)
    {
        var seed = BotSeed.Spread(BotSeed.Of(bot.UserId) ^ salt);
        var looks = new Xorshift(seed ^ 0x41A7A2);
        bot.AvatarName = Keep(bot.AvatarName, UserPofileData.Shipped.AvatarDatabase.ConvertAll(avatar => avatar.AvatarName), looks);
        bot.FrameName = Keep(bot.FrameName, UserPofileData.Shipped.FameDatabase.ConvertAll(frame => frame.FameName), looks);
        bot.HasZeltoPass |= bot.FrameName == UserProfileManager.ZeltoPassFameName; // only owners of the pass can wear this frame
        var lucky = new Xorshift(seed ^ 0x7F0E4E);
        var getsToken = bot.Level > tokenLevel && lucky.Value() < tokenChance;
        var allowed = tokens.Count > 0 ? tokens : UserPofileData.Shipped.UserTokenDatabase.ConvertAll(token => token.TokenName);
        bot.TokenName = getsToken || allowed.Contains(bot.TokenName) ? Keep(bot.TokenName, allowed, lucky) : "";
        bot.PropellerMaxStreak = Math.Clamp(bot.Level - 1 - SkyStreakManager.Ins.Config.LevelUnlock, 0, new Xorshift(seed).Int(3, 31));
        var shares = new Xorshift(seed);
        bot.FirstTryPercent = Keep(bot.FirstTryPercent, 65, 80, shares);
        bot.ZeltoPercent = Keep(bot.ZeltoPercent, 10, 20, shares);
        bot.ClimbingPercent = Keep(bot.ClimbingPercent, 5, 20, shares);
        bot.ZeltoRushPercent = Keep(bot.ZeltoRushPercent, 5, 20, shares);
        bot.AlbumPercent = Keep(bot.AlbumPercent, 2, 8, shares);
        Count(bot);
    }

    /// <summary>Returns this name if it is still known, otherwise a random known one.</summary>
    static string Keep(string name, List<string> known, Xorshift random) => known.Contains(name) ? name : random.Of(known) ?? "";

    static int Keep(int number, int least, int most, Xorshift random) =>
        number >= least && number <= most ? number : random.Int(least, most + 1);

    /// <summary>Sets a player's statistics according to their level. Events that open at a later level count 0.</summary>
    public static void Count(BotData bot)
    {
        bot.FirstTryWins = Share(bot.FirstTryPercent, 0);
        bot.ZeltoStreakWins = Math.Min(Share(bot.ZeltoPercent, 0), CardStreakManager.Ins.Ladder.Count);
        bot.ClimbingWins = Share(bot.ClimbingPercent, RaceStreakManager.Ins.FeatureUnlockLevel);
        bot.ZeltoRushWins = Share(bot.ZeltoRushPercent, ZeltoRushManager.Ins.Config.LevelUnlock);
        bot.AlbumComplete = Share(bot.AlbumPercent, CollectionManager.Ins.Config.MinLevel);

        int Share(int percent, int opensAfter) => bot.Level <= opensAfter ? 0 : (int)MathF.Round(bot.Level * percent / 100f);
    }
}
