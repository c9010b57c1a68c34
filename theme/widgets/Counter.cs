namespace Marrowick;

/// <summary>Dark capsule with a picture over its left end and an amount.</summary>
public class Counter : Rect
{
    public Counter(Look icon, float width, float height = 78, bool plus = false) : base(width, height)
    {
        Add(new Image(new Pill(), width, height));
        Label = Add(new Label(Letters.OnScene(height * .58f) with { OutlineWidth = .15f }, "", 0, height));
        PlaceLabel(plus);
        Icon = Add(new Image(icon, height * 1.28f, height * 1.28f));
        Icon.Position = new Vector2(height * .28f - width / 2, 0);
        if (!plus) return;
        var size = height * .92f;
        Plus = Add(new SlabButton(new Slab(Hue.Leaf) { Radius = size * .34f, Lip = size * .12f }, size, size) { Reach = [this, Icon] });
        Plus.Top.Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Leaf), size * .62f, size * .62f));
        Plus.Position = new Vector2(width / 2 - size * .52f, 0);
    }

    public Image Icon { get; }
    public Label Label { get; }
    public SlabButton? Plus { get; }

    /// <summary>Without it, the amount takes its room.</summary>
    public void ShowPlus(bool on)
    {
        Plus!.SetActive(on);
        PlaceLabel(on);
    }

    void PlaceLabel(bool besidePlus)
    {
        var right = Height * (besidePlus ? 1.08f : .3f);
        Label.Width = Width - Height - right;
        Label.Position = new Vector2((Height - right) / 2, 0);
    }

    /// <summary>For each coin that arrives.</summary>
    public void Bump()
    {
        Icon.Rest().PunchScale(new Vector2(.22f), .25f, 4);
    }
}
