/*
 * Draws a whole lid, twice the size of the flap in one direction, and clips it to the half that
 * belongs to this hinge, so that facing flaps fit together. Left and right flaps show the striped
 * lid, top and bottom ones the plain inside. The seam is drawn last, on the edge opposite the
 * hinge.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Quarter turn of the box that closes around a complete topic. Two facing flaps make one whole lid.</summary>
public sealed record BoxFlap(BoxFlap.Edge Hinge) : Look
{
    public enum Edge { Top, Bottom, Left, Right }

    const int c_Stripes = 6;

    public override float Margin => 10;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var isOuter = Hinge is Edge.Left or Edge.Right;
        float lidWidth = isOuter ? w * 2 : w, lidHeight = isOuter ? h : h * 2;
        // Leaves 6 for the rim. Left and top flaps are cut off exactly at the seam.
        canvas.Within(Shapes.Box(-6, -6, w + (Hinge == Edge.Left ? 6 : 12), h + (Hinge == Edge.Top ? 6 : 12)), () =>
        {
            // Brings the far half into the box: with w = 100, a right flap shows 100 to 200 of a
            // lid 200 wide.
            canvas.Translate(Hinge == Edge.Right ? -w : 0, Hinge == Edge.Bottom ? -h : 0);
            if (isOuter) Lid(canvas, lidWidth, lidHeight);
            else Inside(canvas, lidWidth, lidHeight);
        });
        var seam = Hinge switch
        {
            Edge.Top => Shapes.Path($"M0 {h}H{w}"),
            Edge.Bottom => Shapes.Path($"M0 0H{w}"),
            Edge.Left => Shapes.Path($"M{w} 0V{h}"),
            _ => Shapes.Path($"M0 0V{h}"),
        };
        canvas.Line(seam, Hue.Gold.Rim, 4, .55f);
    }

    static void Inside(SKCanvas canvas, float w, float h)
    {
        var field = Shapes.Round(0, 0, w, h, 28);
        canvas.Fill(Shapes.Round(-4, -4, w + 8, h + 8, 31), Hue.Gold.Rim);
        canvas.Fill(field, Fill.Down("#F3C98A", "#D99A4C"));
        canvas.Inner(field, SKColors.White, 5, 2.5f, .45f);
    }

    static void Lid(SKCanvas canvas, float w, float h)
    {
        var field = Shapes.Round(0, 0, w, h, 28);
        canvas.Fill(Shapes.Round(-4, -4, w + 8, h + 8, 31), Hue.Coral.Rim);
        canvas.Fill(field, Fill.Down("#FFF8E8", "#FFE3AE"));
        canvas.Within(field, () =>
        {
            // Steps by two, so stripes 0, 2 and 4 are coral and the field shows between them.
            for (var i = 0; i < c_Stripes; i += 2) canvas.Fill(Shapes.Box(w * i / c_Stripes, 0, w / c_Stripes, h), Hue.Coral.Face);
        });
        canvas.Inner(field, SKColors.White, 6, 3, .7f);
        canvas.Inner(field, Hue.Coral.Lip, 7, -4, .35f);
    }
}
