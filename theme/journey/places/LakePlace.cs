/*
 * Paints a lake whose water repeats the scenery behind it. The rainbow goes down with the sky, the
 * mountain range over it, then the water; the reflection calls the same rainbow and range again,
 * flipped about the shore and clipped to the lake. Range must therefore draw the same picture on
 * each call. Canoe and swan belong to the land, so they stay when Clear drops the tent, the deer
 * and the fire.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A clear lake below white peaks, after the rain.</summary>
public sealed record LakePlace : Scenery
{
    /// <summary>
    /// Height of the waterline. Lake, haze, far pines and the flip of the reflection follow it, but
    /// the peaks and the meadow have fixed heights and would have to be moved by hand.
    /// </summary>
    const float c_Shore = 930;

    static readonly Bay s_Lake = new("#F3F7D8", "#A9EAF5", "#3F9FE0");

    public override MapCountry Country { get; } = new("#A6EC86", "#88DE74", "#3FA868", "#E3FFC4")
    {
        Marks = new GrassTuft("#4FB45C"), Trees = [new Pine("#5CC27A", "#1F7F5A")],
        Landmarks =
        [
            (new Peak("#A9BCF0", "#7488D4", "#B9DCC0"), 260, 200), (s_Lake with { Afloat = new Picture("swan", Shadow: false) }, 440, 184),
            (new Picture("tent", Shadow: false), 130, 130), (new Picture("deer", Shadow: false), 140, 140),
        ],
    };

    static readonly Peak s_Near = new("#8FA8E8", "#5A6FC4", "#C9C4F0"), s_Far = new("#B9B8EC", "#8F8FD8", "#F0CFE0");

    public override IReadOnlyList<(float X, float Y, float Scale)> Clouds { get; } = [(150, 250, 1), (930, 270, 1.05f)];

    protected override void DrawSky(SKCanvas canvas)
    {
        Land.Sky(canvas, SunY, "#FFF9E0", ("#3F7FD8", 0, 1), ("#7FB8F0", .16f, 1), ("#C9DDF8", .28f, 1), ("#FFDCD6", .38f, 1),
            ("#FFEFC9", .47f, 1), ("#FFEFC9", 1, 1));
        Land.Rainbow(canvas, Wide / 2, c_Shore, 505);
    }

    protected override void DrawLand(SKCanvas canvas)
    {
        Range(canvas);
        canvas.Fill(Shapes.Box(0, c_Shore, Wide, 300), Fill.Down("#D9F3F0", "#5CC4DE", "#2A8CC8"));
        canvas.Within(Shapes.Box(0, c_Shore, Wide, 300), () => Mirrored(canvas));
        canvas.Fill(Shapes.Box(0, c_Shore - 26, Wide, 60), Fill.Down(("#FFFFFF", 0, 0), ("#FFFFFF", .5f, .75f), ("#FFFFFF", 1, 0)));
        foreach (var (x, y, length) in ((float, float, float)[])[(60, 1000, 90), (170, 1040, 140), (880, 1010, 120), (770, 980, 60),
            (960, 1060, 90), (30, 1080, 70)])
            canvas.Line(Shapes.Path($"M{x} {y}h{length}"), SKColors.White, 6, .6f);
        Land.Things(canvas, ("canoe", 900, 1100, 170), ("swan", 180, 1080, 118));
        foreach (var (x, foot, tall) in ((float, float, float)[])[(30, 1200, 420), (134, 1206, 260), (1056, 1200, 440), (954, 1206, 270)])
            canvas.Stand(new Pine("#5CC27A", "#1F7F5A"), x, foot, tall * .7f, tall);
        // The lake's box ends at 1230 and this edge dips no lower than 1210, so the meadow closes
        // over the end of the water.
        Land.Below(canvas, $"M-20 1190Q120 1150 300 1190T780 1190Q940 1150 1100 1190", "#A9E86A", "#2E9A50", "#E0FFAE");
        Way.Lay(canvas, 1, 1.075f, "#8A5A34", ["#E9BE82", "#DDAE70", "#F2CC94"], .06f, shine: .35f);
        Turf.Edge(canvas, "#2F9A48", "#6FD04E");
        Turf.Grow(canvas, 19, 88, "#37A34C", "#9BEA66", ["#FFFFFF", "#8FB4FF", "#FFD23A"]);
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        Fire(canvas, 236, 1500);
        Land.Things(canvas, ("tent", 112, 1420, 200), ("deer", 962, 1430, 196));
    }

    static void Range(SKCanvas canvas)
    {
        canvas.Look(s_Far, 250, 540, 560, 400);
        canvas.Look(s_Near, -190, 430, 640, 510);
        canvas.Look(s_Near, 600, 390, 680, 550);
        for (var i = 0; i < 30; i++)
        {
            // Heights vary from 62 to 95 by remainder, not by chance: i = 11 gives 62 + 407 % 34 =
            // 95, and i = 12 gives 64. Even the narrowest pine, about 43 wide, exceeds the spacing
            // of 37, so neighbours overlap.
            var tall = 62 + i * 37 % 34;
            canvas.Look(new Pine("#6FB4A0", "#3F8A8C"), i * 37 - 24, c_Shore + 6 - tall, tall * .7f, tall);
        }
    }

    /// <summary>Draws the far shore once more, upside down and faint, as its reflection.</summary>
    static void Mirrored(SKCanvas canvas)
    {
        // A single layer at 130 of 255 fades the finished reflection as a whole; fading each piece
        // by itself would let the peaks show through the pines.
        using var faint = new SKPaint { Color = SKColors.White.WithAlpha(130) };
        canvas.SaveLayer(faint);
        // Height y lands at 930 + (930 - y) * .55, so the highest peak, at 390, comes out at 1227,
        // just inside the lake's box. Restore undoes the flip together with the layer.
        canvas.Scale(1, -.55f, 0, c_Shore);
        canvas.Within(Shapes.Box(0, 0, Wide, c_Shore), () => Land.Rainbow(canvas, Wide / 2, c_Shore, 505));
        Range(canvas);
        canvas.Restore();
    }

    /// <summary>Draws a fire of logs in a ring of stones.</summary>
    static void Fire(SKCanvas canvas, float x, float foot) => canvas.At(x, foot, 1, () =>
    {
        canvas.Glow(0, -40, 110, "#FFD25A", .6f);
        canvas.Fill(Shapes.Oval(0, 2, 58, 14), Palette.Ink, .3f, blur: 5);
        canvas.Look(new FlameIcon(), -36, -84, 72, 80);
        foreach (var turn in (float[])[-16, 16]) canvas.Turned(turn, 0, -8, () => Wood.Plank(canvas, -40, -14, 80, 15, 7, "#C98B52", "#7A4A2C"));
        for (var i = 0; i < 6; i++)
        {
            // The first and last stones sit 6 units higher, which bends the row into an arc around
            // the front of the fire.
            var stone = Shapes.Oval(-50 + i * 20, 4 + (i is 0 or 5 ? -6 : 0), 13, 10);
            canvas.Rimmed(stone, Fill.Down("#DDE3EE", "#98A3BC"), "#4A5470", 5);
        }
    });
}
