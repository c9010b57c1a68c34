/*
 * Paints a month's landscape from back to front: Sky first, then Sea or a line of hills, then the
 * near ground with the month's marks strewn over it. Heights are mostly reckoned from Ground, and
 * each layer reaches below the upper edge of the next, so no gap opens between them. Evening
 * replaces the month's own sky and light with sunset colours, and tints the hills and ground.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Place of a month's season pass, 1080 wide. Its ground runs on below the rewards; in the evening a chest stands on it.</summary>
/// <param name="Ground">Height where the ground begins.</param>
public sealed record PassScene(PassMonth Month, float Ground, bool Evening) : Backdrop
{
    /// <summary>
    /// Evening wins over night: a night month shown in the evening takes the sunset's strengths of
    /// light, not the dark ones.
    /// </summary>
    bool Dark => Month.Night && !Evening;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        Sky(canvas, w);
        if (Month.Sea) Sea(canvas, w);
        else
        {
            var far = Shapes.Path($"M-10 {Ground - 40}Q{w * .2f} {Ground - 120} {w * .46f} {Ground - 56}T{w + 10} {Ground - 70}V{Ground + 60}H-10Z");
            canvas.Fill(far, Fill.Between(Ground - 90, Ground + 60, Month.Hills));
            if (Evening) canvas.Fill(far, "#D8508A", .4f);
        }
        var field = Shapes.Path($"M-10 {Ground + 6}Q{w * .25f} {Ground - 26} {w * .5f} {Ground + 4}T{w + 10} {Ground - 4}V{h + 10}H-10Z");
        canvas.Line(field, SKColors.White, 14, Dark ? .25f : .7f);
        // By day the colours are spread over a fixed 1400, so they don't depend on the canvas's
        // height; in the evening they end at its foot.
        canvas.Fill(field, Fill.Between(Ground - 20, Evening ? h : Ground + 1400, Month.Ground));
        Strew(canvas, w, h);
        // Comes after Strew, so that the tint also covers the marks.
        if (Evening) canvas.Fill(field, Fill.Down(("#FFB05A", 0, .3f), ("#C8407A", .4f, .5f), ("#4A1A6E", 1, .72f)));
    }

    void Sky(SKCanvas canvas, float w)
    {
        // In the evening the sun stands just over the ground: Ground 1130 puts it at 1050. By day
        // Ground 760 puts it at 425.6.
        var sun = Evening ? Ground - 80 : Ground * .56f;
        var light = Evening ? "#FFF3B0" : Month.Light;
        var sky = Shapes.Box(0, 0, w, Ground + 60);
        canvas.Fill(sky, Evening ? Fill.Down("#3B1E86", "#8A3A9E", "#E8587E", "#FF9A62", "#FFD98A") : Fill.Down(Month.Sky));
        canvas.Fill(Shapes.Circle(w / 2, sun, 560), Fill.Out((light, 0, Dark ? .6f : .95f), (light, .3f, Dark ? .3f : .6f), (light, 1, 0)));
        canvas.Within(sky, () => canvas.Fill(Shapes.Rays(w / 2, sun, 1500, 22),
            Fill.Out((light, 0, .3f), (light, 1, Dark || Evening ? .05f : .16f))));
        if (Evening) canvas.Fill(Shapes.Circle(w / 2, sun, 190), Fill.Down("#FFFDE0", "#FFE07A"));
        if (Dark || Evening) Land.Stars(canvas, 70, Ground * .8f);
        else foreach (var (x, y, size) in ((float, float, float)[])[(190, .47f, 210), (900, .4f, 240), (700, .22f, 130), (60, .22f, 150)])
            canvas.Look(Month.Aloft, x - size / 2, y * Ground - size * .27f, size, size * .54f);
        if (Month.Rainbow) canvas.Within(Shapes.Box(0, 0, w, Ground), () => Land.Rainbow(canvas, w / 2, Ground + 60, MathF.Min(Ground - 20, 560)));
    }

    void Sea(SKCanvas canvas, float w)
    {
        // Reaches from 74 above Ground to 46 below it. The field drawn later hides the lower edge,
        // as its own edge sinks no more than about 17 below Ground.
        canvas.Fill(Shapes.Box(0, Ground - 74, w, 120), Evening ? Fill.Down("#A8468F", "#F0748A", "#FFC08A") : Fill.Down(Month.Hills));
        foreach (var (x, y, wide) in ((float, float, float)[])[(300, -54, 46), (420, -34, 70), (640, -48, 52), (560, -18, 84),
            (760, -26, 60), (180, -22, 54)])
            canvas.Line(Shapes.Path($"M{x} {Ground + y}h{wide}"), SKColors.White, 5, .55f);
    }

    void Strew(SKCanvas canvas, float w, float h)
    {
        // The marks are drawn at full strength into a layer, which Restore then lays down at 120
        // of 255. Marks that overlap therefore don't grow brighter where they meet.
        using var faint = new SKPaint { Color = SKColors.White.WithAlpha(120) };
        canvas.SaveLayer(faint);
        // Odd rows start 75 further right, half a step of 150, so the marks stand staggered.
        for (float y = Ground + 46, row = 0; y < h + 40; y += 66, row++)
            for (var x = row % 2 * 75 - 20; x < w + 40; x += 150)
            {
                // Size and shift come from the place alone, so every redraw gives the same
                // pattern. At x = 130 in row 0 the size is 34 and the shift 1690 % 60 - 30 = -20.
                float size = 34 + (x * 7 + row * 31) % 5 * 5, shift = (x * 13 + row * 57) % 60 - 30;
                canvas.Put(Month.Marks, x + shift, y + shift * .5f, size);
            }
        canvas.Restore();
    }
}
