/*
 * Shows the season pass on its way, bought, explained and over. Each page begins with Start, which
 * sets the month, opens home, buys the pass if asked and adds resource. The page then changes the
 * manager or the clock where needed, opens a screen and runs to the moment to be drawn. Taps aim
 * at what an earlier run has brought up, so shortening a run can leave a tap without its target.
 */
namespace Marrowick.Gallery;

/// <summary>The season pass: lessons, progress, offers, and its end.</summary>
static class PassPages
{
    static SeasonPassManager Pass => SeasonPassManager.Ins;

    [Page("pass", 7, 60, false)]
    [Page("pass-new", 12, 0, false)]
    [Page("pass-bought", 6, 90, true)]
    [Page("pass-end", 10, 400, true)]
    static void Steps(World world, int month, int resource, bool isBought)
    {
        Start(world, month, resource, isBought);
        // Asks for the free prizes of tiers 0 to 7 whether or not the resource reaches them; the
        // results aren't looked at.
        for (var tier = 0; tier < 8; tier++) Pass.ClaimReward(tier, SeasonPassType.Free);
        UIManager.Ins.OpenUI<SeasonPassUI>();
        world.Run(3.5f);
    }

    [Page("pass-locked", 12)]
    [Page("pass-premium", 13)]
    [Page("pass-chest", 1)]
    [Page("pass-pack", 27)]
    [Page("pass-wild", 30)]
    static void Bubble(World world, int prize)
    {
        Start(world, 5, 20, false);
        var screen = UIManager.Ins.OpenUI<SeasonPassUI>();
        world.Run(3);
        // A prize far down the list can lie outside the view, so it is scrolled to and given a
        // tenth of a second before the tap.
        screen.Find<ScrollView>()!.ScrollTo(screen.All<SeasonPassContainer>().ElementAt(prize), 0);
        world.Run(.1f);
        world.Tap(screen.All<SeasonPassContainer>().ElementAt(prize));
        world.Run(.7f);
    }

    [Page("pass-box")]
    static void Box(World world)
    {
        Start(world, 9, 407, true);
        var screen = UIManager.Ins.OpenUI<SeasonPassUI>();
        world.Run(3);
        world.Tap(screen.Find<SeasonPassBonusBoxContainer>()!);
        world.Run(.7f);
    }

    [Page("pass-rules")]
    static void Rules(World world)
    {
        Start(world, 4, 0, false);
        UIManager.Ins.OpenUI<SeasonPassUI>().Explain();
        world.Run(2.2f);
    }

    [Page("pass-lesson-1", 0)]
    [Page("pass-lesson-2", 1)]
    [Page("pass-lesson-3", 2)]
    static void Lesson(World world, int taps)
    {
        Start(world, 4, 0, false);
        // Program marks this lesson as seen in each new world; the mark has to go before the
        // lesson can show.
        world.Prefs.Delete("SeasonPass_HasSeenTutorial");
        HomeUI.Only = ["way to the season pass"];
        UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
        world.Run(3);
        // Each Enter moves the lesson on: 0 taps draw the first picture, 2 taps the third.
        for (; taps > 0; taps--)
        {
            world.Keys.PressEnter();
            world.Run(3);
        }
    }

    [Page("pass-offer", 7)]
    [Page("pass-offer-december", 12)]
    static void Offer(World world, int month)
    {
        Start(world, month, 20, false);
        world.Get<Services>().Store.Open();
        UIManager.Ins.OpenUI<SeasonPassPopupUI>();
        world.Run(2);
    }

    [Page("pass-active")]
    static void Active(World world)
    {
        Start(world, 7, 20, true);
        UIManager.Ins.OpenUI<SeasonPassPremiumPurchaseDoneUI>();
        world.Run(1);
    }

    [Page("pass-prize")]
    static void Prize(World world)
    {
        Start(world, 7, 150, true);
        UIManager.Ins.OpenUI<SeasonPassUI>();
        world.Run(3);
        world.Tap(UIManager.Ins.GetUI<SeasonPassUI>().All<SeasonPassContainer>().Last());
        world.RunToPrize();
    }

    [Page("pass-over", false)]
    [Page("pass-over-prizes", true)]
    static void Over(World world, bool goesOn)
    {
        Start(world, 7, 150, true);
        // July's pass is filled first, then the clock jumps to August 2, so that the refresh finds
        // it expired before the end is shown.
        world.Clock.Set(new DateTime(2026, 8, 2, 10, 0, 0, DateTimeKind.Local));
        Pass.RefreshEventIfExpired();
        SeasonPassEndUI.ShowEnd();
        world.Run(1);
        if (!goesOn) return;
        world.Tap(UIManager.Ins.GetUI<SeasonPassEndUI>().Find<TextButton>()!);
        world.RunToPrize();
        world.Run(1);
    }

    [Page("pass-next", false)]
    [Page("pass-next-after-bought", true)]
    static void Next(World world, bool hadPass)
    {
        Start(world, 7, 0, hadPass);
        world.Clock.Set(new DateTime(2026, 8, 2, 10, 0, 0, DateTimeKind.Local));
        Pass.RefreshEventIfExpired();
        // Comes after the refresh, which deals with July's pass, and before the start screen of
        // the next one opens.
        Pass.OnContinueNextEvent();
        UIManager.Ins.OpenUI<SeasonPassStartUI>();
        world.Run(1);
    }

    [Page("pass-coins-fly", .5f)]
    [Page("pass-coins-land", .95f)]
    static void Coins(World world, float seconds)
    {
        Start(world, 3, 10, false);
        EventManager.Trigger(new OnCompleteLevel(3) { Type = TypeLevel.SupperHard });
        // Marks the present card streak as seen before the reward sequence starts, so that it
        // isn't news there.
        CardStreakManager.Ins.Seen = CardStreakManager.Ins.Now;
        UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
        world.Run(seconds);
    }

    static void Start(World world, int month, int resource, bool isBought)
    {
        world.Clock.Set(new DateTime(2026, month, 18, 18, 0, 0, DateTimeKind.Local));
        App.StartAtHome(world, 40);
        world.Run(.6f);
        if (isBought) Pass.ActivatePremiumPass();
        Pass.AddResource(resource);
        // Leaves up to 20 of the resource unseen, as a gain still to be shown: 60 gives 40 seen,
        // while 10 gives 0, since the value is kept from falling below zero.
        Pass.SeenResource = Math.Max(0, resource - 20);
    }
}
