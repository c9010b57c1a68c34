/*
 * Builds the fixed frame of the level editor once and redraws the rest from the level in m_Editer.
 * Edits that run through Do or Tell end in Refresh, which settles the selection, stores unfinished
 * work, and rebuilds the docks and the chosen page from nothing. Number fields on a page are an
 * exception: they only call ShowIfChanged, so the field in use survives. As controls are thrown
 * away so often, state that must last is kept in fields such as m_Offsets. The helpers at the end
 * place the rows of the pages.
 */
namespace Marrowick;

public sealed partial class LevelEditorUI
{
    const float c_Width = 984;

    /// <summary>
    /// Scroll positions by list name. They outlive the lists themselves, which Refresh destroys.
    /// </summary>
    readonly Dictionary<string, float> m_Offsets = [];
    readonly SlabButton m_Leave;
    readonly NumberField m_Number;
    readonly Image m_Unfinished;
    readonly SlabButton m_Undo;
    readonly TextButton m_Save;
    readonly Rect m_Docks;
    readonly ChoiceBar m_Tabs;
    readonly Rect m_Page;

    public LevelEditorUI()
    {
        FollowsReader = false;
        // Null, which stands for the pile, if the level has no docks.
        m_Dock = Level.ListDock.FirstOrDefault();
        Add(new BoardGround { Touch = true });
        var all = Add(new Rect(World.Width, 1920));
        m_Leave = all.Add(new SlabButton(Hue.Coral, Glyph.Cross, 104)).At(24, 20);
        m_Leave.SetListener(Leave);
        all.Add(new Label(Letters.OnScene(), "", 130, 80).Say("Editor_Level")).At(140, 30);
        m_Number = all.Add(new NumberField(1, NewLevelEditer.Count)).At(278, 28);
        // The field counts levels from 1, the editor from 0: typing 5 opens index 4.
        m_Number.Changed += number => OpenLevel((int)number - 1);
        m_Undo = all.Add(new SlabButton(Hue.Lagoon, Glyph.Undo, 104) { Costs = true }).At(640, 20);
        m_Save = all.Add(new TextButton(Hue.Gold, "Profile_Save", 184, 104)).At(758, 20);
        // SaveData runs before Tell, as its argument. Its result is null on success, and then the
        // second text is shown.
        m_Save.SetListener(() => Tell(m_Editer.SaveData(), Texts.Get("Editor_Saved", m_Editer.Index + 1)));
        all.Add(new SlabButton(Hue.Leaf, Glyph.Play, 104)).At(952, 20).SetListener(Play);
        // Lies at the origin, so that the docks can be placed in coordinates of the whole screen.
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
        // A null result means that the draft is being played, so there is nothing to tell.
        if (m_Editer.PlayDraft() is { } refusal) Tell(refusal, "");
    }

    static TextButton Button(Hue hue, string text, float width, Action action)
    {
        // The constructor takes the key of a text, but callers pass finished text such as a level
        // number. That is why the key stays empty and the label is set directly.
        var button = new TextButton(hue, "", width, 104);
        button.Label.Text = text;
        button.SetListener(action);
        return button;
    }

    void Refresh()
    {
        // Must come first: the docks and pages below read m_Dock and m_Topic, which may belong to
        // a level that has just been replaced.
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

    /// <summary>Updates the tabs. They show the numbers of cards and topics on every page.</summary>
    void ShowTotals()
    {
        m_Tabs.Texts[0].Text = Texts.Get("Editor_Cards", m_Editer.Cards.Count);
        m_Tabs.Texts[1].Text = Texts.Get("Editor_Topics", Level.ListNameTopic.Count);
        m_Tabs.Texts[2].Text = Texts.Get("Editor_Level");
        m_Tabs.Texts[3].Text = Texts.Get("Editor_Files");
    }

    void ShowIfChanged()
    {
        // Stores the draft before asking whether it differs, and reports a failure to store
        // without stopping the redraw.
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
        // Each dock takes 174 with its gap, so five of them end at 884, just before the pile at 24
        // + 5 * 174 = 894.
        ShowRow(Level.ListDockTopic, 24, 144, 164, 230);
        var pile = Level.ListCardInPack;
        // Shows the pile in reverse through a new list. The level's own order must stay as it is.
        AddDock(null, [.. Enumerable.Reverse(pile)], $"{m_Editer.NameOf(null)}: {pile.Count}", 24 + 5 * 174, 144, 164, 230);
        ShowRow(Level.ListDock, 24, 388, 198, 562);
    }

    void ShowRow(List<ArrayCard> docks, float x, float y, float width, float height)
    {
        foreach (var dock in docks)
        {
            var cards = dock.ListDataInDock;
            // Compares the lists by reference to tell the two rows apart. An empty dock in the
            // lower row still shows its count of 0, while an empty topic dock shows a general
            // text.
            var text = docks == Level.ListDock || cards.Count > 0 ? Texts.Get("Editor_Cards", cards.Count) : Texts.Get("Editor_Topic");
            var view = AddDock(dock, cards, text, x, y, width, height);
            if (dock.LockGlass) view.ShowIce(dock.NumberLockGlass);
            x += width + 10;
        }
        // After the loop x is the first free place, and the plus sign of size 96 is centred there.
        // It is missing once the row is full.
        if (docks.Count < LevelDataBase.MostDocks)
            m_Docks.Add(new SlabButton(Hue.Leaf, Glyph.Plus, 96)).At(x + width / 2 - 48, y + height / 2 - 48)
                .SetListener(() => Do(() => NewLevelEditer.AddDock(docks)));
    }

    DockData AddDock(ArrayCard? dock, List<DataImportLevel> cards, string text, float x, float y, float width, float height)
    {
        // The pile passes null as its dock, so it is marked as selected exactly when m_Dock is
        // null.
        var view = m_Docks.Add(new DockData(width, height, cards, m_Dock == dock, text)).At(x, y);
        view.SetListener(() => Do(() =>
        {
            m_Dock = dock;
            m_Tabs.Chosen = 0;
        }));
        return view;
    }

    // Parts of the pages

    void Write(string text, float x, float y, float width) => m_Page.Add(new Label(Letters.OnCream(42), text, width, 96) { Align = Align.Left }).At(x, y);

    void AddSwitch(string text, float x, float y, bool on, Action<bool> change, float room = 230)
    {
        Write(text, x, y, room - 10);
        var button = m_Page.Add(new Switch(on)).At(x + room, y + 9);
        // Passes the opposite of the state at building time. That holds for one tap only, which is
        // enough because Do replaces the switch by a new one.
        button.SetListener(() => Do(() => change(!on)));
    }

    void AddChoice(string text, int row, int chosen, Action<int> change, params string[] choices)
    {
        // Rows are 96 high: row 4 starts at 384. The bar has three places, so no more than three
        // choices fit.
        Write(Texts.Get(text), 0, row * 96, 240);
        var bar = m_Page.Add(new ChoiceBar(80, 230, 230, 270)).At(250, row * 96 + 4);
        for (var i = 0; i < choices.Length; i++) bar.Texts[i].Text = Texts.Get(choices[i]);
        // Set before the listener is added, so that showing the present choice can't count as an
        // edit.
        bar.Chosen = chosen;
        bar.Changed += () => Do(() => change(bar.Chosen));
    }

    NumberField AddNumber(string text, int row, float least, float most, float value, Action<float> change, float step = 1)
    {
        Write(text, 0, row * 96, 480);
        return AddNumber(500, row * 96 + 4, least, most, value, change, step);
    }

    /// <summary>Adds a number field. A change doesn't rebuild the page, as the tap that ends typing may be meant for it.</summary>
    NumberField AddNumber(float x, float y, float least, float most, float value, Action<float> change, float step = 1, float width = 340)
    {
        var field = m_Page.Add(new NumberField(least, most, step, width) { Value = value }).At(x, y);
        field.Changed += number =>
        {
            // The change has to reach the level first, because ShowIfChanged stores and compares
            // what the level then holds.
            change(number);
            ShowIfChanged();
        };
        return field;
    }

    /// <summary>Adds a list that scrolls sideways, inside a well.</summary>
    Rect List(string name, float y, float height, Layout content, string hint)
    {
        var well = m_Page.Add(new Image(new Well(26), c_Width, height)).At(0, y);
        if (hint != "") well.Add(new Label(Letters.Note(36), hint, c_Width - 40));
        // The content is handed back so that the caller can fill it after the list is in place.
        var list = m_Page.Add(new ScrollView(c_Width - 20, height - 8, content, horizontal: true)).At(10, y + 4);
        Remember(name, list);
        return content;
    }

    /// <summary>Keeps the scroll position of a list, because pages are built anew after each change.</summary>
    void Remember(string name, ScrollView list)
    {
        // A list that was never scrolled has no entry and starts at 0.
        list.Offset = m_Offsets.GetValueOrDefault(name);
        list.Changed += () => m_Offsets[name] = list.Offset;
    }
}
