/*
 * Paints the street from far to near: sky, hill, houses and trees, pavement, roadway, and below it
 * a blue field with scales. Vertical places from the houses down are reckoned from Road, and later
 * strips cover the lower edges of what was drawn before, so the order matters.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The tasks' world: the street outside the post office, where the round begins. The road ends 600 below the top.</summary>
public sealed record PostStreet : Backdrop
{
    public const float Road = 470;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down("#56BDF2", "#A6E6FA", "#D9F6F6"));
        canvas.Within(Shapes.Box(0, 0, w, Road), () => canvas.Rays(w / 2, Road, 1100, 18, .26f));
        Land.Clouds(canvas, (120, 190, .7f), (980, 210, .8f), (640, 170, .5f));
        canvas.Fill(Shapes.Path($"M-20 400Q260 300 560 380T1100 350V{Road + 40}H-20Z"), Fill.Down("#A9E86A", "#5CBB52"));
        (float X, float Wide, string Wall, string Roof)[] houses =
            [(84, 170, "#FFB08A", "#C8473F"), (240, 150, "#FFE9A8", "#D9772E"), (850, 150, "#BFEBDD", "#3A7FA8"), (1000, 170, "#FFC0CF", "#B93A5C")];
        // The houses' foot, at 466, is hidden by the pavement drawn later from 462 to 480.
        foreach (var (x, wide, wall, roof) in houses) canvas.Stand(new Cottage(wall, roof), x, Road - 4, wide, wide * 1.24f);
        canvas.Look(Tree.Green, 310, Road - 130, 100, 130);
        canvas.Look(Tree.Green, 700, Road - 130, 100, 130);
        canvas.Fill(Shapes.Box(0, Road - 8, w, 18), Fill.Down("#FFF6E2", "#D9C3A0"));
        canvas.Fill(Shapes.Box(0, Road + 10, w, 130), Fill.Down("#8C93B8", "#6B7199"));
        canvas.Line(Shapes.Path($"M20 {Road + 76}H{w}"), SKColors.White, 9, .8f, dashes: [54, 44]);
        // Taking the full h as height runs past the canvas's foot, so the blue fills whatever
        // height is left.
        canvas.Fill(Shapes.Box(0, Road + 140, w, h), Fill.Down("#2E9BDC", "#1E74BE", "#155596"));
        Scales.Draw(canvas, w, h - Road, Road + 150, .06f);
        // Covers the seam at Road + 140, where roadway and blue meet.
        canvas.Fill(Shapes.Box(0, Road + 134, w, 16), Fill.Down("#FFF6E2", "#D9C3A0"));
        canvas.Fill(Shapes.Box(0, Road + 150, w, 30), Fill.Down(("#0E2A5A", 0, .4f), ("#0E2A5A", 1, 0)));
    }
}
