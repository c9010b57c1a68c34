/*
 * Shows the holiday party from invitation to summary, at home and in a level. Both ways in, Start
 * and InLevel, set the clock to an evening of the party. From there the pages claim milestones on
 * the manager, open a screen or play a notice, and run to the moment to be drawn.
 */
namespace Marrowick.Gallery;

/// <summary>The holiday party.</summary>
static class PartyPages
{
    static HolidayPartyManager Party => HolidayPartyManager.Ins;

    [Page("party", 165, 1.5f)]
    [Page("party-present", 107, 1.6f)]
    [Page("party-done", 1600, 1.5f)]
    static void Square(World world, int topics, float seconds)
    {
        Start(world, topics);
        // Claims milestones until null says that none is left. With 107 topics they stay
        // unclaimed, which leaves a present for this picture and for Prize.
        while (topics != 107 && Party.ClaimMilestoneLogic() != null) { }
        UIManager.Ins.OpenUI<HolidayPartyUI>();
        world.Run(seconds);
    }

    [Page("party-prize")]
    static void Prize(World world)
    {
        // Relies on the 107 that Square leaves unclaimed; RunToPrize then waits for the prize
        // screen and throws if none opens.
        Square(world, 107, 0);
        world.RunToPrize();
    }

    [Page("party-home")]
    static void Home(World world)
    {
        Start(world, 10);
        world.Keys.PressBack();
        world.Run(1);
    }

    [Page("party-invitation")]
    static void Invitation(World world)
    {
        Start(world, 0);
        UIManager.Ins.OpenUI<HolidayPartyIntroUI>();
        world.Run(1);
    }

    [Page("party-over")]
    static void Over(World world)
    {
        Start(world, 500);
        while (Party.ClaimMilestoneLogic() != null) { }
        UIManager.Ins.OpenUI<HolidayPartyEndSummaryUI>();
        world.Run(1);
    }

    [Page("party-points")]
    static void Points(World world)
    {
        InLevel(world);
        HolidayPartyScoreNotice.PlayAt(new Vector2(-250, 300));
        world.Run(.6f);
    }

    [Page("party-warning")]
    static void Warning(World world)
    {
        InLevel(world);
        var screen = UIManager.Ins.OpenUI<OutOfMoveUI>();
        screen.Configure();
        world.Run(.6f);
        world.Tap(screen.Find<PopupFrame>()!.CloseButton);
        world.Run(1.6f);
    }

    static void InLevel(World world)
    {
        HudPages.InLevel(world, number: 30);
        SetEvening(world);
        GamePlayManager.Ins.Counts.NumberTopic -= 3;
    }

    /// <summary>Sets the clock to an evening in the second week of this year's party.</summary>
    public static void SetEvening(World world) =>
        world.Clock.Set(DateTime.SpecifyKind(EventConfig.Read<HolidayPartyDataConfig>("holiday-party.json").EventStartUtc.Date.AddDays(8).AddHours(19), DateTimeKind.Local));

    static void Start(World world, int topics)
    {
        // The clock comes first, so that the game starts with the party under way. The topics
        // arrive through a single completed level, even when there are 1600 of them.
        SetEvening(world);
        App.StartAtHome(world, 30);
        world.Run(.6f);
        EventManager.Trigger(new OnCompleteLevel(topics));
        world.Run(1.1f);
    }
}
