/*
 * Draws an arched frame in the chest's metal, a glowing room inside it, and a pedestal in front.
 * Arch supplies both the outer and the inner outline, and the room's path also clips the light.
 * The pedestal is placed from Stand, the same share of the height that a caller uses to set the
 * chest down.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Arched niche for one chest of the star vault, with a pedestal. The chest's foot is at <see cref="Stand"/>.</summary>
public sealed record VaultNiche(ChestIcon.Metal Metal) : Look
{
    /// <summary>Height at which the chest stands, as a share of the box from its top.</summary>
    public const float Stand = .79f;

    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var (shine, light, mid, rim, _, _, _) = ChestCoat.Of(Metal);
        var arch = Arch(0, 0, w, h);
        canvas.Shadow(arch, 12, 10, .5f);
        canvas.Rimmed(arch, Fill.Down(shine, light, mid), rim, 12);
        canvas.Inner(arch, SKColors.White, 4, 2, .7f);
        var room = Arch(20, 20, w - 40, h - 32);
        canvas.Line(room, rim, 8);
        canvas.Fill(room, Fill.Down("#6A1E5E", "#B8437A", "#F8935A"));
        canvas.Within(room, () =>
        {
            canvas.Fill(Shapes.Path($"M{w * .38f} 0H{w * .62f}L{w * 1.02f} {h * .82f}H{-w * .02f}Z"),
                Fill.Down(("#FFE39A", 0, .75f), ("#FFD27A", 1, .2f)));
            canvas.Fill(Shapes.Oval(w / 2, h * Stand, w * .6f, h * .2f), Fill.Out(("#FFF0B0", 0, .9f), ("#FFC46A", 1, 0)));
        });
        canvas.Inner(room, "#0E0530", 20, 10, .55f);
        // The slab begins 10 above the standing height, so the chest's foot lands on its surface
        // and not on its back edge. With h = 400 the foot is at 316 and the slab runs from 306 to
        // 340.
        var top = h * Stand - 10;
        var stone = Shapes.Path($"M{w * .1f} {top + 26}H{w * .9f}L{w * .85f} {h - 18}H{w * .15f}Z");
        canvas.Rimmed(stone, Fill.Down("#B79AF0", "#6A48C0"), "#1C0F5C", 10);
        var slab = Shapes.Round(w * .06f, top, w * .88f, 34, 12);
        canvas.Rimmed(slab, Fill.Down("#F1E6FF", "#B79AF0"), "#1C0F5C", 10);
        canvas.Inner(slab, SKColors.White, 3, 2, .9f);
    }

    /// <summary>
    /// The top is a half circle of radius w / 2, so h must exceed w / 2 + 18 for the sides to run
    /// downwards.
    /// </summary>
    static SKPath Arch(float x, float y, float w, float h)
    {
        var r = w / 2;
        return Shapes.Path($"""
            M{x} {y + r}A{r} {r} 0 0 1 {x + w} {y + r}V{y + h - 18}
            Q{x + w} {y + h} {x + w - 18} {y + h}H{x + 18}Q{x} {y + h} {x} {y + h - 18}Z
            """);
    }
}
