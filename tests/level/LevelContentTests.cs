using Marrowick.Soak;

namespace Marrowick.Tests;

public class LevelContentTests
{
    readonly List<LevelDataBase> m_Levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Assert.Fail);

    [Fact]
    public void NoLevelBringsTopicsTogetherThatPlayersWouldMixUp()
    {
        var rules = TopicExclusionRules.Shipped;
        Assert.True(rules.Conflicts("Pets", "Cats"));
        Assert.Empty(m_Levels.SelectMany(level => rules.FindViolations(level.ListNameTopic), (level, pair) => $"{level.LevelName}: {pair}"));
    }

    [Fact]
    public void NoLevelBringsPicturesTogetherThatLookAlike()
    {
        var topics = TopicCatalogue.Shipped;
        Assert.All(ExclusionList.FromCsv(ExclusionList.ShippedCsv, "Topic").SelectMany(list => list.Names), name => Assert.NotNull(topics.Find(name)));
        var pictures = topics.ListTopic.SelectMany(topic => topic.ListImageTopic).Select(picture => picture.Name).ToHashSet();
        Assert.All(ExclusionList.FromCsv(ExclusionList.ShippedCsv, "Sprite").SelectMany(list => list.Names), name => Assert.Contains(name, pictures));
        foreach (var level in m_Levels)
            Assert.Empty(TopicLevelConfigSO.Shipped.GetSpriteExclusionConflicts(level.ListData.Select(card => card.NameSprite)));
    }

    /// <summary>Nor where the later levels come again behind the last one.</summary>
    [Fact]
    public void NoTopicComesBackWithinThreeLevels()
    {
        var played = Enumerable.Range(0, m_Levels.Count + 3).Select(index => m_Levels[LevelManager.RealIndex(index, m_Levels.Count)]).ToList();
        for (var i = 3; i < played.Count; i++)
            Assert.Empty(played[i].ListNameTopic.Intersect(played[(i - 3)..i].SelectMany(level => level.ListNameTopic)));
    }

    /// <summary>Each mode comes first in the level that teaches it, alone.</summary>
    [Fact]
    public void NothingNewComesBeforeItsLesson()
    {
        World.Headless();
        var setting = new GameSetting();
        AssertFirst(setting.LevelTutorialModeLockOder - 1, level => level.ListData.Exists(card => card.TopicOder));
        Assert.Equal("Speed", m_Levels[setting.LevelTutorialModeLockOder - 1].ListNameTopic[0]); // its texts speak of walking and running
        AssertFirst(setting.LevelTutorialModeLockice, level => level.ListDockTopic.Exists(dock => dock.LockGlass));
        AssertFirst(setting.LevelTutorialModeLockkey, level => level.NameModKeyLock != LevelDataBase.c_NoForm);

        void AssertFirst(int index, Predicate<LevelDataBase> has) => Assert.Equal(index, m_Levels.FindIndex(has));
    }

    /// <summary>Each has the moves that its cards take at least, and room for its keys and locks.</summary>
    [Fact]
    public void EveryLevelCanBeWon()
    {
        var world = World.Headless();
        world.Root.Add(new DataGameManager());
        var forms = DataFormModeJsonUtility.Played();
        foreach (var level in m_Levels.Concat(Edited())) Assert.Null(NewLevelEditer.DealMistake(level, forms.Find(level.NameModKeyLock)));

        static IEnumerable<LevelDataBase> Edited()
        {
            var folder = Path.Combine(new StartOptions().Edited, "Level");
            string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder) : [];
            return files.Select(file => LevelDataJsonUtility.TryLoadShippedLevel(Path.GetFileNameWithoutExtension(file))!);
        }
    }
}
