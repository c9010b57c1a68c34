/*
 * Draws the weekly and monthly boards, and home after a climb or the end of a week. Start sets the
 * clock to Friday, March 13, 2026, and dresses the player. Pages with a score add it before they
 * move the clock, so that it counts for the week that is then over, and show the board or home
 * last. Buttons and lists are found by type, width or position, so a change in a screen's layout
 * can make a page tap something else.
 */
namespace Marrowick.Gallery;

/// <summary>The leaderboards of week and month, and the card of a player.</summary>
static class RankingPages
{
    [Page("week", 30, "")]
    [Page("week-scrolled", 64, "scroll")]
    [Page("week-end", 64, "end")]
    [Page("week-last", 0, "end")]
    [Page("week-first", 90, "")]
    [Page("week-prize", 64, "chest")]
    [Page("week-card", 30, "card")]
    [Page("week-rules", 30, "rules")]
    [Page("week-over", 90, "over")]
    [Page("week-over-tall", 30, "over", Height = 2340)]
    [Page("week-won", 190, "over")]
    [Page("week-paid", 190, "paid")]
    static void Week(World world, int score, string shown)
    {
        Start(world, 23);
        FakeLeadeboardManager.Ins.AddScore(score);
        // Goes from Friday to the Monday after, so the score just added belongs to a week that has
        // ended.
        if (shown is "over" or "paid") world.Clock.Set(new DateTime(2026, 3, 16, 10, 0, 0, DateTimeKind.Local));
        MarketManager.Ins.ChangeTab(TabPage.Rank);
        world.Run(1.5f);
        var page = UIManager.Ins.GetUI<RankUI>();
        if (shown == "card") world.Tap(page.All<BoardStand>().First(stand => stand.Active));
        if (shown == "chest") world.Tap(page.All<BoardRow>().First(row => row.Active).All<BaseButton>().Last());
        // The button is recognised by its width of 108, so a change of that size in the screen
        // breaks this page.
        if (shown == "rules") world.Tap(page.All<SlabButton>().First(button => button.Active && button.Width == 108));
        if (shown == "paid") world.Tap(page.Find<WeekBoard>()!.Find<TextButton>()!);
        if (shown is "scroll" or "end") page.Find<ScrollView>()!.Offset = shown == "end" ? 9000 : 900;
        // The prize opens in its own time, so this page waits for it instead of running a fixed
        // second.
        if (shown == "paid") world.RunToPrize();
        else world.Run(1);
    }

    [Page("week-over-at-home")]
    static void Over(World world)
    {
        Start(world, 23);
        FakeLeadeboardManager.Ins.AddScore(190);
        // Four days on is Tuesday, March 17, in the week after the score.
        world.Clock.Set(world.Clock.Now.AddDays(4));
        UIManager.Ins.OpenUI<WeekEndUI>();
        world.Run(1.5f);
    }

    [Page("ranking", 0, 0)]
    [Page("ranking-tall", 0, 0, Height = 2340)]
    [Page("ranking-scrolled", 0, 1500)]
    [Page("ranking-end", 0, 20000)]
    [Page("ranking-country", 1, 0)]
    [Page("ranking-country-end", 1, 20000)]
    [Page("ranking-masters", 2, 0)]
    static void Month(World world, int scope, int scroll)
    {
        Start(world, 300);
        LeaderboardManager.Ins.AddScore(120);
        MarketManager.Ins.ChangeTab(TabPage.Rank);
        world.Run(.5f);
        var page = UIManager.Ins.GetUI<RankUI>();
        // The last button of the pair leads to the month; only then can the ChoiceBar be tapped,
        // where scope picks a button counted from 0.
        world.Tap(page.Find<TabPair>()!.All<BaseButton>().Last());
        world.Run(1);
        world.Tap(page.Find<ChoiceBar>()!.All<BaseButton>().ElementAt(scope));
        world.Run(1.5f);
        page.Find<MonthBoard>()!.Find<ScrollView>()!.Offset = scroll;
        world.Run(.5f);
    }

    [Page("home-climbed", 0)]
    [Page("home-week-over", 4)]
    static void Climbed(World world, int days)
    {
        Start(world, 40);
        FakeLeadeboardManager.Ins.AddScore(60);
        // With 0 days the climb is shown within the same week, with 4 the week is already over.
        world.Clock.Set(world.Clock.Now.AddDays(days));
        UIManager.Ins.GetUI<HomeUI>().Show([]);
        world.Run(.5f);
    }

    [Page("week-locked", false, 0)]
    [Page("week-off", true, 0)]
    [Page("week-off-month", true, 1)]
    static void Locked(World world, bool isOff, int tab)
    {
        Start(world, isOff ? 40 : 8);
        // Must be set before the tab opens. At level 40 the board is off because its unlock level
        // is Never, while the page without this runs at level 8.
        if (isOff) FakeLeadeboardManager.Ins.Config.LevelUnlock = EventConfig.Never;
        MarketManager.Ins.ChangeTab(TabPage.Rank);
        world.Run(1);
        if (isOff) world.Tap(UIManager.Ins.GetUI<RankUI>().Find<TabPair>()!.All<BaseButton>().ElementAt(tab));
        world.Run(1);
    }

    static void Start(World world, int level)
    {
        world.Clock.Set(new DateTime(2026, 3, 13, 10, 0, 0, DateTimeKind.Local));
        App.StartAtHome(world, level);
        world.Run(1.5f);
        UserProfileManager.Ins.GrantToken("Token1");
        UserProfileManager.Ins.Wear("Robin", "Avatar1", "Frame2", "Token1");
    }
}
