/*
 * Fills the strip with an advert from the supplied function and replaces it at a fixed interval.
 * Enabling the strip starts the Change loop, which clears the children, asks for the next advert
 * and has Show build its parts anew.
 */
namespace Marrowick;

/// <summary>A strip along the lower edge that shows one product after the other.</summary>
public sealed class AdBanner : Rect
{
    const float c_Height = 140;
    /// <summary>
    /// Counted in real time, so a change of the game's speed doesn't alter the interval.
    /// </summary>
    const float c_EachSeconds = 20;

    readonly Func<Advert> m_Next;

    public AdBanner(Func<Advert> next)
    {
        m_Next = next;
        AnchorMin = Vector2.Zero;
        AnchorMax = new Vector2(1, 0);
        Pivot = new Vector2(.5f, 0);
        Size = new Vector2(World.Width, c_Height);
        Anchored = Vector2.Zero;
        Touch = true;
    }

    protected override void OnEnabled() => Run(Change());

    System.Collections.IEnumerator Change()
    {
        while (true)
        {
            // Show only adds children, so without this step the adverts would pile up.
            DestroyChildren();
            Show(m_Next());
            yield return new Wait.Real(c_EachSeconds);
        }
    }

    void Show(Advert advert)
    {
        Add(new Image(new AdvertGround(advert.Hue), World.Width, c_Height));
        Add(new Image(new Picture(advert.Picture), 116, 116)).Box(24, 12, 116, 116);
        Add(new Label(Letters.On(advert.Hue, 50), advert.Name, 560, 60) { Align = Align.Left }).Box(160, 14, 560, 60);
        Add(new Label(Letters.On(advert.Hue, 34) with { Drop = 0 }, "", 560, 50) { Align = Align.Left }.Say(advert.Slogan)).Box(160, 76, 560, 50);
        var get = Add(new TextButton(Hue.Leaf, "Ad_Get", 250, 92));
        get.Box(750, 22, 250, 92);
        // The tap only changes the button's text. That lasts until the next change, which builds a
        // new button.
        get.AddListener(() => get.Label.Say("Ad_SoldOut"));
        Add(new Image(new Badge(Hue.Plum), 66, 34)).Box(1008, 8, 66, 34);
        Add(new Label(Letters.On(Hue.Plum, 24) with { Drop = 0 }, "", 60, 34).Say("Ad_Mark")).Box(1011, 8, 60, 34);
    }
}
