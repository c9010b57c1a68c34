/*
 * Draws the profile, its editor, the change of name and a newly earned frame. Start opens home at
 * a level, supplies two saved values and dresses the player, so each page begins with the same
 * figure. The pages then open a screen and some tap through it, with a run between taps to let the
 * screen follow.
 */
namespace Marrowick.Gallery;

/// <summary>The player's profile, what can be changed in it, and a new frame.</summary>
static class ProfilePages
{
    [Page("profile", "", 0)]
    [Page("profile-tall", "", 0, Height = 2340)]
    [Page("profile-fact", "tile", 0)]
    [Page("profile-edit", "edit", 0)]
    [Page("profile-frames", "edit", 1)]
    [Page("profile-badges", "edit", 2)]
    static void Profile(World world, string shown, int tab)
    {
        Start(world, 23);
        var screen = UIManager.Ins.OpenUI<UserProfile>();
        world.Run(.6f);
        if (shown == "tile") world.Tap(screen.All<FactTile>().First());
        if (shown == "edit")
        {
            world.Tap(screen.Find<TextButton>()!);
            world.Run(.5f);
            // Tabs are told from other buttons by their look, SheetTab, and counted from 0. The
            // run after this tap matters, since the next search takes only icons that are active
            // by then.
            world.Tap(screen.All<BaseButton>().Where(button => button.Face?.Look is SheetTab).ElementAt(tab));
            world.Run(.2f);
            world.Tap(screen.All<ProfileIcon>().Where(icon => icon.Active).ElementAt(1));
            world.Run(.4f);
            // Also taps the last locked icon among the active ones; a tab without any is drawn as
            // it is.
            if (screen.All<ProfileIcon>().LastOrDefault(icon => icon.Active && icon.IsLocked) is { } locked) world.Tap(locked);
        }
        world.Run(.5f);
    }

    [Page("profile-golden")]
    static void Golden(World world)
    {
        Start(world, 40);
        SeasonPassManager.Ins.ActivatePremiumPass();
        UIManager.Ins.OpenUI<UserProfile>();
        world.Run(2.65f);
    }

    [Page("new-frame", 2f)]
    [Page("new-frame-worn", 2.6f)]
    static void NewFrame(World world, float seconds)
    {
        Start(world, 30);
        UserProfileManager.Ins.EarnFrame("Frame7");
        var screen = UIManager.Ins.OpenUI<NewFrameUI>();
        world.Run(2);
        // The seconds count from the opening, and 2 have already passed: 2.6 taps the button and
        // leaves 0.6 to run.
        if (seconds <= 2) return;
        world.Tap(screen.Find<TextButton>()!);
        world.Run(seconds - 2);
    }

    [Page("profile-name")]
    static void Name(World world)
    {
        Start(world, 23);
        UIManager.Ins.OpenUI<UserNameChangeUI>();
        world.Run(.6f);
    }

    static void Start(World world, int level)
    {
        App.StartAtHome(world, level, () =>
        {
            CloudSaveManager.Ins.SaveData("ProfileNumberFirtTryWin", 148);
            CloudSaveManager.Ins.SaveData("ProfilePropellerMaxStreak", 31);
        });
        world.Run(1.5f);
        UserProfileManager.Ins.GrantToken("Token1");
        UserProfileManager.Ins.Wear("Robin", "Avatar1", "Frame2", "Token1");
    }
}
