/*
 * Checks the shipped content as a whole, so that a careless edit of the level list or the
 * exclusion lists fails here and not in play. All tests read one list of levels, loaded once for
 * each test, and its loader fails the test on the first fault it reports. The last two tests also
 * need a headless world, because tutorial settings and lock forms come from the running game's
 * objects.
 */
using Marrowick.Soak;

namespace Marrowick.Tests;

public class LevelContentTests
{
    /// <summary>
    /// Assert.Fail is the loader's fault handler, so a faulty level stops the test instead of being
    /// replaced unnoticed by another.
    /// </summary>
    readonly List<LevelDataBase> m_Levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Assert.Fail);

    [Fact]
    public void NoLevelBringsTopicsTogetherThatPlayersWouldMixUp()
    {
        var rules = TopicExclusionRules.Shipped;
        // A pair known to conflict proves that the rules were really loaded. With an empty set of
        // rules the search below would find nothing and pass.
        Assert.True(rules.Conflicts("Pets", "Cats"));
        Assert.Empty(m_Levels.SelectMany(level => rules.FindViolations(level.ListNameTopic), (level, pair) => $"{level.LevelName}: {pair}"));
    }

    [Fact]
    public void NoLevelBringsPicturesTogetherThatLookAlike()
    {
        var topics = TopicCatalogue.Shipped;
        // A misspelt name in an exclusion list would never match a level and so would forbid
        // nothing. Topics are checked here, pictures below.
        Assert.All(ExclusionList.FromCsv(ExclusionList.ShippedCsv, "Topic").SelectMany(list => list.Names), name => Assert.NotNull(topics.Find(name)));
        var pictures = topics.ListTopic.SelectMany(topic => topic.ListImageTopic).Select(picture => picture.Name).ToHashSet();
        Assert.All(ExclusionList.FromCsv(ExclusionList.ShippedCsv, "Sprite").SelectMany(list => list.Names), name => Assert.Contains(name, pictures));
        Assert.Empty(m_Levels.SelectMany(level => TopicLevelConfigSO.Shipped.GetSpriteExclusionConflicts(level.ListData.Select(card => card.NameSprite)),
            (level, pictures) => $"{level.LevelName}: {pictures}"));
    }

    /// <summary>This must also hold where the later levels come again behind the last one.</summary>
    [Fact]
    public void NoTopicComesBackWithinThreeLevels()
    {
        // Three extra indexes run past the end, where RealIndex maps them to levels that are
        // played again, so the seam is checked too.
        var played = Enumerable.Range(0, m_Levels.Count + 3).Select(index => m_Levels[LevelManager.RealIndex(index, m_Levels.Count)]).ToList();
        // The range leaves out i itself: for i = 5 it holds levels 2, 3 and 4.
        for (var i = 3; i < played.Count; i++)
            foreach (var before in played[(i - 3)..i])
                foreach (var topic in played[i].ListNameTopic.Intersect(before.ListNameTopic))
                    Assert.Fail($"{played[i].LevelName} brings {topic} again: three other levels must lie between it and {before.LevelName}");
    }

    /// <summary>Ordered topics, ice and locks must first come in the levels that teach them.</summary>
    [Fact]
    public void NothingNewComesBeforeItsLesson()
    {
        World.Headless();
        var setting = GameSetting.Ins;
        // This setting is used as a level number counted from 1, hence the - 1. The two settings
        // below are used as indexes from 0.
        AssertFirst(setting.LevelTutorialModeLockOder - 1, "ordered topics", level => level.ListData.Exists(card => card.TopicOder));
        Assert.Equal("Speed", m_Levels[setting.LevelTutorialModeLockOder - 1].ListNameTopic[0]); // the lesson's texts speak of running
        AssertFirst(setting.LevelTutorialModeLockice, "ice", level => level.ListDockTopic.Exists(dock => dock.LockGlass));
        AssertFirst(setting.LevelTutorialModeLockkey, "a form of keys and locks", level => level.NameModKeyLock != LevelDataBase.c_NoForm);

        // FindIndex gives -1 if no level has the feature, which the message shows as level 0. The
        // pattern variable keeps the index for that message.
        void AssertFirst(int lesson, string what, Predicate<LevelDataBase> has) => Assert.True(m_Levels.FindIndex(has) is var first && first == lesson,
            $"{what} must come first in level {lesson + 1}, which teaches it, not in level {first + 1}");
    }

    /// <summary>Each level must have enough moves for its cards, and room for its keys and locks.</summary>
    [Fact]
    public void EveryLevelCanBeWon()
    {
        var world = World.Headless();
        world.Root.Add(new DataGameManager());
        var forms = DataFormModeJsonUtility.Played();
        // DealMistake gives null for a level that can be won, and otherwise the text to report.
        foreach (var level in m_Levels.Concat(Edited()))
            if (NewLevelEditer.DealMistake(level, forms.Find(level.NameModKeyLock)) is { } mistake) Assert.Fail($"{level.LevelName}: {mistake}");

        // Levels saved in the default folder for edited ones are held to the same rule. Without
        // that folder there are none to add.
        static IEnumerable<LevelDataBase> Edited()
        {
            var folder = Path.Combine(new StartOptions().Edited, "Level");
            string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder) : [];
            return files.Select(file => LevelDataJsonUtility.TryLoadShippedLevel(Path.GetFileNameWithoutExtension(file))!);
        }
    }
}
