/*
 * Layers a palm so that its crown surrounds the top of the trunk: back leaves, trunk, sand mound,
 * front leaves, then nuts. Both leaf passes read the same table and call Leaf, which draws from a
 * fixed point at the trunk's top. Mirroring happens once, before any drawing.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Palm that leans over to one side. Stands on the lower edge of its box, in the middle of it.</summary>
public sealed record PalmTree(bool LeansLeft = false) : Look
{
    /// <summary>
    /// Turn is in degrees from pointing right, with negative turns going up. Back puts a leaf
    /// behind the trunk, and within a pass later entries cover earlier ones.
    /// </summary>
    static readonly (float Turn, float Long, bool Back)[] s_Leaves =
        [(-168, 150, true), (-12, 150, true), (-128, 132, true), (-52, 134, true), (160, 146, false), (18, 150, false), (-92, 112, false),
            (-150, 158, false), (-30, 160, false)];

    public override float Margin => 150;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 460, () =>
    {
        // Flipping x here turns shadow, trunk, leaves and highlights together, so no shape needs a
        // second version.
        canvas.Scale(LeansLeft ? -1 : 1, 1);
        canvas.Fill(Shapes.Oval(20, 2, 110, 15), "#C8650A", .3f, blur: 7);
        var trunk = Shapes.Path($"M-24 4Q-18 -150 50 -316L78 -304Q30 -150 26 4Z");
        foreach (var leaf in s_Leaves.Where(leaf => leaf.Back)) Leaf(canvas, leaf.Turn, leaf.Long, "#3FAE5A", "#1F7F4A");
        canvas.Rimmed(trunk, Fill.Down("#E9B27A", "#B5702F"), Palette.Cocoa, 12);
        canvas.Within(trunk, () =>
        {
            for (var i = 0; i < 9; i++)
            {
                // The rings follow the trunk's curve: i = 0 gives (58, -290) and i = 8 gives about
                // (3.3, -26).
                var (x, y) = (58 - i * 9.4f + i * i * .32f, -290 + i * 33f);
                canvas.Line(Shapes.Path($"M{x - 34} {y - 4}Q{x} {y + 14} {x + 34} {y + 2}"), Palette.Cocoa, 5, .38f);
            }
            canvas.Line(Shapes.Path($"M-16 4Q-8 -150 58 -312"), SKColors.White, 7, .35f);
        });
        // Follows the trunk so that the sand buries its foot.
        var mound = Shapes.Path($"M-84 16Q-50 -20 -8 -15Q38 -22 82 16Z");
        canvas.Fill(mound, Fill.Down("#FFF3CC", "#FFDF9E"));
        foreach (var leaf in s_Leaves.Where(leaf => !leaf.Back)) Leaf(canvas, leaf.Turn, leaf.Long, "#9BE65A", "#35A552");
        foreach (var (x, y) in ((float, float)[])[(46, -300), (78, -294), (62, -280)])
        {
            canvas.Fill(Shapes.Circle(x, y, 17), Palette.Cocoa);
            canvas.Fill(Shapes.Circle(x, y, 12.5f), Fill.Down("#C98A4C", "#8A4F22"));
        }
    });

    static void Leaf(SKCanvas canvas, float turn, float far, string light, string dark) => canvas.At(64, -312, 1, () =>
    {
        canvas.RotateDegrees(turn);
        // Beyond 90 degrees the leaf is upside down, so its bend is negated to let the tip still
        // hang down.
        var droop = MathF.Abs(turn) > 90 ? -1 : 1;
        var leaf = Shapes.Path($"M0 0Q{far * .5f} {-34 * droop} {far} {26 * droop}Q{far * .52f} {30 * droop} 0 0Z");
        canvas.Rimmed(leaf, Fill.Down(light, dark), "#0F4F34", 11);
        canvas.Line(Shapes.Path($"M8 0Q{far * .5f} {-6 * droop} {far * .9f} {20 * droop}"), SKColors.White, 3.5f, .4f);
    });
}
