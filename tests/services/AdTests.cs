/*
 * Checks when ads may appear, who is paid for them and how the game goes on afterwards. Most tests
 * use two fake networks: a test marks units as ready, asks the AdsManager for an ad, and reports
 * by hand through Tell what became of it. Callbacks, notices and the cover of an ad break write
 * into one log, so a single comparison checks both what happened and in which order. The last test
 * uses the networks that Services supplies and plays each kind of trouble against them.
 */
namespace Marrowick.Tests;

public class AdTests
{
    /// <summary>An ad network whose ads are controlled by the test.</summary>
    internal sealed class Network : IAdNetwork
    {
        public readonly HashSet<string> Ready = [];
        public readonly List<string> Loads = [], Shown = [];

        public event Action<AdNews>? Told;
        public string Name => "Test Ads";
        public bool IsMuted { get; set; }
        public bool HasBanner { get; private set; }

        /// <summary>
        /// Calls back within Start, so a test never waits for the network itself.
        /// </summary>
        public void Start(Action ready) => ready();
        public void Load(AdKind kind, string unit) => Loads.Add(unit);
        public bool IsReady(string unit) => Ready.Contains(unit);

        public void Show(string unit)
        {
            // Showing uses the ad up. A test that wants another one must add the unit to Ready
            // again.
            Ready.Remove(unit);
            Shown.Add(unit);
        }

        public void ShowBanner(bool on) => HasBanner = on;

        /// <summary>
        /// Nothing is reported unless a test calls this, so an ad that was shown but never told of
        /// stands for one that got stuck.
        /// </summary>
        public void Tell(AdMoment moment, AdKind kind, string unit, double revenue = 0, string currency = "USD") =>
            Told?.Invoke(new AdNews(moment, kind, unit) { Revenue = revenue, Currency = currency, Source = "Seller" });
    }

    static readonly string[] s_Inters = Accounts.Shipped.interID;
    static readonly string s_Reward = Accounts.Shipped.rewardIDs[0];

    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly Network m_First = new(), m_Second = new();
    readonly List<string> m_Log = [];

    /// <summary>
    /// Read anew at each use, because a test that builds further worlds must get the manager of the
    /// latest one.
    /// </summary>
    static AdsManager Ads => AdsManager.Ins;

    public AdTests()
    {
        m_World.Set(new Services { Ads = m_First, SecondAds = m_Second });
        m_World.Root.Add(new AdsMobManager());
        GameSetting.Ins.AdsBreakTimeWaiting = 2;
        LevelManager.Ins.IndexLevel = 20;
        EventManager.AddListener<OnNotice>(notice => m_Log.Add(notice.Content));
        EventManager.AddListener<OnAdBreak>(cover => m_Log.Add(cover.IsActive ? "cover" : "no cover"));
        Ads.Initialize(() => m_Log.Add("ready"));
        // This second counts as playing time, which the tests on time limits subtract. The log is
        // cleared afterwards so that the start leaves no entries in it.
        m_World.Run(1);
        m_Log.Clear();
    }

    void Wait(float seconds)
    {
        // Steps of at most one second: 3.5 becomes 1, 1, 1 and .5. Zero or less does nothing.
        for (; seconds > 0; seconds--) m_World.Step(MathF.Min(seconds, 1));
    }

    Action Note(string what) => () => m_Log.Add(what);

    [Theory]
    [InlineData(6, 91, 0, false, "next")] // level number 6, ads come from 7 on
    [InlineData(7, 91, 0, false, "cover, no cover, next")]
    [InlineData(7, 85, 0, false, "next")] // too soon after the start
    [InlineData(7, 200, 85, false, "next")] // after a rewarded ad
    [InlineData(7, 200, 91, false, "cover, no cover, next")]
    [InlineData(7, 91, 0, true, "next")] // the player has removed ads
    public void InterstitialsKeepTheirRules(int level, float sinceStart, float sinceReward, bool isBoughtAway, string expected)
    {
        // Only the second unit is ready, so the manager has to look past the first.
        m_First.Ready.Add(s_Inters[1]);
        // The index counts from 0, so level number 7 has index 6.
        LevelManager.Ins.IndexLevel = level - 1;
        GameManager.RemoveAds = isBoughtAway;
        // Example: for 200 seconds since the start and 85 since the reward, this waits 114. With
        // the second spent in the constructor and the 85 below, that makes 200.
        Wait(sinceStart - 1 - sinceReward);
        if (sinceReward > 0)
        {
            Ads.ShowRewardAds(Note("reward"));
            m_Log.Clear(); // no rewarded ad was ready, which doesn't matter here
            Wait(sinceReward);
        }
        Ads.TryShowInter(Note("next"));
        Wait(3);
        Assert.Equal(expected, string.Join(", ", m_Log));
        Assert.Equal(expected == "next" ? [] : [s_Inters[1]], m_First.Shown);

        m_Log.Clear();
        Ads.TryShowInter(Note("again"));
        // No Wait before this check: if no ad can be shown, the action must run within the call.
        Assert.Equal(["again"], m_Log);
    }

    [Fact]
    public void PayingPlayersSeeThemLessOften()
    {
        Ads.InterCappingTimerIAP = 180;
        Ads.GetInterCappingTime(100);
        Assert.Equal(100, Ads.InterCappingTimer);
        // With this value stored as false, Load replaces the interval of 100 by the one for paying
        // players, 180.
        CloudSaveManager.Ins.SaveData("FirstIAP", false);
        Ads.Load();
        Assert.Equal(180, Ads.InterCappingTimer);
    }

    [Fact]
    public void AnAdInALevelEndsWithItsSecondActionAndCounts()
    {
        // One ad per level and ten seconds between ads. Only a second has passed so far, so the
        // first attempt is refused.
        FirebaseManager.Ins.DataShowAdsInternIngamePlay = new DataShowAdsInternIngamePlay { NumberAdsInGamePerLevel = 1, CappingInterInGame = 10 };
        m_First.Ready.UnionWith(s_Inters);
        Assert.False(Ads.TryShowInterInGame(null, Note("never"))); // too soon
        // Effects are off, so the network has to be muted before its ad appears.
        AudioControler.Ins.IsPlaySFX = false;
        Wait(100);
        Assert.True(Ads.CheckAllAdsCanShow());
        GamePlayManager.Ins.AdBreaks.TryShow(Note("go on"), Note("closed"));
        // While one ad is under way, no other may be started.
        Assert.Equal((false, true), (Ads.CheckAllAdsCanShow(), m_First.IsMuted));
        Wait(3);
        m_First.Tell(AdMoment.Displayed, AdKind.Interstitial, s_Inters[0]);
        // Hidden has to be told by hand, and it is what brings the second action, logged as
        // closed.
        m_First.Tell(AdMoment.Hidden, AdKind.Interstitial, s_Inters[0]);
        Wait(100);
        // After 100 seconds the interval no longer stands in the way, so only the limit of one per
        // level can stop this ad. The first action then runs alone.
        GamePlayManager.Ins.AdBreaks.TryShow(Note("limit"), Note("never"));
        Assert.Equal(["cover", "no cover", "go on", "closed", "limit"], m_Log);
        Assert.Equal(1, GamePlayManager.Ins.Counts.InterInGameCount);

        // Count and limit are both 0 here. A limit of 0 must mean no ads, not unlimited ones.
        GamePlayManager.Ins.Counts.InterInGameCount = FirebaseManager.Ins.DataShowAdsInternIngamePlay.NumberAdsInGamePerLevel = 0;
        GamePlayManager.Ins.AdBreaks.TryShow(Note("none allowed"), Note("never"));
        Assert.Equal("none allowed", m_Log[^1]);
    }

    /// <summary>A player's first ad must come after a win.</summary>
    [Theory]
    [InlineData(false, "home")]
    [InlineData(true, "cover, no cover, home")]
    public void WhoHasNeverSeenAnAdLeavesALevelWithoutOne(bool hasSeen, string expected)
    {
        Ads.FirstShowInter = hasSeen;
        m_First.Ready.UnionWith(s_Inters);
        Wait(100);
        Ads.TryShowInterOnLeaving("", Note("home"));
        Wait(3);
        Assert.Equal(expected, string.Join(", ", m_Log));
    }

    [Theory]
    [InlineData(3, 1, "")]
    [InlineData(20, 1, "cover, no cover, shown")]
    [InlineData(20, 2, "cover, no cover, shown")]
    [InlineData(20, 0, "none")]
    public void TheFirstOneReportsSuccessOrFailure(int level, int network, string expected)
    {
        LevelManager.Ins.IndexLevel = level - 1;
        if (network == 1) m_First.Ready.UnionWith(s_Inters);
        else if (network == 2) m_Second.Ready.UnionWith(m_Second.Loads);
        AudioControler.Ins.IsPlaySFX = false;
        Ads.FirstShowInterFirstTime(Note("shown"), Note("none"));
        Wait(3);
        // At level 3 the log stays empty: neither success nor failure is reported. At level 20
        // exactly one of the two is.
        Assert.Equal(expected, string.Join(", ", m_Log));
        // Both networks are muted at level 20, whichever of them shows the ad, and even if neither
        // has one.
        Assert.Equal((level == 20, level == 20), (m_First.IsMuted, m_Second.IsMuted));
    }

    [Fact]
    public void TheBannersCrossComesAndGoesWithIt()
    {
        var bar = UIManager.Ins.OpenUI<GameplayUI>();
        // Only the difference from the count taken before matters. The cross is the one button
        // that may come and go.
        int Buttons() => bar.All<BaseButton>().Count(button => button.Active);
        var before = Buttons();
        // The first level has no banner, so the call must not switch it on. From index 1 on it
        // may.
        LevelManager.Ins.IndexLevel = 0;
        Ads.ShowBanner();
        Assert.False(m_First.HasBanner);
        LevelManager.Ins.IndexLevel = 1;
        Ads.ShowBanner();
        bar.ShowsBanner = true;
        Wait(2);
        // The banner is wanted, but its unit isn't ready, and a cross without a banner would be
        // wrong.
        Assert.Equal(before, Buttons());
        m_First.Ready.Add(Accounts.Shipped.bannerID);
        Wait(1);
        Assert.Equal(before + 1, Buttons());
        Ads.HindBanner();
        Wait(1);
        Assert.Equal(before, Buttons());
        GameManager.RemoveAds = true;
        // Asking for the banner again has no effect once ads are removed, though the unit is still
        // ready.
        bar.ShowsBanner = true;
        Wait(1);
        Assert.Equal(before, Buttons());
    }

    [Fact]
    public void ARewardIsGrantedOnceAndOnlyForItsOwnAd()
    {
        var watched = 0;
        EventManager.AddListener<OnWatchAds>(_ => watched++);
        m_First.Ready.Add(s_Reward);
        Ask("coins");
        m_First.Tell(AdMoment.Displayed, AdKind.Rewarded, s_Reward);
        Ask("heart"); // while the ad is up and no other is ready
        // The refused request must not overwrite the placement of the ad that is still up, or its
        // reward would be booked under heart.
        Assert.Equal("coins", Ads.Labels.Placement(AdKind.Rewarded));
        Assert.Equal([Texts.Get("Ads_not_ready")], m_Log);
        // The network reports the reward twice, but coins may be paid only once.
        for (var i = 0; i < 2; i++) m_First.Tell(AdMoment.Rewarded, AdKind.Rewarded, s_Reward);
        m_First.Tell(AdMoment.Hidden, AdKind.Rewarded, s_Reward);
        Assert.Equal([Texts.Get("Ads_not_ready"), "coins"], m_Log);

        m_First.Ready.Add(s_Reward);
        Ads.ShowRewardAds(Note("too early"));
        // Hidden without Rewarded means that the player left early: nothing is paid, and the
        // manager is free for the next request.
        m_First.Tell(AdMoment.Hidden, AdKind.Rewarded, s_Reward);
        Ads.ShowRewardAds(Note("no ad"));
        // The text differs from the first refusal: there an ad was already up, here neither
        // network has one.
        Assert.Equal([Texts.Get("Ads_not_ready"), "coins", Texts.Get("NotiSysterm_Ads_not_ready")], m_Log);

        m_Second.Ready.UnionWith(m_Second.Loads);
        // The first network has nothing ready, so the second takes over. Its reward is paid
        // without any Tell.
        Ads.ShowRewardAds(Note("from the second network"));
        // With this switch on, the reward is granted without an ad.
        GameManager.Ins.OffAdsReward = true;
        Ads.ShowRewardAds(Note("for free"));
        Assert.Equal(["from the second network", "for free"], m_Log[^2..]);
        Assert.Equal(4, watched);

        void Ask(string what) => Ads.ShowRewardAds(new SendRewardData { rewardPlacement = what }, Note(what));
    }

    [Fact]
    public void AnAdThatNeverComesMakesRoomForTheNext()
    {
        m_First.Ready.UnionWith([s_Reward, s_Inters[0]]);
        m_First.Loads.Clear();
        Ads.ShowRewardAds(Note("late"));
        // The first request is still waiting for its ad, so this one is refused and its action is
        // dropped for good.
        Ads.ShowRewardAds(Note("never"));
        Assert.Equal([Texts.Get("Ads_not_ready")], m_Log);
        // No Displayed ever comes. After these six seconds the manager has given up waiting, and
        // the interstitial below can be asked for.
        Wait(6);
        MaxManager.Ins.ShowInter(null, Note("the level goes on"));
        Wait(9);
        // Each unit is loaded again once its ad has failed to appear, otherwise it would stay
        // empty.
        Assert.Equal([s_Reward, s_Inters[0]], m_First.Loads);
        Assert.Equal("the level goes on", m_Log[^1]);
        // A reward that arrives this late still goes to the player who asked for it.
        m_First.Tell(AdMoment.Rewarded, AdKind.Rewarded, s_Reward);
        Assert.Equal("late", m_Log[^1]);
        m_Second.Ready.Add(Accounts.Shipped.reward_ID);
        Ads.ShowRewardAds(Note("from the second network"));
        Assert.Equal("from the second network", m_Log[^1]);
    }

    [Fact]
    public void TheBannerIsNotTakenForTheAdAboveIt()
    {
        m_First.Ready.Add(s_Reward);
        Ads.ShowRewardAds(Note("coins"));
        m_First.Tell(AdMoment.Displayed, AdKind.Rewarded, s_Reward);
        m_First.Loads.Clear();
        // Goes through every moment, including Hidden and LoadFailed, which would end or reload
        // the rewarded ad if the kind were ignored.
        foreach (var moment in Enum.GetValues<AdMoment>()) m_First.Tell(moment, AdKind.Banner, Accounts.Shipped.bannerID, revenue: 1);
        Assert.Empty(m_First.Loads);
        // Refused, which shows that the coins ad still counts as being up.
        Ads.ShowRewardAds(Note("heart"));
        Assert.Equal([Texts.Get("Ads_not_ready")], m_Log);
        m_First.Tell(AdMoment.Rewarded, AdKind.Rewarded, s_Reward);
        Assert.Equal([Texts.Get("Ads_not_ready"), "coins"], m_Log);
    }

    [Fact]
    public void AUnitThatFailsIsTriedAgainLaterAndLater()
    {
        m_First.Loads.Clear();
        var start = m_World.Clock.Time;
        var waits = new List<int>();
        var complaints = Complaints.Hear();
        // Each round lets the load fail and steps until the manager has asked for it again. The
        // wait doubles from 2 up to a ceiling of 64. The Loaded told in the last round sets it
        // back, so the eighth wait is 2 again.
        for (var i = 0; i < 8; i++)
        {
            if (i == 7) m_First.Tell(AdMoment.Loaded, AdKind.Interstitial, s_Inters[0]);
            m_First.Tell(AdMoment.LoadFailed, AdKind.Interstitial, s_Inters[0]);
            while (m_First.Loads.Count == i) m_World.Step(.5f);
            // Rounded, because time is measured in steps of half a second and sums of floats
            // aren't exact.
            waits.Add((int)Math.Round(m_World.Clock.Time - start));
            start = m_World.Clock.Time;
        }
        Assert.Equal([2, 4, 8, 16, 32, 64, 64, 2], waits);
        Assert.Equal(waits.Select(static wait => $"warning: [Inter] Failed index 0 | Code:  | Retry sau {wait}s"), complaints);
    }

    /// <summary>
    /// On either network the game must go on once, a rewarded ad must pay if it was earned, and the next ad must soon be ready.
    /// </summary>
    [Theory]
    [InlineData(Trouble.None)]
    [InlineData(Trouble.None, true)]
    [InlineData(Trouble.NoFill)]
    [InlineData(Trouble.AdBreaks)]
    [InlineData(Trouble.Offline)]
    [InlineData(Trouble.Silent)]
    public void HoweverAnAdEndsTheGameGoesOnOnce(Trouble trouble, bool isImpatient = false)
    {
        var accounts = new Accounts { interID = ["inter"], rewardIDs = ["reward"], inter_ID = "inter", reward_ID = "reward" };
        Play(AdsType.Max, accounts, isFirst: true);
        // These accounts name units for the second network only, so it has to step in although the
        // first was asked for.
        Play(AdsType.Max, new Accounts { inter_ID = "inter", reward_ID = "reward" });
        Play(AdsType.Google, accounts);

        void Play(AdsType asked, Accounts accounts, bool isFirst = false)
        {
            var world = TestBoard.Headless(World.Headless());
            var services = new Services { Trouble = trouble, Accounts = accounts };
            if (isImpatient) services.Stage = new AdNetworkTests.ImpatientPlayer();
            world.Set(services);
            world.Root.Add(new AdsMobManager());
            GameSetting.Ins.AdsBreakTimeWaiting = 2;
            LevelManager.Ins.IndexLevel = 20;
            Ads.AdsType = asked;
            Ads.RewardCappingTimer = 0;
            // With both intervals at zero, the requests below can follow each other at once
            // without being refused for time.
            Ads.GetInterCappingTime(0);
            Ads.Initialize(() => { });
            var (shown, isCovered) = (new List<AdKind>(), false);
            services.Ads.Told += Note;
            services.SecondAds.Told += Note;
            EventManager.AddListener<OnAdBreak>(cover => isCovered = cover.IsActive);
            world.Run(1);
            // On the first network only an ad without trouble, watched to its end, pays. The
            // second also pays when the ad breaks.
            var pays = isFirst ? trouble == Trouble.None && !isImpatient : trouble is Trouble.None or Trouble.AdBreaks; // the second network pays first
            Ask(AdKind.Interstitial, 1, go => Ads.FirstShowInterFirstTime(go, go));
            Ask(AdKind.Interstitial, 1, Ads.TryShowInter);
            // Asked twice, since the second round succeeds only if the next ad was loaded in time.
            for (var i = 0; i < 2; i++) Ask(AdKind.Rewarded, pays ? 1 : 0, Ads.ShowRewardAds);

            void Note(AdNews news)
            {
                if (news.Moment == AdMoment.Displayed) shown.Add(news.Kind);
            }

            void Ask(AdKind kind, int expected, Action<Action> ask)
            {
                var goes = 0;
                shown.Clear();
                ask(() => goes++);
                world.Run(2.5f);
                // Exactly the expected number of calls, not at least that many, and the cover must
                // be lifted again however the ad ended.
                Assert.Equal((expected, false), (goes, isCovered));
                // With any trouble no ad may have been reported as displayed, even where the
                // reward was paid.
                Assert.Equal(trouble == Trouble.None ? [kind] : [], shown);
            }
        }
    }
}
