using SkiaSharp;

namespace Marrowick;

/// <summary>Marrowick from above the roofs, where the ladder starts.</summary>
public sealed record TownRoofs : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Path($"M0 {h * .34f}Q{w * .25f} {h * .1f} {w * .55f} {h * .3f}T{w} {h * .2f}V{h}H0Z"), Fill.Down("#D98AB8", "#9A5BA8"));
        canvas.Fill(Shapes.Path($"M0 {h * .56f}Q{w * .3f} {h * .3f} {w * .6f} {h * .5f}T{w} {h * .46f}V{h}H0Z"), Fill.Down("#B56BB0", "#6B3A8C"));
        (float X, float Foot, float Wide, string Wall, string Roof)[] houses =
        [
            (90, 1.02f, 190, "#FFB08A", "#A8325A"), (250, .98f, 160, "#FFD08A", "#B5573A"), (420, 1.04f, 170, "#F7A9C8", "#7A3A9A"),
            (640, 1.04f, 180, "#FFC48A", "#A8325A"),
            (800, .98f, 160, "#E59AD0", "#5A3A9A"), (980, 1.02f, 200, "#FFB59A", "#8C3A6A")];
        foreach (var (x, foot, wide, wall, roof) in houses) canvas.Stand(new Cottage(wall, roof, Lit: true), x, h * foot, wide, wide * 1.3f);
    }
}
