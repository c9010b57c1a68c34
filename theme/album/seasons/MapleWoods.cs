/*
 * Supplies an autumn scene for the album. Far builds depth by painting a row of pale trees, a veil
 * of mist, a nearer row, mist again, and then the trees in front. Ground adds the forest floor
 * with fallen leaves, which come from the same s_Leaves that Falling hands out. Parts holds the
 * pumpkins and the tree house, whose boxes end below 0 and so stand on the floor.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>October and November: the maples are red, mist hangs between them. Leaves fall.</summary>
public sealed record MapleWoods : SeasonScene
{
    static readonly MapleLeaf[] s_Leaves = [new("#FFD25A"), new("#F5602E"), new("#FFA03C"), new("#C9342C"), new("#FFE9A0")];

    public override IReadOnlyList<Part> Parts =>
    [
        new(new Pumpkins(), 24, -92, 168, 124), new(new TreeHouse(), 872, -220, 188, 246)];

    public override IReadOnlyList<Look> Falling => s_Leaves;

    protected override void Far(SKCanvas canvas, float w)
    {
        Sky(canvas, w, "#E9786A", "#F7A072", "#FFCB8A", "#FFEBC0");
        canvas.Glow(400, -90, 420, "#FFF9DC");
        Row(canvas, -26, "#F2C08A", "#EBA585", 120, 0, .75f);
        // Has to follow the row it veils and precede the next one, or the nearer trees would look
        // as faint as the far ones.
        Mist(canvas, w, -30);
        Row(canvas, -6, "#F0A04A", "#D9664C", 150, 60, .85f);
        Mist(canvas, w, -6);
        (float, float, string)[] trees = [(236, 130, "#FFC24A"), (700, 120, "#F58A3C"), (776, 156, "#E9543C"), (1074, 180, "#F58A3C")];
        foreach (var (x, tall, hue) in trees)
            canvas.Stand(new Tree(hue, "#B9382E"), x, 8, tall * .8f, tall);
    }

    /// <summary>Draws trees in the mist, side by side.</summary>
    static void Row(SKCanvas canvas, float foot, string light, string dark, float tall, float shift, float alpha)
    {
        for (var i = 0; i < 12; i++)
        {
            // The remainder varies the height from .8 to 1.1 of tall in a pattern that repeats
            // after seven trees. Tree 3 of the first row has 15 % 7 = 1, so it is 120 * .85 = 102
            // high and stands at x = 274.
            float x = i * 98 + shift - 20, high = tall * (.8f + i * 5 % 7 * .05f);
            canvas.Fill(Shapes.Box(x - 4, foot - high * .5f, 8, high * .5f + 8), dark, alpha * .8f);
            // The crown's middle at .64 and its half height of .36 add up to 1, so its top is
            // exactly at high.
            canvas.Fill(Shapes.Oval(x, foot - high * .64f, high * .3f, high * .36f), Fill.Down(light, dark), alpha);
        }
    }

    static void Mist(SKCanvas canvas, float w, float y) =>
        canvas.Fill(Shapes.Box(0, y - 60, w, 90), Fill.Down(("#FFE9C9", 0, 0), ("#FFE9C9", .7f, .65f), ("#FFE9C9", 1, 0)));

    protected override void Ground(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h),
            Fill.Down(("#F5B04A", 0, 1), ("#E07A3C", .06f, 1), ("#B94A3A", .28f, 1), ("#7A2E48", .64f, 1), ("#4A1E48", 1, 1)));
        Scales.Draw(canvas, w, h, 90);
        // Leaf 9 lies at x = 1173 % 1100 - 20 = 53 and y = 2 + 15 = 17, with size 18. The 5 in the
        // index must not exceed the length of s_Leaves.
        for (var i = 0; i < 46; i++)
            canvas.Look(s_Leaves[i % 5], (i * 127 + 30) % 1100 - 20, 2 + i * 31 % 44, 18 + i % 3 * 5, 18 + i % 3 * 5);
        canvas.Line(Shapes.Path($"M0 1H{w}"), "#FFE9A0", 5, .6f);
    }

    public override void DrawBadge(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(-40, -40, 80, 80), Fill.Down("#F08A6A", "#FFD59A"));
        canvas.Fill(Shapes.Path($"M-40 24Q0 14 40 24V40H-40Z"), Fill.Down("#E07A3C", "#A9403A"));
        canvas.Look(new TreeHouse(), -20, -32, 40, 62);
    }
}
