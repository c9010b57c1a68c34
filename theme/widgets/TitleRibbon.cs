/*
 * Lays a label over a ribbon of the same height; with an empty key the text stays blank until the
 * caller fills it through Label.
 */
namespace Marrowick;

/// <summary>Ribbon with a title.</summary>
public class TitleRibbon : Rect
{
    public TitleRibbon(Hue hue, string key, float width = 640, float height = 140) : base(width, height)
    {
        Add(new Image(new Ribbon(hue), width, height));
        Label = Add(new Label(Letters.On(hue, height * .62f), "", width - height * .5f, height));
        Label.Position = new Vector2(0, height * .05f);
        if (key != "") Label.Say(key);
    }

    public Label Label { get; }
}
