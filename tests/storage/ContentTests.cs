/*
 * Checks that faulty numbers in the game's content files are named or replaced by usual ones, and
 * that the running game has the numbers its files state. Some tests write a short file into the
 * real events folder and read it back. Others read a good configuration, spoil one thing and
 * compare the start of what Mistake returns. The two broadest start the game at home, collect the
 * configurations of its managers through Events and walk their numbers as JSON nodes through
 * Numbers. LastAllowed turns the wording of a complaint into a limit that can be tried out.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Marrowick.Tests;

/// <summary>A designer's mistake must be reported, and keep nobody from playing.</summary>
public class ContentTests
{
    /// <summary>
    /// 7 is the number of days that a CardStreakConfig has by itself. It comes back when Days is
    /// out of range, but also when another part is unusable: an unknown picture in one reward is
    /// enough to lose a good 4.
    /// </summary>
    [Theory]
    [InlineData("""{ "Days": 0, "Multipliers": [2] }""", 7)]
    [InlineData("""{ "Days": 2000000000, "Multipliers": [2] }""", 7)]
    [InlineData("""{ "Days": 4, "Multipliers": [2] }""", 4)]
    [InlineData("""{ "Days": 4, "Multipliers": null }""", 7)] // none of it can be read
    [InlineData("""{ "Days": 4, "CardStreakDataBases": [null] }""", 7)]
    [InlineData("""{ "Days": 4, "CardStreakDataBases": [{ "exp": 5, "reward": { "Type": "Coin", "Amount": 9, "Picture": "wrapped-gift" } }] }""", 4)]
    [InlineData("""{ "Days": 4, "CardStreakDataBases": [{ "exp": 5, "reward": { "Type": "Coin", "Amount": 9, "Picture": "no-such-thing" } }] }""", 7)]
    public void AnEventHasDaysThatCanBeCounted(string json, int days)
    {
        // Read looks names up in the game's own events folder, so the file must lie there. The
        // Guid keeps it apart from the real files.
        var name = $"{Guid.NewGuid()}.json";
        File.WriteAllText(Assets.Path($"content/events/{name}"), json);
        var read = EventConfig.Read<CardStreakConfig>(name);
        // Deleted before the assertion, because a failure would leave it behind, and
        // TheGameHasTheNumbersThatStandInItsFiles reads each JSON file of this folder.
        File.Delete(Assets.Path($"content/events/{name}"));
        Assert.Equal(days, read.Days);
    }

    /// <summary>
    /// The usual month is "4 2", days and first multiplier. A file of its own changes just what it
    /// states, so "Days": 9 gives "9 2". A multiplier of 0 or a text in place of the list leaves
    /// the month as usual.
    /// </summary>
    [Theory]
    [InlineData("""{ "Multipliers": [5] }""", "4 5")]
    [InlineData("""{ "Days": 9 }""", "9 2")]
    [InlineData("""{ "Multipliers": [0] }""", "4 2")]
    [InlineData("""{ "Multipliers": "many" }""", "4 2")]
    public void AMonthIsAsUsualButForWhatItsOwnFileSays(string own, string december)
    {
        var name = $"{Guid.NewGuid()}";
        File.WriteAllText(Assets.Path($"content/events/{name}-12.json"), own);
        // Only a file for month 12 exists, so the first eleven months must equal the configuration
        // that is passed in.
        var months = EventConfig.ReadMonths($"{name}.json", new CardStreakConfig { Days = 4, Multipliers = [2] });
        File.Delete(Assets.Path($"content/events/{name}-12.json"));
        Assert.Equal([.. Enumerable.Repeat("4 2", 11), december], months.Select(month => $"{month.Days} {month.Multipliers[0]}"));
    }

    /// <summary>Each mistake is made alone, in a file that is right otherwise.</summary>
    [Fact]
    public void EachMistakeInTheNumbersOfAnEventIsNamed()
    {
        // Rows in complaints count from one, while the indexes here count from zero: index 0 is
        // reported as row 1.
        In<ArenaRaceDataConfig>("arena-race",
            ("StreakMultiples", static file => file.StreakMultiples[^1] = 0),
            ("TopBotScorePerDay", static file => file.TopBotScorePerDay = 0),
            ("TopBotWinRate, BottomBotWinRate", static file => file.BottomBotWinRate = 0),
            ("ArenaRaceRewards", static file => file.ArenaRaceRewards[^1].Clear()));
        In<CardStreakConfig>("card-streak",
            ("each of the Multipliers", static file => file.Multipliers[^1] = 0),
            ("CardStreakDataBases, row 1", static file => file.CardStreakDataBases[0].exp = 0));
        // Limits are spoiled by one relative to their partner, so the cases hold whatever numbers
        // the file has. The last case shortens MostTeams, yet the complaint is expected under
        // FewestTeams.
        In<RaceStreakDataConfig>("climb",
            ("SurvivorMin", static file => file.SurvivorMax = file.SurvivorMin - 1),
            ("PoolCoin", static file => file.PoolCoin = file.SurvivorMax - 1),
            ("FewestTeams", static file => file.FewestTeams[^1] = file.MostTeams[^1] + 1),
            ("FewestTeams", static file => file.MostTeams.RemoveAt(RaceStreakManager.Top - 1)));
        In<CoinManiaDataConfig>("coin-mania",
            ("Milestones, row 1", static file => file.Milestones[0].requiredScore = 0),
            ("Milestones is empty", static file => file.Milestones.Clear()));
        // Copying the first row over the second gives two equal rows, which must be reported at
        // the second one.
        In<DailyLoginDataBase>("daily-login",
            ("each week", static file => file.DataRewardDailyLogin_UseWhenCollectionActive[^1].Clear()),
            ("DataRewardLoginPoint, row 2", static file => file.DataRewardLoginPoint[1] = file.DataRewardLoginPoint[0]),
            ("DataRewardLoginPoint needs", static file => file.DataRewardLoginPoint.RemoveAt(1)));
        In<DoubleSaleDataConfig>("double-sale", ("FreeRewards", static file => file.FreeRewards.Clear()));
        In<EndlessOfferDataConfig>("endless-offer", ("Steps, row 1", static file => file.Steps[0].ProductId = "none"));
        In<HolidayPartyDataConfig>("holiday-party",
            ("EventId", static file => file.EventId = ""),
            ("EventEndUtc", static file => file.EventEndUtc = file.EventStartUtc),
            ("TopicPoints", static file => file.TopicPoints = 0));
        // The slice is a new list but holds the same rows, so the rewards set through it reach the
        // file. Rows 2 to 5 then give a single coin each, and the complaint is expected at the
        // last of these four.
        In<JourneyConfig>("journey",
            ("journeyDataBaseList needs", static file => file.journeyDataBaseList[0].levelRequirement = 1),
            ("journeyDataBaseList, row 3", static file => file.journeyDataBaseList[2].levelRequirement = 1),
            ("journeyDataBaseList, row 5", static file => file.journeyDataBaseList[1..5].ForEach(static row => row.rewards = [new(RewardType.Coin, 1)])));
        In<MissionStageDataConfig>("mission-stage",
            ("Stages: there must be 5", static file => file.Stages.RemoveAt(0)),
            ("Stages, row 2", static file => file.Stages[1].Targets = file.Stages[0].Targets),
            ("Stages, row 5", static file => file.Stages[4].rewards.Clear()));
        In<SeasonPassDataConfig>("season-pass",
            ("the numbers of the bonus box", static file => file.coinPerResource = 0),
            ("Tiers: the first", static file => file.Tiers.RemoveAt(0)),
            ("Tiers, row 3", static file => file.Tiers[2].requiredResource = file.Tiers[1].requiredResource),
            ("Tiers, row 1, Premium", static file => file.Tiers[0].Premium.Clear()));
        In<FakeLeaderboardDataConfig>("weekly-board",
            ("AllFakeUserData: each", static file => file.AllFakeUserData[1].UserId = file.AllFakeUserData[0].UserId),
            ("AllFakeUserData, \"\"", static file => file.AllFakeUserData[0].UserId = ""),
            ("FakeLeaderboardRewards", static file => file.FakeLeaderboardRewards[0].rewards.Clear()));
        In<DataConfigCarRay>("zelto-rush",
            ("Stages needs", static file => file.Stages.RemoveAt(0)),
            ("Stages, row 3: MinStep", static file => file.Stages[2].MinStep = 0),
            ("Stages, row 1: MaxTarget", static file => file.Stages[0].MaxTargetTimePlayStep = 0),
            ("Stages, row 2: MaxNumber", static file => file.Stages[1].MaxNumberRetryStep = 0));

        // Reads the file afresh for each mistake, so that an earlier one can't hide a later one.
        // The complaint must start with the given name, so finding nothing, or something else
        // first, fails the test.
        static void In<T>(string name, params (string Named, Action<T> Spoil)[] mistakes) where T : EventConfig, new()
        {
            foreach (var (named, spoil) in mistakes)
            {
                var file = EventConfig.Read<T>($"{name}.json");
                spoil(file);
                Assert.StartsWith(named, file.Mistake());
            }
        }
    }

    /// <summary>
    /// A complaint about a number of an event must be exact: the last value that it allows must pass, and the next one must not. Where it
    /// asks for rewards, an empty list must be as wrong as a bad reward. Any number far below zero must be reported.
    /// </summary>
    [Fact]
    public void WhatAComplaintAsksForIsRight()
    {
        // Events looks at World.Current, so the game has to run before it is used.
        App.StartAtHome(World.Headless());
        string[] others = // left out: numbers that stand for names, that mean none below zero, or that are mended when the file is read
        [
            nameof(Reward.Type), nameof(SeasonPassDataConfig.CycleMode), nameof(FakeLeaderboardRewardData.RankRequired),
            nameof(RushStageConfig.MaxStepAfterRetryFirt), nameof(ArenaRaceDataConfig.ChaseScoreThresholdFloor),
            nameof(EventConfig.LevelUnlock), nameof(EventConfig.Days),
        ];
        // Guards the loop below: if reflection found no configurations, it would pass without
        // checking anything.
        Assert.InRange(Events.Count, 15, 99);
        foreach (var config in Events)
        {
            var file = JsonNode.Parse(JsonText.Write(config))!;
            // Numbers returns a finished list of the nodes themselves, so With can exchange nodes
            // in the tree while this loop runs.
            foreach (var number in Numbers(file))
            {
                // Takes the last name of the path, without an index: both $.Stages[2].MinStep and
                // $.MinStep[2] give MinStep.
                var field = Regex.Match(number.GetPath(), @"(\w+)(\[\d+\])?$").Groups[1].Value;
                if (number.GetValue<double>() != 0 && !others.Contains(field))
                    Assert.True(With(number, -1_000_000) != null, $"{config.GetType().Name}: no word of a {field} far below zero");
                // Each number is pushed far down and far up, to provoke the rule for its lower and
                // its upper limit.
                foreach (var far in (int[])[-1_000_000, 1_000_000_000])
                {
                    // Passes over a value that draws no complaint, and a rule that states no limit
                    // for this field in this direction.
                    if (With(number, far) is not { } rule || LastAllowed(rule, field, number.Parent, far > 0) is not { } last) continue;
                    // The limit itself may break another rule, but not this one. One step further
                    // out, the same words must come back: if 1 is the least allowed, 0 is tried.
                    Assert.False(With(number, last) == rule, $"{config.GetType().Name}, {field} {last}: {rule}");
                    Assert.Equal(rule, With(number, last + Math.Sign(far)));
                    // The parent of an Amount is its reward, and the parent of that is the list.
                    // Emptying the list must give the same complaint as the bad amount.
                    if (field == nameof(Reward.Amount) && number.Parent!.Parent is JsonArray rewards) Assert.Equal(rule, With(rewards, new JsonArray()));
                }
            }

            // Tries one exchange: the changed tree is read into a new configuration of the same
            // type. The result is the first complaint of Settle or, without one, what Mistake
            // returns.
            string? With(JsonNode part, JsonNode other)
            {
                part.ReplaceWith(other);
                var (changed, complaints) = ((EventConfig)Activator.CreateInstance(config.GetType())!, new List<string>());
                JsonText.Overwrite(file.ToJsonString(), changed);
                // Puts the very same node back once the text has been taken. The caller still
                // holds it and asks for its Parent, and the next trial must start from an
                // unspoiled tree.
                other.ReplaceWith(part);
                changed.Settle(complaints.Add);
                return complaints.FirstOrDefault() ?? changed.Mistake();
            }
        }
    }

    /// <summary>
    /// Whatever number a designer writes, no reader may ignore it, change it, or take it for another one. Each file is compared with the part
    /// of the game that has most of its numbers.
    /// </summary>
    [Fact]
    public void TheGameHasTheNumbersThatStandInItsFiles()
    {
        var world = World.Headless();
        App.StartAtHome(world);
        Services.Current.Store.Open();
        world.Run(1);
        // Turned into the days and hours in which the file states them. The anonymous records
        // below also repeat the file's member names, because numbers are compared together with
        // their paths.
        var (starter, limited) = (IapDataConfig.StartedPackTime.TotalDays, IapDataConfig.LimitedPackTime.TotalHours);
        object[] parts =
        [
            GameSetting.Ins, new { Services.Current.Store.Products }, new { BoosterManager.Ins.Boosters }, UserPofileData.Shipped,
            new { IapDataConfig.Products, StartedPackActiveDays = starter, LimitedPackActiveHours = limited },
            BackCardDataConfigure.Shipped.ListBackCardData.Select(static back => new { Level = back.LevelUnLock }),
            OrvLibsCustomEventConfig.Instance, .. CollectionDataConfig.Shipped, .. SeasonPassManager.Ins.Months, .. Events,
        ];
        // System.Text.Json leaves fields out unless told otherwise, and the numbers in them would
        // then seem to be missing.
        var withFields = new JsonSerializerOptions { IncludeFields = true };
        var known = parts.Select(part => Written(JsonSerializer.SerializeToNode(part, withFields)!)).ToList();
        string[] files =
        [
            "tuning.json", "products.json", "purchases.json", "boosters.json", "profile.json", "collection.json",
            "board/card-backs.json", "services/revenue-events.json",
            .. Directory.GetFiles(Assets.Path("content/events"), "*.json").Select(static path => $"events/{Path.GetFileName(path)}"),
        ];
        Assert.All(files, file =>
        {
            var json = JsonNode.Parse(Content.ReadText(file), documentOptions: Content.Loose)!;
            if ($"{json}".Contains("\"EventEnabled\": false")) return; // then no level opens the event
            // For each part, what remains are the numbers of the file that it lacks at the same
            // path or has with another value. Extra numbers in a part do no harm.
            var missing = known.Select(part => Written(json).Except(part));
            // The part that lacks least must lack nothing, so one part has to account for the
            // whole file. On failure the message lists just the numbers that are missing there.
            Assert.Empty(missing.MinBy(static numbers => numbers.Count())!);
        });

        // Paths are lowered because names may differ in case between file and code. Values are
        // compared as float, so that a number kept as a float in the game equals the decimal in
        // the file.
        static IEnumerable<(string, float)> Written(JsonNode part) =>
            Numbers(part).Select(static number => (number.GetPath().ToLowerInvariant(), number.GetValue<float>()));
    }

    /// <summary>The configurations of all events in the running game.</summary>
    static List<EventConfig> Events => [.. World.Current.FindAll<Rect>().SelectMany(static manager => ConfigsOf(manager, manager.GetType()))];

    /// <summary>
    /// Climbs from the manager's type to its base types, because reflection on a derived type
    /// doesn't return the private fields of its bases. DeclaredOnly keeps an inherited protected
    /// field from being found twice.
    /// </summary>
    static IEnumerable<EventConfig> ConfigsOf(Rect manager, Type? type) => type == null ? [] :
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(static field => field.FieldType.IsSubclassOf(typeof(EventConfig))).Select(field => (EventConfig)field.GetValue(manager)!),
        .. ConfigsOf(manager, type.BaseType),
    ];

    /// <summary>
    /// Collects numbers depth first, in the order of the document. Texts, booleans and null give
    /// none.
    /// </summary>
    static List<JsonValue> Numbers(JsonNode? part) => part switch
    {
        JsonObject record => [.. record.SelectMany(static member => Numbers(member.Value))],
        JsonArray list => [.. list.SelectMany(Numbers)],
        JsonValue value when value.GetValueKind() == JsonValueKind.Number => [value],
        _ => [],
    };

    /// <param name="record">The record that the field belongs to, because some rules name another of its numbers.</param>
    static int? LastAllowed(string rule, string field, JsonNode? record, bool isMost)
    {
        // A limit may be another field's name. "below MinStep" becomes "below 3" if the record has
        // 3 there, so that the pattern that follows finds a number.
        rule = Regex.Replace(rule, @"(?<=\bbelow )[A-Z]\w+", other => $"{record![other.Value]}");
        // Between the field and its limit no capital letter or digit may stand, so a limit told of
        // another field isn't taken for this one. "Days must be from 1 to 60" gives 1 as least and
        // 60 as most.
        var told = Regex.Match(rule, $@"\b{field}\b[^A-Z\d]*?(above (?<above>\d+)|(be|below|least|from|between) (?<least>\d+)( (to|and) (?<most>\d+))?)").Groups;
        // "above 0" excludes 0 itself, so the least allowed is 1. It says nothing about an upper
        // limit, hence null there.
        if (told["above"].Success) return isMost ? null : int.Parse(told["above"].Value) + 1;
        return told[isMost ? "most" : "least"] is { Success: true } last ? int.Parse(last.Value) : null;
    }

    [Fact]
    public void EachMistakeInTheAlbumIsNamed()
    {
        // Places count from one here too, so index 14 is place 15. Putting one album in twice is
        // expected to be reported by its cards.
        foreach (var (named, spoil) in new (string, Action<CollectionDataConfig>)[]
        {
            ("AlbumTierLayouts needs", static file => file.AlbumTierLayouts.RemoveAt(0)),
            ("AlbumTierLayouts, place 15", static file => file.AlbumTierLayouts[14][0]++),
            ("AlbumRewards needs", static file => file.AlbumRewards.RemoveAt(0)),
            ("AlbumRewards, place 1", static file => file.AlbumRewards[0].Clear()),
            ("only 14 albums", static file => file.AlbumPool.RemoveRange(14, file.AlbumPool.Count - 14)),
            ("album", static file => file.AlbumPool[2] = new CollectionAlbumDefinition()),
            ("card", static file => file.AlbumPool[2] = file.AlbumPool[1]),
            ("CardsPerPack", static file => file.CardsPerPack[CollectionPackType.Gold] = 10),
            ("VaultTiers", static file => file.VaultTiers.Remove(CollectionVaultTier.Gold)),
            ("StarPointValues", static file => file.StarPointValues.Remove(CollectionCardRarity.Golden)),
            ("RarityDropWeights", static file => file.RarityDropWeights[CollectionCardRarity.Golden] = -1),
            ("RarityDropWeights", static file => file.RarityDropWeights.Clear()),
            ("each of SeasonPhaseRewards", static file => file.SeasonPhaseRewards[^1].Rewards.RemoveAt(1)),
            ("no SeasonPhaseRewards", static file => file.SeasonPhaseRewards.Clear()),
        })
        {
            var file = Content.Read<CollectionDataConfig>("collection.json");
            // A list of its own, so that removing or replacing albums doesn't change the shipped
            // one, which other tests share.
            file.AlbumPool = [.. CollectionDataConfig.Shipped[0].AlbumPool];
            // Cut to two rewards, which still passes, so that the case that removes one more makes
            // a mistake.
            foreach (var prize in file.SeasonPhaseRewards) prize.Rewards = prize.Rewards[..2];
            // Shows that the file is right before it is spoiled, so the complaint afterwards must
            // come from the one change.
            Assert.Equal("", file.Mistake());
            spoil(file);
            Assert.StartsWith(named, file.Mistake());
        }
    }

    [Fact]
    public void NumbersThatCannotBeRightGiveWayToTheUsualOnes()
    {
        var faults = new List<string>();
        // An interval of 0 and a negative prize are replaced by 300 and 100, with one complaint
        // each. A price of 0 and a level of -1 are allowed and stay.
        var tuning = new GameSetting { regenIntervalSeconds = 0, WinCoin = -5, OpendockPrice = 0, LevelGoHome = -1 }.Settle(faults.Add);
        Assert.Equal((300, 100, 0, -1), (tuning.regenIntervalSeconds, tuning.WinCoin, tuning.OpendockPrice, tuning.LevelGoHome));
        Assert.Equal(2, faults.Count);
    }
}
