/*
 * Lays a carpet that widens towards the viewer, with a pattern in perspective. Strip and Diamond
 * take their widths from Way.Half, so the carpet keeps to the shape of the path.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Woven runner that lies on the way from the stall to the player.</summary>
static class Carpet
{
    const float c_From = 1340;

    public static void Lay(SKCanvas canvas, Hue hue, string band, string accent)
    {
        // Strips are stacked from wide to narrow, and what a narrower one leaves bare becomes a
        // border: 1 over .95 over .8 over .76.
        SKPath Strip(float share) => Shapes.Path(
            $"M{X(-share, c_From)} {c_From}H{X(share, c_From)}L{X(share, Scenery.Tall)} {Scenery.Tall}H{X(-share, Scenery.Tall)}Z");
        // Turns a share of the half width, -1 to 1, into an x at height y.
        float X(float at, float y) => Scenery.Wide / 2 + at * Way.Half(y, c_From);
        canvas.At(0, 6, 1, () => canvas.Fill(Strip(1.05f), Palette.Ink, .3f, blur: 8));
        canvas.Fill(Strip(1), hue.Lip);
        canvas.Fill(Strip(.95f), band);
        canvas.Fill(Strip(.8f), hue.Lip);
        canvas.Fill(Strip(.76f), hue.Face);
        float far = c_From - 260, y = c_From + 20;
        for (var row = 0; y < Scenery.Tall + 100; row++)
        {
            // Distance from far grows by 19 % a row: 280 at y 1360, then 333 at 1413. y must start
            // below far, as a distance of 0 would never grow and the loop would not end.
            var next = far + (y - far) * 1.19f;
            float middle = (y + next) / 2, deep = (next - y) / 2, half = Way.Half(middle, c_From);
            Diamond(canvas, Scenery.Wide / 2, middle, half * .5f, deep * .92f, accent);
            Diamond(canvas, Scenery.Wide / 2, middle, half * .36f, deep * .66f, hue.Lip);
            Diamond(canvas, Scenery.Wide / 2, middle, half * .18f, deep * .34f, band);
            foreach (var side in (int[])[-1, 1])
            {
                Diamond(canvas, Scenery.Wide / 2 + side * half * .64f, y, half * .1f, deep * .3f, band);
                for (var i = 0; i < 2; i++)
                {
                    var at = y + (next - y) * (.25f + i * .5f);
                    // .875 is the middle of the band, which shows between .8 and .95.
                    Diamond(canvas, X(side * .875f, at), at, Way.Half(at, c_From) * .05f, deep * .2f, i == 0 ? accent : hue.Mid);
                }
            }
            y = next;
        }
    }

    /// <summary>
    /// wide and tall are measured from the centre, so the diamond is twice as large.
    /// </summary>
    static void Diamond(SKCanvas canvas, float x, float y, float wide, float tall, Fill fill) =>
        canvas.Fill(Shapes.Path($"M{x} {y - tall}L{x + wide} {y}L{x} {y + tall}L{x - wide} {y}Z"), fill);
}
