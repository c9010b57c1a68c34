/*
 * Draws the wheel's rim, spokes and hub, while Hang places the riders in a separate step. Keeping
 * them apart lets the riders circle the hub without tipping over.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The turning part of the big wheel; its cabins hang on the edge of the box.</summary>
public sealed record FerrisRing(bool Lit = true) : Look
{
    const int c_Spokes = 12;
    const float c_Radius = 200;

    public override float Margin => 40;

    /// <summary>
    /// FerrisCabin takes its dark colour from here, so a change shows on the cabins too.
    /// </summary>
    internal static (string Dark, string Iron, string Spoke) Colours(bool lit) =>
        lit ? ("#1E1250", "#6A45C8", "#B98CFF") : ("#3A4E8A", "#7F9BE0", "#FFFFFF");

    /// <summary>
    /// A width of 400 gives scale 1 and puts the rim on the box's edge; the height only centres it.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, w / 2 / c_Radius, () =>
    {
        var (dark, iron, spoke) = Colours(Lit);
        (string, float, float)[] rings = [(dark, 20, c_Radius), (iron, 11, c_Radius), ("#FFE9A8", 4, c_Radius), (spoke, 5, c_Radius * .55f)];
        // Rings sharing a radius go from wide to narrow, or the wide one would hide the others.
        foreach (var (colour, width, radius) in rings)
            canvas.Line(Shapes.Circle(0, 0, radius), colour, width);
        for (var i = 0; i < c_Spokes; i++) canvas.Turned(i * 360f / c_Spokes, 0, 0, () => canvas.Line(Shapes.Path($"M0 0H{c_Radius}"), spoke, 4, .85f));
        canvas.Fill(Shapes.Circle(0, 0, 30), dark);
        canvas.Fill(Shapes.Circle(0, 0, 23), Fill.Down("#FFE36B", "#FFB21C"));
        canvas.Put(new StarIcon(), 0, 0, 30);
    });

    /// <summary>Draws riders around a hub, all of them upright.</summary>
    internal static void Hang(SKCanvas canvas, IReadOnlyList<Look> riders, float x, float y, float radius, float turn)
    {
        for (var i = 0; i < riders.Count; i++)
        {
            // Angle 0 is to the right and grows clockwise: of 12 riders at turn 0, the fourth
            // hangs right below the hub. An empty list never reaches the division.
            var (sin, cos) = MathF.SinCos((i * 360f / riders.Count + turn) * MathF.PI / 180);
            canvas.Put(riders[i], x + cos * radius, y + sin * radius, radius * FerrisCabin.Share);
        }
    }
}
