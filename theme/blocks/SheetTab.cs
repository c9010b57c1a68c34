using SkiaSharp;

namespace Marrowick;

/// <summary>Tab on a sheet's upper edge. The open one runs into the sheet: its box reaches <see cref="Into"/> below that edge.</summary>
/// <param name="Hue">Colour of the sheet's frame.</param>
public sealed record SheetTab(Hue Hue, bool Open = false) : Look
{
    public const float Into = 46;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var edge = Open ? h - Into : h;
        var radius = MathF.Min(44, w * .18f);
        var tab = Shapes.Path($"M0 {h + 10}V{radius}Q0 0 {radius} 0H{w - radius}Q{w} 0 {w} {radius}V{h + 10}Z");
        canvas.Within(Shapes.Box(-30, -30, w + 60, edge + 30), () =>
        {
            canvas.Shadow(tab, 4, 6, .3f);
            canvas.Rimmed(tab, Open ? SKColors.White : Hue.Face, Hue.Rim, 12);
            canvas.Inner(tab, SKColors.White, 5, 3, Open ? .9f : .5f);
        });
        if (!Open) return;
        canvas.Fill(Shapes.Box(6, edge, w - 12, Into - 12), Palette.Cream, blur: 8); // covers the sheet's inner shadow below the tab
        canvas.Fill(Shapes.Box(0, edge - 60, w, 78), Fill.Down("#FFFFFF", Palette.Cream));
    }
}
