/*
 * Drives the level editor against a headless game whose edited files lie in a temporary folder.
 * Each test starts with level index 30 open, changes the draft through the editor or directly in
 * Level, and then compares it with what LevelManager gives to the game. The editor's commands
 * answer null when they succeed and a text for the designer when they refuse, so Assert.Null means
 * success here. Drafts, saved levels and the shipped ones are separate states, and much of what is
 * tested is which of them a command may touch.
 */
using System.Text.RegularExpressions;

namespace Marrowick.Tests;

public sealed class NewLevelEditerTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory().FullName;
    readonly World m_World = World.Headless();
    readonly NewLevelEditer m_Editer;

    public NewLevelEditerTests()
    {
        // The folder must be known to the world before the managers are added, and the managers
        // must be there before the editor opens a level.
        m_World.Set(LevelEditorTests.Designer(m_Folder));
        m_World.Root.Add(new DataGameManager());
        m_World.Root.Add(new GameSave());
        m_World.Root.Add(new LevelManager());
        m_Editer = new NewLevelEditer();
        // Indexes count from 0 and level names from 1, so index 30 is "Level31".
        m_Editer.Open(30);
    }

    public void Dispose() => Directory.Delete(m_Folder, true);

    /// <summary>
    /// Asks the editor at each use, so that after Open, a copy or an exchange the tests see the
    /// level that is open then.
    /// </summary>
    LevelDataBase Level => m_Editer.Level;

    /// <summary>
    /// Compares levels as JSON text, so that a change anywhere in the written content shows up, not
    /// just another object.
    /// </summary>
    static string Stored(int index) => JsonText.Write(LevelManager.Ins.StoredLevel(index)!);

    static string PathOf(int index) => LevelDataJsonUtility.GetPersistentLevelJsonPath(LevelDataJsonUtility.GetLevelJsonNameByIndex(index));

    [Fact]
    public void OnlySavingReachesTheGame()
    {
        var before = Stored(30);
        Assert.False(m_Editer.IsChanged);
        m_Editer.ChangeStyletable(2);
        m_Editer.ChangeTopicInLevel(Level.ListNameTopic[0], NewTopic());
        Level.NumberStep = 177;
        Assert.True(m_Editer.IsChanged);
        // The edits above stay in the draft until SaveData is called.
        Assert.Equal(before, Stored(30));

        Assert.Null(m_Editer.SaveData());
        Assert.False(m_Editer.IsChanged);
        Assert.Equal(177, LevelManager.Ins.LevelAt(30)!.NumberStep);
        // Style 2, chosen above, deals 2, 3, 4 and 5 cards to the first four docks.
        Assert.Equal([2, 3, 4, 5], LevelManager.Ins.LevelAt(30)!.ListDock.Take(4).Select(dock => dock.ListDataInDock.Count));

        Assert.Null(m_Editer.DeleteAllPersistentLevelData());
        // Deleting the saved files keeps the draft on screen. It now differs from the shipped
        // level that is back in the game, so it counts as changed.
        Assert.True(m_Editer.IsChanged);
        Assert.Equal(before, Stored(30));
    }

    /// <summary>The game leaves a saved level aside if a topic in it was renamed. The editor must open it all the same.</summary>
    [Fact]
    public void ALevelThatTheGameLeavesAsideIsMendedHere()
    {
        Level.NumberStep = 177;
        Assert.Null(m_Editer.SaveData());
        var topic = FirstTopic(Level);
        // The quotes in the search text limit the replacement to whole JSON strings, so that
        // longer names which contain this one stay as they are. The topic's name changes in the
        // file wherever it stands as a value of its own.
        File.WriteAllText(PathOf(30), File.ReadAllText(PathOf(30)).Replace($"\"{topic}\"", "\"Gone\""));
        // Another level has to be open, so that 30 can be named as the partner of the exchange.
        m_Editer.Open(7);
        Assert.NotNull(m_Editer.SwapCurrentLevelWithSelected(30)); // refused, or the damaged level would be lost
        m_Editer.Open(30);
        // 177 proves that the damaged file was read and not the shipped level. It counts as
        // changed, since the game plays something else.
        Assert.Equal((177, true), (Level.NumberStep, m_Editer.IsChanged));
        // Saving stays refused as long as a topic is unknown to the catalogue. Replacing "Gone" is
        // enough to make the level valid again.
        Assert.NotNull(m_Editer.SaveData());
        m_Editer.ChangeTopicInLevel("Gone", NewTopic());
        Assert.Null(m_Editer.SaveData());
        Assert.Equal((177, false), (LevelManager.Ins.LevelAt(30)!.NumberStep, m_Editer.IsChanged));
    }

    static string FirstTopic(LevelDataBase level) => level.ListNameTopic[0];

    /// <summary>
    /// Finds the first shipped topic that the level lacks at this moment, so a second call after a
    /// change can give another one. It throws if the level has all topics.
    /// </summary>
    string NewTopic() => TopicCatalogue.Shipped.ListTopic.First(topic => !Level.ListNameTopic.Contains(topic.TopicName)).TopicName;

    /// <summary>Mistakes in a level: name, pattern of the refusal that the designer reads, and the change that causes it.</summary>
    public static TheoryData<string, string, Action<LevelDataBase>> Mistakes => new()
    {
        { "moves", "NumberStep", level => level.NumberStep = 0 },
        { "fewer moves than cards in the pile", "Editor_FewMoves(20)", level => level.NumberStep = 20 },
        { "docks", "Editor_NoDock", level => KeepDocks(level, 0) },
        { "cards", "Editor_NoCards", level => Keep(level, _ => false) },
        {
            "a title card alone", "^Editor_Dock(1): Editor_TitleAlone",
            level => Keep(level, card => card.SelectedTopic != FirstTopic(level) || card.StateCard == StateCard.Icon)
        },
        {
            "cards without their title card", "^Editor_Dock(1), Editor_Dock(2).*: Editor_NoTitle",
            level => Keep(level, card => card.SelectedTopic != FirstTopic(level) || card.StateCard != StateCard.Icon)
        },
        { "an ordered topic without its second card", "Editor_Gap", level => Keep(level, card => card.IndexOder != 2) },
        {
            "pictures in a topic dock, the title card elsewhere", "^Editor_TopicDock(1): Editor_NoTitleHere",
            level => Move(level, card => card.StateCard == StateCard.Nomarl, 1)
        },
        { "a whole topic in a topic dock", "^Editor_TopicDock(1): Editor_Complete", level => Move(level, card => card.SelectedTopic == FirstTopic(level), 99) },
        { "two topics in a topic dock", "^Editor_TopicDock(1): Editor_TwoTopics", level => Move(level, card => card.StateCard == StateCard.Icon, 2) },
        { "locks and keys without their docks", "^Editor_Dock([34]): Editor_FewCards(RedDoor)", level => KeepDocks(level, 2).NameModKeyLock = "RedDoor" },
        { "a key among open cards", "^Editor_Dock(4): Editor_OpenCards(RedDoor)", level => (level.NameModKeyLock, level.ListDock[3].StackCard) = ("RedDoor", true) },
        {
            "too few cards for a key", "^Editor_Dock([34]): Editor_FewCards(RedDoor)",
            level => Keep(level, card => card.SelectedTopic == FirstTopic(level) && (level.NameModKeyLock = "RedDoor") != "")
        },
        { "a key below its own lock", "^Editor_Dock(4): Editor_KeyBelowLock", level => level.NameModKeyLock = SaveKeyBelowLock() },
        { "ice on all topic docks", "Editor_NoTopicDock", level => level.ListDockTopic.ForEach(dock => dock.LockGlass = true) },
        {
            "a picture that isn't there", "is no picture",
            level => level.ListCardInPack.First(card => card.StateCard == StateCard.Nomarl).NameSprite = "none"
        },
    };

    /// <summary>
    /// Turns the keys of texts in a pattern into what the editor says. "Editor_Dock(1)" stands for dock 1, and "Editor_Dock" for any.
    /// </summary>
    internal static string Said(string pattern) => Regex.Replace(pattern, @"(Editor_\w+)(?:\((.+?)\))?", static key =>
        Regex.Replace(Regex.Escape(Texts.Get(key.Groups[1].Value)), @"\\{(\d)}", part =>
            part.Groups[1].Value == "0" && key.Groups[2].Success ? key.Groups[2].Value : ".*"));

    /// <summary>Saves a form in which a key lies below its own lock. Returns its name.</summary>
    static string SaveKeyBelowLock()
    {
        // The key keeps the default IndexCard 0 and the lock has 1, so the key lies deeper in the
        // same dock. IndexDock 3 is the dock that the refusal calls 4.
        var form = new StepFormMode { NameFormMode = "Mine" };
        form.ListDataCardLockKey.Add(new DataCardLockKey { IndexDock = 3, Mode = TypeMode.Key });
        form.ListDataCardLockKey.Add(new DataCardLockKey { IndexDock = 3, IndexCard = 1, Mode = TypeMode.Lock, NumberLockKey = 1 });
        // The form must be on disk before the level names it, because the level refers to it only
        // by its name.
        DataFormModeJsonUtility.WriteToFile(new DataFormMode { ListStepFormMode = [form] }, DataFormModeJsonUtility.GetPersistentJsonFullPath());
        return form.NameFormMode;
    }

    /// <summary>Removes all docks but the first ones. Their cards go to the pile.</summary>
    static LevelDataBase KeepDocks(LevelDataBase level, int count)
    {
        // The cards have to be copied to the pile before their docks go. With a count of 0 the
        // level thus keeps all its cards, and the missing docks are its only mistake.
        level.ListCardInPack.AddRange(level.ListDock.Skip(count).SelectMany(dock => dock.ListDataInDock));
        level.ListDock.RemoveRange(count, level.ListDock.Count - count);
        return level;
    }

    /// <summary>
    /// Removes the cards that don't match from the docks and the pile, in place. Cards in topic
    /// docks are not looked at, and topic names stay in the level's list even if their last card
    /// goes.
    /// </summary>
    static void Keep(LevelDataBase level, Predicate<DataImportLevel> stays)
    {
        foreach (var cards in level.ListDock.Select(dock => dock.ListDataInDock).Append(level.ListCardInPack)) cards.RemoveAll(card => !stays(card));
    }

    /// <summary>Moves matching cards into the first topic dock, until it holds the given number.</summary>
    static void Move(LevelDataBase level, Predicate<DataImportLevel> goes, int most)
    {
        // FindAll returns a list of its own, so cards can be removed while the inner loop runs.
        // The limit is for what the topic dock holds in the end, not for what one call moves: a
        // call with 1 and then one with 2 add one card each. Docks are searched before the pile.
        foreach (var cards in level.ListDock.Select(dock => dock.ListDataInDock).Append(level.ListCardInPack))
            foreach (var card in cards.FindAll(goes))
                if (level.ListDockTopic[0].ListDataInDock.Count < most && cards.Remove(card)) level.ListDockTopic[0].ListDataInDock.Add(card);
    }

    /// <summary>
    /// Runs once for each row of Mistakes: the row's action spoils the open level, and then both
    /// ways to the game must be closed.
    /// </summary>
    [Theory]
    [MemberData(nameof(Mistakes))]
    public void WhatNobodyCouldWinIsNeitherSavedNorExchanged(string what, string refusal, Action<LevelDataBase> spoil)
    {
        spoil(Level);
        // Said escapes the editor's text and puts the argument of a key into placeholder {0},
        // while other placeholders match anything. The argument itself stays a pattern, so
        // "Editor_Dock([34])" accepts dock 3 as well as dock 4.
        Assert.True(m_Editer.SaveData() is { } text && Regex.IsMatch(text, Said(refusal)), $"{what}: {m_Editer.SaveData()}");
        Assert.NotNull(m_Editer.SwapCurrentLevelWithSelected(31));
        // The folder for saved levels doesn't exist before the first save, so its absence shows
        // that neither command wrote a level.
        Assert.False(Directory.Exists(LevelDataJsonUtility.GetPersistentLevelFolderFullPath()));
    }

    /// <summary>The designer may choose the cards in any order, but the title card must come first.</summary>
    [Fact]
    public void ATopicMayBeOpenFromTheStart()
    {
        var topic = Level.ListNameTopic[^1];
        // The picture goes in first and the title second, so the topic dock starts in the wrong
        // order. Saving must sort the draft itself, which the last line reads.
        Move(Level, card => card.SelectedTopic == topic && card.StateCard == StateCard.Nomarl, 1);
        Move(Level, card => card.SelectedTopic == topic && card.StateCard == StateCard.Icon, 2);
        Assert.Null(m_Editer.SaveData());
        Assert.Equal([StateCard.Icon, StateCard.Nomarl], Level.ListDockTopic[0].ListDataInDock.Select(card => card.StateCard));
    }

    [Fact]
    public void LevelsAreCopiedAndTakeEachOthersPlace()
    {
        // This change is not saved, and the exchange must carry it along to index 31.
        Level.NumberStep = 177;
        Assert.Null(m_Editer.SwapCurrentLevelWithSelected(31));
        Assert.Equal(177, LevelManager.Ins.LevelAt(31)!.NumberStep);
        // AllLevelData still has the topics that index 31 had before the exchange, so it serves as
        // the expected value for what is now open at 30.
        var theirs = LevelManager.Ins.ListLevelBase.AllLevelData[31];
        Assert.Equal(theirs.ListNameTopic, Level.ListNameTopic);
        Assert.Null(m_Editer.CopySelectedLevelToCurrent(31));
        // A copy brings the content, here the 177 moves, but the level keeps the name that belongs
        // to its own place.
        Assert.Equal((177, "Level31"), (Level.NumberStep, Level.LevelName));
        // A level can't be copied onto itself.
        Assert.NotNull(m_Editer.CopySelectedLevelToCurrent(30));
    }

    /// <summary>The file of the open level can't be written: a folder has its name.</summary>
    [Fact]
    public void AnExchangeThatFailsHalfWayTakesNothingAway()
    {
        // Writing index 30 must now fail, whereas index 31 could be written. Whichever comes
        // first, no trace of the exchange may remain.
        Directory.CreateDirectory(PathOf(30));
        var before = Stored(31);
        Assert.NotNull(m_Editer.SwapCurrentLevelWithSelected(31));
        Assert.Equal(before, Stored(31));
        Assert.False(File.Exists(PathOf(31)));
    }

    [Fact]
    public void AllLevelsAreExportedAsTheyArePlayed()
    {
        Level.NumberStep = 177;
        m_Editer.SaveData();
        // 178 stays a draft. The export must contain the saved 177, which is what players get.
        Level.NumberStep = 178;
        var copies = Path.Combine(m_Folder, "copies");
        Assert.Null(NewLevelEditer.ExportAllLevelsToJson(copies));
        Assert.Equal(NewLevelEditer.Count, Directory.GetFiles(Path.Combine(copies, "Level")).Length);
        Assert.Contains("\"NumberStep\": 177", File.ReadAllText(Path.Combine(copies, "Level", "Level31.json")));
    }

    /// <summary>However the editor was left, it must keep unsaved work without a question, and hide it from players.</summary>
    [Fact]
    public void WhatIsNotSavedWaitsForItsDesigner()
    {
        var before = Stored(30);
        m_Editer.Clear();
        // Stores the emptied level as a draft without checking whether it could be won, which
        // SaveData would refuse.
        Assert.Null(m_Editer.Keep());
        m_Editer.Open(7);
        m_Editer.PlayDraft();
        Assert.False(m_Editer.IsChanged);
        // Level 7 has no changes, so keeping it must not push aside the draft of level 30.
        Assert.Null(m_Editer.Keep());

        var again = new NewLevelEditer();
        // A new editor returns to the unfinished level, although the other editor has gone on to
        // level 7. No cards means that the cleared draft was loaded.
        Assert.Equal((30, true, 0), (again.Index, again.IsChanged, again.Cards.Count));
        Assert.Equal([30], NewLevelEditer.Unfinished);
        Assert.Equal(before, Stored(30));
        // The open level has unsaved work that a copy would overwrite. An exchange from level 7
        // would do the same to it, and is refused further down.
        Assert.NotNull(again.CopySelectedLevelToCurrent(7));
        m_Editer.Open(7);
        Assert.NotNull(m_Editer.SwapCurrentLevelWithSelected(30));

        // Reloading gives up the draft, so level 30 also leaves the list of unfinished levels.
        Assert.Null(again.Reload());
        Assert.Equal((false, 0), (again.IsChanged, NewLevelEditer.Unfinished.Count));
    }

    [Fact]
    public void ASavedLevelIsPartOfTheGameUntilItIsTakenOut()
    {
        Level.NumberStep = 177;
        Assert.Null(m_Editer.SaveData());
        Assert.Equal(177, Game().AllLevelData[30].NumberStep);
        Assert.Null(m_Editer.TakeOut());
        // Taking a level out of the game doesn't throw the work away: it remains in the editor as
        // a changed draft.
        Assert.Equal((false, true, 177), (m_Editer.IsInGame, m_Editer.IsChanged, Level.NumberStep));
        Assert.NotEqual(177, Game().AllLevelData[30].NumberStep);

        // Starts a second game on the same folder, since only a fresh LevelManager reads the saved
        // levels into its list as a player's start would.
        AllLevelDataBase Game()
        {
            var world = World.Headless();
            world.Set(new StartOptions { Edited = m_Folder });
            world.Root.Add(new DataGameManager());
            world.Root.Add(new GameSave());
            var levels = world.Root.Add(new LevelManager()).ListLevelBase;
            // The new world has become the current one. Without this switch the editor's next
            // commands would meet the managers of the second game.
            m_World.MakeCurrent();
            return levels;
        }
    }

    /// <summary>A topic must bring its title card and each of its pictures only once.</summary>
    [Fact]
    public void ATopicComesWithItsCardsAndGoesWithoutThem()
    {
        var topic = TopicCatalogue.Shipped.ListTopicOder[0].TopicName;
        // Cards and name both go, so that the test starts without the topic whether or not the
        // level had it.
        Keep(Level, card => card.SelectedTopic != topic);
        Level.ListNameTopic.Remove(topic);
        Assert.True(m_Editer.ToggleTopic(topic));
        var cards = m_Editer.LoadCardInTopic(topic);
        Assert.Equal(TopicCatalogue.Shipped.Find(topic)!.ListImageTopic.Count + 1, cards.Count);
        // Holds back the third and the second card from the end, and puts the others into the
        // pile. LoadCardInTopic must then offer just these two.
        Level.ListCardInPack.AddRange(cards.Except(cards[^3..^1]));
        Assert.Equal(cards[^3..^1], m_Editer.LoadCardInTopic(topic));
        // A topic can't be switched off while the level still has cards of it. After ClearTopic it
        // can, and true then means that the switch worked, not that the topic is present.
        Assert.False(m_Editer.ToggleTopic(topic));
        Assert.Null(m_Editer.SaveData());
        // Saving counts the pictures anew for the title card. Of 9 cards, for example, one is the
        // title and two were held back, which leaves 6.
        Assert.Equal(cards.Count - 3, Level.ListCardInPack.Find(card => card.SelectedTopic == topic && card.StateCard == StateCard.Icon)!.NumberCardTopic);
        m_Editer.ClearTopic(topic);
        Assert.True(m_Editer.ToggleTopic(topic));
        Assert.DoesNotContain(topic, Level.ListNameTopic);
    }

    [Fact]
    public void TopicsThatPlayersWouldMixUpMakeWay()
    {
        var rules = TopicExclusionRules.Shipped;
        // A level without conflicts is repaired successfully by changing nothing.
        Assert.True(m_Editer.RepairTopics().Success);
        Assert.False(m_Editer.IsChanged);
        // Puts two topics that exclude each other in place of the last two. The editor allows
        // this, as the violations found below show.
        foreach (var (old, next) in Level.ListNameTopic.TakeLast(2).Zip(["Pets", "Cats"])) m_Editer.ChangeTopicInLevel(old, next);
        var cards = m_Editer.Cards.Count;
        Assert.NotEmpty(rules.FindViolations(Level.ListNameTopic));
        Assert.True(m_Editer.RepairTopics().Success);
        Assert.Empty(rules.FindViolations(Level.ListNameTopic));
        Assert.Equal(cards, m_Editer.Cards.Count);
        var picked = m_Editer.GetRandomTopic(FirstTopic(Level))!;
        // The suggestion is meant to replace the first topic, so it only has to fit with the
        // others.
        Assert.True(rules.IsCompatible(picked, Level.ListNameTopic.Skip(1)));
        Assert.Null(m_Editer.SaveData());
    }

    [Fact]
    public void AChangedTopicShowsPicturesThatTheLastLevelsDidnt()
    {
        var old = FirstTopic(Level);
        // The filter reads the level's topics, which the loop changes, so the list has to be
        // complete before the first round.
        foreach (var topic in TopicCatalogue.Shipped.ListTopic.Where(topic => !Level.ListNameTopic.Contains(topic.TopicName)).ToList())
        {
            var next = topic.TopicName;
            // Takes the pictures from the nearest level before index 30 that has this topic, or
            // none if no earlier level has it.
            var seen = Pictures(LevelRecipe.Shipped.Take(30).LastOrDefault(level => level.ListNameTopic.Contains(next))?.ListData ?? [], next);
            // The title card is not a picture, hence one less.
            var count = m_Editer.Cards.Count(card => card.SelectedTopic == old) - 1;
            m_Editer.ChangeTopicInLevel(old, next);
            var pictures = topic.ListImageTopic.ConvertAll(picture => picture.Name);
            // Unseen pictures come first in catalogue order, and seen ones only fill up. With
            // pictures p1 to p5, of which p1 and p2 were seen, 4 places get p3, p4, p5 and p1.
            Assert.Equal(pictures.Except(seen).Concat(seen).Take(count), Pictures(m_Editer.Cards, next));
            // The next round replaces the topic that has just come in, so the whole catalogue
            // passes through one place in the level.
            old = next;
        }
        Assert.Null(m_Editer.SaveData());

        static List<string> Pictures(List<DataImportLevel> cards, string topic) =>
            cards.FindAll(card => card.SelectedTopic == topic && card.StateCard == StateCard.Nomarl).ConvertAll(card => card.NameSprite!);
    }
}
