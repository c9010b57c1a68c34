using SkiaSharp;

namespace Marrowick;

/// <summary>
/// Scenery behind the head of the season pass: the month's place with garland and trees. It is 1080 wide, and the ground begins 400 below
/// its top.
/// </summary>
public sealed record PassHead(PassMonth Month) : Look
{
    public override float Margin => 0;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Look(Month.Place(), 0, 0, w, h);
        canvas.Look(Month.Far, 226, 292, 84, 91);
        canvas.Look(Month.Left, -70, 60, 260, 400);
        canvas.Look(Month.Right, w - 184, 84, 250, 380);
        canvas.Turned(Month.Near is Parasol ? -9 : 0, 840, 348, () => canvas.Look(Month.Near, 758, 262, 164, 172));
        canvas.Look(Month.Garland, 0, 0, w, 150);
    }
}
