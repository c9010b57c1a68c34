/*
 * Draws the pole, then one shadow and outline for the whole canopy, then its panels in alternating
 * colours, shading and knob. Panel and X give the same geometry to the joined outline and to the
 * single panels, so the two cannot drift apart.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Beach parasol in the stripes of the market. Its pole ends in the middle of the lower edge.</summary>
public sealed record Parasol : Look
{
    const string c_Stripe = "#FF6F61";
    const string c_Pale = "#FFF6E2";
    const int c_Panels = 6;

    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 320, () =>
    {
        // Converts the box height to drawing units and leaves 24 for the knob. A box of 320 x 400
        // gives -376, and the knob reaches -397.
        var top = -h / (w / 320) + 24;
        canvas.Pole(Shapes.Path($"M0 0V{top}"), "#F2BE78", 8, Palette.Cocoa, 17);
        var all = Shapes.Join(Enumerable.Range(0, c_Panels).Select(i => Panel(i, top)));
        canvas.Shadow(all, 10, 8, .3f);
        canvas.Fat(all, Palette.Cocoa, 13);
        for (var i = 0; i < c_Panels; i++) canvas.Fill(Panel(i, top), i % 2 == 0 ? c_Stripe : c_Pale);
        canvas.Within(all, () =>
        {
            canvas.Fill(Shapes.Path($"M-160 {top + 130}Q-130 {top + 10} 0 {top + 6}Q-70 {top + 40} -84 {top + 150}Z"), SKColors.White, .28f);
            canvas.Fill(Shapes.Path($"M160 {top + 150}Q130 {top + 20} 40 {top + 2}Q96 {top + 60} 100 {top + 160}Z"), Palette.Ink, .12f);
        });
        canvas.Fill(Shapes.Circle(0, top - 8, 13), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(0, top - 9, 8), "#FFC42E");
    });

    static SKPath Panel(int i, float top)
    {
        float left = X(i), right = X(i + 1), foot = top + 124;
        return Shapes.Path($"""
            M0 {top}Q{left * .82f} {top + 14} {left} {foot}
            Q{(left + right) / 2} {foot + 30} {right} {foot}Q{right * .82f} {top + 14} 0 {top}Z
            """);
    }

    /// <summary>
    /// The sine narrows the outer panels as on a round canopy: edges 0 to 3 lie at about -158,
    /// -137, -79 and 0.
    /// </summary>
    static float X(int i) => 158 * MathF.Sin((i - c_Panels / 2f) / (c_Panels / 2f) * MathF.PI / 2);
}
