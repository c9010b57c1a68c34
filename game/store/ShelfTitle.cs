using SkiaSharp;

namespace Marrowick;

/// <summary>Name of a group of goods in the shop, with a glint on either side.</summary>
public class ShelfTitle : Label
{
    const float c_Gap = 52;

    readonly Image[] m_Glints;

    public ShelfTitle(string text) : base(Letters.OnScene(62) with { Outline = SKColor.Parse("#5B1236") }, "", 700, 80)
    {
        this.Say(text);
        m_Glints = [.. new[] { -1, 1 }.Select(_ => Add(new Image(new Speck(Speck.Kind.Spark, "#FFF3C9"), 58, 58)))];
    }

    protected override void OnLate()
    {
        for (var i = 0; i < m_Glints.Length; i++) m_Glints[i].Position = new Vector2((i * 2 - 1) * (TextSize.X / 2 + c_Gap), 0);
    }
}
