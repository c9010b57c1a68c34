/*
 * Lets the player try on looks without touching the save. Index 0 stands for faces, 1 for frames
 * and 2 for badges, in the tabs, sizes, icons and grids as well as in m_Chosen and m_Worn. A tap
 * on an owned icon runs Choose, which changes m_Chosen and redraws through ShowChoice; only Save
 * hands the result to UserProfileManager. ShowWorn resets everything to the saved state, and
 * KeepTrials does so while keeping unsaved input.
 */
namespace Marrowick;

/// <summary>Second page of the profile: name, face, frame and badge, tried on at once and worn when they are saved.</summary>
public sealed class ProfileEditor : Rect
{
    static readonly string[] s_Tabs = ["Profile_Faces", "Profile_Frames", "Profile_Badges"];
    static readonly float[] s_Sizes = [164, 146, 200];

    readonly PlayerPicture m_Picture;
    readonly TextInput m_Name;
    readonly BaseButton[] m_Tabs;
    readonly Image m_OpenTab;
    readonly Label m_OpenText;
    readonly ProfileIcon[][] m_Icons;
    readonly Rect[] m_Grids;
    readonly TextButton m_Save;
    readonly Tips m_Tips = new();

    /// <summary>
    /// Name as last read from the profile. A different text in m_Name means that the player has
    /// typed something.
    /// </summary>
    string m_SavedName = "";

    /// <summary>Names of face, frame and badge: those tried on, and those worn.</summary>
    string[] m_Chosen = [], m_Worn = [];

    public ProfileEditor() : base(World.Width, 1920)
    {
        var all = UserPofileData.Shipped;
        Add(new Image(new RaysLook(20, .35f), 1100, 1100)).At(-300, -250);
        m_Picture = Add(new PlayerPicture(250)).At(125, 193);
        Add(new Label(Letters.OnScene(76), "", 440)).At(470, 190).Say("Profile_Look");
        Add(new Image(new Well(40), 570, 124)).At(468, 270);
        m_Name = Add(new TextInput(Letters.OnCream(Letters.Row), 396, 100) { MaxLength = UserProfileManager.LongestName }).At(500, 282);
        m_Name.Hint.Say("Profile_NameHint");
        m_Name.Changed += _ => ShowSave();
        Add(new SlabButton(Hue.Lagoon, Glyph.Edit, 104)).At(924, 280).SetListener(EditName);
        var sheet = Add(new Rect(Width, Height));
        m_Tabs = [.. s_Tabs.Select((_, i) => sheet.Add(new BaseButton(new SheetTab(Hue.Plum), 288, 114)).At(94 + i * 302, 546))];
        for (var i = 0; i < m_Tabs.Length; i++)
        {
            // Each listener needs its own copy. They would all share i, which is 3 after the loop
            // and no valid tab.
            var index = i;
            m_Tabs[i].Add(new Label(Letters.On(Hue.Plum, 48), "", 260) { Position = new Vector2(0, 5) }).Say(s_Tabs[i]);
            m_Tabs[i].SetListener(() => OpenTab(index));
        }
        sheet.Add(new Image(new Frame { Radius = 56 }, 1008, 1060)).At(36, 650);
        m_OpenTab = sheet.Add(new Image(new SheetTab(Hue.Plum, Open: true), 288, 164));
        m_OpenText = m_OpenTab.Add(new Label(Letters.OnCream(54), "", 260) { Position = new Vector2(0, 16) });
        m_Icons =
        [
            [.. all.AvatarDatabase.Select(row => Icon(0, row.AvatarName, all.PortraitOf(row.AvatarName, ""), () => row.Notice))],
            [.. all.FameDatabase.Select(row => Icon(1, row.FameName, all.PortraitOf("", row.FameName), () => row.Notice))],
            [.. all.UserTokenDatabase.Select(row => Icon(2, row.TokenName, all.BadgeOf(row.TokenName)!, () => row.Notice))],
        ];
        m_Grids = [Grid(m_Icons[0], 246), Grid(m_Icons[1], 246), Grid(m_Icons[2], 270)];
        m_Grids[2].Add(new Label(Letters.Note(Letters.Body), "", 800, 140) { Wrap = true }).At(140, 830).Say("Badge_Earn");
        m_Save = Add(new TextButton(Hue.Leaf, "Profile_Save", 520, 150)).At(280, 1740);
        m_Save.SetListener(Save);
        Add(m_Tips);
    }

    /// <summary>
    /// A blank name doesn't count as a change, since Rename would refuse it. Blanks around the
    /// saved name don't count either.
    /// </summary>
    bool HasChanged => !m_Chosen.SequenceEqual(m_Worn) || m_Name.Text.Trim() is { Length: > 0 } name && name != m_SavedName;

    /// <summary>
    /// The notice is passed as a function, so its text is looked up at the tap and not when the
    /// page is built.
    /// </summary>
    ProfileIcon Icon(int kind, string item, Look look, Func<string> notice)
    {
        var icon = new ProfileIcon(item, look, s_Sizes[kind]);
        icon.SetListener(() =>
        {
            if (!icon.IsLocked)
            {
                Choose(kind, item);
                return;
            }
            m_Tips.Tell(notice(), icon, new Vector2(0, icon.Height / 2));
            m_Tips.HideSoon();
        });
        return icon;
    }

    Rect Grid(ProfileIcon[] icons, float rowHeight)
    {
        const int columns = 3;
        var grid = Add(new Rect(World.Width, 1000)).At(0, 690);
        // Up to four rows keep a height of 246. With 15 icons there are five rows, each 984 / 5 =
        // 196.8 high. Without icons the float division gives infinity, and the given height stays.
        rowHeight = MathF.Min(rowHeight, 984f / ((icons.Length + columns - 1) / columns)); // many rows stand closer together
        for (var i = 0; i < icons.Length; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            // Measured from the grid's middle, with its top at 500. With rows of 246, icon 4 is in
            // row 1, column 1, and stands at (0, 131).
            grid.Add(icons[i]).Position = new Vector2((column - (columns - 1) / 2f) * 316, 500 - (row + .5f) * rowHeight);
        }
        return grid;
    }

    /// <summary>
    /// Starts from the worn looks each time the page is enabled, so trials that weren't saved are
    /// dropped.
    /// </summary>
    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => KeepTrials());
        OpenTab(0);
        ShowWorn();
    }

    /// <summary>Takes over what another device has changed. What the player is trying on or typing here stays.</summary>
    void KeepTrials()
    {
        // Must be read before ShowWorn, which replaces all three. It assigns new arrays, so the
        // old ones kept here don't change.
        var (name, tried, worn) = (m_Name.Text, m_Chosen, m_Worn);
        var isTyping = name != m_SavedName;
        ShowWorn();
        if (isTyping) m_Name.Text = name;
        // A look that was only worn follows the other device, one that was tried on stays. If
        // Frame1 was worn and another device now wears Frame7, a choice of Frame1 becomes Frame7,
        // but a choice of Frame8 remains.
        m_Chosen = [.. tried.Select((item, kind) => item == worn[kind] ? m_Worn[kind] : item)];
        ShowChoice();
    }

    void ShowWorn()
    {
        var profile = UserProfileManager.Ins;
        m_SavedName = m_Name.Text = profile.UserName;
        m_Worn = [profile.AvatarName, profile.FrameName, profile.TokenName];
        // Has to be a copy: Choose writes into m_Chosen, and with a shared array HasChanged would
        // miss every new look.
        m_Chosen = [.. m_Worn];
        ShowChoice();
    }

    void OpenTab(int index)
    {
        m_Tips.Hide();
        m_OpenTab.Position = m_Tabs[index].Position - new Vector2(0, 9);
        m_OpenText.Say(s_Tabs[index]);
        for (var i = 0; i < m_Grids.Length; i++) m_Grids[i].SetActive(i == index);
    }

    void EditName()
    {
        m_Name.Focus();
        m_Name.SelectAll();
    }

    void Choose(int kind, string item)
    {
        m_Tips.Hide();
        if (m_Chosen[kind] == item) return;
        m_Chosen[kind] = item;
        ShowChoice();
        m_Picture.Jump();
    }

    void ShowChoice()
    {
        m_Picture.Show(m_Chosen[0], m_Chosen[1], m_Chosen[2]);
        for (var kind = 0; kind < m_Icons.Length; kind++)
            foreach (var icon in m_Icons[kind]) icon.Configure(icon.Item == m_Chosen[kind]);
        // Frame icons are drawn around the face being tried on, so they change with it.
        foreach (var frame in m_Icons[1]) frame.Face!.Look = UserPofileData.Shipped.PortraitOf(m_Chosen[0], frame.Item);
        ShowSave();
    }

    void ShowSave() => m_Save.SetInteractable(HasChanged, true);

    void Save()
    {
        UserProfileManager.Ins.Wear(m_Name.Text, m_Chosen[0], m_Chosen[1], m_Chosen[2]);
        Toast.Say("NotiSysterm_Saved_Successfully");
        // Reads back what was really saved, such as the cleaned name, or the old one if the field
        // was blank. This also disables the save button again.
        ShowWorn();
    }
}
