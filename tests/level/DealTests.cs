namespace Marrowick.Tests;

public class DealTests
{
    static readonly TopicCatalogue s_Topics = TopicCatalogue.Shipped;
    static readonly DataFormMode s_Forms = DataFormModeJsonUtility.Shipped();

    static LevelDataBase Level(int topics = 8, int[]? docks = null, string? form = null, string ordered = "", int titlesInPile = 0, int groups = 0) => new LevelRecipe
    {
        Moves = 90,
        Topics = s_Topics.ListTopic.Take(topics).Select(topic => topic.TopicName).Concat(ordered == "" ? [] : [ordered])
            .ToDictionary(name => name, _ => 5),
        Docks = docks ?? [4, 5, 6, 7],
        TopicDocks = 4,
        Form = form,
        TitlesInPile = titlesInPile,
        Groups = groups,
    }.ToLevel(20, s_Topics);

    static Deal Run(LevelDataBase level, int retries = 0, int seed = 1, ModeLesson lesson = ModeLesson.None)
    {
        World.Headless(seed);
        var deal = new Deal(level, s_Forms.Find(level.NameModKeyLock)) { Retries = retries, Lesson = lesson, LessonAhead = true };
        deal.Run();
        return deal;
    }

    static string[] Cards(IEnumerable<DataImportLevel> cards) =>
        [.. cards.Select(card => $"{card.SelectedTopic} {card.StateCard} {card.NameSprite} {card.IndexOder} {card.NumberCardTopic}").Order()];

    static string Docks(IEnumerable<List<DataImportLevel>> docks) => string.Join(',', docks.Select(static cards => cards.Count));

    /// <summary>Every shipped level and every kindness, with lessons and without.</summary>
    [Fact]
    public void ADealKeepsEveryCardAndFillsTheDocks()
    {
        var faults = new List<string>();
        var levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), s_Topics, faults.Add);
        Assert.Empty(faults);
        levels.Add(Level(topics: 2, docks: [4, 5]));
        levels.Add(Level(topics: 3, docks: [4, 5, 6]));
        for (var i = 0; i < levels.Count; i++)
        {
            var cards = Cards(levels[i].ListData);
            for (var retries = 0; retries <= 6; retries++)
            {
                var deal = Run(levels[i], retries, seed: i * 10 + retries, (ModeLesson)(retries % 4));
                Assert.Equal(cards, Cards(deal.Docks.SelectMany(dock => dock).Concat(deal.Pack)));
                var (row, dealt) = (Docks(levels[i].ListDock.Select(static dock => dock.ListDataInDock)), Docks(deal.Docks));
                Assert.True(row == dealt, $"{levels[i].LevelName} has \"docks\":[{row}] in its row, but is dealt as [{dealt}]: write that there");
            }
        }
    }

    [Theory]
    [InlineData(3, "3,4,5,6")]
    [InlineData(9, "9,10,11,12")]
    [InlineData(30, "10,11,12,13")]
    [InlineData(600_000_000, "10,11,12,13")]
    public void DocksMakeAStaircaseThatNeverAsksForMoreCardsThanThereAre(int first, string docks)
    {
        World.Headless();
        var deal = new Deal(Level(), null) { CardInDock = first };
        deal.Run();
        Assert.Equal(docks, Docks(deal.Docks));
    }

    [Fact]
    public void ALostTrySpreadsTheTopicsEvenlyOverTheDocks()
    {
        Assert.True(Clumps(retries: 5) < Clumps(retries: 0) * .8, $"{Clumps(5)} against {Clumps(0)}");

        static double Clumps(int retries) => Enumerable.Range(1, 200).Average(seed =>
            Run(Level(12), retries, seed).Docks.Sum(dock => dock.GroupBy(card => card.SelectedTopic).Sum(topic => topic.Count() * (topic.Count() - 1))));
    }

    /// <summary>With the same chance each time.</summary>
    [Fact]
    public void ALevelKnowsHowOftenItWasLostWhenItIsDealt()
    {
        Assert.Equal(Dealt(lostTries: 0), Dealt(lostTries: 0));
        Assert.NotEqual(Dealt(lostTries: 0), Dealt(lostTries: 5));

        static string Dealt(int lostTries)
        {
            TestBoard.Headless(World.Headless(seed: 1)).Prefs.Set("31retry", lostTries);
            LevelManager.Ins.IndexLevel = 30;
            GamePlayManager.Ins.LoadLevel(30, false);
            return TestBoard.SavedNow();
        }
    }

    [Fact]
    public void TheMakersMayGiveALevelOtherMovesFromAfar()
    {
        TestBoard.Headless(World.Headless());
        FirebaseManager.Ins.remoteConfigLevelList!.cards = [new() { LevelName = 31, Move = 177 }];
        LevelManager.Ins.IndexLevel = 30;
        GamePlayManager.Ins.LoadLevel(30, false);
        Assert.Equal(177, GamePlayManager.Ins.Counts.currentStep);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void ThePileHoldsAsManyTitleCardsAsTheLevelAsksFor(int titles)
    {
        for (var seed = 1; seed < 50; seed++)
            Assert.Equal(titles, Run(Level(titlesInPile: titles), seed: seed).Pack.Count(card => card.StateCard == StateCard.Icon));
    }

    /// <summary>A title card is a key only where the docks have no other card of its topic to take the place, locked or not.</summary>
    [Fact]
    public void KeysAreOrdinaryCards()
    {
        List<DataCardLockKey> keys = [new() { Mode = TypeMode.Key }, new() { Mode = TypeMode.Key, TypeModeLockKey = TypeModeLockKey.Blue, IndexDock = 2 }];
        var locks = Enumerable.Range(1, 5).Select(i => new DataCardLockKey { Mode = TypeMode.Lock, NumberLockKey = 1, IndexDock = 2, IndexCard = i });
        for (var seed = 1; seed < 100; seed++)
        {
            World.Headless(seed);
            var deal = new Deal(Level(), new StepFormMode { ListDataCardLockKey = [.. keys, .. locks] });
            deal.Run();
            var onKeys = keys.ConvertAll(key => deal.Docks[key.IndexDock][key.IndexCard]);
            foreach (var title in onKeys.Where(card => card.StateCard == StateCard.Icon))
                Assert.DoesNotContain(deal.Docks.SelectMany(dock => dock).Except(onKeys),
                    card => card.SelectedTopic == title.SelectedTopic && card.StateCard == StateCard.Nomarl);
        }
    }

    [Fact]
    public void AKeyAlwaysLiesUnderAnotherCard()
    {
        World.Headless();
        var deal = new Deal(Level(form: "TwoKeys"), s_Forms.Find("TwoKeys")) { CardInDock = 1 };
        deal.Run();
        Assert.All(s_Forms.Find("TwoKeys")!.ListDataCardLockKey.Where(entry => entry.Mode == TypeMode.Key),
            key => Assert.True(key.IndexCard < deal.Docks[key.IndexDock].Count - 1));
    }

    [Fact]
    public void WholeTopicsLieInReachBeforeALockOpens()
    {
        var level = Level();
        var form = new StepFormMode
        {
            ListDataCardLockKey = [new() { Mode = TypeMode.Lock, NumberLockKey = 1, IndexDock = 3, IndexCard = 6 }, new() { Mode = TypeMode.Key }],
        };
        for (var seed = 1; seed < 50; seed++)
        {
            World.Headless(seed);
            var deal = new Deal(level, form);
            deal.Run();
            var behind = deal.Docks[3].ToHashSet();
            Assert.True(level.ListNameTopic.Count(topic => !behind.Any(card => card.SelectedTopic == topic)) >= 4);
        }
    }

    /// <summary>No deal may hang on a form that can't be solved.</summary>
    [Fact]
    public void LocksWithoutKeysAreDealtToo()
    {
        var level = Level(form: "Shut");
        World.Headless();
        var cell = new DataCardLockKey { Mode = TypeMode.Lock, NumberLockKey = 1, IndexDock = 1, IndexCard = 9 };
        var deal = new Deal(level, new StepFormMode { ListDataCardLockKey = [cell] });
        deal.Run();
        Assert.Equal(Cards(level.ListData), Cards(deal.Docks.SelectMany(dock => dock).Concat(deal.Pack)));
    }

    /// <summary>Title card first, then 1, 2, 3, each no deeper than the next, as far as they lie in the docks.</summary>
    [Fact]
    public void OrderedTopicsLieInTheirOrderAndComeUpWithEachLostTry()
    {
        double Depth(int retries) => Enumerable.Range(1, 100).Average(seed =>
        {
            var deal = Run(Level(ordered: "Hours"), retries, seed);
            var depths = deal.Docks.SelectMany(dock => dock.Select((card, i) => (card, Depth: dock.Count - 1 - i)))
                .Where(slot => slot.card.TopicOder).OrderBy(slot => slot.card.IndexOder).Select(slot => slot.Depth).ToList();
            Assert.InRange(depths.Count, 2, 6);
            Assert.Equal(depths.Order(), depths);
            return depths.Average();
        });

        Assert.True(Depth(0) > Depth(1) && Depth(1) > Depth(3), $"{Depth(0)} {Depth(1)} {Depth(3)}");
    }

    [Fact]
    public void LessonsFindTheirCardsWhereTheyPoint()
    {
        for (var seed = 1; seed < 50; seed++)
        {
            var order = Run(Level(docks: [3, 4, 5, 6], ordered: "Hours"), seed: seed, lesson: ModeLesson.Order);
            Assert.Equal("0 2 1", $"{order.Pack[0].IndexOder} {order.Docks[0][2].IndexOder} {order.Docks[2][4].IndexOder}");

            var ice = Run(Level(docks: [3, 4, 5, 6]), seed: seed, lesson: ModeLesson.Ice);
            AssertSameTopic((ice.Docks[3][5], StateCard.Nomarl), (ice.Docks[1][3], StateCard.Nomarl), (ice.Pack[0], StateCard.Icon));

            var locks = Run(Level(form: "RedDoor"), seed: seed, lesson: ModeLesson.KeyLock);
            AssertSameTopic((locks.Docks[3][6], StateCard.Icon), (locks.Docks[1][4], StateCard.Nomarl));
        }

        static void AssertSameTopic(params (DataImportLevel Card, StateCard Kind)[] cards)
        {
            Assert.All(cards, card => Assert.Equal(card.Kind, card.Card.StateCard));
            Assert.Single(cards.Select(card => card.Card.SelectedTopic).Distinct());
        }
    }

    [Theory]
    [InlineData(distribution.Horizontal)]
    [InlineData(distribution.Vertical)]
    public void DealtByGroupsADockHidesFewTitleCards(distribution distribution)
    {
        Assert.True(Crowded(limit: 1) * 1.5 < Crowded(limit: 8), $"{Crowded(1)} against {Crowded(8)}");

        int Crowded(int limit)
        {
            var level = Level(12, [3, 8, 5, 8], groups: 3);
            (level.DistributionCard, level.numberCardTopicInchunk) = (distribution, limit);
            return Enumerable.Range(1, 200).Sum(seed =>
            {
                var deal = Run(level, seed: seed);
                Assert.Equal(Cards(level.ListData), Cards(deal.Docks.SelectMany(dock => dock).Concat(deal.Pack)));
                return deal.Docks.Count(dock => dock.SkipLast(1).Count(card => card.StateCard == StateCard.Icon) > 1);
            });
        }
    }

    /// <summary>A player sees fewer topics at the start than in the usual deal: those of one group, each time others, and a few of the next.</summary>
    [Fact]
    public void DealtByGroupsAFewTopicsComeUpAtATime()
    {
        var (alone, mixed, usual) = (Seen(groups: 3, mix: 0), Seen(groups: 3), Seen(groups: 0));
        Assert.All(alone, topics => Assert.Equal(4, topics.Length));
        Assert.True(alone.Select(topics => string.Concat(topics)).Distinct().Count() > 50);
        Assert.InRange(mixed.Average(topics => topics.Length), 5, usual.Average(topics => topics.Length) * .85);

        static List<string[]> Seen(int groups, float mix = .3f)
        {
            var level = Level(12, groups: groups);
            level.CountDF = mix;
            return [.. Enumerable.Range(1, 100).Select(seed => Run(level, seed: seed).Docks.SelectMany(dock => dock)
                .Select(card => card.SelectedTopic!).Distinct().Order().ToArray())];
        }
    }
}
