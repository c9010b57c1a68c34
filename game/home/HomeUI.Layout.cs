namespace Marrowick;

public partial class HomeUI
{
    readonly Label m_Play;
    readonly Label m_Level;

    public HomeUI() : base(TabPage.Home, new MarketScene())
    {
        Add(new Image(new Logo(), 594, 290)).SetAnchor(.5f, 1).Anchored = new Vector2(0, -314);
        SettingButton = Add(new SlabButton(Hue.Gold, Glyph.Gear, 112)).At(928, 42);
        PlayButton = Add(new SlabButton(new Slab(Hue.Leaf) { Radius = 72, Lip = 20 }, 580, 196));
        PlayButton.SetAnchor(.5f, 0).Anchored = new Vector2(0, 372);
        PlayButton.Face!.Breathe();
        m_Play = PlayButton.Top.Add(new Label(Letters.On(Hue.Leaf, Letters.Hero) with { Capitals = true }, "", 500) { Position = new Vector2(0, 28) });
        m_Level = PlayButton.Top.Add(new Label(Letters.On(Hue.Leaf, 50), "", 500) { Position = new Vector2(0, -52) });
    }

    public SlabButton PlayButton { get; }
    public SlabButton SettingButton { get; }
}
