/*
 * Paints a whale in the sea with a boat riding on its spout, in a frame 600 units wide. The calls
 * in Draw are ordered by depth: the far water and its waves, the spout, the boat, the whale, and
 * then a second sheet of water that hides the whale's lower part. Waves serves both sheets, with
 * longer, thicker and stronger strokes for the near one.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Picture of a stage: a whale that plays with a boat.</summary>
public sealed record WhaleView : Backdrop
{
    const string c_Line = "#123A7A";

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, h - 477 * w / 600, w / 600, () =>
    {
        canvas.Fill(Shapes.Box(0, -200, 600, 700), Fill.Down("#6FD0F0", "#A9ECEC", "#FFF6CF", "#FFE9A8"));
        canvas.Rays(250, 200, 620, 18, .36f, "#FFFFFF");
        foreach (var (x, y, size) in ((float, float, float)[])[(70, 130, 130), (520, 70, 150)])
            canvas.Look(new Cloud(), x - size / 2, y - size * .27f, size, size * .54f);
        canvas.Fill(Shapes.Box(-10, 290, 620, 300), Fill.Down("#8FF0E6", "#3CC4DA", "#2A9FD0"));
        Waves(canvas, 306, 20, .5f);
        Spout(canvas);
        // The boat's box has its middle at about (250, 70), so it tilts on the spot and stays
        // above the spout, which is centred near x 250 as well.
        canvas.Turned(-7, 250, 70, () => canvas.Look(new SailBoat(), 192, 8, 116, 125));
        Body(canvas);
        canvas.Fill(Shapes.Path($"M-10 408Q40 384 90 404T190 402T290 406T390 402T490 406T610 398V600H-10Z"), Fill.Down("#5CD9E0", "#1F8FC8"));
        // Repeats the upper edge of the water without its sides and bottom, so that the foam
        // follows just the crest. A change to one path has to be made in the other.
        canvas.Line(Shapes.Path($"M-10 408Q40 384 90 404T190 402T290 406T390 402T490 406T610 398"), SKColors.White, 8, .9f);
        Waves(canvas, 440, 34, .7f);
    });

    static void Body(SKCanvas canvas)
    {
        var tail = Shapes.Path($"M380 330Q496 320 490 236Q440 236 426 190Q476 176 508 206Q524 168 574 168Q576 216 528 238Q540 350 440 420Z");
        // Joining tail and body into one path gives a single outline with no seam, and lets the
        // clip below take in the tail's highlights.
        var body = Shapes.Path($"M62 330Q58 206 190 186Q330 168 430 280Q500 380 430 420Q360 440 260 440Q80 440 62 330Z").Op(tail, SKPathOp.Union);
        canvas.Rimmed(body, Fill.Down("#9FD3FF", "#4F94F2", "#2F66D0"), c_Line, 14);
        canvas.Within(body, () =>
        {
            // The belly runs past the body on purpose, from x 40 and down to 480; the clip trims
            // it to the outline.
            canvas.Fill(Shapes.Path($"M40 332Q150 376 290 368Q400 362 470 310L520 480H40Z"), Fill.Between(330, 440, "#FFFDF0", "#FFE3C0"));
            canvas.Line(Shapes.Path($"M40 332Q150 376 290 368Q400 362 470 310"), c_Line, 7);
            // The grooves start higher towards the tail, as the belly's edge rises: y 370 for i =
            // 0, 345.5 for i = 7.
            for (var i = 0; i < 8; i++)
                canvas.Line(Shapes.Path($"M{96 + i * 44} {370 - i * i * .5f}Q{110 + i * 44} 400 {140 + i * 44} 440"), "#C98B6A", 5, .6f);
            canvas.Line(Shapes.Path($"M96 258Q120 212 190 202"), SKColors.White, 13, .55f);
            foreach (var (x, y, size) in ((float, float, float)[])[(330, 236, 10), (356, 254, 7), (306, 224, 6)])
                canvas.Fill(Shapes.Circle(x, y, size), "#D3ECFF", .8f);
            canvas.Line(Shapes.Path($"M444 200Q470 200 490 218M532 196Q540 186 558 184"), SKColors.White, 7, .5f);
        });
        canvas.Fill(Shapes.Oval(156, 290, 16, 20), "#17224E");
        canvas.Fill(Shapes.Circle(161, 282, 7), SKColors.White);
        canvas.Fill(Shapes.Oval(122, 324, 19, 11), "#FF8FB4", .75f);
        canvas.Line(Shapes.Path($"M196 338Q210 346 206 366"), c_Line, 7);
        var fin = Shapes.Path($"M262 356Q274 440 342 450Q340 394 318 350Z");
        canvas.Rimmed(fin, Fill.Down("#6FB0F8", "#2F66D0"), c_Line, 12);
    }

    static void Spout(SKCanvas canvas)
    {
        // The foot of the water reaches down to y 200, while the whale's back lies at about 184
        // there, so Body, drawn later, covers the open end.
        var water = Shapes.Path(
            $"M236 200Q242 140 214 116Q176 88 150 126Q146 72 206 76Q238 78 250 98Q262 76 296 74Q356 72 352 128Q326 88 288 116Q262 140 266 200Z");
        canvas.Rimmed(water, Fill.Down("#FFFFFF", "#BFF3FA", "#7FD9F0"), "#2F7FC8", 11);
        canvas.Line(Shapes.Path($"M250 192Q254 150 250 116"), SKColors.White, 9, .9f);
        foreach (var (x, y, size) in ((float, float, float)[])[(140, 160, 9), (120, 132, 6), (364, 160, 9), (384, 134, 6),
            (376, 190, 5), (128, 192, 5)])
        {
            // A disc 3 units larger under the drop serves as its outline.
            canvas.Fill(Shapes.Circle(x, y, size + 3), "#2F7FC8");
            canvas.Fill(Shapes.Circle(x, y, size), "#D9F9FF");
        }
    }

    static void Waves(SKCanvas canvas, float y, float wide, float alpha)
    {
        // i % 3 spreads the strokes over three heights: with y 440 and wide 34 they lie at 440,
        // 457 and 474. In the path, t mirrors the first curve, so a crest is followed by a trough.
        for (var i = 0; i < 9; i++)
            canvas.Line(Shapes.Path($"M{i * 71 - 10} {y + i % 3 * wide * .5f}q{wide * .5f} {-wide * .3f} {wide} 0t{wide} 0"),
                SKColors.White, wide * .18f, alpha);
    }
}
