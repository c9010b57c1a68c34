namespace Marrowick;

public partial class HomeUI
{
    readonly HomePlace m_Place;
    readonly Image m_Logo;
    readonly SlabButton m_Export;
    readonly SlabButton m_Editor;

    public HomeUI() : this(new HomePlace()) { }

    HomeUI(HomePlace place) : base(TabPage.Home, place)
    {
        m_Place = place;
        m_Place.Show(JourneyManager.Ins.CurrentGameBackground); // so that it is drawn while the game loads
        m_Logo = Add(new Image(new Logo(), 594, 290));
        m_Logo.SetAnchor(.5f, 1).Anchored = new Vector2(0, -314);
        Profile = Add(new ProfileButton()).At(26, 50);
        SettingButton = Add(new SlabButton(Hue.Gold, Glyph.Gear, 112)).At(938, 42);
        PlayButton = Add(new PlayButton());
        PlayButton.SetAnchor(.5f, 0).Anchored = new Vector2(0, 366);
        Buttons = Add(new HomeButtons());
        var gain = new PointsGained();
        StreakBar = Add(new CardStreakBar(gain)).At(30, 198);
        Add(gain);
        m_Export = Add(new SlabButton(Hue.Cream, 96, 96)).At(430, 470);
        m_Export.Top.Add(new Image(new Picture("floppy-disk"), 60, 60));
        m_Editor = Add(new SlabButton(Hue.Cream, Glyph.Edit, 96)).At(554, 470);
    }

    /// <summary>Bar of the card streak. It takes the place of the logo while that runs.</summary>
    public CardStreakBar StreakBar { get; }

    public ProfileButton Profile { get; }
    public PlayButton PlayButton { get; }
    public SlabButton SettingButton { get; }

    /// <summary>Buttons that lead to the features.</summary>
    public HomeButtons Buttons { get; }
}
