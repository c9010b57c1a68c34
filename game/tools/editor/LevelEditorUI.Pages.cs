/*
 * Fills the page area with one of four pages, each built from the current level whenever Refresh
 * runs. Taps change the level or the selection through Do, Tell or TapTopic, which then rebuild
 * the page, so listeners may rely on values read while it was built. Typing must not trigger that:
 * number fields and the search update only what depends on them. The search text, the order of the
 * catalogue and the number of the other level are kept in fields, because their controls don't
 * survive a rebuild.
 */
namespace Marrowick;

/// <summary>The four pages below the docks: cards, topics, the level's rules, and files.</summary>
public sealed partial class LevelEditorUI
{
    /// <summary>Opacity of topics that players would mix up with those of the level.</summary>
    const float c_Faint = .4f;

    /// <summary>
    /// Key of the catalogue in m_Offsets, needed both to remember its position and to forget it.
    /// </summary>
    const string c_Catalogue = "catalogue";

    string m_Search = "";
    bool m_Ordered;

    /// <summary>Number of the level to copy or to change places with. It stays, so that a second swap takes the first one back.</summary>
    int? m_Other;

    void ShowCards()
    {
        // Decides the controls in the top row: a dock of the lower row gets the switch, a topic
        // dock the number of ice layers, and the pile neither.
        var isDock = m_Dock != null && Level.ListDock.Contains(m_Dock);
        Write(m_Editer.NameOf(m_Dock), 0, 0, 300);
        if (isDock) AddSwitch(Texts.Get("Editor_OneByOne"), 300, 0, m_Dock!.StackCard, on => m_Dock.StackCard = on);
        else if (m_Dock != null)
        {
            Write(Texts.Get("Editor_Ice"), 300, 0, 90);
            AddNumber(390, 4, 0, 99, m_Dock.NumberLockGlass, layers =>
            {
                NewLevelEditer.SetIce(m_Dock, (int)layers);
                // A number field doesn't cause a full refresh, so the new ice has to be drawn
                // here.
                ShowDocks();
            }, width: 300);
        }
        m_Page.Add(Button(Hue.Coral, Texts.Get("Editor_Empty"), 170, () => Do(ChosenCards.Clear))).Box(700, -4, 170, 104);
        if (m_Dock != null) m_Page.Add(new SlabButton(Hue.Coral, Glyph.Cross, 100)).At(884, -4).SetListener(RemoveDock);
        var chosen = List("cards", 108, 150, new Row(12) { FitsWidth = true }, ChosenCards.Count == 0 ? Texts.Get("Editor_TapCard") : "");
        foreach (var card in ChosenCards) chosen.Add(new CardToolLevel(card, 104)).SetListener(() => Do(() =>
        {
            ChosenCards.Remove(card);
            m_Topic = card.SelectedTopic; // shows the topic from which the card can be taken again
        }));
        ShowTopicsOfLevel(266);
        var cards = m_Editer.LoadCardInTopic(m_Topic);
        // No free cards can mean two things: the level has no topics yet, or the cards on offer
        // are all used.
        var hint = cards.Count > 0 ? "" : Texts.Get(Level.ListNameTopic.Count == 0 ? "Editor_ChooseTopics" : "Editor_AllUsed");
        var free = List("free", 478, 288, new Grid(104, CardToolLevel.HeightOf(104), 10) { Rows = 2, FitsWidth = true }, hint);
        // A tapped card goes to the end of the selected dock's list. The rebuild then offers the
        // cards that are left.
        foreach (var card in cards) free.Add(new CardToolLevel(card, 104)).SetListener(() => Do(() => ChosenCards.Add(card)));
    }

    void ShowTopicsOfLevel(float y)
    {
        // Both pages with this list use the same name, so it keeps its scroll position when the
        // tab changes.
        var topics = List("topics", y, 204, new Row(34) { FitsWidth = true, Padding = (14, 0, 14, 50) }, "");
        foreach (var topic in Level.ListNameTopic)
            topics.Add(new CardToolLevel(topic, 106, topic == m_Topic)).SetListener(() => Do(() => (m_Topic, m_Exchanges) = (topic, false)));
    }

    void ShowTopics()
    {
        ShowTopicsOfLevel(0);
        if (m_Topic is { } topic)
        {
            var count = m_Editer.Cards.Count(card => card.SelectedTopic == topic);
            Write($"{topic}: {count}", 0, 212, 390);
            var exchange = Texts.Get(m_Exchanges ? "Editor_TapNew" : "Editor_Exchange");
            m_Page.Add(Button(Hue.Lagoon, exchange, 330, () => Do(() => m_Exchanges = !m_Exchanges))).At(400, 212);
            // A topic is offered for removal only when none of its cards are in the level. Before
            // that, the same place holds a button that clears its cards.
            m_Page.Add(count == 0 ? Button(Hue.Coral, Texts.Get("Editor_Remove"), 230, () => TapTopic(topic))
                : Button(Hue.Coral, Texts.Get("Editor_Clear"), 230, () => Do(() => m_Editer.ClearTopic(topic)))).At(748, 212);
        }
        m_Page.Add(new Image(new Well(26), 420, 80)).At(0, 326);
        var search = m_Page.Add(new TextInput(Letters.OnCream(42), 370, 80) { Text = m_Search }).At(26, 326);
        search.Hint.Say("Editor_Search");
        AddSwitch(Texts.Get("Editor_InOrder"), 446, 320, m_Ordered, on =>
        {
            m_Ordered = on;
            // The other order puts different topics at the old position, so the list starts from
            // the top again.
            m_Offsets.Remove(c_Catalogue);
        }, 190);
        // While topics of the level conflict, mending them takes the place of picking another one.
        m_Page.Add(IsMixedUp ? Button(Hue.Coral, Texts.Get("Editor_Mend"), 170, Mend) : Button(Hue.Leaf, Texts.Get("Editor_Pick"), 170, Pick))
            .Box(808, 322, 170, 88);
        var all = m_Page.Add(new ScrollView(c_Width, 350, new Grid(140, 196, 22) { FitsHeight = true, Width = c_Width, Columns = 6 })).At(0, 418);
        search.Changed += text =>
        {
            m_Search = text;
            // Refills only the catalogue. A full refresh would destroy the input while someone
            // types in it.
            FillCatalogue(all.Content);
            // The old position may lie beyond the end of a shorter result.
            all.Offset = 0;
        };
        // Filled before Remember, so that the kept position is applied to a list that already has
        // its content.
        FillCatalogue(all.Content);
        Remember(c_Catalogue, all);
    }

    void FillCatalogue(Rect list)
    {
        list.DestroyChildren();
        var names = m_Ordered
            ? DataGameManager.Ins.ListTopicOder.Select(topic => topic.TopicName)
            : DataGameManager.Ins.ListTopic.Select(topic => topic.TopicName);
        // Finds the text anywhere in a name, without regard to case or to spaces around it.
        foreach (var name in names.Where(name => name.Contains(m_Search.Trim(), StringComparison.OrdinalIgnoreCase)))
        {
            var place = list.Add(new Rect(140, 196));
            place.Add(new CardToolLevel(name, 106, Level.ListNameTopic.Contains(name))).At(17, 6).SetListener(() => TapTopic(name));
            // A faint topic can still be tapped. In an exchange, the topic to be replaced doesn't
            // count as a conflict.
            if (!Fits(name)) place.Alpha = c_Faint;
        }
    }

    void ShowLevel()
    {
        Write(Texts.Get("Editor_Moves"), 0, 0, 240);
        AddNumber(250, 4, 1, 999, Level.NumberStep, value => Level.NumberStep = (int)value, width: 300);
        AddSwitch(Texts.Get("Editor_Ladybug"), 600, 0, Level.Haveladybug, on => Level.Haveladybug = on);
        // Two flags make three choices, and DontSF wins if both are set. Choosing sets both flags
        // at once, so at most one remains true: choice 1 gives (true, false), choice 0 clears
        // both.
        AddChoice("Editor_Deal", 1, Level.DontSF ? 2 : Level.NewRuleShuffle ? 1 : 0,
            deal => (Level.NewRuleShuffle, Level.DontSF) = (deal == 1, deal == 2),
            "Editor_DealStairs", "Editor_DealGroups", "Editor_DealLaid");
        AddNumber(Texts.Get("Editor_Difficulty"), 2, 0, 1, Level.CountDF, value => Level.CountDF = value, step: .1f);
        AddNumber(Texts.Get("Editor_Groups"), 3, 0, 20, Level.TopicDiv, value => Level.TopicDiv = (int)value);
        // The cast needs the choices in the order of the values of TypeLevel.
        AddChoice("Editor_Kind", 4, (int)Level.Type, kind => Level.Type = (TypeLevel)kind, "Editor_Normal", "Hard", "Super_Hard");
        Write(Texts.Get("Editor_Keys"), 0, 5 * 96, 480);
        var form = Level.NameModKeyLock == LevelDataBase.c_NoForm ? Texts.Get("Editor_None") : Level.NameModKeyLock;
        m_Page.Add(Button(Hue.Lagoon, form, 320, NextForm)).Box(500, 5 * 96 - 4, 320, 96);
        m_Page.Add(new SlabButton(Hue.Gold, Glyph.Edit, 96)).At(838, 5 * 96 - 4).SetListener(EditForm);
        // Changing this number does nothing by itself; the check button beside it applies it. It
        // starts with the card count of the first dock, or 1 if there is no dock.
        var stairs = AddNumber(Texts.Get("Editor_Stairs"), 6, 1, 20, Level.ListDock.FirstOrDefault()?.ListDataInDock.Count ?? 1, _ => { });
        m_Page.Add(new SlabButton(Hue.Leaf, Glyph.Check, 88)).At(860, 6 * 96).SetListener(() => Do(() => m_Editer.ChangeStyletable((int)stairs.Value)));
    }

    void EditForm()
    {
        var forms = UIManager.Ins.OpenUI<LockKeyUI>();
        // If the level uses no form, the name isn't found and the window keeps the form it has
        // open.
        forms.Show(Level.NameModKeyLock);
        forms.Closed += Refresh;
    }

    /// <summary>Selects the next form of keys and locks. After the last form comes none.</summary>
    void NextForm()
    {
        List<string> names = [LevelDataBase.c_NoForm, .. DataFormModeJsonUtility.Load().ListStepFormMode.Select(form => form.NameFormMode)];
        // With forms A and B the names are none, A, B. From B the index is (2 + 1) % 3 = 0, so
        // none follows. A name that is no longer in the list gives -1 + 1 = 0, also none.
        Do(() => Level.NameModKeyLock = names[(names.IndexOf(Level.NameModKeyLock) + 1) % names.Count]);
    }

    void ShowFiles()
    {
        var unfinished = NewLevelEditer.Unfinished;
        var hint = unfinished.Count == 0 ? Texts.Get("Editor_AllSaved") : "";
        var list = List("unfinished", 0, 124, new Row(12) { FitsWidth = true, Padding = (8, 0, 8, 0) }, hint);
        foreach (var index in unfinished) list.Add(Button(Hue.Gold, $"{index + 1}", 130, () => OpenLevel(index)));
        Write(Texts.Get("Editor_Other"), 0, 130, 480);
        // Until a number is typed, this suggests the next level: at index 4, which is level 5, it
        // shows 6. At the last level it stays at that level's own number.
        var other = AddNumber(500, 134, 1, NewLevelEditer.Count, m_Other ?? Math.Min(m_Editer.Index + 2, NewLevelEditer.Count),
            number => m_Other = (int)number);
        // Asks first only if the level is in the game.
        m_Page.Add(m_Editer.IsInGame ? new LossButton("Editor_Copy", "Editor_AskCopy", 485, Copy)
            : Button(Hue.Lagoon, Texts.Get("Editor_Copy"), 485, Copy)).At(0, 232);
        m_Page.Add(Button(Hue.Lagoon, Texts.Get("Editor_Swap"), 485,
            () => Tell(m_Editer.SwapCurrentLevelWithSelected((int)other.Value - 1), Texts.Get("Editor_Swapped")))).At(499, 232);
        m_Page.Add(new LossButton("Editor_NewPage", "Editor_AskNewPage", 485, () => Do(m_Editer.Clear))).At(0, 358);
        var takeOut = m_Page.Add(Button(Hue.Coral, Texts.Get("Editor_TakeOut"), 485,
            () => Tell(m_Editer.TakeOut(), Texts.Get("Editor_TakenOut")))).At(499, 358);
        takeOut.SetInteractable(m_Editer.IsInGame, true);
        m_Page.Add(Button(Hue.Lagoon, Texts.Get("Editor_WriteAll"), 485,
            () => Tell(NewLevelEditer.ExportAllLevelsToJson(LevelExport.Downloads), LevelExport.Downloads))).At(0, 484);
        m_Page.Add(new LossButton("Editor_DeleteAll", "Editor_AskDeleteAll", 485,
            () => Tell(m_Editer.DeleteAllPersistentLevelData(), Texts.Get("Editor_AllDeleted")))).At(499, 484);
        m_Page.Add(new Label(Letters.Note(), LevelDataJsonUtility.GetPersistentLevelFolderFullPath(), 960, 90) { Wrap = true }).At(5, 616);

        void Copy() => Tell(m_Editer.CopySelectedLevelToCurrent((int)other.Value - 1), Texts.Get("Editor_Copied"));
    }
}
