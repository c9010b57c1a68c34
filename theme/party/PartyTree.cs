/*
 * Builds a fir from five overlapping tiers, widest at the foot, then hangs thirteen balls on it
 * and sets a shining star on the tip. Twigs paints one tier together with its chain, and Ball
 * paints one ball, lit if its index is below Lit. Tiers go from the foot up so that each covers
 * the top of the one beneath, and the balls wait for the last tier, or twigs would hide them.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The great fir of the party; each milestone that was claimed lights one of its balls. Natural size 720 x 1000.</summary>
public sealed record PartyTree(int Lit) : Look
{
    const int c_Tiers = 5;

    static readonly string[] s_Balls = ["#FF6F61", "#FFC42E", "#35C9D6", "#E95AB0", "#8F6BFF"];

    /// <summary>
    /// Places of the balls, counted from the middle of the foot, with negative y upwards. Their
    /// order is the order of lighting, from the lowest row to the tip; a Lit of 13 or more lights
    /// all, and 0 none.
    /// </summary>
    static readonly (float X, float Y)[] s_Places =
    [
        (-210, -190), (-70, -160), (90, -164), (224, -196), (-150, -322), (0, -300), (150, -326), (-110, -470), (44, -446), (128, -484), (-40, -600),
        (70, -624), (0, -742)];

    public override float Margin => 260;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 720, () =>
    {
        canvas.Fill(Shapes.Oval(0, -6, 300, 40), "#3E5FA8", .5f, blur: 14);
        Wood.Plank(canvas, -46, -120, 92, 120, 14, "#B5713C", "#6A3A22");
        for (var tier = 0; tier < c_Tiers; tier++) Twigs(canvas, tier);
        for (var i = 0; i < s_Places.Length; i++) Ball(canvas, s_Places[i].X, s_Places[i].Y, s_Balls[i % s_Balls.Length], i < Lit);
        canvas.Fill(Shapes.Circle(0, -922, 230), Fill.Out(("#FFF9D6", 0, 1), ("#FFF3C0", .3f, .7f), ("#B9D2FF", .55f, .35f), ("#7FA6F0", 1, 0)));
        canvas.Fill(Shapes.Rays(0, -922, 290, 14), Fill.Out(("#FFFBE6", 0, .8f), ("#FFF6D6", .4f, .36f), ("#E6EEFF", .75f, .1f), ("#E6EEFF", 1, 0)));
        canvas.Look(new StarIcon(), -74, -1000, 148, 148);
    });

    static void Twigs(SKCanvas canvas, int tier)
    {
        // Each tier begins 150 higher and is 58 narrower on each side: tier 0 has its foot at -84
        // and half 330, tier 4 at -684 and half 98. At 260 tall, neighbours overlap by 110.
        float foot = -84 - tier * 150, half = 330 - tier * 58, top = foot - 260;
        var points = 7 - tier;
        using var line = new SKPathBuilder();
        line.MoveTo(0, top);
        line.QuadTo(half * .34f, foot - 120, half, foot - 10);
        // Scallops the lower edge from right to left. In tier 0, seven steps of about 94 lead from
        // 330 to -330; the last ends at foot - 10, level with the right corner.
        for (var i = 0; i < points; i++)
        {
            float from = half - 2 * half * i / points, to = half - 2 * half * (i + 1) / points;
            line.QuadTo((from + to) / 2 + (to - from) * .1f, foot + 52, to, foot + (i == points - 1 ? -10 : 4));
        }
        line.QuadTo(-half * .34f, foot - 120, 0, top);
        line.Close();
        var twigs = line.Detach();
        canvas.Shadow(twigs, 20, 14, .4f);
        canvas.Rimmed(twigs, Fill.Down("#5CCB7A", "#2A9A62", "#14705A"), "#0B4A44", 9);
        canvas.Within(twigs, () =>
        {
            canvas.Fill(Shapes.Path($"M20 {top}Q{half * .5f} {foot - 120} {half + 30} {foot + 80}H{half * .3f}Z"), "#0B3A44", .26f, blur: 10);
            for (var i = -3; i <= 3; i++)
            {
                var needle = Shapes.Path($"M{i * half * .1f} {top + 130}Q{i * half * .2f} {foot - 60} {i * half * .3f} {foot + 20}");
                canvas.Line(needle, "#9BF0A0", 5, .22f);
            }
        });
        var snow = Shapes.Path($"""
            M0 {top}Q{half * .24f} {foot - 150} {half * .52f} {foot - 92}Q{half * .4f} {foot - 66} {half * .28f} {foot - 100}
            Q{half * .14f} {foot - 60} 0 {foot - 104}Q{-half * .16f} {foot - 58} {-half * .3f} {foot - 100}
            Q{-half * .42f} {foot - 66} {-half * .54f} {foot - 92}Q{-half * .24f} {foot - 150} 0 {top}Z
            """);
        // The chain is as wide as the tier's foot but its ends hang higher, where the tier is
        // narrower, so the clip cuts them off.
        canvas.Within(twigs, () => Garland(canvas, tier));
        if (tier == c_Tiers - 1) canvas.Fill(snow, Fill.Down("#FFFFFF", "#D6E6FF"), .95f);
    }

    static void Garland(SKCanvas canvas, int tier)
    {
        if (tier == c_Tiers - 1) return;
        // Must step like foot and half in Twigs, or chains leave their tiers. In tier 0 the ends
        // are at -220 and the middle sags to -146.
        float y = -150 - tier * 150, half = 330 - tier * 58;
        var chain = Shapes.Path($"M{-half} {y - 70}Q0 {y + 78} {half} {y - 70}");
        canvas.At(0, 6, 1, () => canvas.Line(chain, "#0B3A34", 14, .4f, 3));
        canvas.Line(chain, "#E89A1E", 13);
        canvas.Line(chain, "#FFF0A0", 8, dashes: [2, 16]);
    }

    static void Ball(SKCanvas canvas, float x, float y, string colour, bool lit)
    {
        if (lit) canvas.Fill(Shapes.Circle(x, y, 78), Fill.Out(("#FFFDF0", 0, 1), ("#FFF3B0", .45f, .75f), ("#FFE08A", 1, 0)));
        canvas.Fill(Shapes.Round(x - 9, y - 43, 18, 16, 5), "#FFD25A");
        canvas.Fill(Shapes.Circle(x, y, 33), Palette.Ink, .55f);
        canvas.Fill(Shapes.Circle(x, y, 29), colour);
        canvas.Fill(Shapes.Circle(x + 5, y + 7, 24), Palette.Ink, lit ? .08f : .5f, blur: 5);
        canvas.Fill(Shapes.Oval(x - 10, y - 12, 9, 7), SKColors.White, lit ? .95f : .5f);
    }
}
