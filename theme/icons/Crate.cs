using SkiaSharp;

namespace Marrowick;

/// <summary>Wooden box of the market. What lies in it is drawn between its <see cref="Back"/> and its front.</summary>
public sealed record Crate(bool Back = false) : Look
{
    public override float Margin => 40;

    /// <summary>Natural size 360 x 200; the upper edge of the front lies 40 below the top.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / 360, h / 200), () =>
    {
        if (Back)
        {
            canvas.Fill(Shapes.Oval(0, 96, 186, 16), Palette.Ink, .4f, blur: 9);
            var hollow = Shapes.Path($"M-150 -94H150L176 -50V-20H-176V-50Z");
            canvas.Rimmed(hollow, Fill.Down("#8A4E22", "#4A2410"), Palette.Cocoa, 12);
            return;
        }
        for (var i = 0; i < 3; i++) Wood.Plank(canvas, -170, -58 + i * 51, 340, 45, 9, i == 0 ? "#F2BE78" : "#E2A45C",
            i == 0 ? "#C98442" : "#B06A32");
        foreach (var x in (float[])[-174, 138])
        {
            Wood.Plank(canvas, x, -64, 36, 160, 9, "#F7CC8C", "#BE7838");
            foreach (var y in (float[])[-36, 15, 66]) canvas.Fill(Shapes.Circle(x + 18, y, 4.5f), Palette.Cocoa, .7f);
        }
        Brand.Draw(canvas, 0, 17, 36, Fill.Down("#FFF3D2", "#FFD98E"), "#B8602A", "#7A4A2C");
    });
}
