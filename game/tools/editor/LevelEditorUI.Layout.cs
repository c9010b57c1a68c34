namespace Marrowick;

public sealed partial class LevelEditorUI
{
    const float c_Width = 984;

    /// <summary>Topics that players would mix up with those of the level.</summary>
    const float c_Faint = .4f;

    readonly Dictionary<string, float> m_Offsets = [];
    readonly SlabButton m_Leave;
    readonly NumberField m_Number;
    readonly Image m_Unfinished;
    readonly SlabButton m_Undo;
    readonly TextButton m_Save;
    readonly Rect m_Docks;
    readonly ChoiceBar m_Tabs;
    readonly Rect m_Page;
    string m_Search = "";
    bool m_Ordered;

    public LevelEditorUI()
    {
        FollowsReader = false;
        m_Dock = Level.ListDock.FirstOrDefault();
        Add(new BoardGround { Touch = true });
        var all = Add(new Rect(World.Width, 1920));
        m_Leave = all.Add(new SlabButton(Hue.Coral, Glyph.Cross, 104)).At(24, 20);
        m_Leave.SetListener(Leave);
        all.Add(new Label(Letters.OnScene(), "", 130, 80).Say("Editor_Level")).At(140, 30);
        m_Number = all.Add(new NumberField(1, NewLevelEditer.Count)).At(278, 28);
        m_Number.Changed += number => OpenLevel((int)number - 1);
        m_Undo = all.Add(new SlabButton(Hue.Lagoon, Glyph.Undo, 104) { Costs = true }).At(640, 20);
        m_Save = all.Add(new TextButton(Hue.Gold, "Profile_Save", 184, 104)).At(758, 20);
        m_Save.SetListener(() => Tell(m_Editer.SaveData(), Texts.Get("Editor_Saved", m_Editer.Index + 1)));
        all.Add(new SlabButton(Hue.Leaf, Glyph.Play, 104)).At(952, 20).SetListener(Play);
        m_Docks = all.Add(new Rect()).Box(0, 0, World.Width, 0);
        m_Tabs = all.Add(new ChoiceBar(84, 258, 258, 258, 258)).At(24, 966);
        m_Tabs.Changed += Refresh;
        all.Add(new Image(new Frame(), 1048, 830)).At(16, 1072);
        m_Page = all.Add(new Rect()).Box(48, 1104, c_Width, 766);
        m_Unfinished = all.Add(new Image(new Slab(Hue.Gold) { Lip = 6 }, 250, 44)).At(323, 100);
        m_Unfinished.Add(new Label(Letters.On(Hue.Gold, Letters.Least), "", 230, 36).Say("Editor_Unfinished"));
    }

    void Play()
    {
        if (m_Editer.PlayDraft() is { } refusal) Tell(refusal, "");
    }

    static TextButton Button(Hue hue, string text, float width, Action action)
    {
        var button = new TextButton(hue, "", width, 104);
        button.Label.Text = text;
        button.SetListener(action);
        return button;
    }

    void Refresh()
    {
        KeepChoice();
        m_Number.Value = m_Editer.Index + 1;
        ShowTotals();
        ShowIfChanged();
        ShowDocks();
        m_Page.DestroyChildren();
        switch (m_Tabs.Chosen)
        {
            case 0: ShowCards(); break;
            case 1: ShowTopics(); break;
            case 2: ShowLevel(); break;
            default: ShowFiles(); break;
        }
    }

    /// <summary>In sight on every page.</summary>
    void ShowTotals()
    {
        m_Tabs.Texts[0].Text = Texts.Get("Editor_Cards", m_Editer.Cards.Count);
        m_Tabs.Texts[1].Text = Texts.Get("Editor_Topics", Level.ListNameTopic.Count);
        m_Tabs.Texts[2].Text = Texts.Get("Editor_Level");
        m_Tabs.Texts[3].Text = Texts.Get("Editor_Files");
    }

    void ShowIfChanged()
    {
        if (m_Editer.Keep() is { } fault) EventManager.Trigger(new OnNotice(fault));
        var isChanged = m_Editer.IsChanged;
        m_Unfinished.SetActive(isChanged);
        m_Save.SetInteractable(isChanged, true);
        m_Undo.SetInteractable(isChanged, true);
        m_Undo.SetListener(AskToUndo);
    }

    void AskToUndo() => LossButton.AskFirst(m_Undo, () => Tell(m_Editer.Reload(), Texts.Get("Editor_Undone")), AskToUndo);

    // The level

    void ShowDocks()
    {
        m_Docks.DestroyChildren();
        ShowRow(Level.ListDockTopic, 24, 144, 164, 230);
        var pile = Level.ListCardInPack;
        AddDock(null, [.. Enumerable.Reverse(pile)], $"{m_Editer.NameOf(null)}: {pile.Count}", 24 + 5 * 174, 144, 164, 230);
        ShowRow(Level.ListDock, 24, 388, 198, 562);
    }

    void ShowRow(List<ArrayCard> docks, float x, float y, float width, float height)
    {
        foreach (var dock in docks)
        {
            var cards = dock.ListDataInDock;
            var text = docks == Level.ListDock || cards.Count > 0 ? Texts.Get("Editor_Cards", cards.Count) : Texts.Get("Editor_Topic");
            var view = AddDock(dock, cards, text, x, y, width, height);
            if (dock.LockGlass) view.ShowIce(dock.NumberLockGlass);
            x += width + 10;
        }
        if (docks.Count < LevelDataBase.MostDocks)
            m_Docks.Add(new SlabButton(Hue.Leaf, Glyph.Plus, 96)).At(x + width / 2 - 48, y + height / 2 - 48)
                .SetListener(() => Do(() => NewLevelEditer.AddDock(docks)));
    }

    DockData AddDock(ArrayCard? dock, List<DataImportLevel> cards, string text, float x, float y, float width, float height)
    {
        var view = m_Docks.Add(new DockData(width, height, cards, m_Dock == dock, text)).At(x, y);
        view.SetListener(() => Do(() =>
        {
            m_Dock = dock;
            m_Tabs.Chosen = 0;
        }));
        return view;
    }

    // The pages below

    void ShowCards()
    {
        var isDock = m_Dock != null && Level.ListDock.Contains(m_Dock);
        Write(m_Editer.NameOf(m_Dock), 0, 0, 300);
        if (isDock) AddSwitch(Texts.Get("Editor_OneByOne"), 300, 0, m_Dock!.StackCard, on => m_Dock.StackCard = on);
        else if (m_Dock != null)
        {
            Write(Texts.Get("Editor_Ice"), 300, 0, 90);
            AddNumber(390, 4, 0, 99, m_Dock.NumberLockGlass, layers =>
            {
                NewLevelEditer.SetIce(m_Dock, (int)layers);
                ShowDocks();
            }, width: 300);
        }
        m_Page.Add(Button(Hue.Coral, Texts.Get("Editor_Empty"), 170, () => Do(ChosenCards.Clear))).Box(700, -4, 170, 104);
        if (m_Dock != null) m_Page.Add(new SlabButton(Hue.Coral, Glyph.Cross, 100)).At(884, -4).SetListener(RemoveDock);
        var chosen = List("cards", 108, 150, new Row(12) { FitsWidth = true }, ChosenCards.Count == 0 ? Texts.Get("Editor_TapCard") : "");
        foreach (var card in ChosenCards) chosen.Add(new CardToolLevel(card, 104)).SetListener(() => Do(() =>
        {
            ChosenCards.Remove(card);
            m_Topic = card.SelectedTopic; // where it can be taken back
        }));
        ShowTopicsOfLevel(266);
        var cards = m_Editer.LoadCardInTopic(m_Topic);
        var hint = cards.Count > 0 ? "" : Texts.Get(Level.ListNameTopic.Count == 0 ? "Editor_ChooseTopics" : "Editor_AllUsed");
        var free = List("free", 478, 288, new Grid(104, CardToolLevel.HeightOf(104), 10) { Rows = 2, FitsWidth = true }, hint);
        foreach (var card in cards) free.Add(new CardToolLevel(card, 104)).SetListener(() => Do(() => ChosenCards.Add(card)));
    }

    void ShowTopicsOfLevel(float y)
    {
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
            m_Page.Add(count == 0 ? Button(Hue.Coral, Texts.Get("Editor_Remove"), 230, () => TapTopic(topic))
                : Button(Hue.Coral, Texts.Get("Editor_Clear"), 230, () => Do(() => m_Editer.ClearTopic(topic)))).At(748, 212);
        }
        m_Page.Add(new Image(new Well(26), 420, 80)).At(0, 326);
        var search = m_Page.Add(new TextInput(Letters.OnCream(42), 370, 80) { Text = m_Search }).At(26, 326);
        search.Hint.Say("Editor_Search");
        AddSwitch(Texts.Get("Editor_InOrder"), 446, 320, m_Ordered, on => m_Ordered = on, 190);
        m_Page.Add(IsMixedUp ? Button(Hue.Coral, Texts.Get("Editor_Mend"), 170, Mend) : Button(Hue.Leaf, Texts.Get("Editor_Pick"), 170, Pick))
            .Box(808, 322, 170, 88);
        var all = m_Page.Add(new ScrollView(c_Width, 350, new Grid(140, 196, 22) { FitsHeight = true, Width = c_Width, Columns = 6 })).At(0, 418);
        search.Changed += text =>
        {
            m_Search = text;
            FillCatalogue(all.Content);
        };
        FillCatalogue(all.Content);
        Remember("catalogue", all);
    }

    void FillCatalogue(Rect list)
    {
        list.DestroyChildren();
        var names = m_Ordered
            ? DataGameManager.Ins.ListTopicOder.Select(topic => topic.TopicName)
            : DataGameManager.Ins.ListTopic.Select(topic => topic.TopicName);
        foreach (var name in names.Where(name => name.Contains(m_Search.Trim(), StringComparison.OrdinalIgnoreCase)))
        {
            var place = list.Add(new Rect(140, 196));
            place.Add(new CardToolLevel(name, 106, Level.ListNameTopic.Contains(name))).At(17, 6).SetListener(() => TapTopic(name));
            if (!Fits(name)) place.Alpha = c_Faint;
        }
    }

    void ShowLevel()
    {
        Write(Texts.Get("Editor_Moves"), 0, 0, 240);
        AddNumber(250, 4, 1, 999, Level.NumberStep, value => Level.NumberStep = (int)value, width: 300);
        AddSwitch(Texts.Get("Editor_Ladybug"), 600, 0, Level.Haveladybug, on => Level.Haveladybug = on);
        AddChoice("Editor_Deal", 1, Level.DontSF ? 2 : Level.NewRuleShuffle ? 1 : 0,
            deal => (Level.NewRuleShuffle, Level.DontSF) = (deal == 1, deal == 2),
            "Editor_DealStairs", "Editor_DealGroups", "Editor_DealLaid");
        AddNumber(Texts.Get("Editor_Difficulty"), 2, 0, 1, Level.CountDF, value => Level.CountDF = value, step: .1f);
        AddNumber(Texts.Get("Editor_Groups"), 3, 0, 20, Level.TopicDiv, value => Level.TopicDiv = (int)value);
        AddChoice("Editor_Kind", 4, (int)Level.Type, kind => Level.Type = (TypeLevel)kind, "Editor_Normal", "Hard", "Super_Hard");
        Write(Texts.Get("Editor_Keys"), 0, 5 * 96, 480);
        var form = Level.NameModKeyLock == LevelDataBase.c_NoForm ? Texts.Get("Editor_None") : Level.NameModKeyLock;
        m_Page.Add(Button(Hue.Lagoon, form, 320, NextForm)).Box(500, 5 * 96 - 4, 320, 96);
        m_Page.Add(new SlabButton(Hue.Gold, Glyph.Edit, 96)).At(838, 5 * 96 - 4).SetListener(EditForm);
        var stairs = AddNumber(Texts.Get("Editor_Stairs"), 6, 1, 20, Level.ListDock.FirstOrDefault()?.ListDataInDock.Count ?? 1, _ => { });
        m_Page.Add(new SlabButton(Hue.Leaf, Glyph.Check, 88)).At(860, 6 * 96).SetListener(() => Do(() => m_Editer.ChangeStyletable((int)stairs.Value)));
    }

    void EditForm()
    {
        var forms = UIManager.Ins.OpenUI<LockKeyUI>();
        forms.Show(Level.NameModKeyLock);
        forms.Closed += Refresh;
    }

    /// <summary>One after the other, and none.</summary>
    void NextForm()
    {
        List<string> names = [LevelDataBase.c_NoForm, .. DataFormModeJsonUtility.Load().ListStepFormMode.Select(form => form.NameFormMode)];
        Do(() => Level.NameModKeyLock = names[(names.IndexOf(Level.NameModKeyLock) + 1) % names.Count]);
    }

    void ShowFiles()
    {
        var unfinished = NewLevelEditer.Unfinished;
        var hint = unfinished.Count == 0 ? Texts.Get("Editor_AllSaved") : "";
        var list = List("unfinished", 0, 124, new Row(12) { FitsWidth = true, Padding = (8, 0, 8, 0) }, hint);
        foreach (var index in unfinished) list.Add(Button(Hue.Gold, $"{index + 1}", 130, () => OpenLevel(index)));
        Write(Texts.Get("Editor_Other"), 0, 130, 480);
        var other = AddNumber(500, 134, 1, NewLevelEditer.Count, Math.Min(m_Editer.Index + 2, NewLevelEditer.Count), _ => { });
        m_Page.Add(Button(Hue.Lagoon, Texts.Get("Editor_Copy"), 485,
            () => Tell(m_Editer.CopySelectedLevelToCurrent((int)other.Value - 1), Texts.Get("Editor_Copied")))).At(0, 232);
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
    }

    // What the pages are made of

    void Write(string text, float x, float y, float width) => m_Page.Add(new Label(Letters.OnCream(42), text, width, 96) { Align = Align.Left }).At(x, y);

    void AddSwitch(string text, float x, float y, bool on, Action<bool> change, float room = 230)
    {
        Write(text, x, y, room - 10);
        var button = m_Page.Add(new Switch(on)).At(x + room, y + 9);
        button.SetListener(() => Do(() => change(!on)));
    }

    void AddChoice(string text, int row, int chosen, Action<int> change, params string[] choices)
    {
        Write(Texts.Get(text), 0, row * 96, 240);
        var bar = m_Page.Add(new ChoiceBar(80, 230, 230, 270)).At(250, row * 96 + 4);
        for (var i = 0; i < choices.Length; i++) bar.Texts[i].Text = Texts.Get(choices[i]);
        bar.Chosen = chosen;
        bar.Changed += () => Do(() => change(bar.Chosen));
    }

    NumberField AddNumber(string text, int row, float least, float most, float value, Action<float> change, float step = 1)
    {
        Write(text, 0, row * 96, 480);
        return AddNumber(500, row * 96 + 4, least, most, value, change, step);
    }

    /// <summary>The page stays as it is: the tap that ends the typing may be meant for something on it.</summary>
    NumberField AddNumber(float x, float y, float least, float most, float value, Action<float> change, float step = 1, float width = 340)
    {
        var field = m_Page.Add(new NumberField(least, most, step, width) { Value = value }).At(x, y);
        field.Changed += number =>
        {
            change(number);
            ShowIfChanged();
        };
        return field;
    }

    /// <summary>A row in a well that scrolls sideways.</summary>
    Rect List(string name, float y, float height, Layout content, string hint)
    {
        var well = m_Page.Add(new Image(new Well(26), c_Width, height)).At(0, y);
        if (hint != "") well.Add(new Label(Letters.Note(36), hint, c_Width - 40));
        var list = m_Page.Add(new ScrollView(c_Width - 20, height - 8, content, horizontal: true)).At(10, y + 4);
        Remember(name, list);
        return content;
    }

    /// <summary>Pages are made anew after each change; their lists stay where they were.</summary>
    void Remember(string name, ScrollView list)
    {
        list.Offset = m_Offsets.GetValueOrDefault(name);
        list.Changed += () => m_Offsets[name] = list.Offset;
    }
}
