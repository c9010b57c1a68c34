/*
 * Deals levels on a headless world and checks where the cards end up. Level() builds a small level
 * and Run() seeds the world, runs a Deal and returns it, so that its docks and its pile can be
 * inspected; a few tests load a level through GamePlayManager instead. What depends on chance is
 * measured over many seeds and compared with a limit or with another number of lost tries. In a
 * dock's list index 0 is the bottom card and the last one the top, while index 0 of the pile comes
 * up first.
 */
namespace Marrowick.Tests;

public class DealTests
{
    static readonly TopicCatalogue s_Topics = TopicCatalogue.Shipped;
    static readonly DataFormMode s_Forms = DataFormModeJsonUtility.Shipped();

    /// <summary>
    /// Each topic gets 5 ordinary cards and a title card: the default 8 topics make 48 cards, of
    /// which 22 go to the docks and 26 to the pile. Ordered topics are added to these. ToDictionary
    /// throws on a name given twice, so none of them may be among the topics taken from the
    /// catalogue.
    /// </summary>
    static LevelDataBase Level(int topics = 8, int[]? docks = null, string? form = null, string ordered = "", int titlesInPile = 0, int groups = 0) => new LevelRecipe
    {
        Moves = 90,
        Topics = s_Topics.ListTopic.Take(topics).Select(topic => topic.TopicName).Concat(ordered.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToDictionary(name => name, _ => 5),
        Docks = docks ?? [4, 5, 6, 7],
        TopicDocks = 4,
        Form = form,
        TitlesInPile = titlesInPile,
        Groups = groups,
    }.ToLevel(20, s_Topics);

    /// <summary>
    /// The seed goes to a new world, which is set up before the deal is made. Without a form passed
    /// in, the deal takes the one the level names.
    /// </summary>
    static Deal Run(LevelDataBase level, int retries = 0, int seed = 1, ModeLesson lesson = ModeLesson.None, StepFormMode? form = null)
    {
        World.Headless(seed);
        var deal = new Deal(level, form ?? s_Forms.Find(level.NameModKeyLock)) { Retries = retries, Lesson = lesson, LessonAhead = true };
        deal.Run();
        return deal;
    }

    /// <summary>Returns the ordered cards as they come up: from the top of the docks down, then through the pile.</summary>
    static IEnumerable<DataImportLevel> Ordered(Deal deal) => deal.Docks.SelectMany(dock => dock.Select((card, i) => (Card: card, Depth: dock.Count - i)))
        .OrderBy(slot => slot.Depth).Select(slot => slot.Card).Concat(deal.Pack).Where(card => card.TopicOder);

    /// <summary>
    /// Writes each card as text and sorts the lines, so that two lists are equal when they hold the
    /// same cards, wherever these lie.
    /// </summary>
    static string[] Cards(IEnumerable<DataImportLevel> cards) =>
        [.. cards.Select(card => $"{card.SelectedTopic} {card.StateCard} {card.NameSprite} {card.IndexOder} {card.NumberCardTopic}").Order()];

    static string Docks(IEnumerable<List<DataImportLevel>> docks) => string.Join(',', docks.Select(static cards => cards.Count));

    /// <summary>Deals every shipped level with 0 to 6 lost tries, which make a deal kinder, and with each lesson.</summary>
    [Fact]
    public void ADealKeepsEveryCardAndFillsTheDocks()
    {
        var faults = new List<string>();
        var levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), s_Topics, faults.Add);
        Assert.Empty(faults);
        levels.Add(Level(topics: 2, docks: [4, 5]));
        levels.Add(Level(topics: 3, docks: [4, 5, 6]));
        levels.Add(Level(docks: [0, 1, 2, 3], ordered: "Hours"));
        levels.Add(Level(topics: 0, docks: [3, 4, 5], ordered: "Hours Speed Chick"));
        levels.Add(Level(topics: 11, docks: [14, 15, 16, 17], groups: 4));
        for (var i = 0; i < levels.Count; i++)
        {
            var cards = Cards(levels[i].ListData);
            for (var retries = 0; retries <= 6; retries++)
            {
                // The seeds of two levels never meet, as retries stays below 10: level 2 uses 20
                // to 26. The remainder runs through the lesson values 0 to 3.
                var deal = Run(levels[i], retries, seed: i * 10 + retries, (ModeLesson)(retries % 4));
                Assert.Equal(cards, Cards(deal.Docks.SelectMany(dock => dock).Concat(deal.Pack)));
                var (row, dealt) = (Docks(levels[i].ListDock.Select(static dock => dock.ListDataInDock)), Docks(deal.Docks));
                Assert.True(row == dealt, $"{levels[i].LevelName} has \"docks\":[{row}] in its row, but is dealt as [{dealt}]: write that there");
            }
        }
    }

    /// <summary>
    /// Each dock gets one card more than the one before. With 48 cards a first dock of 10 needs 46
    /// and one of 11 would need 50, so 30 is cut to 10. Four docks of 600 million cards add up to
    /// more than an int holds, and must be cut in the same way.
    /// </summary>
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
        Assert.True(Clumps(5) < Clumps(1) * .9 && Clumps(1) < Clumps(0) * .8, $"{Clumps(5)} {Clumps(1)} {Clumps(0)}");

        // Counts for each card the others of its topic in the same dock: three of one topic give 3
        // * 2 = 6, three different ones 0. The same 200 seeds serve each number of lost tries, so
        // only the tries differ.
        static double Clumps(int retries) => Enumerable.Range(1, 200).Average(seed =>
            Run(Level(12), retries, seed).Docks.Sum(dock => dock.GroupBy(card => card.SelectedTopic).Sum(topic => topic.Count() * (topic.Count() - 1))));
    }

    /// <summary>Each deal has the same seed, so that only the lost tries can change it.</summary>
    [Fact]
    public void ALevelKnowsHowOftenItWasLostWhenItIsDealt()
    {
        // Two equal deals must come first: if the same seed gave different ones, the difference
        // below would prove nothing.
        Assert.Equal(Dealt(lostTries: 0), Dealt(lostTries: 0));
        Assert.NotEqual(Dealt(lostTries: 0), Dealt(lostTries: 5));

        static string Dealt(int lostTries)
        {
            // The stored key counts levels from 1, so 31 belongs to index 30. The value has to be
            // there before LoadLevel() deals.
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

    /// <summary>In a shuffled pile an ordinary card must lie between two title cards, as long as one is left.</summary>
    [Fact]
    public void ThePileHoldsAsManyTitleCardsAsTheLevelAsksFor()
    {
        LevelDataBase[] own =
        [
            Level(titlesInPile: 1), Level(titlesInPile: 5), Level(titlesInPile: 8), Level(titlesInPile: 3, ordered: "Hours"),
            Level(docks: [9, 10, 11, 12], titlesInPile: 5), Level(docks: [9, 10, 11, 12], titlesInPile: 6), // the pile has only 6 cards
        ];
        var shipped = LevelRecipe.Shipped.Where(level => !level.DontSF && !level.NewRuleShuffle);
        var seed = 0;
        foreach (var level in Enumerable.Repeat(own, 20).SelectMany(levels => levels).Concat(shipped))
            for (var retries = 0; retries <= 5; retries++)
            {
                var pile = string.Concat(Run(level, retries, ++seed).Pack.Select(card => card.StateCard == StateCard.Icon ? 'T' : '-'));
                var deal = $"{level.LevelName}, lost {retries} times, asks for {level.NumberCardTopicInPack} title cards: {pile}";
                if (level.NumberCardTopicInPack > 0) Assert.True(level.NumberCardTopicInPack == pile.Count('T'.Equals), deal);
                // Title cards at the very end may touch, since no ordinary card is left to part
                // them: T-T-TTT passes, TT--T fails. After more than 3 lost tries, or with ordered
                // cards, this spacing is not required.
                if (retries <= 3 && !level.ListData.Exists(card => card.TopicOder)) Assert.False(pile.TrimEnd('T').Contains("TT"), deal);
            }
    }

    /// <summary>This holds for levels that don't say how many title cards the pile gets.</summary>
    [Fact]
    public void TitleCardsMayLieAnywhereInThePile()
    {
        var places = Enumerable.Range(1, 200).SelectMany(seed => Run(Level(), seed: seed).Pack.Index())
            .Where(card => card.Item.StateCard == StateCard.Icon).Select(card => card.Index / 26.0).ToList();
        // The pile holds 26 of 48 cards, so an even share would be about 867 title cards, and an
        // even spread a mean place of 12.5 / 26, about .48.
        Assert.InRange(places.Count, 600, 1100); // out of 1600 title cards
        Assert.InRange(places.Average(), .4, .6);
    }

    [Fact]
    public void WhoLosesAgainAndAgainDrawsFewTopicsAtATime()
    {
        Assert.True(Topics(5) < Topics(4) * .8 && Topics(4) < Topics(3) * .9, $"{Topics(5)} {Topics(4)} {Topics(3)}");

        static double Topics(int retries) => Enumerable.Range(1, 100).Average(seed =>
            Run(Level(12), retries, seed).Pack.Take(9).Select(card => card.SelectedTopic).Distinct().Count());
    }

    /// <summary>A title card may only lie on a key's place if the docks have no other card of its topic for it.</summary>
    [Fact]
    public void KeysAreOrdinaryCards()
    {
        var keys = Enumerable.Range(0, 4).Select(dock => new DataCardLockKey { Mode = TypeMode.Key, IndexDock = dock }).ToList();
        keys[2].TypeModeLockKey = TypeModeLockKey.Blue;
        // The third dock has 6 cards: its key at the bottom and a lock on each of the other five.
        // The query makes new locks for each deal, while the four key entries are shared by all of
        // them.
        var locks = Enumerable.Range(1, 5).Select(i => new DataCardLockKey { Mode = TypeMode.Lock, NumberLockKey = 1, IndexDock = 2, IndexCard = i });
        for (var seed = 1; seed < 100; seed++)
        {
            var deal = Run(Level(), seed: seed, form: new StepFormMode { ListDataCardLockKey = [.. keys, .. locks] });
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
        // A first dock of one card leaves the least room: a key there would be the top card, which
        // the check refuses. In a dock of 4 it may lie at 0 to 2.
        var deal = new Deal(Level(form: "TwoKeys"), s_Forms.Find("TwoKeys")) { CardInDock = 1 };
        deal.Run();
        Assert.All(s_Forms.Find("TwoKeys")!.ListDataCardLockKey.Where(entry => entry.Mode == TypeMode.Key),
            key => Assert.True(key.IndexCard < deal.Docks[key.IndexDock].Count - 1));
    }

    [Fact]
    public void WholeTopicsLieInReachBeforeALockOpens()
    {
        var level = Level(titlesInPile: 6);
        var form = new StepFormMode
        {
            ListDataCardLockKey = [new() { Mode = TypeMode.Lock, NumberLockKey = 1, IndexDock = 3, IndexCard = 6 }, new() { Mode = TypeMode.Key }],
        };
        // The lock lies on the top card, index 6 of 7, so the whole dock waits behind it. A seed
        // counts if at least 4 of the 8 topics have no card there, and up to 3 seeds of 50 may
        // fail.
        var whole = Enumerable.Range(1, 50).Select(seed => Run(level, seed: seed, form: form).Docks[3].ToHashSet())
            .Count(behind => level.ListNameTopic.Count(topic => !behind.Any(card => card.SelectedTopic == topic)) >= 4);
        Assert.InRange(whole, 47, 50); // rarely, a title card that moves to the pile leaves its place to another topic

        level.NumberCardTopicInPack = 1; // the other title cards leave the pile, but on average at most two of them may lie behind the lock
        var titles = Enumerable.Range(1, 50).SelectMany(seed => Run(level, seed: seed, form: form).Docks[3]).Count(card => card.StateCard == StateCard.Icon);
        Assert.InRange(titles, 0, 100);
    }

    /// <summary>A form that can't be solved must not stop a deal. It reports the dock, preferably one with a key below its lock.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1, 4)] // the level has no such dock
    [InlineData(2, 2)]
    public void LocksWithoutKeysAndKeysWithoutDocksAreDealtToo(int deadLock, params int[] keys)
    {
        // Place 9 is beyond the top of docks 1 and 2, which have 5 and 6 cards. With no key, or
        // one in a dock that doesn't exist, the first locked dock is reported; with a key below
        // the lock of dock 2, that one is.
        var level = Level(form: "Shut");
        int[] docks = [1, 2];
        var locks = docks.Select(dock => new DataCardLockKey { Mode = TypeMode.Lock, NumberLockKey = 1, IndexDock = dock, IndexCard = 9 });
        var below = keys.Select(dock => new DataCardLockKey { Mode = TypeMode.Key, IndexDock = dock });
        var deal = Run(level, form: new StepFormMode { ListDataCardLockKey = [.. locks, .. below] });
        Assert.Equal(Cards(level.ListData), Cards(deal.Docks.SelectMany(dock => dock).Concat(deal.Pack)));
        Assert.Equal(deadLock, deal.DeadLock);
    }

    /// <summary>
    /// Ordered cards must lie between these depths, as far as there is room. Their title card comes up first, then 1, 2, 3 and so on, from
    /// the top of the docks down and on through the pile. A few neighbours may have changed places.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 6, 2)]
    [InlineData(1, 2, 3, 1)]
    [InlineData(3, 0, 1, 0)]
    public void OrderedTopicsLieInTheirOrderAndComeUpWithEachLostTry(int retries, int from, int to, int mostSwaps)
    {
        var swaps = new List<int>();
        LevelDataBase[] own =
        [
            Level(topics: 3, docks: [8, 9, 10], ordered: "Hours Speed", titlesInPile: 2),
            Level(topics: 12, docks: [2, 3, 4], ordered: "Hours Speed", titlesInPile: 9),
        ];
        var withoutLocks = LevelRecipe.Shipped.Where(level => level.NameModKeyLock == LevelDataBase.c_NoForm); // locks would set the depth
        foreach (var level in withoutLocks.Where(level => level.ListData.Exists(card => card.TopicOder)).Concat(own))
            for (var seed = 1; seed <= 5; seed++)
            {
                var deal = Run(level, retries, seed);
                var slots = deal.Docks.SelectMany(dock => dock.Select((card, i) => (Card: card, Depth: dock.Count - 1 - i, Deepest: dock.Count - 1)))
                    .OrderBy(slot => slot.Depth).ToLookup(slot => slot.Card.TopicOder);
                // No ordered card may lie further from the wanted depths than the nearest other
                // card, or that card would hold a place an ordered one should have.
                Assert.True(slots[true].Max(Away) <= slots[false].Min(Away), level.LevelName);
                foreach (var topic in Ordered(deal).GroupBy(card => card.SelectedTopic))
                {
                    Assert.True(slots[true].Count(slot => slot.Card.SelectedTopic == topic.Key) >= 2, level.LevelName);
                    // Counts falls between neighbours: 0 2 1 3 4 5 has one, and each card is still
                    // at most one place off.
                    swaps.Add(topic.Zip(topic.Skip(1)).Count(pair => pair.First.IndexOder > pair.Second.IndexOder));
                    Assert.All(topic, (card, place) => Assert.InRange(card.IndexOder, place - 1, place + 1));
                }
            }
        // The highest count has to be reached, not just kept, so a deal that stops swapping fails
        // too.
        Assert.Equal(mostSwaps, swaps.Max());

        // Returns how far a slot lies outside the wanted depths. For 4 to 6, a depth of 2 in a
        // dock of 10 is 2 off; in a dock of 3 it is the deepest place, so the lower bound drops to
        // 2 and the result is 0.
        int Away((DataImportLevel, int Depth, int Deepest) slot) => Math.Max(0, Math.Max(Math.Min(from, slot.Deepest) - slot.Depth, slot.Depth - to));
    }

    /// <summary>Other cards would have to wait below ordered cards.</summary>
    [Fact]
    public void OrderedCardsSeldomLieOnTopOfManyDocks()
    {
        var level = Level(14, [8, 9, 10, 11, 12], ordered: "Hours");
        Assert.InRange(Enumerable.Range(1, 200).Count(seed => Run(level, retries: 3, seed).Docks.Count(dock => dock[^1].TopicOder) > 2), 0, 10);
    }

    /// <summary>Returns a form in which each dock but the first has a lock. Its key lies at the bottom of the dock before.</summary>
    static StepFormMode OneDockAfterTheOther(int first)
    {
        var form = new StepFormMode();
        for (var i = 0; i < 3; i++)
            form.ListDataCardLockKey.AddRange(
            [
                new() { Mode = TypeMode.Key, TypeModeLockKey = (TypeModeLockKey)i, IndexDock = i },
                new() { Mode = TypeMode.Lock, TypeModeLockKey = (TypeModeLockKey)i, NumberLockKey = 1, IndexDock = i + 1, IndexCard = first + i },
            ]);
        return form;
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 2)]
    [InlineData(3, 1)]
    public void AnOrderedTopicLiesBehindFewerLocksWithEachLostTry(int retries, int locks)
    {
        Assert.All(Enumerable.Range(1, 49), seed =>
        {
            var docks = Run(Level(docks: [8, 9, 10, 11], ordered: "Hours"), retries, seed, form: OneDockAfterTheOther(8)).Docks;
            var ordered = docks.ConvertAll(dock => dock.Count(card => card.TopicOder));
            Assert.InRange(ordered[locks], 2, 6);
            Assert.Equal(ordered[locks], ordered.Sum());
        });
    }

    /// <summary>The docks have 1, 1, 2 and 4 places that are neither a lock nor a key, too few for all ordered cards.</summary>
    [Theory]
    [InlineData(0, "Hours Speed Chick", 3, 2)]
    [InlineData(1, "Hours Speed Chick", 2, 3)]
    [InlineData(3, "Hours Speed Chick", 1, 2)]
    [InlineData(0, "Hours Speed Chick Moods", 3, 2, 1)]
    public void OrderedCardsThatFindNoRoomThereFillTheNextBestDock(int retries, string topics, params int[] filled)
    {
        for (var seed = 1; seed < 50; seed++)
        {
            var docks = Run(Level(docks: [2, 3, 4, 5], ordered: topics), retries, seed, form: OneDockAfterTheOther(2)).Docks;
            // Leaves out the key at the bottom, which the last dock lacks, and the lock on top. In
            // dock 2 with its 4 cards, indices 1 and 2 remain.
            foreach (var d in filled) Assert.All(docks[d].Skip(d < 3 ? 1 : 0).SkipLast(1), card => Assert.True(card.TopicOder));
        }
    }

    [Fact]
    public void LessonsFindTheirCardsWhereTheyPoint()
    {
        for (var seed = 1; seed < 50; seed++)
        {
            var order = Run(Level(docks: [1, 2, 3], ordered: "Hours"), seed: seed, lesson: ModeLesson.Order);
            // The lesson needs the title card first in the pile, 1 on top of the last dock and 2
            // as the only card of the first. The rest must still come up as 3, 4, 5.
            Assert.Equal("0 2 1", $"{order.Pack[0].IndexOder} {order.Docks[0][0].IndexOder} {order.Docks[2][2].IndexOder}");
            Assert.Equal([3, 4, 5], Ordered(order).Select(card => card.IndexOder).Where(number => number > 2));

            var ice = Run(Level(docks: [3, 4, 5, 6]), seed: seed, lesson: ModeLesson.Ice);
            AssertSameTopic((ice.Docks[3][5], StateCard.Nomarl), (ice.Docks[1][3], StateCard.Nomarl), (ice.Pack[0], StateCard.Icon));

            var locks = Run(Level(form: "RedDoor"), seed: seed, lesson: ModeLesson.KeyLock);
            AssertSameTopic((locks.Docks[3][6], StateCard.Icon), (locks.Docks[1][4], StateCard.Nomarl));

            // These lessons place cards of their own, and an ordered topic must still come up from
            // 0 to 5 without a swap.
            foreach (var lesson in new[] { ModeLesson.Ice, ModeLesson.KeyLock })
                Assert.Equal([0, 1, 2, 3, 4, 5], Ordered(Run(Level(ordered: "Hours"), seed: seed, lesson: lesson)).Select(card => card.IndexOder));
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

        // Counts docks with more than one title card below the top, out of 800 in 200 deals. A
        // limit of 1 must leave fewer than two thirds of what a limit of 8 does.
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

    /// <summary>The docks must show topics of one group only, different ones each time, and if mixed a few of the next group.</summary>
    [Fact]
    public void DealtByGroupsAFewTopicsComeUpAtATime()
    {
        var (alone, mixed, usual) = (Seen(groups: 3, mix: 0), Seen(groups: 3), Seen(groups: 0));
        // Twelve topics in 3 groups make 4 each, and the 24 cards of one group are enough for the
        // 22 places in the docks, so without mixing exactly 4 topics show.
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
