/*
 * Checks which faces, frames and badges a player owns, may wear and is told about. Most tests
 * build an EventGame with a number of won levels, play a string of days and then read
 * UserProfileManager, while a few ask only the shipped content or a PlayerEntry. The manager is
 * reached as one static instance, so the game has to be built before a test touches the profile.
 */
namespace Marrowick.Tests;

public class ProfileTests
{
    static UserProfileManager Profile => UserProfileManager.Ins;

    static string New => string.Join(' ', Profile.NewFrames);

    /// <summary>Returns the number of won levels that bring this face or frame.</summary>
    internal static int LevelOf(string item) => UserPofileData.Shipped.AvatarDatabase.Find(row => row.AvatarName == item)?.LevelUnLock
        ?? UserPofileData.Shipped.FameDatabase.Single(row => row.FameName == item).LevelUnLock;

    /// <summary>
    /// levelsAfter is added to the level that brings the item: -1 starts one win short, so
    /// "Avatar5" is missing with no day played and owned after one W. The news lists frames alone,
    /// which is why a face that was just won leaves it empty.
    /// </summary>
    [Theory]
    [InlineData("Avatar5", -1, "", false, "")]
    [InlineData("Avatar5", -1, "W", true, "")]
    [InlineData("Frame1", 0, "", true, "")]
    [InlineData("Frame2", -1, "W R", true, "Frame2")]
    [InlineData("Frame2", 0, "", true, "")] // only a win is celebrated
    [InlineData("Fame3", -1, "W", true, "Fame3")]
    public void LevelsBringFacesAndFrames(string item, int levelsAfter, string days, bool isOwned, string news)
    {
        new EventGame(LevelOf(item) + levelsAfter, "2026-03-02 10:00").Play(days);
        Assert.Equal((isOwned, news), (UserProfileManager.Owns(item), New));
        Assert.True(UserProfileManager.Owns("Avatar1") && UserProfileManager.Owns("Frame1"));
    }

    [Fact]
    public void TheTopOfTheSkyStreakBringsItsFrameOnce()
    {
        var game = new EventGame(30, "2026-03-02 10:00", static () =>
        {
            SkyStreakTests.SetNumbers();
            SkyStreakManager.Ins.Config.LevelUnlock = 30;
        });
        game.Play(new string('W', 61));
        game.Play("R +8d R");
        // Single with a value counts only entries equal to it. Other frames that the 61 wins may
        // bring do no harm, while a second "Frame7" after the later days would fail.
        Assert.Single(Profile.NewFrames, "Frame7");
    }

    /// <summary>A frame may be missing after a mistake in the content.</summary>
    [Fact]
    public void AFrameThatIsNotThereIsNotCelebrated()
    {
        _ = new EventGame(30, "2026-03-02 10:00");
        Profile.EarnFrame("Frame99");
        Assert.Equal("", New);
    }

    /// <summary>Other players must see exactly what the player has chosen.</summary>
    [Fact]
    public void EachFaceFrameAndBadgeLooksAsTheContentSays()
    {
        var all = UserPofileData.Shipped;
        Assert.All(all.AvatarDatabase, row => Assert.Equal(row.Avatar, all.PortraitOf(row.AvatarName, "").Picture));
        Assert.All(all.FameDatabase, row => Assert.Equal(row.Fame, all.PortraitOf("", row.FameName).Frame));
        Assert.All(all.UserTokenDatabase, row => Assert.NotNull(all.BadgeOf(row.TokenName)));
        Assert.Null(all.BadgeOf(""));
    }

    /// <summary>The first four values are the name, avatar, frame and badge that are asked for, the last one what is worn then.</summary>
    [Theory]
    [InlineData(" Robin ", "Avatar3", "Frame2", "Token1", "Robin Avatar3 Frame2 Token1")]
    [InlineData("   ", "Avatar3", "Frame1", "", "Ada Avatar3 Frame1 ")]
    [InlineData("Robin", "Avatar9", "Frame8", "Token2", "Robin Avatar2 Frame2 Token1")] // locked looks can't be chosen
    [InlineData("0123456789012345678901234567890123456789", "Avatar2", "Frame2", "Token1", "01234567890123456789012345678901 Avatar2 Frame2 Token1")]
    [InlineData("012345678901234567890123456789🇩🇪", "Avatar2", "Frame2", "Token1", "012345678901234567890123456789 Avatar2 Frame2 Token1")]
    public void PlayersWearWhatTheyOwn(string name, string avatar, string frame, string token, string worn)
    {
        var game = new EventGame(LevelOf("Frame2"), "2026-03-02 10:00");
        Assert.Equal((true, "Token1"), (Profile.GrantToken("Token1"), Profile.TokenName));
        Assert.False(Profile.GrantToken("Token1"));
        Assert.True(Profile.GrantToken("Token3"));
        Assert.Equal("Token1", Profile.TokenName); // a badge is only worn at once by players who have none
        // Gives each part a known value, so that a choice refused by the next call shows up as one
        // of these.
        Profile.Wear("Ada", "Avatar2", "Frame2", "Token1");
        // Each part is judged on its own: "Robin" is taken even when the three looks beside it are
        // refused. Names are trimmed, blank ones ignored and long ones cut to 32 chars. The flag
        // takes 4 chars after 30 digits, so that cut would split it, and it is dropped as a whole.
        Profile.Wear(name, avatar, frame, token);
        game.Play("R");
        Assert.Equal(worn, $"{Profile.UserName} {Profile.AvatarName} {Profile.FrameName} {Profile.TokenName}");
    }

    /// <summary>
    /// The limit of 13 counts visible characters, so 13 foxes of two chars each stay whole. A
    /// longer name loses the digits at its end first, and "PlayerOfYears" then fits. A name of
    /// digits alone would have nothing left, so it keeps 12 of them and the ellipsis.
    /// </summary>
    [Theory]
    [InlineData("StormMaster", "StormMaster")]
    [InlineData("Wumbo of the North", "Wumbo of the…")]
    [InlineData("🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊", "🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊")]
    [InlineData("PlayerOfYears12345", "PlayerOfYears")]
    [InlineData("12345678901234567", "123456789012…")]
    public void LongNamesAreCutOnThePodium(string name, string shown) =>
        Assert.Equal(shown, new PlayerEntry { DisplayName = name }.ShortName(13));

    [Fact]
    public void TheNameIsAskedForOnce()
    {
        var game = new EventGame(23, "2026-03-02 10:00");
        Assert.Matches("^Player[0-9]{1,6}$", Profile.UserName);
        Assert.True(Profile.ShouldShowEditProfilePopup());
        game.Play("R");
        Assert.False(Profile.ShouldShowEditProfilePopup());
    }

    [Theory]
    [InlineData(true, "BP01", "Frame1")]
    [InlineData(false, "Frame2", "Frame2")] // a player without the pass keeps their frame
    public void ThePassLendsItsLooksForASeason(bool hasPass, string worn, string next)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        if (hasPass) SeasonPassManager.Ins.ActivatePremiumPass();
        Assert.Equal(hasPass ? "BP01" : "", New);
        Profile.EquipFrame(worn);
        // The 31 days alone take nothing away: a lent frame is still worn after them and goes only
        // when the player continues to the next event.
        game.Play("+31d R");
        Assert.Equal(worn, Profile.FrameName);
        SeasonPassManager.Ins.OnContinueNextEvent();
        Assert.Equal((next, false), (Profile.FrameName, UserProfileManager.Owns("BP01")));
    }

    [Fact]
    public void ThePassLendsItsLooksOnEachDevice()
    {
        var game = new EventGame(30, "2026-03-02 10:00");
        CloudSaveManager.Ins.SaveData("SeasonPass_HasPremium", true); // all that arrives from the device on which the pass was bought
        game.Play("R");
        Assert.Equal(("BP01", true), (New, UserProfileManager.Owns("BP01")));
    }

    [Fact]
    public void TheFrameOfTheRushComesWithARushThatWasWonElsewhere()
    {
        var game = new EventGame(30, "2026-03-02 10:00");
        CloudSaveManager.Ins.SaveData("KEY_JSON_DATA_ZELTO_RUSH", JsonText.Write(new DataZeltoRush { DataConfigState3 = new() { NumberWinStage3 = 1 } }));
        game.Play("R");
        // Ownership follows from the saved win of stage 3, yet the frame is not news, unlike the
        // one of the pass.
        Assert.Equal(("", true), (New, UserProfileManager.Owns("Frame8")));
    }

    [Fact]
    public void AnotherAccountHasAProfileOfItsOwn()
    {
        new EventGame(60, "2026-03-02 10:00").Play("W");
        Profile.Wear("Robin", "Avatar5", "Fame3", "");
        CloudSaveManager.Ins.DeleteAllKeyPrefs();
        LevelManager.Ins.IndexLevel = 0;
        // Load comes last, when the saves are empty and the level is 0. Fame3 comes with won
        // levels, so the level has to be reset as well.
        Profile.Load();
        Assert.Equal(("Avatar1", "Frame1", false), (Profile.AvatarName, Profile.FrameName, UserProfileManager.Owns("Fame3")));
        Assert.StartsWith("Player", Profile.UserName);
    }
}
