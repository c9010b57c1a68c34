/*
 * Checks the catalogue of topics, both as shipped and when its file is spoilt. Load never throws
 * in these tests: it passes each fault to a handler and returns what could be kept. So the tests
 * collect faults in a list and compare it with the topics that are left.
 */
namespace Marrowick.Tests;

public class TopicCatalogueTests
{
    [Fact]
    public void ShippedTopicsAreSoundAndHaveTitles()
    {
        var faults = new List<string>();
        var catalogue = TopicCatalogue.Load(Assets.Path("content/topics/topics.json"), faults.Add);
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // Ordered topics are entries that refer to a topic by name, so they are looked up to be
        // held to the same rules as the others.
        var topics = catalogue.ListTopic.Concat(catalogue.ListTopicOder.Select(ordered => catalogue.Find(ordered.TopicName)!)).ToList();
        Assert.All(topics, topic =>
        {
            Assert.InRange(topic.ListImageTopic.Count, 6, 12);
            Assert.True(Texts.Has(topic.LocalizeName), topic.LocalizeName);
        });
        // The indexes must run 1, 2, 3 and so on in the order of the file, without gaps or
        // repeats.
        Assert.All(catalogue.ListTopicOder, ordered =>
            Assert.Equal(Enumerable.Range(1, ordered.ListImageTopic.Count), ordered.ListImageTopic.Select(entry => entry.Index)));
    }

    [Fact]
    public void NoTwoTopicsHaveTheSameTitle()
    {
        var titles = JsonText.Read<Dictionary<string, Dictionary<string, string>>>(File.ReadAllText(Assets.Path("content/texts/topics.json")))!;
        // The groups are made by the inner key and the text together. The same word under two
        // different inner keys is therefore no clash, but under the same key it is.
        var twice = titles.SelectMany(topic => topic.Value).GroupBy(title => title).Where(same => same.Count() > 1).Select(same => same.Key);
        Assert.Empty(twice);
    }

    /// <summary>
    /// The cases show how much each mistake costs. An unknown picture, or one that an earlier topic
    /// already has, costs only itself. An unknown icon, a missing title or a scale of 0 costs
    /// nothing. An unknown property or an empty picture list costs the topic, and broken JSON costs
    /// all.
    /// </summary>
    [Theory]
    [InlineData("""{ "Farm": { "icon": "bus", "pictures": ["bus", "no-such-thing"] } }""", "\"Farm\".*no-such-thing", "Farm bus")]
    [InlineData("""{ "Farm": { "icon": "no-such-thing", "pictures": ["bus"] } }""", "\"Farm\".*no-such-thing", "Farm bus")]
    [InlineData("""{ "Farm": { "icon": "bus", "pictures": ["bus"] }, "Fruit": { "icon": "taxi", "pictures": ["taxi", "bus"] } }""",
        "\"Fruit\".*\"bus\".*\"Farm\"", "Farm bus, Fruit taxi")]
    [InlineData("""{ "Farm": { "icon": "bus", "pictures": ["bus"], "colour": 3 }, "Fruit": { "icon": "taxi", "pictures": ["taxi"] } }""", "\"Farm\".*colour", "Fruit taxi")]
    [InlineData("""{ "Farm": { "icon": "bus", "pictures": [] } }""", "\"Farm\".*no pictures", "")]
    [InlineData("""{ "NoTitle": { "icon": "bus", "pictures": ["bus"] } }""", "\"Topic_NoTitle\"", "NoTitle bus")]
    [InlineData("""{ "Farm": { "icon": "bus", "pictures": ["bus", "taxi"], "iconScale": { "bus": [0, 2], "taxi": [2.5, 1] } } }""",
        "iconScale.*\"bus\"", "Farm bus taxi")]
    [InlineData("""{ "Farm": { "icon": "bus", """, "can't be read", "")]
    public void AMistakeIsNamedAndCostsNoMoreThanItMust(string text, string complaint, string left)
    {
        var path = Path.GetTempFileName();
        File.WriteAllText(path, text);
        var faults = new List<string>();
        var catalogue = TopicCatalogue.Load(path, faults.Add);
        File.Delete(path);
        Assert.Matches(complaint, Assert.Single(faults));
        // The fault must begin with the path, so that whoever reads it knows which file to mend.
        Assert.StartsWith(path, faults[0]);
        // What is left is written as the topic and its pictures, such as "Farm bus, Fruit taxi",
        // and an empty catalogue as "".
        Assert.Equal(left, string.Join(", ", catalogue.ListTopic.Select(static topic =>
            $"{topic.TopicName} {string.Join(' ', topic.ListImageTopic.Select(static picture => picture.Name))}")));
    }

    [Fact]
    public void AFileThatMayNotBeReadStopsNothing()
    {
        // The path is that of a folder, so reading it as a file fails on any system. That must
        // give one fault and an empty catalogue.
        var faults = new List<string>();
        Assert.Empty(TopicCatalogue.Load(AppContext.BaseDirectory, faults.Add).ListTopic);
        Assert.Single(faults);
    }
}
