/*
 * Paints the fairground from back to front, so that the rear hill hides the foot of the wheel and
 * the front hill that of the tent, with land measured from the foot of the scene and sparks from
 * the top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The fair at dusk, with its wheel and its lamps.</summary>
public sealed record FairView : AlbumScene
{
    protected override void Paint(SKCanvas canvas, float h)
    {
        Back(canvas, h, "#4A3AA8", "#8A5BCB", "#E58ABF", "#FFC9A0");
        foreach (var (x, y, size) in ((float, float, float)[])[(150, 54, 4), (196, 36, 5), (240, 70, 4), (122, 88, 3.5f), (344, 84, 4)])
            canvas.Fill(Shapes.Spark(x, y, size), "#FFF6C9");
        canvas.Stand(new FerrisWheel(), 64, h - 30, 152, 185);
        canvas.Fill(Shapes.Path($"M0 {h - 52}Q110 {h - 72} 220 {h - 48}T{Wide} {h - 58}V{h}H0Z"), Fill.Down("#8F62CC", "#6240A6"));
        canvas.Stand(new StripedTent(Hue.Coral), 308, h - 26, 122, 96);
        canvas.Fill(Shapes.Path($"M0 {h - 30}Q180 {h - 48} {Wide} {h - 26}V{h}H0Z"), Fill.Down("#7A54C0", "#4A2F8C"));
        canvas.Fill(Shapes.Path($"M140 {h - 38}H222L262 {h}H98Z"), Fill.Down("#FFD9A8", "#E59AB4"), .8f);
        // At half size the garland's 760 units cover 380, from -10 to 370, so both ends hang
        // outside the scene.
        canvas.At(0, -2, .5f, () => canvas.Look(new Garland(9), -20, 0, Wide * 2 + 40, 46));
    }
}
