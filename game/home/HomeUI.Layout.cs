namespace Marrowick;

public partial class HomeUI
{
    readonly HomePlace m_Place;

    public HomeUI() : this(new HomePlace()) { }

    HomeUI(HomePlace place) : base(TabPage.Home, place)
    {
        m_Place = place;
        Add(new Image(new Logo(), 594, 290)).SetAnchor(.5f, 1).Anchored = new Vector2(0, -314);
        SettingButton = Add(new SlabButton(Hue.Gold, Glyph.Gear, 112)).At(938, 42);
        PlayButton = Add(new PlayButton());
        PlayButton.SetAnchor(.5f, 0).Anchored = new Vector2(0, 366);
        Buttons = Add(new HomeButtons());
    }

    public PlayButton PlayButton { get; }
    public SlabButton SettingButton { get; }

    /// <summary>Ways to the features.</summary>
    public HomeButtons Buttons { get; }
}
