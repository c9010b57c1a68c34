/*
 * Lays out an advert in the constructor, from the ground and turning rays at the back to the
 * button in front, and starts its entrance and endless motion in OnEnabled. A tap on the button
 * changes its text and then calls the given action. FullScreenAd uses this scene and hides
 * Customer for an ad without a reward.
 */
namespace Marrowick;

/// <summary>The picture of an advert: its product in the light, name, slogan and a button. Everything springs in, in real time.</summary>
public sealed class AdvertScene : Rect
{
    readonly Image m_Product;
    readonly Label m_Name, m_Slogan;

    public AdvertScene(Advert advert, Action onTapped)
    {
        Stretch();
        Add(new Image(new AdvertGround(advert.Hue), 0, 0)).Stretch();
        var rays = Add(new Image(new RaysLook(18, .3f), 2300, 2300) { Position = new Vector2(0, 220) });
        // One full turn takes 60 seconds. Linear easing keeps the speed even where one loop passes
        // into the next.
        rays.TurnBy(-360, 60).Ease(Ease.Linear).Loops(-1).Real();
        Add(new Image(new Halo(), 1100, 1100) { Position = new Vector2(0, 220) });
        Customer = Add(new Image(new Picture(advert.Customer), 300, 300) { Position = new Vector2(-330, -60) });
        m_Product = Add(new Image(new Picture(advert.Picture), 620, 620) { Position = new Vector2(0, 220) });
        m_Name = Add(new Label(Letters.On(advert.Hue, 150) with { Logo = true }, advert.Name, 980, 190) { Position = new Vector2(0, -260) });
        m_Slogan = Add(new Label(Letters.On(advert.Hue, 60), "", 900, 160) { Wrap = true, Position = new Vector2(0, -430) }.Say(advert.Slogan));
        Get = Add(new TextButton(Hue.Leaf, "Ad_Get", 560, 170) { Costs = true, Position = new Vector2(0, -640) });
        Get.SetListener(() =>
        {
            // The text changes first, because the action may close the ad at once and only its
            // fading picture remains.
            Get.Label.Say("Ad_SoldOut");
            onTapped();
        });
    }

    public Image Customer { get; }
    public TextButton Get { get; }

    protected override void OnEnabled()
    {
        SpringIn(m_Product, 0);
        SpringIn(m_Name, .25f);
        SpringIn(m_Slogan, .5f);
        SpringIn(Get, .75f);
        // The product floats between its resting height of 220 and 244, and the customer below
        // hops faster, between -60 and 10.
        m_Product.MoveY(m_Product.Position.Y + 24, 1.1f).Ease(Ease.InOutSine).Loops(-1, yoyo: true).Real();
        Customer.MoveY(Customer.Position.Y + 70, .34f).Loops(-1, yoyo: true).Real();
    }

    void SpringIn(Rect part, float delay)
    {
        // Real time is needed because DeviceStage sets the clock's scale to 0 during an ad, which
        // would hold these parts back. The delays bring them in a quarter of a second apart.
        part.PopIn(.5f, 2).Delay(delay).Real();
    }
}
