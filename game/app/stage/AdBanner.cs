/*
 * Fills itself with an advert from the delegate it is given, and replaces it every 20 seconds.
 * OnEnabled fades the banner in and starts the Change coroutine, which removes the old parts and
 * lets Show build the new ones. Leave fades it out and destroys it only when the fade is done.
 */
namespace Marrowick;

/// <summary>Ad banner along the lower edge that shows one product after the other.</summary>
public sealed class AdBanner : Rect
{
    const float c_Width = 960;
    const float c_Height = 112;
    const float c_EachSeconds = 20;
    const float c_Fade = .3f;

    readonly Func<Advert> m_Next;

    public AdBanner(Func<Advert> next) : base(c_Width, c_Height)
    {
        m_Next = next;
        Pivot = new Vector2(.5f, 0);
        SetAnchor(.5f, 0).Anchored = Vector2.Zero;
        Touch = true;
    }

    protected override void OnEnabled()
    {
        Alpha = 0;
        this.FadeTo(1, c_Fade);
        Run(Change());
    }

    public void Leave() => this.Fade(false, c_Fade).OnDone(Destroy);

    System.Collections.IEnumerator Change()
    {
        while (true)
        {
            // Show adds its parts directly to the banner, so without this each advert would be
            // laid over the one before.
            DestroyChildren();
            Show(m_Next());
            yield return new Wait.Real(c_EachSeconds);
        }
    }

    void Show(Advert advert)
    {
        Add(new Image(new AdvertGround(advert.Hue), c_Width, c_Height));
        Add(new Image(new Picture(advert.Picture), 96, 96)).At(16, 8);
        Add(new Label(Letters.On(advert.Hue, 46), advert.Name, 400, 56) { Align = Align.Left }).At(126, 6);
        Add(new Label(Letters.On(advert.Hue, 32) with { Drop = 0 }, "", 576, 44) { Align = Align.Left }.Say(advert.Slogan)).At(126, 60);
        var get = Add(new TextButton(Hue.Leaf, "Ad_Get", 210, 80) { Costs = true }).At(718, 16);
        // The sold-out text lasts until the next change, because Show then makes a new button.
        get.SetListener(() => get.Label.Say("Ad_SoldOut"));
        Add(new Label(Letters.On(advert.Hue, 24) with { Drop = 0 }, "", 170, 34) { Align = Align.Right }.Say("Ad_Mark")).At(532, 8);
    }
}
