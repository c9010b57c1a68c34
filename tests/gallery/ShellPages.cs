/*
 * Draws loading, the logo, home in several states and the popups opened from it. Most pages begin
 * with AtHome, then change something or open a screen, and run the world to the moment to be
 * drawn. Other page classes call AtHome too, so a new level or waiting time there changes their
 * pictures as well.
 */
namespace Marrowick.Gallery;

/// <summary>Start-up, home, and the popups that open there.</summary>
static class ShellPages
{
    [Page("loading")]
    static void Loading(World world)
    {
        App.Start(world);
        // Set before the world runs, so the whole 2.5 seconds of loading pass with local time.
        world.Get<NetworkTime>().IsLocal = true;
        world.Run(2.5f);
    }

    [Page("logo-1", .4f)]
    [Page("logo-2", .8f)]
    [Page("logo-3", .95f)]
    [Page("logo-4", 1.7f)]
    static void LogoAt(World world, float seconds)
    {
        var logo = world.Root.Add(new LogoAnimation());
        // The game is not started here: the world holds only the logo and the audio node, and both
        // are in place before the animation begins.
        world.Root.Add(new AudioControler());
        logo.ActiveAnimation();
        world.Run(seconds);
    }

    [Page("home")]
    static void Home(World world) => AtHome(world);

    [Page("home-early")]
    static void Early(World world)
    {
        // Starts at level 10 rather than the 23 of AtHome, so home is drawn for a player who is
        // less far on.
        App.StartAtHome(world, 10);
        world.Run(.6f);
    }

    [Page("home-few-hearts")]
    static void FewHearts(World world)
    {
        AtHome(world);
        // Hearts and coins change while home is already showing, which leaves it 1.2 seconds to
        // follow them.
        CurrencyManager.Ins.LoseHeart(3);
        CurrencyManager.Ins.Coin = 12450;
        world.Run(1.2f);
    }

    [Page("settings")]
    static void Settings(World world)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<SettingUI>();
        world.Run(1);
    }

    [Page("language")]
    static void Languages(World world)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<LanguageSettingUI>();
        world.Run(.5f);
    }

    [Page("contact")]
    static void Contact(World world)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<ContactUI>();
        world.Run(1);
    }

    [Page("terms")]
    static void Terms(World world)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<SettingUI>();
        // Opened after the settings, which this page does not close first.
        UIManager.Ins.OpenUI<TermsUI>();
        world.Run(2);
    }

    [Page("privacy")]
    static void Privacy(World world)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<SettingUI>();
        UIManager.Ins.OpenUI<PrivacyUI>();
        world.Run(2);
    }

    [Page("lesson-again")]
    static void LessonAgain(World world)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<TutorialAgainUI>();
        world.Run(1);
    }

    [Page("notice")]
    static void Hint(World world)
    {
        AtHome(world);
        GamePlayManager.Ins.EventStartGame();
        // Gives the level six seconds to get going. The board notice and the toast are then raised
        // together, so that one picture holds both.
        world.Run(6);
        EventManager.Trigger(new OnBoardNotice(Texts.Get("NotiGamePlay3")));
        Toast.Say("NotiSysterm_Not_Enought_Coin");
        world.Run(.6f);
    }

    [Page("gift-code")]
    static void GiftCode(World world)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<RedeemInputUI>();
        world.Run(1);
    }

    [Page("redeem-reward")]
    static void Reward(World world) => Redeem(world, new DataBaseRedeemCode { Coin = 500, Booster2 = 3 });

    [Page("redeem-reward-level")]
    static void WholeReward(World world) =>
        Redeem(world, new DataBaseRedeemCode
        {
            IndexLevel = 41, Coin = 12500, UnlimitedHeart = 7200, Booster1 = 1, Booster2 = 2, Booster3 = 3, Booster4 = 10,
        });

    /// <summary>
    /// The popup gets its reward before the world runs again, so it is never drawn without one. The
    /// callback is empty, so nothing follows when the popup calls it.
    /// </summary>
    static void Redeem(World world, DataBaseRedeemCode reward)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<RedeemRewardUI>().Configure(reward, () => { });
        world.Run(1.6f);
    }

    [Page("coins-fly")]
    static void Coins(World world)
    {
        AtHome(world);
        // Fly takes what Grant returns, so the 120 coins are granted before they are seen flying.
        Rewards.Fly(Rewards.Grant([new(RewardType.Coin, 120)], "gallery"));
        Toast.Say("NotiSysterm_Saved_Successfully");
        world.Run(.75f);
    }

    [Page("transition-1", .22f)]
    [Page("transition-2", .38f)]
    [Page("transition-3", .62f)]
    static void Transition(World world, float seconds)
    {
        AtHome(world);
        HighCanvas.Ins.GameTransitionEvent(null);
        // AtHome has used up its own time before the transition begins, so these seconds count
        // from the start of the transition.
        world.Run(seconds);
    }

    /// <summary>
    /// Level and waiting time are shared by the pages that call this; a page that needs another
    /// level calls App.StartAtHome itself, as Early does.
    /// </summary>
    internal static void AtHome(World world)
    {
        App.StartAtHome(world, 23);
        world.Run(.6f);
    }
}
