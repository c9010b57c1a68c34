/*
 * Paints tulip rows that run towards a mill on the horizon, and a badge with the same mill. Far
 * draws the distant land with its feet a little below the horizon, where Ground then covers them.
 * Tower and sails are separate Parts because only the sails turn, so their positions have to agree
 * both here and in the badge.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>April and May: rows of tulips up to the mill, on a day with a fresh wind. The sails turn.</summary>
public sealed record TulipFields : SeasonScene
{
    /// <summary>
    /// Ground picks from these with a remainder of 7, so the number of colours and that remainder
    /// must change together.
    /// </summary>
    static readonly string[] s_Rows = ["#FF7F9E", "#FFC94A", "#F0508A", "#FFF0F4", "#E9484D", "#FF9CCB", "#B98CFF"];

    /// <summary>
    /// Both mill boxes have their middle at x = 947, and the sails turn around -238 + 97 = -141,
    /// which is 43 below the top of the tower. Move the two together.
    /// </summary>
    public override IReadOnlyList<Part> Parts =>
    [
        new(new MillTower(), 852, -184, 190, 212), new(new MillSails(), 850, -238, 194, 194, 20, static sails => sails.Spin(12)),
        new(new TulipCart(), 26, -118, 172, 138)];

    protected override void Far(SKCanvas canvas, float w)
    {
        Sky(canvas, w, "#2E8FE6", "#5FBBF5", "#A9E2FA", "#E6F9F5");
        canvas.Glow(250, -150, 300, "#FFFBE0", .7f);
        Land.Clouds(canvas, (180, -196, .62f), (700, -66, .5f), (1000, -212, .5f), (420, -70, .4f));
        canvas.Fill(Shapes.Path($"M-10 4V-30Q200 -62 420 -30T820 -40T1090 -26V4Z"), Fill.Down("#9ADBA8", "#6CC48A"));
        foreach (var (x, tall) in ((float, float)[])[(300, 48), (338, 40), (604, 44), (650, 54), (692, 42)])
            canvas.Stand(Tree.Green, x, 4, tall * .8f, tall);
        canvas.Look(new Cottage("#FFF3DC", "#E2696B"), 384, -50, 50, 52);
        canvas.Look(new Cottage("#FFE08A", "#3A7FA8"), 540, -46, 46, 48);
    }

    protected override void Ground(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h),
            Fill.Down(("#8FDC72", 0, 1), ("#5FBE62", .05f, 1), ("#D9609A", .3f, 1), ("#A83A8A", .7f, 1), ("#7A2A78", 1, 1)));
        // The rows spread beyond the sides and down to 1.2 times the height, so they are clipped
        // to the ground.
        canvas.Within(Shapes.Box(0, 0, w, h), () =>
        {
            for (var i = -13; i < 13; i++)
            {
                // A row is 21 wide with a gap of 13 at the horizon. Both edges move out from the
                // middle elevenfold, to 231 and 143, so the rows seem to come from one point.
                float a = i * 34, b = a + 21, far = h * 1.2f;
                canvas.Fill(Shapes.Path($"M{w / 2 + a} 2H{w / 2 + b}L{w / 2 + b * 11} {far}H{w / 2 + a * 11}Z"),
                    Fill.Down((s_Rows[(i + 14) % 7], 0, .95f), (s_Rows[(i + 14) % 7], .08f, .6f), (s_Rows[(i + 14) % 7], .25f, .24f),
                    (s_Rows[(i + 14) % 7], 1, .14f)));
            }
        });
        canvas.Line(Shapes.Path($"M0 1H{w}"), "#E0FFAE", 5, .7f);
    }

    public override void DrawBadge(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(-40, -40, 80, 80), Fill.Down("#3F9BEA", "#BFEBFA"));
        canvas.Fill(Shapes.Box(-40, 18, 80, 30), Fill.Down("#FF8FB4", "#D9408A"));
        canvas.Look(new MillTower(), -15, -22, 30, 48);
        // The origin moves to the hub first, so the turn of 20 degrees leaves the sails centred on
        // the tower.
        canvas.At(0, -12, 1, () => canvas.Turned(20, 0, 0, () => canvas.Look(new MillSails(), -23, -23, 46, 46)));
    }
}
