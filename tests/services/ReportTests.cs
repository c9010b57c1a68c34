/*
 * Runs the game in a world without a window and checks what it reports to analytics, attribution,
 * social, ad and reminder services. The fakes for the first three write into one shared list of
 * lines, so a test compares content and also order across services. A test usually calls Start
 * first, which installs the fakes and initializes Firebase, then drives the game's managers and
 * compares the log. Reminders and web requests are recorded apart, in the fakes that stand for
 * them.
 */
namespace Marrowick.Tests;

/// <summary>Tests what leaves the game: events, the campaign, revenue and reminders.</summary>
public class ReportTests
{
    /// <summary>
    /// Writes an event as its name and then its values, parted by spaces. The names of the
    /// parameters are dropped, so the tests notice a changed value or order but not a renamed
    /// parameter.
    /// </summary>
    internal sealed class Analytics(List<string> log) : IAnalytics
    {
        public void Log(string name, IReadOnlyList<(string Name, object Value)> parameters) =>
            log.Add(string.Join(' ', parameters.Select(parameter => Show(parameter.Value)).Prepend(name)));

        /// <summary>Returns the value as text. A number is followed by the first letter of its type.</summary>
        static string Show(object value) => value as string ?? FormattableString.Invariant($"{value:0.##}{value.GetType().Name[0]}");

        /// <summary>
        /// The equals sign sets a property apart from an event, whose parts are joined by spaces.
        /// </summary>
        public void SetUserProperty(string name, string value) => log.Add($"{name}={value}");
    }

    sealed class Attribution(List<string> log, string? conversion) : IAttribution
    {
        /// <summary>
        /// The slash shows whether the id is escaped when it becomes part of a web address, where
        /// a%2Fb is expected.
        /// </summary>
        public string InstallId => "a/b";
        /// <summary>
        /// Answers before it returns. Null stands for a failed request, while any other text, even
        /// broken JSON, goes to the callback for success.
        /// </summary>
        public void Start(Action<string> converted, Action<string> failed) => (conversion == null ? failed : converted)(conversion ?? "no network");

        public void Log(string name, IReadOnlyDictionary<string, string>? values = null) =>
            log.Add(string.Join(' ', (values?.Values ?? []).Prepend("attribution: " + name)));

        /// <summary>
        /// Formats with the invariant culture, because some tests switch to a culture that writes a
        /// decimal comma.
        /// </summary>
        public void LogAdRevenue(string network, string currency, double revenue, IReadOnlyDictionary<string, string> details) =>
            log.Add(FormattableString.Invariant($"attribution: {revenue} {currency} {network} {string.Join(' ', details.Values)}"));
    }

    internal sealed class Social(List<string> log) : ISocial
    {
        public bool IsReady => true;
        public void Start(Action done) => done();
        public void LogPurchase(double amount, string currency, string contentType) => log.Add(FormattableString.Invariant($"social: {contentType} {amount} {currency}"));
        /// <summary>
        /// Only the content type and the sum reach the log, so an expected line such as "social:
        /// ad_impression 0.03" says nothing about the name.
        /// </summary>
        public void Log(string name, float sum, string contentType) => log.Add(FormattableString.Invariant($"social: {contentType} {sum}"));
    }

    internal sealed class Reminders : INotifications
    {
        /// <summary>
        /// Holds what is scheduled at the moment, not a history: CancelAll empties it, so a test
        /// must read it before the game cancels.
        /// </summary>
        public readonly List<(string Id, DateTime Time)> Due = [];
        public bool IsAllowed { get; set; } = true;
        public void Ask(Action<bool> answered) => answered(IsAllowed);
        public void Schedule(string id, string title, string body, DateTime time) => Due.Add((id, time));
        public void CancelAll() => Due.Clear();
    }

    /// <summary>
    /// Gives the same answer to any request and keeps only the last address. An empty address means
    /// that nothing was asked.
    /// </summary>
    sealed class Web(string answer) : IWeb
    {
        public string Asked { get; private set; } = "";

        public Task<WebAnswer> Get(string address, float seconds, params (string Name, string Value)[] headers)
        {
            Asked = address;
            // The task is already complete, so code that awaits it goes on at once, without
            // waiting for the world to step.
            return Task.FromResult(new WebAnswer(answer, ""));
        }
    }

    /// <summary>
    /// xUnit creates a new instance of this class for each case, so the world, the log and the ad
    /// networks start fresh.
    /// </summary>
    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly List<string> m_Log = [];
    readonly AdTests.Network m_FirstAds = new(), m_SecondAds = new();

    /// <summary>
    /// Installs the fakes and brings up Firebase. Without arguments the attribution request fails,
    /// the web is a NoWeb and the shipped accounts are used. It returns the services so that a test
    /// can change them later.
    /// </summary>
    Services Start(string? conversion = null, INotifications? reminders = null, IWeb? web = null, Accounts? accounts = null)
    {
        var services = new Services
        {
            IsDebugBuild = false, Analytics = new Analytics(m_Log), Attribution = new Attribution(m_Log, conversion), Social = new Social(m_Log),
            Ads = m_FirstAds, SecondAds = m_SecondAds,
            Notifications = reminders ?? new Reminders(), Web = web ?? new NoWeb(),
            Accounts = accounts ?? Accounts.Shipped,
        };
        // The services must be in place before the posted Initialize runs. Run then gives the
        // world time to carry it out before the test goes on.
        m_World.Set(services);
        m_World.Post(() => FirebaseManager.Ins.Initialize(() => { }));
        m_World.Run(1);
        return services;
    }

    [Fact]
    public void EventsCarryTypedValuesAndStaySilentWhereTheyWouldSpoilTheNumbers()
    {
        // Analytics is already in place here, so "too_early" is missing from the log only because
        // Firebase isn't initialized yet.
        m_World.Set(new Services { IsDebugBuild = false, Analytics = new Analytics(m_Log) });
        AnalyticManager.LogEvent("too_early");
        var services = Start();
        // A float arrives as a double, hence 0.5D, and an enum as plain text without a type
        // letter. Int32 and Int64 both begin with I, so 5I and 6I don't tell an int from a long.
        AnalyticManager.LogEvent("all", ("t", "5"), ("i", 5), ("l", 6L), ("f", .5f), ("d", .25), ("other", DayOfWeek.Monday));
        AnalyticManager.LogEvent("none");
        GameManager.Ins.IsCheat = true;
        AnalyticManager.LogEvent("cheating");
        GameManager.Ins.IsCheat = false;
        services.IsDebugBuild = true;
        AnalyticManager.LogEvent("building");
        services.IsDebugBuild = false;
        // The editor option comes last because it isn't taken back: no event after it would be
        // logged.
        m_World.Set(StartOptions.Read(["--editor"]));
        AnalyticManager.LogEvent("trying a level");
        Assert.Equal(["all 5 5I 6I 0.5D 0.25D Monday", "none"], m_Log);
    }

    [Fact]
    public void GrantsAreReportedByWhereTheyComeFromAndBoostersOnlyWhereThatIsAsked()
    {
        Start();
        Reward[] gift = [new(RewardType.Coin, 50), new(RewardType.UnlimitedLives, 600), new(RewardType.Booster1, 2)];
        Rewards.Grant(gift, "journey");
        // The slice holds only the booster. The first grant names no place for boosters, so its
        // booster leaves no line, while this one is reported under "Spinning".
        Rewards.Grant(gift[2..], "spin", boosters: "Spinning");
        Assert.Equal(["resource_earn 1 50I coin journey", "resource_earn 1 600I heart journey", "booster_earn booster_undo Spinning 2I"], m_Log);
    }

    [Fact]
    public void TheCampaignHearsOfTheFirstWinsAndThenOfRoundNumbers()
    {
        Start();
        // Indexes start at 0 but reported levels at 1, so index 4 brings pass_level_5. The loop
        // goes on to level 120 to show that 110 and 120 are no longer told.
        for (var index = 0; index < 120; index++)
        {
            LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = index;
            GamePlayManager.Ins.LoadLevel(index, false);
            GamePlayManager.Ins.WinLevelDataFirt();
        }
        // Each of the first five wins, then every fifth up to 50, then every tenth up to 100.
        int[] told = [1, 2, 3, 4, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 60, 70, 80, 90, 100];
        Assert.Equal(told.Select(static number => $"attribution: pass_level_{number}"), m_Log.Where(static line => line.Contains("pass_level")));
    }

    /// <summary>
    /// Each case gives the conversion data, the campaign known before, the one kept afterwards and
    /// the expected log. A campaign from the data replaces the known one and is cut to 36
    /// characters. Organic installs, "(null)" and a failed request keep the known one, and broken
    /// JSON also reports nothing.
    /// </summary>
    [Theory]
    [InlineData("""{"af_status":"Organic"}""", "", "no_camp", "camp_name=no_camp")]
    [InlineData("""{"af_status":"Organic"}""", "no_camp", "no_camp", "camp_name=no_camp")]
    [InlineData("""{"af_status":"Organic"}""", "spring", "spring", "camp_name=spring, attribution: set_camp_name Cloud spring")]
    [InlineData("""{"af_status":"Non-organic","campaign":"summer_and_much_longer_than_it_should_be"}""", "spring",
        "summer_and_much_longer_than_it_shoul", "attribution: get_camp_name, camp_name=summer_and_much_longer_than_it_shoul, "
            + "attribution: set_camp_name appsflyer summer_and_much_longer_than_it_shoul")]
    [InlineData("""{"af_status":"Non-organic","campaign":"(null)"}""", "spring", "spring", "camp_name=spring, attribution: set_camp_name Cloud spring")]
    [InlineData("""{"af_status":""", "spring", "spring", "")]
    [InlineData(null, "spring", "spring", "camp_name=spring, attribution: set_camp_name Cloud spring")]
    [InlineData(null, "", "", "")]
    public void AKnownCampaignIsOnlyReplacedByAnother(string? conversion, string known, string kept, string told)
    {
        // The server would answer "summer", so a request made by mistake would show in the kept
        // campaign as well as in the address.
        var web = new Web("summer");
        Start(conversion, web: web);
        if (known != "") CloudSaveManager.Ins.SaveData("user_property_cloud", known);
        CloudSaveManager.Ins.Initialized(() => { });
        m_World.Run(3);
        // The script is added only after the cloud save is initialized and the world has run, so
        // it finds the known campaign. The next run lets it handle the conversion.
        m_World.Root.Add(new AppsFlyerObjectScript());
        m_World.Run(1);
        Assert.Equal(kept, CloudSaveManager.Ins.LoadData<string>("user_property_cloud"));
        Assert.Equal((told, ""), (string.Join(", ", m_Log), web.Asked)); // the makers have no server of their own
        Assert.Equal(told.Contains("set_camp_name"), m_World.Prefs.GetBool("set_firebase_property")); // otherwise it would be reported at each start
    }

    /// <summary>
    /// The server is asked up to day 7 and no longer on day 8, even if the attribution request
    /// failed. Its answer is trimmed, and an HTML page instead of a name counts as no campaign.
    /// </summary>
    [Theory]
    [InlineData(" summer fair ", 7, "summer fair")]
    [InlineData(" summer fair ", 7, "summer fair", null)]
    [InlineData("<html>", 7, "no_camp")]
    [InlineData("summer fair", 8, "no_camp")]
    public void InTheFirstWeekTheMakersServerMayKnowTheCampaign(string answer, int days, string kept,
        string? conversion = """{"af_status":"Non-organic","campaign":"(null)"}""")
    {
        var web = new Web(answer);
        Start(conversion, web: web, accounts: new Accounts { AttributionDataUrl = "https://fair.example" });
        // The install date is saved as the ticks of a UTC time, written as text.
        CloudSaveManager.Ins.SaveData("install_date_cloud", m_World.Clock.UtcNow.AddDays(-days).Ticks.ToString());
        CloudSaveManager.Ins.Initialized(() => { });
        m_World.Run(3);
        m_World.Root.Add(new AppsFlyerObjectScript());
        m_World.Run(1);
        Assert.Equal(days < 8 ? "https://fair.example/api/appflyerdata/a%2Fb/campaign/marrowick/android" : "", web.Asked);
        Assert.Equal(kept, CloudSaveManager.Ins.LoadData<string>("user_property_cloud"));
    }

    [Fact]
    public void AnOldInstallDayBecomesADate()
    {
        // The old value counts days from January 1 as day 1. After the 31 days of January, 32 is
        // February 1, in the year 2026.
        m_World.Prefs.Set("install_day", 32);
        Start("{}");
        CloudSaveManager.Ins.Initialized(() => { });
        m_World.Run(3);
        m_World.Root.Add(new AppsFlyerObjectScript());
        m_World.Run(1);
        Assert.Equal(new DateTime(2026, 2, 1).Ticks.ToString(), CloudSaveManager.Ins.LoadData<string>("install_date_cloud"));
        Assert.False(m_World.Prefs.Has("install_day"));
    }

    /// <summary>Lists all reports from the request to the end of an ad, with revenue thresholds that a single ad reaches.</summary>
    [Theory]
    [InlineData(AdKind.Interstitial, true, "attribution: af_inters_logicgame", "ad_inter_show win 8", "attribution: af_inters_displayed",
        "orv_sdk_taichi_0 0.03D USD", "orv_sdk_taichi2_0 0.03D USD", "orv_sdk_watch_ad_0 0.03D USD",
        "ad_impression Test Ads Seller inter INTER 0.03D USD", "attribution: 0.03 USD Seller Test Ads VN inter INTER win",
        "social: ad_revenue 0.03 USD", "social: ad_impression 0.03")]
    [InlineData(AdKind.Rewarded, true, "attribution: af_rewarded_logicgame", "attribution: af_rewarded_displayed",
        "orv_sdk_taichi_0 0.03D USD", "orv_sdk_taichi2_0 0.03D USD", "orv_sdk_watch_ad_0 0.03D USD", "orv_sdk_watch_rewarded_ad_0 0.03D USD",
        "ad_impression Test Ads Seller reward REWARDED 0.03D USD", "attribution: 0.03 USD Seller Test Ads VN reward REWARDED home",
        "social: ad_revenue 0.03 USD", "social: ad_impression 0.03", "ads_reward_complete 9 plus heart life 1I home")]
    [InlineData(AdKind.Interstitial, false, "attribution: af_inters_logicgame", "ad_inter_show win 8", "attribution: af_inters_displayed",
        "attribution: 0.03 EUR Test Ads Test Ads VN inter Inter InterPlace", "orv_sdk_taichi_0 0.06D USD", "orv_sdk_taichi2_0 0.06D USD")]
    [InlineData(AdKind.Rewarded, false, "attribution: af_rewarded_logicgame", "attribution: af_rewarded_displayed",
        "attribution: 0.03 EUR Test Ads Test Ads VN reward Reward RewardPlace", "ads_reward_complete 9 plus heart life 1I home")]
    public void EachAdIsToldToAllWhoCount(AdKind kind, bool isFirst, params string[] told)
    {
        // This culture writes 0.03 as 0,03, so a report that is formatted with the current culture
        // would differ from the expected lines.
        System.Globalization.CultureInfo.CurrentCulture = new("vi-VN");
        Start(accounts: new Accounts { interID = ["inter"], inter_ID = "inter", rewardIDs = ["reward"], reward_ID = "reward" });
        m_World.Root.Add(new AdsMobManager());
        GameSetting.Ins.AdsBreakTimeWaiting = 2;
        AdsManager.Ins.Initialize(static () => { });
        // The thresholds lie so low that one ad of 0.03 passes them. The exchange rates are JSON
        // text inside the JSON, which is why their quotes are escaped.
        OrvLibsCustomEventConfig.Instance.ApplyFromJsonString("""
            { "troasAdEvents": [0.01], "troasAdEvents2": [0.01], "voduruCountAdEvents": [1], "voduruCountRewardedEvents": [1], "exchangeRates": "{ \"EUR\": 0.5 }" }
            """);
        LevelManager.Ins.IndexLevel = 20;
        var (ads, unit) = (isFirst ? m_FirstAds : m_SecondAds, kind == AdKind.Rewarded ? "reward" : "inter");
        // Only the network under test has an ad ready, so the game has to turn to that one.
        ads.Ready.Add(unit);
        // These two events supply the place and level in the reports: "win 8" for an interstitial
        // and "9 ... home" for a reward. The 20 set above doesn't appear in them.
        EventManager.Trigger(new SendInterData("win", "8"));
        EventManager.Trigger(new SendRewardData
        {
            levelReward = "9", button_name = "plus", reward_name = "heart", reward_type = "life", value = 1, rewardPlacement = "home",
        });
        if (kind == AdKind.Rewarded) AdsManager.Ins.ShowRewardAds(null);
        else MaxManager.Ins.ShowInter(null, null);
        m_World.Run(3);
        // The order matters, because the log is compared line by line: the revenue lines come
        // before the completed reward. Only a rewarded ad has the Rewarded moment.
        AdMoment[] moments = [AdMoment.Displayed, AdMoment.Paid, .. kind == AdKind.Rewarded ? [AdMoment.Rewarded] : (AdMoment[])[], AdMoment.Hidden];
        foreach (var moment in moments) ads.Tell(moment, kind, unit, .03, isFirst ? "USD" : "EUR");
        // Rates are units per dollar, so 0.03 EUR at 0.5 becomes 0.06 USD. On the second network
        // an interstitial reaches the thresholds with it, while a rewarded ad brings no threshold
        // events.
        Assert.Equal(told, m_Log);
    }

    [Fact]
    public void RevenueBecomesEventsAtItsThresholds()
    {
        Start();
        OrvLibsCustomEvent.TROASEvent(.12, "INTER");
        OrvLibsCustomEvent.TROASEvent2(.12, "INTER");
        OrvLibsCustomEvent.TROASEvent(.05, "INTER");
        OrvLibsCustomEvent.TROASEvent2(.05, "INTER");
        // Both report 0.12, but only the first reports 0.05. The second keeps that amount for
        // later, and clearing the log doesn't change it.
        Assert.Equal(["orv_sdk_taichi_0 0.12D USD", "orv_sdk_taichi2_0 0.12D USD", "orv_sdk_taichi_0 0.05D USD"], m_Log);

        m_Log.Clear();
        for (var i = 0; i < 4; i++) OrvLibsCustomEvent.TROASEvent2(.03, "Banner"); // held back until there are more than 0.1
        // Three banners make 0.09 and stay held back. The fourth makes 0.12, which joins the 0.05
        // kept from above, so a single event reports 0.17.
        Assert.Equal(["orv_sdk_taichi2_0 0.17D USD"], m_Log);

        m_Log.Clear();
        for (var i = 0; i < 10; i++) OrvLibsCustomEvent.VoduruAdEvent(.01);
        // The fifth ad reports the sum so far, 5 times 0.01, and each later one its own 0.01. The
        // tenth also reaches the second threshold, which reports the sum of all ten, 0.1.
        Assert.Equal(["orv_sdk_watch_ad_0 0.05D USD", .. Enumerable.Repeat("orv_sdk_watch_ad_0 0.01D USD", 5), "orv_sdk_watch_ad_1 0.1D USD"], m_Log);
    }

    [Fact]
    public void TheMakersServerSetsThresholdsByCountry()
    {
        // One list is set, one is null and the rate is no valid number, to show that a bad part
        // doesn't spoil the rest.
        var web = new Web("""{ "troasAdEvents": [0.2], "troasAdEvents2": null, "exchangeRates": "{ \"EUR\": 1.2.3 }" }""");
        Start(web: web, accounts: new Accounts { AppId = Accounts.Shipped.AppId, RevenueConfigUrl = "https://fair.example/" });
        System.Globalization.CultureInfo.CurrentCulture = new("vi-VN");
        // The task can be dropped because the fake web answers at once, so the new thresholds are
        // checked right after the call.
        _ = OrvLibsCustomEventConfig.Instance.FetchAndApplyHttpAsync();
        Assert.Equal("https://fair.example/api/v1/config?country=VN&appId=com.marrowick.zelto", web.Asked);
        OrvLibsCustomEvent.TROASEvent(.12, "INTER");
        OrvLibsCustomEvent.TROASEvent2(.12, "INTER");
        // The threshold of 0.2 silences the first event at 0.12, while null leaves the second at
        // its former threshold.
        Assert.Equal(["orv_sdk_taichi2_0 0.12D USD"], m_Log);
        // Without a readable rate the amount comes back unchanged.
        Assert.Equal(5, OrvLibsCustomEvent.ConvertToUsd(5, "EUR"));
    }

    /// <summary>
    /// The price is turned into dollars and split evenly: 9 USD gives 2 events of 4.5, and 25462
    /// VND is 1 USD and gives one. A price of 500 USD and a currency without a rate give none.
    /// </summary>
    [Theory]
    [InlineData(9f, "USD", 2, "orv_sdk_rise_iap 4.5D USD")]
    [InlineData(25462f, "VND", 1, "orv_sdk_rise_iap 1D USD")]
    [InlineData(10, "USD", 4, "orv_sdk_rise_iap 2.5D USD")]
    [InlineData(120, "USD", 8, "orv_sdk_rise_iap 15D USD")]
    [InlineData(500, "USD", 0, "")]
    [InlineData(5, "ZZZ", 0, "")]
    public void APurchaseIsSplitByItsPrice(float price, string currency, int count, string each)
    {
        Start();
        OrvLibsCustomEventConfig.Instance.exchangeRates = """{ "USD": 1, "VND": 25462 }""";
        OrvLibsCustomEvent.TROASPurchaseEvent("pack", price, currency);
        Assert.Equal(Enumerable.Repeat(each, count), m_Log);
    }

    [Fact]
    public void RemindersWaitWhileThePlayerIsAway()
    {
        var reminders = new Reminders();
        Start(reminders: reminders);
        foreach (var manager in (Node[])[new RaceStreakManager(), new ArenaRaceManager(), new NotificationManager()]) m_World.Root.Add(manager);
        // Shortly before midnight and near the end of a month, so that the expected times below
        // have to roll over into the next day and month.
        m_World.Clock.Set(new DateTime(2026, 1, 30, 23, 59, 40));
        m_World.Step(.1f);
        m_World.Pause();
        Assert.Equal(17, reminders.Due.Count);
        Assert.Equal(new DateTime(2026, 1, 31, 0, 1, 0), reminders.Due.Single(notice => notice.Id == "OutWhenPlaying").Time);
        // Three calendar days after January 30, at noon, however late the player left.
        Assert.Equal(new DateTime(2026, 2, 2, 12, 0, 0), reminders.Due.Single(notice => notice.Id == "LunchAtDay3Out").Time);
        Assert.InRange(reminders.Due.Single(notice => notice.Id == "NightAfter1Day").Time.Hour, 19, 20);
        m_World.Resume();
        Assert.Empty(reminders.Due);

        m_World.Set(StartOptions.Read(["--editor"]));
        m_World.Pause();
        // Resume has already emptied the list, so it stays empty only if this pause schedules
        // nothing.
        Assert.Empty(reminders.Due);
    }

    /// <summary>In the steps "a" joins the arena, whose race begins with the first win, and "c" joins the climb.</summary>
    [Theory]
    [InlineData("W", "")]
    [InlineData("a W", "ArenaRaceEndReminder 20:00")]
    [InlineData("a W +13h", "")]
    [InlineData("a W +1d", "")]
    [InlineData("c", "RaceStreakHalfTime 20:00")]
    [InlineData("c +13h", "")]
    [InlineData("c L", "RaceStreakRematchReady 08:30")]
    [InlineData("c L +1h", "")]
    public void RacesRemindOfThemselvesWhileTheyRun(string day, string due)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-11 08:00", ClimbTests.SetNumbers,
            ('a', static () => ArenaRaceManager.Ins.MarkTutorialSeen()), ('c', static () => RaceStreakManager.Ins.TryStart()));
        var reminders = new Reminders();
        game.Play(day);
        // The recorder is installed only after the day was played, so it holds just what the final
        // pause schedules.
        game.World.Set(new Services { Notifications = reminders });
        game.World.Pause();
        var races = reminders.Due.Where(static notice => notice.Id.Contains("Race"));
        // The game starts at 08:00. After 13 hours it is 21:00, past the reminder at 20:00, and
        // after one hour it is 09:00, past the rematch at 08:30, so both cases expect nothing.
        // Only the time is compared, not the date.
        Assert.Equal(due, string.Join(", ", races.Select(static notice => $"{notice.Id} {notice.Time:HH:mm}")));
    }
}
