/*
 * Checks how FirebaseManager turns a remote document into game values, and what it falls back on
 * when the document is missing, late or wrong. Start writes the document to a temporary file,
 * builds a fresh world and steps it until the manager reports that it is done. The preferences are
 * shared by the starts of one test, so a second Start sees what the first one remembered, like a
 * game restarted on the same device. The last test swaps the source for one that only records
 * which keys are asked for.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marrowick.Tests;

public sealed class FirebaseManagerTests : IDisposable
{
    readonly string m_File = Path.GetTempFileName();
    readonly Preferences m_Prefs = new();

    public void Dispose() => File.Delete(m_File);

    /// <summary>Starts the game on the same device. Returns its remote values, and the seconds until it could go on.</summary>
    (FirebaseManager Values, float Seconds) Start(string remote, Trouble trouble = Trouble.None, float delay = .2f)
    {
        var world = World.Headless();
        world.Prefs = m_Prefs;
        var services = new Services { Trouble = trouble, Delay = delay };
        ((LocalRemoteConfig)services.RemoteConfig).File = m_File;
        world.Set(services);
        File.WriteAllText(m_File, remote);
        foreach (var manager in (Node[])[new CloudSaveManager(), new AdsManager(), new FirebaseManager()]) world.Root.Add(manager);
        var (done, seconds) = (0, 0f);
        world.Post(() => FirebaseManager.Ins.Initialize(() => done++));
        // Steps until the manager calls back, and gives up after nine seconds so that a missing
        // call fails the test instead of hanging it.
        for (; done == 0 && seconds < 9; seconds += .1f) world.Step(.1f);
        world.Post(() => FirebaseManager.Ins.Initialize(() => done++)); // the player comes through the loading scene again
        world.Run(5);
        // One call for each Initialize. A manager that is already set up still has to answer, or
        // the loading scene would never end.
        Assert.Equal(2, done);
        return (FirebaseManager.Ins, seconds);
    }

    /// <summary>
    /// Digits in a string count, even with blanks around them. Zero, words and missing values give
    /// the default 7. Damage in another value, as in level_json, doesn't spoil this one, but a
    /// document that breaks off loses all its values.
    /// </summary>
    [Theory]
    [InlineData("""{ "level_show_inter": 9 }""", 9)]
    [InlineData("""{ "level_show_inter": " 12 " }""", 12)]
    [InlineData("""{ "level_show_inter": 0 }""", 7)]
    [InlineData("""{ "level_show_inter": "many" }""", 7)]
    [InlineData("""{ }""", 7)]
    [InlineData("""{ "level_show_inter": 9, "level_json": "[" }""", 9)]
    [InlineData("""{ "level_show_inter": """, 7)]
    public void OnlyGoodNumbersCount(string remote, int expected)
    {
        var (values, seconds) = Start(remote);
        Assert.Equal(expected, values.LevelShowInter);
        // The answer takes .2 seconds. A bad document must not make the player wait noticeably
        // longer than a good one.
        Assert.InRange(seconds, 0, .6f);
    }

    [Fact]
    public void WhatTheMakersLeaveOutIsOffButForTheRanking()
    {
        var values = Start("""{ "contact_email_android": "fox@marrowick.example", "off_reward_ads_dock": true }""").Values;
        // A switch that is left out counts as off, as for the heart. The leaderboard is the
        // exception and stays allowed.
        Assert.Equal(("fox@marrowick.example", true, false, true),
            (values.ContactEmail, values.BoolOffRewardAdsDock, values.BoolOffRewardAdsHeart, values.AllowToShowLeaderboard));
        // A document that arrives without an interval gives 120. Where no new values arrive, a
        // test below expects 60.
        Assert.Equal(120, AdsManager.Ins.InterCappingTimer);
    }

    [Theory]
    [InlineData("""{ "level_show_inter": 9, "off_reward_ads_dock": true, "halloween": "on", "iap_configure": { "LevelShowIAP": 8 } }""", "")]
    [InlineData("""{ "level_show_intre": 9 }""", "level_show_intre")]
    [InlineData("""{ "reward_perday": 0 }""", "reward_perday")]
    [InlineData("""{ "off_reward_ads_dock": "yes" }""", "off_reward_ads_dock")]
    [InlineData("""{ "iap_configure": { "levelShowIAP": 8 } }""", "levelShowIAP")]
    [InlineData("""{ "level_json": { "cards": [{ "LevelName": 3, "Moves": 44 }] } }""", "Moves")]
    [InlineData("""{ "intern_in_game": { "NumberOfMovesRequired": 0 } }""", "NumberOfMovesRequired")]
    public void AMistakeIsNamed(string remote, string named)
    {
        var mistakes = new List<string>();
        // Start has read the values once already. They are read again here with a listener that
        // collects the complaints.
        Start(remote).Values.ReadRemoteValues(mistakes.Add);
        if (named == "") Assert.Empty(mistakes);
        else Assert.Contains(named, Assert.Single(mistakes));
    }

    /// <summary>
    /// A day counts only as month-day and only if it exists: 31.10. has the wrong form and November
    /// has no 31st, so the defaults 10-24 and 11-02 apply. A choice of true isn't understood either
    /// and becomes auto.
    /// </summary>
    [Theory]
    [InlineData("""{ "halloween": "on", "halloween_first_day": "10-01", "halloween_last_day": "11-30" }""", "on 10-01 11-30")]
    [InlineData("""{ "halloween": true, "halloween_first_day": "31.10.", "halloween_last_day": "11-31" }""", "auto 10-24 11-02")]
    [InlineData("{ }", "auto 10-24 11-02")]
    public void HalloweenComesAlsoWhenItsDaysAreMisspelt(string remote, string expected)
    {
        Assert.Equal(expected, Days(Start(remote).Values));
        // The second start is offline, so its result can only come from what the first one
        // remembered.
        Assert.Equal(expected, Days(Start("", Trouble.Offline).Values));

        static string Days(FirebaseManager values) => $"{values.Halloween.Choice} {values.Halloween.First} {values.Halloween.Last}";
    }

    [Fact]
    public void RecordsKeepTheirOwnValuesWhereAMemberIsMissing()
    {
        var values = Start("""
            {
              "intern_in_game": { "ActiveShowInterInGame": true, "NumberOfMovesRequired": 60 },
              "iap_configure": "{ \"LevelShowIAP\": 8 }",
              "level_json": { "cards": [{ "LevelName": 3, "Move": 44 }] }
            }
            """).Values;
        var ads = values.DataShowAdsInternIngamePlay;
        // NumberOfFinalMoves isn't in the document and keeps the 10 that the record starts with.
        Assert.Equal((true, 60, 10), (ads.ActiveShowInterInGame, ads.NumberOfMovesRequired, ads.NumberOfFinalMoves));
        Assert.Equal((8, 0), (values.RemoteConfigureIAP.LevelShowIAP, values.RemoteConfigureIAP.LevelChangeIAPFailOffer));
        Assert.Equal(44, values.remoteConfigLevelList!.cards![0].Move);
        // Zero moves are not accepted, so the record's own 100 remains.
        Assert.Equal(100, Start("""{ "intern_in_game": { "NumberOfMovesRequired": 0 } }""").Values.DataShowAdsInternIngamePlay.NumberOfMovesRequired);
    }

    [Theory]
    [InlineData(Trouble.Offline, .2f, .6f)]
    [InlineData(Trouble.Silent, .2f, 3.2f)]
    [InlineData(Trouble.None, 3.5f, 3.2f)] // the answer comes, but too late
    public void WithoutNewValuesTheLastOnesReturn(Trouble trouble, float delay, float atMost)
    {
        Start("""{ "reward_perday": 15, "off_reward_ads_heart": true, "intern_in_game": { "NumberOfMovesRequired": 60 } }""");
        var (values, seconds) = Start("""{ "reward_perday": 3 }""", trouble, delay);
        Assert.InRange(seconds, 0, atMost);
        // The 3 from the second document must not show up: these are the values remembered from
        // the first start.
        Assert.Equal((15, true, 60), (values.RewardAOMInday, values.BoolOffRewardAdsHeart, values.DataShowAdsInternIngamePlay.NumberOfMovesRequired));
        Assert.Equal(60, AdsManager.Ins.InterCappingTimer);
    }

    [Fact]
    public void ADamagedMemoryCostsOnlyItself()
    {
        // Both texts are put into memory as if an earlier start had left them. The broken one must
        // not keep the other from being read.
        m_Prefs.Set("level_json", "[");
        m_Prefs.Set("iap_configure", """{ "LevelShowIAP": 9 }""");
        Assert.Equal(9, Start("", Trouble.Offline).Values.RemoteConfigureIAP.LevelShowIAP);
    }

    sealed class Questions : IRemoteConfig
    {
        public readonly HashSet<string> Asked = [];
        public Dictionary<string, string> Defaults { get; } = [];
        /// <summary>
        /// Both tasks are already complete, so the manager asks for its keys without the world
        /// having to run.
        /// </summary>
        public Task Fetch() => Task.CompletedTask;
        public Task Activate() => Task.CompletedTask;
        public IEnumerable<string> Keys => [];

        public string GetString(string key)
        {
            Asked.Add(key);
            return "";
        }
    }

    /// <summary>A key that is missing or misspelt would quietly fall back to its default.</summary>
    [Fact]
    public void TheShippedDocumentAnswersAllThatTheGameAsks()
    {
        var world = World.Headless();
        var questions = new Questions();
        world.Set(new Services { RemoteConfig = questions });
        foreach (var manager in (Node[])[new CloudSaveManager(), new FirebaseManager()]) world.Root.Add(manager);
        FirebaseManager.Ins.Initialize(() => { });
        var shipped = JsonNode.Parse(File.ReadAllText(Assets.Path("content/remote.json")), documentOptions: Content.Loose)!;
        // Both lists are sorted and compared as a whole, so the test also fails for a shipped key
        // that the game never asks for.
        Assert.Equal(shipped.AsObject().Select(value => value.Key).Order(), questions.Asked.Order());
    }
}
