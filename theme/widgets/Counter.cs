namespace Marrowick;

/// <summary>Dark capsule with a picture over its left end and an amount.</summary>
public class Counter : Rect
{
    public Counter(Look icon, float width, float height = 78, bool plus = false) : base(width, height)
    {
        Add(new Image(new Pill(), width, height));
        Label = Add(new Label(Letters.OnScene(height * .58f) with { OutlineWidth = .15f }, "", 0, height));
        HasPlus = plus;
        PlaceLabel(plus ? 1 : 0);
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

    /// <summary>True if the plus can be pressed, or is just appearing.</summary>
    public bool HasPlus { get; private set; }

    /// <summary>Shows or hides the plus. Without it, the amount takes its room.</summary>
    public void ShowPlus(bool on)
    {
        if (HasPlus == on) return;
        HasPlus = on;
        Plus!.Fade(on, .2f).OnStep(() => PlaceLabel(Plus!.Alpha));
    }

    /// <param name="plus">Visible share of the plus, 0 to 1.</param>
    void PlaceLabel(float plus)
    {
        var right = Height * float.Lerp(.3f, 1.08f, plus);
        Label.Width = Width - Height - right;
        Label.Position = new Vector2((Height - right) / 2, 0);
    }

    /// <summary>Lets the picture jump. Called for each coin that arrives.</summary>
    public void Bump()
    {
        Icon.Rest().PunchScale(new Vector2(.22f), .25f, 4);
    }
}
