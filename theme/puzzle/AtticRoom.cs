/*
 * Paints the attic from back to front: boarded wall, two round windows, the floor, and last the
 * roof beams, which may cross what is behind them. Nearly all places are shares of the width and
 * height, so the room fits any canvas, but line widths, board spacing and window size are fixed.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The mission stage's world: a painter's attic, with a round window and a wooden floor.</summary>
public sealed record AtticRoom : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var floor = h * .44f;
        canvas.Fill(Shapes.Box(0, 0, w, floor), Fill.Down("#F3FBE4", "#CDECC6", "#9AD3A8"));
        // A dark line with a white one 5 to its right reads as a groove between two boards.
        for (var x = 0f; x <= w; x += 90)
        {
            canvas.Line(Shapes.Path($"M{x} 0V{floor}"), "#5FA987", 5, .28f);
            canvas.Line(Shapes.Path($"M{x + 5} 0V{floor}"), SKColors.White, 4, .5f);
        }
        Window(canvas, w * .13f, h * .205f, 112);
        Window(canvas, w * .87f, h * .205f, 112);
        Floor(canvas, floor, w, h);
        // One beam is described, and Both repeats it across the middle. It runs 20 past the middle
        // so that the two overlap there, and its upper end lies at -20, out of sight.
        canvas.Both(w / 2, () =>
        {
            var beam = Shapes.Path($"M{w / 2 + 20} {h * .17f}L{w * .24f} -20H{w * .32f}L{w / 2 + 20} {h * .118f}Z");
            canvas.Shadow(beam, 10, 8, .25f);
            canvas.Rimmed(beam, Fill.Down("#E8A863", "#A9602B"), Palette.Cocoa, 7);
        });
    }

    static void Floor(SKCanvas canvas, float y, float w, float h)
    {
        // Reaches 6 below the wall's edge; the floor painted next covers that, so no gap shows.
        canvas.Fill(Shapes.Box(0, y - 34, w, 40), Fill.Down("#FFFFFF", "#CFE6CF"));
        canvas.Fill(Shapes.Box(0, y, w, h - y), Fill.Down("#E9B073", "#C17C40", "#8F5328"));
        canvas.Within(Shapes.Box(0, y, w, h - y), () =>
        {
            // The boards' seams are 96 apart at the wall and 230 at the canvas's foot, which gives
            // depth. The outer ones run past the sides and are clipped.
            for (var i = -8; i <= 8; i++) canvas.Line(Shapes.Path($"M{w / 2 + i * 96} {y}L{w / 2 + i * 230} {h}"), Palette.Cocoa, 5, .3f);
        });
        canvas.Fill(Shapes.Box(0, y, w, 60), Fill.Down(("#5B3220", 0, .4f), ("#5B3220", 1, 0)));
    }

    static void Window(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Fill(Shapes.Circle(x, y + 8, radius + 16), Palette.Ink, .25f, blur: 8);
        canvas.Fill(Shapes.Circle(x, y, radius + 14), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(x, y, radius + 9), Fill.Down("#FFD9A0", "#C98B52"));
        // The clip is 8 smaller than the pane and so sets the visible opening: 104 for a radius of
        // 112.
        canvas.Within(Shapes.Circle(x, y, radius - 8), () =>
        {
            canvas.Fill(Shapes.Circle(x, y, radius), Fill.Down("#5CBDF0", "#D6F6F2"));
            canvas.Look(new Cloud(), x - 80, y - 10, 130, 70);
            // The oval's middle lies on the lower edge of the pane, so only the top of the hill
            // shows.
            canvas.Fill(Shapes.Oval(x + 30, y + radius, radius, radius * .5f), "#7FD84E");
        });
        // Drawn outside the clip, so that the bars' ends lie on the wooden ring.
        canvas.Line(Shapes.Path($"M{x} {y - radius}V{y + radius}M{x - radius} {y}H{x + radius}"), "#E8B074", 12);
    }
}
