/*
 * Paints the groove of a switch, green-hued when On and grey otherwise, running from the hue's lip
 * colour down to its mid colour, inside a rim 4 wide.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Track in which the knob of a switch slides.</summary>
public sealed record SwitchTrack(bool On) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var hue = On ? Hue.Leaf : Hue.Grey;
        var track = Shapes.Round(0, 0, w, h, h / 2);
        canvas.Fill(Shapes.Round(-4, -4, w + 8, h + 8, h / 2 + 4), hue.Rim);
        canvas.Fill(track, Fill.Down(hue.Lip, hue.Mid));
        canvas.Inner(track, SKColors.Black, 8, 4, .3f);
    }
}
