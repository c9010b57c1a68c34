namespace Marrowick;

/// <summary>Base of the popups that offer one product: the goods in a great light, what they are, and the price.</summary>
public abstract class OfferUI : PopupUI
{
    const float c_Lower = -280;
    const float c_Rest = 30;

    /// <summary>Distance by which the ribbon rises above the sheet.</summary>
    const float c_Ribbon = 78;

    readonly Image m_Hero;
    readonly Rect m_Light;

    /// <param name="placement">Name of the popup in the analytics.</param>
    /// <param name="height">Height of the sheet. Subclasses explain the product between the ribbon and the price.</param>
    /// <param name="sunk">How deep the goods stand behind the ribbon.</param>
    protected OfferUI(string productId, string placement, Hue ribbon, Look hero, float heroSize, float height, float sunk = 8)
        : base(new PopupFrame(new TitleRibbon(ribbon, IAPManager.TitleOf(productId), 700, 156), new Frame(Hue.Gold), 900, height))
    {
        m_Light = Frame.Add(new Rect());
        m_Light.Index = Sheet.Index;
        m_Light.Position = new Vector2(0, c_Lower + height / 2 + c_Ribbon + heroSize / 2 - sunk - c_Rest);
        m_Light.Add(new Image(new RaysLook(20, .6f, "#B98CFF"), 1700, 1700)).Spin();
        m_Light.Add(new Image(new Halo("#FFE27A", .9f), 1150, 1150));
        m_Hero = m_Light.Add(new Image(hero, heroSize, heroSize) { Position = new Vector2(0, c_Rest) });
        m_Light.Add(new Particles(Effects.Sparkle with { Area = new Vector2(900, 640), Size = (30, 76) })).Play();
        Sheet.Position = new Vector2(0, c_Lower);
        Price = Sheet.Add(new PriceButton(productId, placement, 580, 164)).At(160, height - 226);
        Price.Add(new Shine(580, 148, 56));
        Sheet.Add(new NoChargeNote()).At(100, height + 22);
        Price.Bought += () => Close(c_FadeTime);
        Price.Refused += () => Close(c_FadeTime);
    }

    public override TopBar? Bar => TopBar.Hidden;

    protected PriceButton Price { get; }

    /// <summary>Lets the goods drop in first, then the sheet below them.</summary>
    public override void Open()
    {
        base.Open();
        Frame.Dimmer.Strength = .86f;
        m_Hero.Rest();
        m_Hero.Position = new Vector2(0, 730);
        m_Hero.MoveY(c_Rest, .35f).Ease(Ease.InQuad);
        m_Hero.PunchScale(new Vector2(.06f, -.06f), .35f, 3).Delay(.35f);
    }
}
