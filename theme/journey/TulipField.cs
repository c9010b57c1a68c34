/*
 * Fills a fan-shaped field with seven beds, each a strip of colour under rows of flowers, in units
 * counted from the middle of the lower edge.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Field of tulips seen from afar, one colour beside the other. Natural size 320 x 110.</summary>
public sealed record TulipField(int First = 0) : Look
{
    const int c_Beds = 7;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 320, h / 110), () =>
    {
        var field = Shapes.Path(
            $"M-104 -104Q0 -112 104 -104Q116 -102 122 -92L156 -14Q158 -2 144 0Q0 8 -144 0Q-158 -2 -156 -14L-122 -92Q-116 -102 -104 -104Z");
        canvas.At(0, 6, 1, () => canvas.Fat(field, Palette.Ink, 8));
        canvas.Rimmed(field, "#5FBB48", "#3F9A40", 12);
        canvas.Within(field, () =>
        {
            for (var bed = 0; bed < c_Beds; bed++)
            {
                // First shifts the colours and wraps round. It must not be negative, as % keeps
                // the sign and could give a negative index.
                var hue = Tulip.Hues[(bed + First) % Tulip.Hues.Length];
                // a and b are the bed's edges on a scale from -1 to 1: bed 0 gets -.97 and -.75,
                // and the .22 left of its share stays green.
                float a = (bed + .1f) / c_Beds * 2 - 1, b = (bed + .88f) / c_Beds * 2 - 1;
                canvas.Fill(Shapes.Path($"M{a * 112} -110H{b * 112}L{b * 158} 4H{a * 158}Z"), Fill.Down(hue.Light, hue.Mid, hue.Mid));
                for (var row = 0; row < 7; row++)
                {
                    // reach widens from 112 to 158 just as the strips do, which keeps the flowers
                    // in their bed.
                    float y = -98 + row * 15.5f + row * row * .2f, reach = 112 + (y + 110) * .4f, size = 3.4f + row * .5f;
                    for (var k = 0; k < 3; k++) canvas.Fill(Shapes.Oval((a + (b - a) * (k + .5f) / 3) * reach, y + k % 2 * 4,
                        size * .8f, size), hue.Lip, .55f);
                }
            }
        });
    });
}
