/*
 * Covers the way of level and lock-form files to disk and back: saving, loading, exporting,
 * refusing damaged ones and seeding the editor's folder. Each test gets its own temporary data
 * folder from the constructor, and Dispose deletes it. Most tests write through the same utilities
 * as the editor, spoil the text or the object, and load again. Two kinds of failure are kept
 * apart: a damaged saved level loads as null, while a mistake in the shipped list is reported and
 * its place filled.
 */
namespace Marrowick.Tests;

public sealed class LevelFileTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the files of another.
    /// </summary>
    readonly string m_Folder = Directory.CreateTempSubdirectory().FullName;

    public LevelFileTests()
    {
        var world = World.Headless();
        // The options name the temporary folder before the manager is added, and the persistent
        // paths used below lead there.
        world.Set(StartOptions.Read(["--data", m_Folder]));
        world.Root.Add(new DataGameManager());
    }

    public void Dispose() => Directory.Delete(m_Folder, true);

    /// <summary>
    /// The index counts from 0, so Level(6) is the seventh level. Each call loads the list again,
    /// so a test may change its level freely.
    /// </summary>
    static LevelDataBase Level(int index) => LevelRecipe.Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Assert.Fail)[index];

    [Fact]
    public void AnEditedLevelComesBackAsItWasWritten()
    {
        var level = Level(6);
        level.NumberStep = 1; // enough where all cards of a topic lie together
        LevelDataJsonUtility.WriteLevelByName(level, "Level31");
        // Writing also renames the object that was passed in, which is why the comparison below
        // can expect equal names.
        Assert.Equal("Level31", level.LevelName);
        // Comparing the written text covers all values that are saved, without needing an equality
        // of the level class.
        Assert.Equal(JsonText.Write(level), JsonText.Write(LevelDataJsonUtility.TryLoadLevelByName("Level31")!));
        // The result is the number of files deleted. One means that writing left nothing else
        // behind in the levels folder.
        Assert.Equal(1, LevelDataJsonUtility.DeleteAllPersistentLevels());
        Assert.Null(LevelDataJsonUtility.TryLoadLevelByName("Level31"));
    }

    [Fact]
    public void ExportedFilesEqualWhatTheEditorWroteAndReplaceOlderOnes()
    {
        var copies = Path.Combine(m_Folder, "copies");
        LevelExport.CopyTo(copies);
        // With nothing edited, the export still makes the folder, since listing a missing one
        // would throw, but puts nothing into it.
        Assert.Empty(Directory.GetFileSystemEntries(copies));
        // Two different levels go out under one name. The second round passes only if the export
        // overwrites the copy of the first.
        foreach (var index in new[] { 30, 31 })
        {
            LevelDataJsonUtility.WriteLevelByName(Level(index), "Level7");
            DataFormModeJsonUtility.WriteToFile(DataFormModeJsonUtility.Shipped(), DataFormModeJsonUtility.GetPersistentJsonFullPath());
            LevelExport.CopyTo(copies);
            CheckCopy(LevelDataJsonUtility.GetPersistentLevelJsonPath("Level7"), "Level/Level7.json");
            CheckCopy(DataFormModeJsonUtility.GetPersistentJsonFullPath(), "DataFormMode.json");
        }

        void CheckCopy(string path, string copy) => Assert.Equal(File.ReadAllText(path), File.ReadAllText(Path.Combine(copies, copy)));
    }

    /// <summary>
    /// Each case puts its damage in wherever the text occurs in a good file. Most set something
    /// before the old value: a dock count of 2 would become 92, and a topic gets a name that starts
    /// with "No". The last case strips the closing braces, so that the text is no JSON at all.
    /// </summary>
    [Theory]
    [InlineData("\"SelectedTopic\": \"", "\"SelectedTopic\": \"No")]
    [InlineData("\"NameSprite\": \"", "\"NameSprite\": \"no-")]
    [InlineData("\"numberDockNomarl\": ", "\"numberDockNomarl\": 9")]
    [InlineData("\"ListDockTopic\": [", "\"ListDockTopic\": [{},{},{},{},{},")]
    [InlineData("\"NumberStep\": ", "\"NumberStep\": -")]
    [InlineData("\"StateCard\": ", "\"StateCard\": 4")]
    [InlineData("}", "")]
    public void ADamagedLevelIsLeftAside(string text, string damage)
    {
        LevelDataJsonUtility.WriteLevelByName(Level(5), "Level6");
        var path = LevelDataJsonUtility.GetPersistentLevelJsonPath("Level6");
        // The search texts rely on the writer's spacing, with one blank after the colon. If one
        // weren't found, the level would stay whole, load, and fail the test.
        File.WriteAllText(path, File.ReadAllText(path).Replace(text, damage));
        Assert.Null(LevelDataJsonUtility.TryLoadLevelByName("Level6"));
    }

    /// <summary>The file also holds the level without the mistake, with the least or the most that each rule allows.</summary>
    [Theory]
    [InlineData("\"Fruit\":9", "\"Frut\":9", "\"topics\" names \"Frut\"")]
    [InlineData("\"Fruit\":9", "\"Fruit\":90", "\"topics\" wants 90")]
    [InlineData("[3,8]", "[4,8]", "\"docks\" hold 12 of 12")]
    [InlineData("[3,8]", "[]", "\"docks\" must list 1 to 5")]
    [InlineData("\"topicDocks\":2", "\"topicDocks\":6", "\"topicDocks\" must be 1 to 5")]
    [InlineData("RedDoor", "RedDor", "\"form\" names \"RedDor\"")]
    [InlineData("[1]", "[0]", "\"ice\" must have 1 layer")]
    [InlineData("[1]", "[1,1]", "\"ice\" leaves no topic dock free")]
    [InlineData("[0,1]", "[0,2]", "\"stacks\" names a dock")]
    [InlineData("\"groups\":2", "\"groups\":3", "\"groups\" must be 2 to 2")]
    [InlineData("moves", "move", "move: this name isn't known here")]
    [InlineData("\"moves\":1,", "", "'Moves' is missing")]
    [InlineData("\"moves\":1", "\"moves\":0", "\"moves\" must be above 0")]
    [InlineData("\"moves\":1", "\"moves\":\"1\"", "moves: this must be a whole number")]
    [InlineData("[3,8]", "3", "docks: this value is unknown or has the wrong form")]
    [InlineData("[3,8]", "[]", "\"docks\" must list 1 to")]
    [InlineData("\"topicDocks\":2", "\"topicDocks\":0", "\"topicDocks\" must be 1 to")]
    [InlineData("\"ice\"", "\"layout\":[[\"Fruit banana\"],[\"Frut\"]],\"ice\"", "\"layout\" names \"Frut\"")]
    [InlineData("\"ice\"", "\"layout\":[[\"Fruit banan\"],[\"Fruit\"]],\"ice\"", "\"layout\" names \"Fruit banan\"")]
    public void AMistakeInAShippedLevelIsNamedAndCostsNoOther(string text, string damage, string complaint)
    {
        // The numbers sit at the limits. The docks hold 3 + 8 = 11 cards, and one more is already
        // the "12 of 12" that is refused. One ice layer leaves one of the two topic docks free,
        // and 2 is the only number of groups allowed.
        const string level =
            """{"moves":1,"topics":{"Fruit":9,"Farm":1},"docks":[3,8],"topicDocks":2,"ice":[1],"stacks":[0,1],"form":"RedDoor","groups":2}""";
        var path = Path.Combine(m_Folder, "levels.json");
        // The damaged level comes first and the good one second, so the fault must speak of level
        // 1 and the good one must still be found at index 1.
        File.WriteAllText(path, $"[{level.Replace(text, damage)},{level}]");
        var faults = new List<string>();
        var levels = LevelRecipe.Load(path, TopicCatalogue.Shipped, faults.Add);
        // The complaint is used as a pattern and may match just the beginning of the rest, as
        // "must list 1 to" does. Single ensures that one mistake isn't reported twice.
        Assert.Matches("levels.json, level 1: " + complaint, Assert.Single(faults));
        Assert.Equal([1, 1], levels.Select(static played => played.NumberStep)); // another one is played in its place
        // The good level keeps its own values: its "groups" arrives as TopicDiv.
        Assert.Equal(2, levels[1].TopicDiv);
    }

    [Fact]
    public void TheEditorsFormsServeUnlessALockCouldNeverOpen()
    {
        var forms = DataFormModeJsonUtility.Shipped();
        // With no forms at all, the RemoveRange below would be given a count of -1 and throw.
        Assert.NotEmpty(forms.ListStepFormMode);
        var path = DataFormModeJsonUtility.GetPersistentJsonFullPath();
        // One form is left so that the count tells the sources apart: 1 means the file was used, 2
        // or more the game's own forms.
        forms.ListStepFormMode.RemoveRange(1, forms.ListStepFormMode.Count - 1);
        DataFormModeJsonUtility.WriteToFile(forms, path);
        Assert.Single(DataFormModeJsonUtility.Load().ListStepFormMode);

        // Without its keys, the only form in the file has locks that nothing can open.
        forms.ListStepFormMode[0].ListDataCardLockKey.RemoveAll(entry => entry.Mode == TypeMode.Key);
        DataFormModeJsonUtility.WriteToFile(forms, path);
        Assert.InRange(DataFormModeJsonUtility.Load().ListStepFormMode.Count, 2, 99); // a broken file leaves the game's own forms

        // An empty list is a valid choice and must not be mistaken for a broken file, which would
        // bring the game's forms back.
        DataFormModeJsonUtility.WriteToFile(new DataFormMode(), path);
        Assert.Empty(DataFormModeJsonUtility.Load().ListStepFormMode); // the designer wants none
    }

    /// <summary>The next form that is saved replaces the whole file, so a form that wasn't read would be lost.</summary>
    [Theory]
    [InlineData(6, "key")]
    [InlineData(0, "1")]
    [InlineData(0, "key 2")]
    [InlineData(0, "key 1 1")]
    public void AWrongFormCostsNoOther(int dock, string wrong)
    {
        // The wrong form stands between two good ones, so that reading must go on after it. The
        // cases are a dock index of 6, a lock without a key, a lock that wants two keys where
        // there is one, and two locks for one key.
        var forms = new DataFormMode { ListStepFormMode = [Form("Attic", "key 1"), Form("Wrong", wrong, dock), Form("Shed", "key key 2")] };
        Assert.Contains("Wrong", DataFormModeJsonUtility.Mistake(forms));
        DataFormModeJsonUtility.WriteToFile(forms, DataFormModeJsonUtility.GetPersistentJsonFullPath());
        Assert.Equal(["Attic", "Shed"], DataFormModeJsonUtility.Load().ListStepFormMode.Select(form => form.NameFormMode));

        // "key key 2" gives keys at cards 0 and 1 and, at card 2, a lock that takes two keys.
        static StepFormMode Form(string name, string cards, int dock = 0) => new() // a number stands for a lock with that many keys
        {
            NameFormMode = name,
            ListDataCardLockKey = [.. cards.Split(' ').Select((card, i) => int.TryParse(card, out var keys)
                ? new DataCardLockKey { IndexDock = dock, IndexCard = i, Mode = TypeMode.Lock, NumberLockKey = keys }
                : new DataCardLockKey { IndexDock = dock, IndexCard = i, Mode = TypeMode.Key })],
        };
    }

    /// <summary>The editor must copy the game's levels only once. One that the designer then deletes is played as in the game.</summary>
    [Fact]
    public void WhereTheGameCannotBeWrittenTheEditorBeginsWithACopyOfItsLevels()
    {
        var options = StartOptions.Read(["--data", Path.Combine(m_Folder, "data"), "--editor"]);
        // A plain file stands where a folder would be needed, so nothing can be created below it.
        // This imitates an installed game that can't be written, and the levels folder must then
        // be the data folder.
        var file = Path.Combine(m_Folder, "file");
        File.WriteAllText(file, "");
        options.Edited = Path.Combine(file, "edited");
        Assert.Equal(options.Data, options.Levels);

        // From here on the game has a folder with content of its own, apart from the designer's
        // data folder.
        options.Edited = Path.Combine(m_Folder, "game");
        // The 333 moves and the form "Own" are marks by which the game's versions are recognised
        // later.
        var own = Level(6);
        (own.NumberStep, own.NameModKeyLock) = (333, "Own");
        JsonText.WriteFile(Path.Combine(options.Edited, "Level", "Level7.json"), own);
        var forms = new DataFormMode { ListStepFormMode = [.. DataFormModeJsonUtility.Shipped().ListStepFormMode, new StepFormMode { NameFormMode = "Own" }] };
        JsonText.WriteFile(Path.Combine(options.Edited, "DataFormMode.json"), forms);
        World.Current.Set(options);
        Directory.CreateDirectory(options.Data);
        // The first call copies both the level and the forms into the data folder.
        RuntimeJsonBootstrap.EnsureSeededFromStreamingAssets();
        Assert.Equal("Level7", LevelDataJsonUtility.TryLoadLevelByName("Level7")?.LevelName);
        Assert.True(File.Exists(DataFormModeJsonUtility.GetPersistentJsonFullPath()));

        // A second call must not bring back a level that the designer deleted on purpose.
        File.Delete(LevelDataJsonUtility.GetPersistentLevelJsonPath("Level7"));
        RuntimeJsonBootstrap.EnsureSeededFromStreamingAssets();
        Assert.Null(LevelDataJsonUtility.TryLoadLevelByName("Level7"));
        // Index 6 is Level7. As the copy is gone, the level manager must fall back on the game's
        // version, known by its 333 moves.
        Assert.Equal(333, World.Current.Root.Add(new LevelManager()).StoredLevel(6)!.NumberStep);
        Assert.Null(new LockKeyModEditer().DeleteAllPersistentData());
        // After the designer's forms are deleted, the game's are still found.
        Assert.NotNull(DataFormModeJsonUtility.Load().Find("Own"));
        // The forms differ from the deleted level here: after another call their file must exist.
        RuntimeJsonBootstrap.EnsureSeededFromStreamingAssets();
        Assert.True(File.Exists(DataFormModeJsonUtility.GetPersistentJsonFullPath()));

        // Once all levels are deleted, the copy is due again, even though a new level has been
        // written meanwhile. The count of 2 is Level8 and the Level7 that was copied anew.
        LevelDataJsonUtility.DeleteAllPersistentLevels();
        LevelDataJsonUtility.WriteLevelByName(Level(7), "Level8");
        RuntimeJsonBootstrap.EnsureSeededFromStreamingAssets();
        Assert.Equal(2, LevelDataJsonUtility.DeleteAllPersistentLevels());
    }
}
