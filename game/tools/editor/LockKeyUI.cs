/*
 * Shows the open form of keys and locks as columns of places, with a palette below from which
 * places are painted. The forms themselves belong to LockKeyModEditer; taps change its lists
 * directly, and ShowDocks then stores the unfinished state and draws the columns anew. Refresh
 * does more, as it also resets the name field to the stored name, so it runs only when another
 * form is shown or an action has succeeded or been dropped. Saving, adding and deleting go through
 * Tell, which shows either the refusal or the success.
 */
namespace Marrowick;

/// <summary>Editor for the places of keys and locks: choose one below, then tap its place. Players reach the lowest card first.</summary>
public sealed class LockKeyUI : CoveringUI
{
    /// <summary>
    /// Fourteen places end at 150 + 13 * 94 + 86 = 1458, and the signs below them at 1560. That
    /// leaves them clear of the palette at 1620.
    /// </summary>
    const int c_MostCards = 14;

    /// <summary>
    /// The first brush empties a place. The keys follow in the order of the enum, then the locks in
    /// the same order.
    /// </summary>
    static readonly DataCardLockKey[] s_Brushes =
    [
        new(),
        .. Enum.GetValues<TypeModeLockKey>().Select(colour => new DataCardLockKey { Mode = TypeMode.Key, TypeModeLockKey = colour }),
        .. Enum.GetValues<TypeModeLockKey>().Select(colour => new DataCardLockKey { Mode = TypeMode.Lock, TypeModeLockKey = colour }),
    ];

    readonly SlabButton m_Leave;
    readonly TextInput m_Name;
    readonly Rect m_Docks;
    readonly Rect m_Palette;
    readonly LockKeyModEditer m_Editer = new();
    /// <summary>
    /// Index into s_Brushes. It starts with the first key, not with the brush that empties.
    /// </summary>
    int m_Brush = 1;

    public LockKeyUI()
    {
        FollowsReader = false;
        Add(new BoardGround { Touch = true });
        var all = Add(new Rect(World.Width, 1920));
        m_Leave = all.Add(new SlabButton(Hue.Coral, Glyph.Cross, 104) { Costs = true }).At(24, 20);
        // Going past either end is harmless, because the editor limits the index to the forms
        // there are.
        all.Add(new SlabButton(Hue.Lagoon, Glyph.Back, 88)).At(150, 28).SetListener(() => Show(m_Editer.Index - 1));
        all.Add(new Image(new Well(26), 330, 84)).At(246, 28);
        m_Name = all.Add(new TextInput(Letters.OnCream(), 300, 84) { Align = Align.Center, MaxLength = 16 }).At(261, 28);
        all.Add(new SlabButton(Hue.Lagoon, Glyph.Next, 88)).At(584, 28).SetListener(() => Show(m_Editer.Index + 1));
        all.Add(new SlabButton(Hue.Leaf, Glyph.Plus, 104)).At(700, 20).SetListener(() => Tell(m_Editer.AddFormMode(), Texts.Get("Editor_NewForm")));
        var save = all.Add(new TextButton(Hue.Gold, "Profile_Save", 230, 104)).At(826, 20);
        save.SetListener(() => Tell(m_Editer.SaveData(m_Name.Text), Texts.Get("Editor_FormSaved")));
        m_Docks = all.Add(new Rect()).Box(0, 0, World.Width, 0);
        m_Palette = all.Add(new Rect()).Box(0, 0, World.Width, 0);
        all.Add(new LossButton("Editor_DeleteForm", "Editor_AskDeleteForm", 506,
            () => Tell(m_Editer.RemoveFormMode(), Texts.Get("Editor_FormDeleted")))).At(24, 1790);
        all.Add(new LossButton("Editor_OwnForms", "Editor_AskOwnForms", 506, () =>
        {
            // A refusal leaves open the form that caused it, which may not be the one shown
            // before. Tell doesn't refresh after a refusal, so the next line has to.
            if (m_Editer.DeleteAllPersistentData() is { } refusal) Tell(refusal, "");
            Refresh();
        })).At(550, 1790);
    }

    public override void Open()
    {
        base.Open();
        m_Leave.SetListener(Leave);
        Refresh();
    }

    public override void BackKey() => Leave();

    void Leave()
    {
        // IsChanged covers only the places. A new name exists nowhere but in the text field until
        // it is saved, so it is compared here.
        if (m_Editer.IsChanged || m_Name.Text.Trim() != m_Editer.Name) LossButton.AskFirst(m_Leave, Drop, Leave);
        else Close(c_FadeTime);
    }

    void Drop()
    {
        m_Editer.Drop();
        // Also removes the file of unfinished changes, since ShowDocks calls Keep and nothing
        // differs any more. Without it the dropped changes would return at the next start.
        Refresh();
        Close(c_FadeTime);
    }

    /// <summary>Opens the form of this name, if there is one.</summary>
    public void Show(string name)
    {
        if (m_Editer.IndexOf(name) is >= 0 and var index) Show(index);
    }

    void Show(int index)
    {
        m_Editer.Show(index);
        Refresh();
    }

    void Tell(string? refusal, string done)
    {
        EventManager.Trigger(new OnNotice(refusal ?? done));
        // After a refusal the typed name stays, so that it can be corrected. Refresh would
        // overwrite it.
        if (refusal == null) Refresh();
    }

    void Refresh()
    {
        m_Name.Text = m_Editer.Name;
        ShowDocks();
        ShowPalette();
    }

    void ShowDocks()
    {
        if (m_Editer.Keep() is { } fault) EventManager.Trigger(new OnNotice(fault));
        m_Docks.DestroyChildren();
        // A column is 190 wide with a gap of 18, which makes the pitch 208.
        for (var i = 0; i < m_Editer.Docks.Count; i++) ShowDock(m_Editer.Docks[i], 24 + i * 208);
        // A new dock starts with one empty place. The offset 51 centres the sign of 88 in the
        // column: (190 - 88) / 2. Without any form there is nothing to add a dock to.
        if (m_Editer.Docks.Count < LevelDataBase.MostDocks && m_Editer.Count > 0)
            AddSign(Glyph.Plus, Hue.Leaf, 24 + m_Editer.Docks.Count * 208 + 51, 156, () => m_Editer.Docks.Add([new DataCardLockKey()]));
    }

    /// <summary>Shows a dock with its places. When its last place is removed, the dock goes as well, unless others follow it.</summary>
    void ShowDock(List<DataCardLockKey> dock, float x)
    {
        var y = 150f;
        foreach (var (i, cell) in dock.Index())
        {
            var place = m_Docks.Add(new BaseButton(new ListRow(), 190, 86)).At(x, y);
            if (LookOf(cell) is { } sign) place.Add(new Image(sign, 70, 70));
            place.SetListener(() =>
            {
                // The brush carries no position. The dock and card indices are written from the
                // place in the lists when the form is put together for storing.
                dock[i] = s_Brushes[m_Brush];
                // Draws only the docks, so a name being typed isn't lost.
                ShowDocks();
            });
            y += 94;
        }
        if (dock.Count < c_MostCards) AddSign(Glyph.Plus, Hue.Leaf, x, y + 6, () => dock.Add(new DataCardLockKey()));
        // An emptied dock in the middle has to stay, because removing it would shift the numbers
        // of the docks after it. It gets its cross back once it is the last one.
        if (dock.Count > 0 || dock == m_Editer.Docks[^1]) AddSign(Glyph.Cross, Hue.Coral, x + 100, y + 6, () =>
        {
            if (dock.Count > 0) dock.RemoveAt(dock.Count - 1);
            if (dock.Count == 0 && dock == m_Editer.Docks[^1]) m_Editer.Docks.Remove(dock);
        });
    }

    void AddSign(Glyph glyph, Hue hue, float x, float y, Action action) => m_Docks.Add(new SlabButton(hue, glyph, 88)).At(x, y).SetListener(() =>
    {
        // The lists must change first, as ShowDocks stores and draws what they hold.
        action();
        ShowDocks();
    });

    void ShowPalette()
    {
        m_Palette.DestroyChildren();
        // The buttons start at 24 and have gaps of 11. Taking 37 off the width leaves a margin of
        // about 24 at the right as well: 24 + (width - 37) - 11 = width - 24.
        var pitch = (World.Width - 37) / s_Brushes.Length;
        for (var i = 0; i < s_Brushes.Length; i++)
        {
            // Each listener needs its own copy. They would otherwise share i, which is past the
            // last brush when the loop has ended.
            var brush = i;
            var button = m_Palette.Add(new SlabButton(i == m_Brush ? Hue.Gold : Hue.Cream, pitch - 11, 138)).At(24 + i * pitch, 1620);
            if (LookOf(s_Brushes[i]) is { } sign) button.Top.Add(new Image(sign, 100, 100));
            button.SetListener(() =>
            {
                m_Brush = brush;
                ShowPalette();
            });
        }
    }

    /// <summary>
    /// Null for an empty place, to which the callers then add no image.
    /// </summary>
    static Look? LookOf(DataCardLockKey cell) => cell.Mode switch
    {
        TypeMode.Key => new KeyIcon(KeyHue.Of(cell.TypeModeLockKey)),
        TypeMode.Lock => new PadlockIcon(KeyHue.Of(cell.TypeModeLockKey)),
        _ => null,
    };
}
