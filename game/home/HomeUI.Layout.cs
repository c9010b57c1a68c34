namespace Marrowick;

public partial class HomeUI
{
    readonly HomePlace m_Place;
    readonly Image m_Logo;

    public HomeUI() : this(new HomePlace()) { }

    HomeUI(HomePlace place) : base(TabPage.Home, place)
    {
        m_Place = place;
        m_Logo = Add(new Image(new Logo(), 594, 290));
        m_Logo.SetAnchor(.5f, 1).Anchored = new Vector2(0, -314);
        SettingButton = Add(new SlabButton(Hue.Gold, Glyph.Gear, 112)).At(938, 42);
        PlayButton = Add(new PlayButton());
        PlayButton.SetAnchor(.5f, 0).Anchored = new Vector2(0, 366);
        Buttons = Add(new HomeButtons());
        var gain = new PointsGained();
        StreakBar = Add(new CardStreakBar(gain)).At(30, 198);
        Add(gain);
    }

    /// <summary>In place of the logo while the card streak runs.</summary>
    public CardStreakBar StreakBar { get; }

    public PlayButton PlayButton { get; }
    public SlabButton SettingButton { get; }

    /// <summary>Ways to the features.</summary>
    public HomeButtons Buttons { get; }
}
