/*
 * Builds the tree from the ground up: shade, trunk, then a crown made of one joined outline with
 * lit puffs, leaves and optional fruit on it. Crown shapes have fixed coordinates, while Stem
 * lengthens the trunk and lifts the crown by the same amount, so the two stay attached. Leaves
 * come from a number generator with a constant seed, which keeps them in place from one drawing to
 * the next.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Old tree with a wide crown, in leaf or in blossom. Stands on the lower edge of its box; natural size 560 x 640.</summary>
/// <param name="Crown">Colours of the crown, from the sunlit tips to the line around it.</param>
public sealed record BroadTree(Hue Crown) : Look
{
    /// <summary>
    /// Static fields are set in textual order, so these trees exist before s_Puffs is filled. That
    /// works because their initialisers do not read the puffs; Draw does, later.
    /// </summary>
    public static readonly BroadTree Blossom = new(new Hue("#FFE9F3", "#FFA6CB", "#E8649F", "#9A2C66")) { Blossoms = "#FFFFFF" };
    public static readonly BroadTree Summer = new(new Hue("#C2F06A", "#5FC24A", "#2B8F46", "#14562F"));
    public static readonly BroadTree Maple = new(new Hue("#FFC04A", "#F4652F", "#C12F34", "#6E1426"));
    public static readonly BroadTree Amber = new(new Hue("#FFEB7A", "#F9AE2B", "#D9720E", "#7A3403"));

    /// <summary>Round parts of the crown, from its lower edge to its tip. Each is lit from above.</summary>
    static readonly (float X, float Y, float Radius)[] s_Puffs =
    [
        (-190, -300, 84), (190, -300, 84), (-96, -270, 84), (96, -270, 84), (0, -300, 104), (-222, -372, 70), (222, -372, 70),
            (-150, -410, 100), (150, -410, 100),
        (0, -430, 120), (-84, -510, 92), (88, -514, 92), (0, -556, 80)];

    /// <summary>Colour of blossoms in the crown.</summary>
    public string? Blossoms { get; init; }

    /// <summary>Colour of ripe fruits in the crown.</summary>
    public string? Fruits { get; init; }

    /// <summary>How much more of the trunk shows below the crown.</summary>
    public float Stem { get; init; }

    /// <summary>
    /// At scale 1 the outer puffs reach 222 + 70 = 292 from the middle, past the half width of 280,
    /// even before the outline is added.
    /// </summary>
    public override float Margin => 30;

    /// <summary>
    /// Stem counts towards the natural height: with 160 a box of 560 x 800 gives scale 1. In a box
    /// of fixed height a longer stem therefore makes the whole tree smaller.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 560, h / (640 + Stem)), () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 190, 20), Palette.Ink, .24f, blur: 9);
        Trunk(canvas);
        // Trunk has already worked Stem into its own coordinates, so it must be drawn before this
        // shift. What follows moves up with the crown: with Stem 100 a puff at -300 lands at -400.
        canvas.Translate(0, -Stem);
        var crown = Shapes.Puffs(s_Puffs);
        canvas.Rimmed(crown, Fill.Between(-630, -190, Crown.Mid, Crown.Mid, Crown.Lip), Crown.Rim, 13);
        canvas.Within(crown, () =>
        {
            foreach (var (x, y, radius) in s_Puffs)
            {
                // Each puff lays a blurred shade 12 lower before its own lit disc. Later puffs
                // paint over earlier ones, so the order of s_Puffs, lower edge first, decides
                // which overlap.
                canvas.Fill(Shapes.Circle(x + 4, y + 12, radius), Crown.Lip, .34f, blur: 10);
                canvas.Fill(Shapes.Circle(x, y, radius - 5), Fill.Between(y - radius, y + radius, Crown.Light, Crown.Mid,
                    Crown.Lip.WithAlpha(60)), .92f);
            }
            Leaves(canvas);
        });
        // Fruit follows the clipped block, so leaves cannot cover it; null leaves it out.
        if (Fruits != null)
            foreach (var (x, y) in ((float, float)[])[(-186, -330), (-90, -286), (40, -300), (170, -300), (-150, -430), (-30, -400),
                (96, -410), (214, -390), (-70, -520), (60, -520)])
            {
                canvas.Fill(Shapes.Circle(x, y, 25), Crown.Rim);
                canvas.Fill(Shapes.Circle(x, y, 20), Fruits);
                canvas.Fill(Shapes.Circle(x - 7, y - 8, 6), SKColors.White, .75f);
            }
    });

    void Trunk(SKCanvas canvas)
    {
        // Points written with Stem travel with the crown, the others stay at the foot. With Stem 0
        // the left side's vertical run has no length; with 100 it climbs from -110 to -210.
        var trunk = Shapes.Path($"""
            M-52 4Q-28 -20 -28 -110V{-Stem - 110}Q-30 {-Stem - 170} -112 {-Stem - 240}L-84 {-Stem - 262}
            Q-30 {-Stem - 214} -6 {-Stem - 190}Q0 {-Stem - 230} 8 {-Stem - 270}H36Q32 {-Stem - 210} 36 {-Stem - 186}
            Q70 {-Stem - 214} 104 {-Stem - 250}L126 {-Stem - 226}Q50 {-Stem - 160} 38 {-Stem - 104}V-104Q36 -24 64 4Q6 14 -52 4Z
            """);
        canvas.Rimmed(trunk, Fill.Down("#8A5432", "#B97A48", "#8F5530"), Palette.Cocoa, 12);
        canvas.Within(trunk, () =>
        {
            // Bark repeats every 170 units up the trunk: Stem 0 gives one pair of lines, Stem 200
            // gives two, at 0 and -170.
            for (var y = 0f; y > -Stem - 60; y -= 170)
                canvas.Line(Shapes.Path($"M-10 {y - 14}Q-4 {y - 70} -10 {y - 120}M14 {y - 60}Q18 {y - 110} 12 {y - 160}"), Palette.Cocoa, 6, .35f);
            canvas.Line(Shapes.Path($"M-34 -4Q-18 -40 -18 -110V{-Stem - 130}"), "#FFD9A8", 8, .5f);
        });
    }

    void Leaves(SKCanvas canvas)
    {
        var chance = new Xorshift(9);
        for (var i = 0; i < 110; i++)
        {
            // Four numbers are drawn per round, in this order; adding or swapping one moves the
            // leaves that follow. Positions may fall outside the crown, where the caller's clip
            // cuts them off.
            float x = chance.Float(-280, 280), y = chance.Float(-630, -200), size = chance.Float(7, 13), turn = chance.Float(0, 180);
            // Without Blossoms all 110 rounds give leaves. With them, remainder 0 gives 37 leaves,
            // remainder 1 gives 37 flowers and remainder 2 leaves a gap, though its numbers are
            // still used up.
            if (Blossoms == null || i % 3 == 0)
                canvas.Turned(turn, x, y, () => canvas.Fill(Shapes.Oval(x, y, size * 1.3f, size * .6f), i % 2 == 0 ? Crown.Light : Crown.Lip, .5f));
            else if (i % 3 == 1) canvas.Fill(Shapes.Petals(x, y, 5, size * .62f, size * .5f), Blossoms, .85f);
        }
    }
}
