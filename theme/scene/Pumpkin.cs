/*
 * Stacks overlapping ribs over a joint dark outline, then adds the carved face if asked. The
 * smaller of the two scales is used, so the pumpkin keeps its proportions in any box.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Ripe pumpkin; its foot is the foot of the box. Carved ones glow from within. Natural size 200 x 180.</summary>
public sealed record Pumpkin(bool Carved = false) : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 200, h / 180), () =>
    {
        canvas.Fill(Shapes.Oval(0, -2, 92, 13), Palette.Ink, .3f, blur: 6);
        canvas.Pole(Shapes.Path($"M4 -126Q2 -150 22 -164"), "#6FB04A", 13, "#2A4A1E", 24);
        // Ordered from the outside in, since later ribs cover earlier ones and the middle one has
        // to lie in front.
        SKPath[] ribs = [Shapes.Oval(-56, -68, 36, 58), Shapes.Oval(56, -68, 36, 58), Shapes.Oval(-30, -68, 40, 66),
            Shapes.Oval(30, -68, 40, 66), Shapes.Oval(0, -68, 34, 70)];
        canvas.Fat(Shapes.Join(ribs), "#7A2A06", 13);
        foreach (var rib in ribs)
        {
            // The rib's own fill then hides the stroke's inner half, leaving a crease of 3 against
            // its neighbours.
            canvas.Line(rib, "#B54A0A", 6, .75f);
            canvas.Fill(rib, Fill.Down("#FFC45A", "#FF8A24", "#DB560E"));
        }
        canvas.Line(Shapes.Path($"M-58 -98Q-70 -80 -66 -56"), SKColors.White, 9, .55f);
        if (!Carved) return;
        var face = Shapes.Path($"M-50 -74L-32 -104L-14 -74ZM50 -74L32 -104L14 -74ZM-54 -52Q0 -34 54 -52Q44 -14 12 -14L10 -26H-8L-10 -14Q-44 -16 -54 -52Z");
        canvas.Glow(0, -62, 92, "#FFE07A", .5f);
        canvas.Rimmed(face, Fill.Down("#FFFBC8", "#FFC62E"), "#8A2E06", 9);
    });
}
