/*
 * Stacks three rounded tiles, largest first, so that each leaves a border of the last; the rim
 * reaches 6 above but 8 below the tile.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Portrait of a player in a coloured tile.</summary>
public sealed record AvatarPlate(string Picture, Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Round(-6, -6, w + 12, h + 14, w * .38f), Hue.Rim);
        canvas.Fill(Shapes.Round(-3, -3, w + 6, h + 6, w * .36f), SKColors.White);
        canvas.Fill(Shapes.Round(0, 0, w, h, w * .34f), Fill.Down(Hue.Light, Hue.Mid));
        canvas.Picture(Picture, w / 2, h / 2 + 1, w * .8f);
    }
}
