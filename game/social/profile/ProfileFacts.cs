/*
 * Shows the player's own portrait, name, level and one tile for each entry of PlayerFact.All. The
 * constructor only builds the layout; Show fills it from UserProfileManager when the page is
 * enabled and again on each OnCloudNews. The owner of the page sets the listener of Change.
 */
namespace Marrowick;

/// <summary>First page of the profile: who the player is, and what they have achieved.</summary>
public sealed class ProfileFacts : Rect
{
    readonly PlayerPicture m_Picture;
    readonly Label m_Name;
    readonly FeatureLabel m_Level;
    readonly FactTile[] m_Tiles;

    public ProfileFacts() : base(World.Width, 1920)
    {
        Add(new Image(new RaysLook(20, .35f), 1300, 1300)).At(-110, -250);
        Add(new Label(Letters.OnScene(72), "", 700)).At(190, 92).Say("Profile");
        m_Picture = Add(new PlayerPicture(264)).At(408, 320).Breathe(seconds: 1.4f);
        m_Name = Add(new Label(Letters.Prize(), "", 900) { Tags = false }).At(90, 704);
        m_Level = Add(new FeatureLabel(240, 66)).At(420, 776);
        Add(new Image(new Frame(), 1008, 830)).At(36, 906);
        var tips = new Tips();
        // Two columns, filled row by row: the fact at index 3 stands at (548, 1140). All tiles
        // share one Tips.
        m_Tiles = [.. PlayerFact.All.Select((fact, i) => Add(new FactTile(fact, tips, isWide: true)).At(80 + i % 2 * 468, 958 + i / 2 * 182))];
        Change = Add(new TextButton(Hue.Leaf, "Profile_Change", 620, 150, new GlyphIcon(Glyph.Edit, Hue.Leaf))).At(230, 1744);
        Change.Reach = [m_Picture];
        // Added after the tiles, so that an explanation lies above them.
        Add(tips);
    }

    /// <summary>Button that leads to the page on which name and looks can be changed.</summary>
    public TextButton Change { get; }

    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => Show());
        Show();
    }

    void Show()
    {
        // Describe fills a fresh entry from the save, so the tiles read the same fields as for a
        // player on a leaderboard. Score stays 0 and isn't shown here.
        var player = UserProfileManager.Ins.Describe(new PlayerEntry());
        m_Picture.ShowOwn();
        m_Name.Text = player.DisplayName;
        m_Name.Look = player.HasZeltoPass ? Letters.Prize(112) : Letters.OnScene(112);
        NameShine.Show(m_Name, player.HasZeltoPass);
        m_Level.Say(() => Texts.Get("Level", player.Level), Hue.Plum);
        foreach (var tile in m_Tiles) tile.Show(player);
    }
}
