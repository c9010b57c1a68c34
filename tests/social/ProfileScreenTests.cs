/*
 * Plays through the profile screens and the screen for a newly won frame with simulated taps,
 * typing and the back key. Each test starts a world of its own, acts, and lets the world run for a
 * moment before it looks, since screens react only as game time passes. Some checks read the
 * screens, others what UserProfileManager holds afterwards. The later tests are about when a new
 * frame is shown: once, one after the other, and only when the player is at home.
 */
namespace Marrowick.Tests;

public class ProfileScreenTests
{
    /// <summary>
    /// Looked up at each use, because a static field would outlive the world of one test.
    /// </summary>
    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    static T Screen<T>() where T : UICanvas, new() => UIManager.Ins.GetUI<T>();

    [Fact]
    public void TheFirstVisitAsksForANameAndLeadsToTheProfile()
    {
        var world = Start(23);
        world.Pointer.Press(Home.Profile.WorldMiddle); // within one frame, as touchpads do
        world.Pointer.Release();
        world.Run(.5f);
        var name = Screen<UserNameChangeUI>().Find<TextInput>()!;
        Assert.True(name.Focused);
        var save = Screen<UserNameChangeUI>().Find<TextButton>()!;
        // Blanks don't count as a name: the screen must stay open, and the field must end up
        // empty.
        world.Keys.Typing!.Type("  ");
        world.Tap(save); // no name yet
        world.Run(.5f);
        Assert.Equal((true, ""), (save.Active, name.Text));
        world.Tap(save.WorldMiddle + new Vector2(0, -140)); // beside everything
        // Neither the tap outside nor Enter without a name may end the question, or the typing
        // that follows would have no field to go to.
        world.Keys.Typing!.Edit(EditKey.Enter, false);
        world.Run(.5f);
        // The blanks around the name must be gone when the profile shows it.
        world.Keys.Typing!.Type(" Robin ");
        world.Tap(save);
        world.Run(.5f);
        Assert.True(Screen<UserProfile>().Active);
        Assert.Contains(Screen<UserProfile>().All<Label>(), label => label is { Active: true, Text: "Robin" });
    }

    /// <summary>Escape must close a screen that only asks for the name, but in the profile it must only end the typing.</summary>
    [Fact]
    public void OneEscapeLeavesTheQuestionForAName()
    {
        var world = Start(23);
        // Opens the editor inside the profile, where the name field is only a part of a larger
        // screen.
        UIManager.Ins.OpenUI<UserProfile>().Find<ProfileFacts>()!.Change.Click();
        world.Run(.5f);
        var name = Screen<UserProfile>().Find<TextInput>()!;
        name.Focus();
        Escape();
        Assert.Equal((true, false), (name.Active, name.Focused));

        UIManager.Ins.OpenUI<UserNameChangeUI>();
        Escape();
        Assert.False(Screen<UserNameChangeUI>().Active);

        void Escape()
        {
            world.Run(.5f);
            world.Keys.PressBack();
            world.Run(.5f);
        }
    }

    [Fact]
    public void ChoicesAreTriedOnAndWornWhenTheyAreSaved()
    {
        var world = Start(23);
        UserProfileManager.Ins.Rename("Robin");
        world.Tap(Home.Profile);
        world.Run(.5f);
        var screen = Screen<UserProfile>();
        var own = screen.Find<ProfileFacts>()!.Find<PlayerPicture>()!;
        Assert.Equal(UserProfileManager.Ins.Portrait, own.Face.Look);
        world.Tap(own); // a tap on the picture opens the editor, like the button
        world.Run(.5f);
        var editor = screen.Find<ProfileEditor>()!;
        var save = editor.Find<TextButton>()!;
        // Both must be false: nothing has changed yet, so there is nothing to save, and the editor
        // has taken the place of the facts.
        Assert.False(save.IsInteractable || screen.Find<ProfileFacts>()!.Active);
        Choose("Avatar3");
        Assert.True(save.IsInteractable);
        // Avatar1 is the one being worn, so choosing it again undoes the change and there is
        // nothing left to save.
        Choose("Avatar1");
        Assert.False(save.IsInteractable);
        // Still locked at level 23. The tap must bring up a bubble with the level, one more than
        // LevelOf returns.
        Choose("Avatar11");
        var level = $"{ProfileTests.LevelOf("Avatar11") + 1}";
        Assert.Contains(editor.All<Bubble>(), bubble => bubble.Active && bubble.Label.Text.Contains(level));
        Choose("Avatar2");
        // The preview joins the avatar that is tried on with the frame that is worn.
        Assert.Equal(UserPofileData.Shipped.PortraitOf("Avatar2", UserProfileManager.Ins.FrameName), editor.Find<PlayerPicture>()!.Face.Look);
        world.Tap(editor.Find<SlabButton>()!); // the pencil: what is typed takes the old name's place
        world.Keys.Typing!.Type("   ");
        // Until the save, Avatar2 exists only in the editor.
        Assert.Equal("Avatar1", UserProfileManager.Ins.AvatarName);
        world.Tap(save);
        world.Run(.5f);
        Assert.Equal(("Robin", "Avatar2"), (UserProfileManager.Ins.UserName, UserProfileManager.Ins.AvatarName));
        // After saving, the editor stays open with nothing left to save, and the blanks in the
        // name field have given way to the stored name.
        Assert.Equal((true, false, "Robin"), (editor.Active, save.IsInteractable, editor.Find<TextInput>()!.Text));

        void Choose(string item)
        {
            world.Tap(editor.All<ProfileIcon>().First(icon => icon.Item == item));
            world.Run(.3f);
        }
    }

    /// <summary>A tap must explain a number, something that is still to come, and how to get a frame.</summary>
    [Fact]
    public void ATapExplains()
    {
        var world = Start(23);
        var screen = UIManager.Ins.OpenUI<UserProfile>();
        world.Run(.5f);
        Assert.Equal(Texts.Get("Fact_FirstTry_Text"), Told(screen.Find<FactTile>()!));
        Assert.Equal(Texts.Get("ComingSoon"), Told(screen.All<FactTile>().Last()));
        var editor = screen.Find<ProfileEditor>()!;
        editor.SetActive(true);
        // The frames are on the second tab, which must be opened before one can be tapped.
        world.Tap(editor.All<BaseButton>().Where(static button => button.Face?.Look is SheetTab).ElementAt(1));
        Assert.Equal(Texts.Get("FrameUnlockPropellerStreak"), Told(editor.All<ProfileIcon>().First(static icon => icon.Item == "Frame7")));

        string Told(Rect place)
        {
            world.Tap(place);
            world.Run(.3f);
            // Takes the last active bubble, as one from an earlier tap may still be there.
            return screen.All<Bubble>().Last(static bubble => bubble.Active).Label.Text;
        }
    }

    [Fact]
    public void WhatIsWornOnAnotherDeviceShowsBesideWhatIsTriedOn()
    {
        Start(ProfileTests.LevelOf("Frame2"));
        var screen = UIManager.Ins.OpenUI<UserProfile>();
        Hear("ProfileUserName", "Robin");
        Assert.Contains(screen.All<Label>(), label => label is { Active: true, Text: "Robin" });

        var editor = screen.Find<ProfileEditor>()!;
        editor.SetActive(true);
        var (name, save) = (editor.Find<TextInput>()!, editor.Find<TextButton>()!);
        editor.All<ProfileIcon>().First(icon => icon.Item == "Avatar2").Click();
        name.Text = "Kim";
        // Arrives while Avatar2 and Kim are still unsaved. The save must then store the avatar
        // without putting the old frame back over Frame2.
        Hear("ProfileFrame", "Frame2");
        save.Click();
        // With nothing unsaved any more, the field must follow the other device and show Lou
        // instead of Kim.
        Hear("ProfileUserName", "Lou");
        Assert.Equal(("Avatar2", "Frame2", "Lou"), (UserProfileManager.Ins.AvatarName, UserProfileManager.Ins.FrameName, name.Text));

        // Imitates a value that comes in by sync: it is stored first, then applied to the running
        // game.
        static void Hear(string key, string value)
        {
            CloudSaveManager.Ins.SaveData(key, value);
            CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        }
    }

    [Theory]
    [InlineData(true, "Frame2")]
    [InlineData(false, "Frame1")]
    public void AWonFrameShowsOnceAtHomeAndCanBeWorn(bool isWorn, string frame)
    {
        // One level short of the frame, so that the single win below earns it.
        var game = new EventGame(ProfileTests.LevelOf("Frame2") - 1, "2026-03-02 10:00");
        HomeUI.Only = ["new frame"];
        game.World.Run(1);
        game.Play("W");
        for (var visit = 0; visit < 2; visit++)
        {
            Home.RewardAnimationSequence();
            // Gives the screen up to 20 seconds, and presses back to clear away whatever else is
            // open. The state is checked again after the second has passed, or the key could close
            // the very screen that is awaited. On the second visit all 20 rounds must pass without
            // it.
            for (var i = 0; i < 20 && !Screen<NewFrameUI>().Active; i++)
            {
                game.World.Run(1);
                if (!Screen<NewFrameUI>().Active) game.World.Keys.PressBack();
            }
            Assert.Equal(visit == 0, Screen<NewFrameUI>().Active);
            game.World.Run(2);
            if (isWorn && visit == 0) game.World.Tap(Screen<NewFrameUI>().Find<TextButton>()!);
            game.World.Keys.PressBack(); // the back key must not stop the flight
            game.World.Run(2);
            Assert.False(Screen<NewFrameUI>().Active || GameManager.Ins.IsBlocked);
        }
        Assert.Equal(frame, UserProfileManager.Ins.FrameName);
    }

    [Theory]
    [InlineData(true, "Frame8")]
    [InlineData(false, "Frame1")]
    public void TwoFramesOfOneWinFollowEachOther(bool areWorn, string frame)
    {
        var game = new EventGame(ProfileTests.LevelOf("Frame2") - 1, "2026-03-02 10:00");
        HomeUI.Only = ["new frame"];
        game.World.Run(1);
        game.Play("W");
        // Now two frames wait: Frame2 from the win and Frame8 from here.
        UserProfileManager.Ins.EarnFrame("Frame8");
        Home.RewardAnimationSequence();
        game.World.Run(8);
        for (var left = 1; left >= 0; left--)
        {
            // The frame on screen no longer counts as waiting, so the count is 1 with the first
            // and 0 with the second.
            Assert.Equal((true, left), (Screen<NewFrameUI>().IsHere, UserProfileManager.Ins.NewFrames.Count));
            if (areWorn) game.World.Tap(Screen<NewFrameUI>().Find<TextButton>()!);
            else game.World.Keys.PressBack();
            game.World.Run(3);
        }
        Assert.False(Screen<NewFrameUI>().Active || GameManager.Ins.IsBlocked);
        // Whoever puts on both ends with Frame8, the later one; whoever presses back keeps Frame1.
        Assert.Equal(frame, UserProfileManager.Ins.FrameName);
    }

    [Fact]
    public void TheFrameOfTheSeasonPassShowsOnceThePlayerIsBackAtHome()
    {
        var world = Start(30);
        var shop = UIManager.Ins.OpenUI<SettingUI>();
        SeasonPassManager.Ins.ActivatePremiumPass();
        EventManager.Trigger(new OnIAPPurchase(SeasonPassManager.Product));
        // Two seconds are enough for the frame to appear if the open settings didn't hold it back.
        world.Run(2);
        Assert.False(Screen<NewFrameUI>().Active);
        shop.Close(0);
        world.Run(4);
        Assert.True(Screen<NewFrameUI>().Active);
    }

    [Fact]
    public void WhoBuysTheSeasonPassInTheShopSeesItsFrameOnComingHome()
    {
        var world = Start(30);
        MarketManager.Ins.ChangeTabWithoutAnim(TabPage.Shop);
        SeasonPassManager.Ins.ActivatePremiumPass();
        SeasonPassPremiumPurchaseDoneUI.ShowBought();
        world.Run(1);
        // Closing the thanks for the purchase isn't enough, as the player is still on the shop's
        // tab. Only the change to the home tab may bring the frame.
        UIManager.Ins.CloseUI<SeasonPassPremiumPurchaseDoneUI>();
        world.Run(1);
        Assert.False(Screen<NewFrameUI>().Active);
        MarketManager.Ins.ChangeTabWithoutAnim(TabPage.Home);
        world.Run(4);
        Assert.True(Screen<NewFrameUI>().Active);
    }

    /// <summary>
    /// Begins on a fixed day, so that results don't depend on the date of the test run, and lets
    /// one second pass before the first tap.
    /// </summary>
    static World Start(int level)
    {
        var world = new EventGame(level, "2026-03-02 10:00").World;
        world.Run(1);
        return world;
    }
}
