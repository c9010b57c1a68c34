/*
 * Tests the rules on topics that must not share a level, and the selector that picks or replaces
 * topics under them. Rules turns short words into the CSV that designers write, and Selector adds
 * a pool in which each letter is a topic with the same number of pictures. Searches depend on a
 * seed, so the tests either repeat them over many seeds or accept any result that keeps the rules.
 * Topic names are compared without regard to case.
 */
using Marrowick.Soak;

namespace Marrowick.Tests;

public class TopicSelectorTests
{
    /// <summary>Returns rules from words such as "AB AC": each letter is a topic, and the topics of a word exclude each other.</summary>
    static TopicExclusionRules Rules(string lists) =>
        TopicExclusionRules.FromCsv(string.Join('\n', lists.Split(' ').SelectMany((list, i) => list.Select(topic => $"Topic,{i},{topic}"))));

    static TopicSelector Selector(string lists, string pool, int seed = 1, int sprites = 8) =>
        new(Rules(lists), pool.Select(topic => ($"{topic}", sprites)), seed);

    [Theory]
    [InlineData("Kind,Group,Topic\r\nTopic,Fruit,Apple\r\nTopic,Fruit,Pear\rTopic,fruit,Plum", "Apple-Pear")]
    [InlineData("topic,\"Round, red\", Apple \nTopic,\"Round, red\",Ball,more\nTopic,Round,Sun", "Apple-Ball")]
    [InlineData("Topic,\"say \"\"a\"\"\",Apple\nTopic,say \"\"\"a\"\"\",Pear", "Apple-Pear")]
    [InlineData("Sprite,A,Apple\nSprite,A,Pear\nTopic,,Apple\nTopic,,Pear\nTopic,B\n\nTopic,C,Apple\nTopic,C,apple", "")]
    [InlineData(null, "")]
    public void ListsAreReadAsDesignersWriteThem(string? csv, string expected)
    {
        var rules = TopicExclusionRules.FromCsv(csv);
        // Apple is passed twice and so yields extra pairs. Distinct and the filter on the second
        // name leave each pair once, in the order of the list.
        var pairs = rules.FindViolations(["Apple", "Pear", "Plum", "Ball", "Sun", "Apple"]).Distinct().Where(pair => pair.Item2 != "Apple");
        Assert.Equal(expected, string.Join(' ', pairs.Select(pair => $"{pair.Item1}-{pair.Item2}")));
        // Names of topics match in any case, but names of groups don't: Plum in "fruit" stays free
        // of the topics in "Fruit".
        Assert.Equal(expected == "Apple-Pear", rules.Conflicts("apple", "PEAR"));
    }

    /// <summary>Topic A fits with no other, so a search that begins with it has to go back.</summary>
    [Fact]
    public void ASetIsFoundWhereverThereIsOne()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var set = Selector("AB AC AD AE", "ABCDE", seed).PickTopicSet(4, 1)!;
            Assert.Equal("BCDE", string.Concat(set.Order()));
            // The same seed must give the same set in the same order.
            Assert.Equal(set, Selector("AB AC AD AE", "ABCDE", seed).PickTopicSet(4, 1));
        }
        Assert.Null(Selector("AB AC AD AE", "ABCDE").PickTopicSet(5, 1));
        // Each topic has 8 pictures, so none can fill 9 cards.
        Assert.Null(Selector("AB", "ABCDE").PickTopicSet(3, 9));
        Assert.Null(Selector("AB", "ABCDE").PickTopicSet(2, 1, ["a", "C", "D"])?.Find(topic => topic == "B"));
        var impatient = Selector("AB CD EF GH", "ABCDEFGH");
        impatient.MaxSearchNodes = 2;
        // Sets such as A, C, E and G exist, but the search gives up after two nodes and answers as
        // if there were none.
        Assert.Null(impatient.PickTopicSet(4, 1));
    }

    [Fact]
    public void OnlyWhatFitsIsPicked_AndWhatIsWelcomeMoreOften()
    {
        var selector = Selector("AB", "ABCDE");
        selector.BannedTopics.Add("c");
        selector.RecentTopics.Add("d");
        // A is in the level, B excludes it and C is banned, which leaves D and E. D was used
        // recently and weighs 1.2 against 2, so about 375 of 1000 picks should be D.
        var picks = Enumerable.Range(0, 1000).Select(_ => selector.PickRandomTopic(["a"], 8)!).CountBy(topic => topic).ToDictionary();
        Assert.Equal(["D", "E"], picks.Keys.Order());
        Assert.InRange(picks["D"], 300, 450); // its weight is 1.2 of 3.2
        Assert.Equal("D", selector.PickRandomTopic(["a"], 8, ["E"]));
        Assert.Null(selector.PickRandomTopic(["a"], 9));
        // A has a conflict in the rules and just enough pictures, which gives 1. C has no conflict
        // and far more pictures than the one it needs, which gives 2.5.
        Assert.Equal((1f, 2.5f), (Selector("AB", "AB").Score("A", 8), Selector("AB", "ABC", sprites: 11).Score("C", 1)));
    }

    /// <summary>A level has a letter for each topic. A digit after it is its number of cards, and "!" means that it must stay.</summary>
    [Theory]
    [InlineData("", "ABC", "XY", "", 0)]
    [InlineData("AB AC", "A9BC", "X", "A", 9)] // replaces one topic instead of two, even if more cards change
    [InlineData("AB", "A3B2", "X", "B", 2)]
    [InlineData("AB", "A3B2!", "X", "A", 3)]
    [InlineData("AB CD", "ABCD", "XYZ", "AC", 2)]
    [InlineData("AB CD XY", "A!BC!D", "XYZ", "BD", 2)]
    [InlineData("AB", "A!B!", "X", null, 0)]
    [InlineData("AB BX AX", "AB", "X", null, 0)]
    [InlineData("AB CD XY", "A!BC!D", "XY", null, 0)]
    [InlineData("AB", "A9B9", "X", null, 0)]
    [InlineData("AB", "AB", "ab", null, 0)]
    public void ALevelIsMendedWithAsLittleChangeAsPossible(string lists, string level, string pool, string? replaced, int cards)
    {
        var topics = level.Where(char.IsLetter).Select(topic => $"{topic}").ToList();
        // Pairs each character with the one after it, so "A9BC" gives 9 for A. Topics without a
        // digit have no entry and count as one card.
        var required = level.Zip(level.Skip(1)).Where(pair => char.IsDigit(pair.Second)).ToDictionary(pair => $"{pair.First}", pair => pair.Second - '0');
        // Skips the digits after the letter: for B in "A3B2!" the rest is "2!", then "!", so B
        // must stay.
        var locked = topics.FindAll(topic => level[(level.IndexOf(topic) + 1)..].TrimStart("0123456789".ToCharArray()).StartsWith('!'));
        // "A9" needs a substitute with 9 pictures. Where no repair is expected there are 8, so
        // that "A9B9" fails for want of pictures.
        var sprites = replaced == null ? 8 : 9;
        for (var seed = 0; seed < 20; seed++)
        {
            // Adds a repeated name in lower case, an empty one and null, none of which may count
            // as a topic or a conflict.
            var repair = Selector(lists, pool, seed, sprites).RepairLevel([.. topics, topics[0].ToLower(), "", null], required, locked);
            Assert.Equal((seed, replaced != null, (replaced ?? "").Length, cards),
                (seed, repair.Success, repair.Replacements.Count, repair.CardsChanged));
            if (replaced == null) continue;
            var mended = topics.ConvertAll(topic => repair.Replacements.GetValueOrDefault(topic, topic));
            Assert.Equal((seed, topics.Count), (seed, mended.Distinct().Count()));
            Assert.Empty(Rules(lists).FindViolations(mended).Select(pair => (seed, pair)));
            // With one card per topic, several choices can be equally good: for "AB" either letter
            // may go. Only other card counts settle which topics must be replaced.
            if (cards != replaced.Length) Assert.Equal((seed, replaced), (seed, string.Concat(repair.Replacements.Keys.Order())));
        }
    }

    [Fact]
    public void ALevelHearsWhichListsItBreaks()
    {
        var lists = new TopicLevelConfigSO("Topic,Pets,Cat\nTopic,Pets,cat\nTopic,Pets,Dog\nSprite,Cats,cat_1\nSprite,Cats,Cat_1\nSprite,Cats,cat_2");
        // Blanks, case and null in the level don't matter, and the answer has the names as the
        // list spells them.
        Assert.Equal("[Pets] Cat + Dog", lists.GetTopicExclusionConflicts([null, " dog", "CAT", "Sun"]).Single().ToString());
        Assert.Empty(lists.GetTopicExclusionConflicts(["Cat", "Cat"]));
        Assert.Equal(["cat_1", "cat_2"], lists.GetSpriteExclusionConflicts(["cat_2", "cat_1", "CAT_1"]).Single().Hits);
        // One picture in two spellings is a single hit, and a conflict takes two different ones.
        Assert.Empty(lists.GetSpriteExclusionConflicts(["cat_1", "CAT_1"]));
    }
}
