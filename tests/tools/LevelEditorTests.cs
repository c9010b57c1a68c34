/*
 * Starts the game with its editor open, over a temporary folder that takes both the player's data
 * and the edited levels. Some tests tap and type through the editor with TapText, Sign and Type;
 * others work on LockKeyModEditer and NewLevelEditer directly, where null means success and a text
 * says why something was refused. What one of these keeps or saves is found by the next one that
 * is made. Level numbers typed by the designer begin at 1 and indexes at 0, so level 12 is
 * StoredLevel(11). Fields and tabs are often picked by position, so moving them in the editor
 * changes what a test touches.
 */
namespace Marrowick.Tests;

/// <summary>Tests the level editor as a designer uses it, with the mouse.</summary>
public sealed class LevelEditorTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory().FullName;
    readonly World m_World = World.Headless();

    public LevelEditorTests()
    {
        // The options must be there before the game starts, as they make it open the editor and
        // tell it where to save.
        m_World.Set(Designer(m_Folder));
        App.StartAtHome(m_World);
        BoosterManager.Ins.Boosters.ForEach(static booster => booster.Unlock = true); // or a new one would be shown before its level
        m_World.Run(1);
    }

    public void Dispose() => Directory.Delete(m_Folder, true);

    /// <summary>Returns options for an editor that saves its levels in this folder instead of the game.</summary>
    internal static StartOptions Designer(string folder)
    {
        var options = StartOptions.Read(["--data", folder, "--editor"]);
        options.Edited = folder;
        return options;
    }

    static LevelEditorUI Editor => UIManager.Ins.GetUI<LevelEditorUI>();

    /// <summary>
    /// Finds the label by its key, so a test outlives a change of wording. First throws if no such
    /// label is active.
    /// </summary>
    void TapText(string key) => m_World.Tap(Editor.All<Label>().First(label => label.Active && label.Text == Texts.Get(key)));

    /// <summary>
    /// These buttons bear a sign instead of words, so they are known by the glyph on one of their
    /// images.
    /// </summary>
    SlabButton Sign(Glyph glyph) =>
        Editor.All<SlabButton>().First(button => button.Active && button.All<Image>().Any(image => image.Look is GlyphIcon sign && sign.Glyph == glyph));

    /// <summary>
    /// The tap gives the field the keyboard, without which Keys.Typing would have nothing to type
    /// into. Selecting all makes the new text replace the old. The typing isn't ended here; the
    /// next tap elsewhere does that.
    /// </summary>
    void Type(NumberField field, string text)
    {
        var input = field.Find<TextInput>()!;
        m_World.Tap(input);
        input.SelectAll();
        m_World.Keys.Typing!.Type(text);
    }

    [Fact]
    public void ADoubleClickTurnsASwitchOnce()
    {
        // The second tap follows at once and must be ignored, or it would turn the switch off
        // again.
        for (var click = 0; click < 2; click++) m_World.Tap(Editor.Find<Switch>()!);
        Assert.True(Editor.Find<Switch>()!.On);
    }

    [Fact]
    public void ALevelIsChangedPlayedSavedAndFoundInTheGame()
    {
        Assert.True(UIManager.Ins.IsOpened<LevelEditorUI>());
        // Counted before the change, to show later that neither the try nor the saved level has
        // lost a title card.
        var titles = LevelManager.Ins.StoredLevel(11)!.NumberCardTopicInPack;
        Type(Editor.All<NumberField>().First(), "12");
        TapText("Editor_Level"); // ends the typing
        // The third tab has the number of moves in its second number field.
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[2]);
        Type(Editor.All<NumberField>().ElementAt(1), "163");
        m_World.Tap(Sign(Glyph.Play));
        m_World.Run(6);
        Assert.False(UIManager.Ins.IsOpened<LevelEditorUI>());
        Assert.Equal((11, 163), (LevelManager.Ins.IndexLevel, GamePlayManager.Ins.Counts.currentStep));
        Assert.True(GameManager.RemoveAds); // not even a banner
        Assert.Equal(titles, TitlesInPile());
        // The try was played with 163 moves, but the stored level must stay as it was until it is
        // saved.
        Assert.NotEqual(163, LevelManager.Ins.StoredLevel(11)!.NumberStep);

        MarketManager.Ins.SaveGameBackToHome();
        m_World.Run(1);
        TapText("Profile_Save");
        m_World.Tap(Sign(Glyph.Cross));
        m_World.Run(.5f);
        Assert.Equal(163, LevelManager.Ins.StoredLevel(11)!.NumberStep);
        // Now the level starts from home as it does for a player, so the 163 moves must come from
        // what was saved.
        UIManager.Ins.GetUI<HomeUI>().PlayButton.Click();
        m_World.Run(6);
        Assert.Equal((163, titles), (GamePlayManager.Ins.Counts.currentStep, TitlesInPile()));

        static int TitlesInPile() => PackCardControl.Ins.ListData.Count(card => card.StateCard == StateCard.Icon);
    }

    /// <summary>For players the next level would follow at once, but a designer must come back to the editor.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AnEarlyLevelThatWasTriedAndWonLeadsBackToItsEditor(int level)
    {
        Type(Editor.All<NumberField>().First(), $"{level}");
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[2]);
        m_World.Tap(Sign(Glyph.Play));
        m_World.Run(6);
        Assert.False(UIManager.Ins.IsOpened<LevelEditorUI>());
        GamePlayManager.Ins.WinCheat();
        m_World.Run(4);
        // The last active text button of the win screen is the one that leads on.
        m_World.Tap(UIManager.Ins.GetUI<WinUI>().All<TextButton>().Last(static button => button.Active));
        m_World.Run(6);
        Assert.Equal((true, false), (UIManager.Ins.IsOpened<LevelEditorUI>(), GamePlayManager.Ins.Active));
    }

    [Fact]
    public void ALevelIsPlayedAsItWasLaidOutIfItsDesignerWants()
    {
        Type(Editor.All<NumberField>().First(), "12");
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[2]);
        TapText("Editor_DealLaid");
        m_World.Tap(Sign(Glyph.Play));
        m_World.Run(6);
        // Both sides join the cards of the docks into one list, so the order counts as well. A
        // card without a picture's name counts as an empty text on either side.
        Assert.Equal(LevelManager.Ins.StoredLevel(11)!.ListDock.SelectMany(dock => dock.ListDataInDock).Select(card => card.NameSprite ?? ""),
            TableManager.Ins.ListDockUnlock.SelectMany(dock => dock.ListCard).Select(card => card.NameSprite ?? ""));
    }

    [Fact]
    public void ALostTryCostsNoHeartAndTheNextOneIsNoKinder()
    {
        // The second round shows what the first loss left behind: a counted retry would show up
        // before playing, and a lost heart after giving up.
        for (var i = 0; i < 2; i++)
        {
            m_World.Tap(Sign(Glyph.Play));
            m_World.Run(6);
            Assert.Equal(0, LevelManager.Retries(LevelManager.Ins.Number));
            GamePlayManager.Ins.GiveUp();
            Assert.Equal(5, CurrencyManager.Ins.Heart);
            MarketManager.Ins.SaveGameBackToHome();
            m_World.Run(1);
        }
    }

    [Fact]
    public void WhatIsLaidOnAnEmptyPageStaysWhereItLies()
    {
        TapText("Editor_Files");
        m_World.Run(.3f);
        TapText("Editor_NewPage");
        // The button now asks whether it is meant. A tap that follows too quickly doesn't count as
        // the answer, hence the wait.
        m_World.Run(2);
        TapText("Editor_AskNewPage");
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[1]);
        TapText("Editor_Pick");
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[0]);
        for (var i = 0; i < 3; i++) m_World.Tap(Editor.All<CardToolLevel>().Last()); // the title card first
        m_World.Tap(Sign(Glyph.Play));
        m_World.Run(6);
        // The three cards lie in the first dock in the order they were tapped, and the other docks
        // stay empty.
        Assert.Equal([3, 0, 0, 0], TableManager.Ins.ListDockUnlock.Select(dock => dock.ListCard.Count));
        Assert.Equal(StateCard.Icon, TableManager.Ins.ListDockUnlock[0].ListCard[0].StateCard);
    }

    [Fact]
    public void OnlyASecondTapAndNoQuickOneThrowsWorkAway()
    {
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[2]);
        Type(Editor.All<NumberField>().ElementAt(1), "63");
        m_World.Quit();
        // Quitting without saving must keep the work, so a new editer finds the 63.
        Assert.Equal(63, new NewLevelEditer().Level.NumberStep);
        // Neither of these taps may throw away the unsaved 63.
        m_World.Tap(Sign(Glyph.Next));
        m_World.Tap(Sign(Glyph.Back));
        Assert.Equal("63", Moves());
        // The first tap only asks, and the second comes too quickly to be an answer, so the change
        // must survive both.
        m_World.Tap(Sign(Glyph.Undo));
        m_World.Tap(Sign(Glyph.Undo));
        Assert.Equal("63", Moves());
        // After the wait the next tap counts as the second one and takes the change back.
        m_World.Run(2);
        m_World.Tap(Sign(Glyph.Undo));
        Assert.NotEqual("63", Moves());

        // Reads the field anew each time, so it shows what the editor holds now.
        static string Moves() => Editor.All<NumberField>().ElementAt(1).Find<TextInput>()!.Text;
    }

    [Fact]
    public void TheTapAfterTypingUsesWhatWasTyped()
    {
        // Nothing ends the typing before the copy is tapped, so that tap must take in the 9 first.
        // Level 9 has index 8, and its topics go into the open level, which has index 0.
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[3]);
        Type(Editor.All<NumberField>().Last(), "9");
        TapText("Editor_Copy");
        Assert.Equal(Topics(8), Topics(0));
    }

    /// <summary>
    /// Asks for the stored level on each call, so it sees what a copy or swap has just saved.
    /// </summary>
    static List<string> Topics(int level) => LevelManager.Ins.StoredLevel(level)!.ListNameTopic;

    [Fact]
    public void ASecondSwapTakesBackTheFirst()
    {
        // Kept before the first swap, as the stored levels change places with it.
        var (one, other) = (Topics(0), Topics(8));
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[3]);
        Type(Editor.All<NumberField>().Last(), "9");
        TapText("Editor_Swap");
        Assert.Equal(other, Topics(0));
        TapText("Editor_Swap");
        Assert.Equal(one, Topics(0));
        TapText("Editor_Copy"); // asks first, as a saved level would be lost
        Assert.Equal(one, Topics(0));
    }

    [Fact]
    public void FormsOfKeysAndLocksSurviveTheNextStart()
    {
        var forms = new LockKeyModEditer();
        // A new form goes behind those already there, so its index is the old count.
        var count = forms.Count;
        Assert.Null(forms.AddFormMode());
        Assert.Equal(count, forms.Index);
        // The first dock gets an empty cell and the blue key, the second the blue lock, which
        // makes a form that can be saved.
        forms.Docks.Add([new DataCardLockKey(), new DataCardLockKey { Mode = TypeMode.Key, TypeModeLockKey = TypeModeLockKey.Blue }]);
        forms.Docks.Add([new DataCardLockKey { Mode = TypeMode.Lock, TypeModeLockKey = TypeModeLockKey.Blue }]);
        Assert.Null(forms.SaveData("Attic"));
        forms.Docks[0].Add(new DataCardLockKey { Mode = TypeMode.Lock, TypeModeLockKey = TypeModeLockKey.Blue });
        Assert.NotNull(forms.SaveData("Attic")); // two locks for one key
        Assert.NotNull(forms.SaveData("RedDoor"));
        // Goes to another form and back, which must not cost the change.
        forms.Show(0);
        forms.Show(count);
        Assert.Equal(3, forms.Docks[0].Count); // the unsaved form is still there
        // Keeps the form without saving it, so the next editer finds three cells and still calls
        // it changed.
        Assert.Null(forms.Keep());
        forms = new LockKeyModEditer();
        forms.Show(count);
        Assert.Equal((3, true), (forms.Docks[0].Count, forms.IsChanged));
        // Goes back to what was last saved, where the first dock had two cells.
        forms.Drop();
        Assert.Equal((2, false), (forms.Docks[0].Count, forms.IsChanged));

        var form = DataFormModeJsonUtility.Load().Find("Attic")!;
        // Each cell is saved with its dock and its place there, both from 0. The lock has
        // NumberLockKey 1, while the empty cell and the key have 0.
        Assert.Equal([(0, 0, 0), (0, 1, 0), (1, 0, 1)], form.ListDataCardLockKey.Select(cell => (cell.IndexDock, cell.IndexCard, cell.NumberLockKey)));
        Assert.Null(forms.RemoveFormMode());
        Assert.Null(forms.DeleteAllPersistentData());
        // Without the added form the count is the old one, and the file for changed forms is gone.
        Assert.Equal((count, false), (forms.Count, File.Exists(DataFormModeJsonUtility.GetPersistentJsonFullPath())));
    }

    /// <summary>The form must also stay for a level that isn't saved yet.</summary>
    [Fact]
    public void AnOwnFormStaysWhileALevelNeedsIt()
    {
        var forms = new LockKeyModEditer();
        Assert.Null(forms.AddFormMode());
        var level = new NewLevelEditer();
        level.Level.NameModKeyLock = forms.Name;
        // Keeps the level unsaved, yet its need for the form must count.
        Assert.Null(level.Keep());
        forms.Show(0);
        Assert.Equal(Texts.Get("Editor_FormUsed", 1), forms.DeleteAllPersistentData());
        // The refused deletion has also gone from form 0 to the one that is needed.
        Assert.Equal(level.Level.NameModKeyLock, forms.Name);
        Assert.Equal(Texts.Get("Editor_FormUsed", 1), forms.RemoveFormMode());
    }

    /// <summary>The game's own version of this form is too large for the level.</summary>
    [Fact]
    public void AChangedFormStaysWhileALevelNeedsIt()
    {
        var forms = new LockKeyModEditer();
        forms.Show(forms.IndexOf("TwoKeys"));
        // Makes the form smaller, with one key and one lock in two docks, so that the level can be
        // saved with it.
        forms.Docks.Clear();
        forms.Docks.Add([new DataCardLockKey { Mode = TypeMode.Key }]);
        forms.Docks.Add([new DataCardLockKey { Mode = TypeMode.Lock }]);
        Assert.Null(forms.SaveData("TwoKeys"));
        var level = new NewLevelEditer();
        level.Level.NameModKeyLock = "TwoKeys";
        Assert.Null(level.SaveData());
        forms.Show(0);
        // Deleting would bring back the game's own version, which doesn't fit the level. The last
        // argument, the reason, is left empty, so only the beginning is compared.
        Assert.StartsWith(Texts.Get("Editor_FormSpoils", 1, ""), forms.DeleteAllPersistentData());
        Assert.Equal("TwoKeys", forms.Name);
    }

    /// <summary>
    /// The two cases change the form in two ways: by a new name, or by a tap on a row of the list.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("Attic")]
    public void WhoeverLeavesAFormUnsavedIsAskedFirst(string name)
    {
        m_World.Tap(Editor.Find<ChoiceBar>()!.Texts[2]);
        TapText("Editor_None");
        TapText("RedDoor");
        m_World.Tap(Sign(Glyph.Edit));
        m_World.Run(1);
        var forms = UIManager.Ins.GetUI<LockKeyUI>();
        Assert.Equal("TwoKeys", forms.Find<TextInput>()!.Text);
        if (name != "") forms.Find<TextInput>()!.Text = name;
        else m_World.Tap(forms.All<BaseButton>().First(static button => button.Face?.Look is ListRow));
        // The first press of the back key asks, and the next ones come too quickly to count as an
        // answer, so the forms stay open.
        for (var i = 0; i < 3; i++) forms.BackKey();
        m_World.Run(1);
        Assert.True(UIManager.Ins.IsOpened<LockKeyUI>());
        // After a second's wait, one tap on the first button is enough to leave.
        m_World.Tap(forms.All<SlabButton>().First());
        m_World.Run(1);
        Assert.False(UIManager.Ins.IsOpened<LockKeyUI>());
    }

    /// <summary>The first form has its red lock in dock 3 and the key in dock 4.</summary>
    [Fact]
    public void AFormThatLevelsNeedStaysGoodForThem()
    {
        var forms = new LockKeyModEditer();
        // Stored levels use this form. Saving it under another name would take it from them just
        // as removing it would, so both are refused.
        Assert.Matches(NewLevelEditerTests.Said("Editor_FormUsed"), forms.RemoveFormMode());
        Assert.Matches(NewLevelEditerTests.Said("Editor_FormUsed"), forms.SaveData("Attic"));
        // Docks are counted from 0 here but from 1 in the messages, so index 3 is dock 4. The lock
        // now comes after the key in the same dock, which is refused.
        forms.Docks[3].Add(forms.Docks[2][^1]);
        forms.Docks[2].Clear();
        Assert.Matches(NewLevelEditerTests.Said("^Editor_FormSpoils ?Editor_Dock(4): Editor_KeyBelowLock"), forms.SaveData(forms.Name));
        // Takes the key away and leaves the lock, which must give the other message, again for
        // dock 4.
        forms.Docks[3].RemoveAll(cell => cell.Mode == TypeMode.Key);
        Assert.Equal($"{Texts.Get("Editor_Dock", 4)}: {Texts.Get("Editor_LockWithoutKey")}", forms.SaveData(forms.Name));
        // No refused change may have been written.
        Assert.False(File.Exists(DataFormModeJsonUtility.GetPersistentJsonFullPath()));
    }
}
