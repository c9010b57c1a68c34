using SkiaSharp;

namespace Marrowick;

/// <summary>The cardboard of all cards: rim, thickness and, on most, an inset field with a ring.</summary>
static class CardSheet
{
    /// <summary>Draws rim and edge, and returns the inset field for what the card shows.</summary>
    public static SKPath Draw(SKCanvas canvas, float w, float h, string edge, Fill rim)
    {
        float r = w * .13f, inset = w * .055f, thick = w * .0125f;
        canvas.Fill(Shapes.Round(-thick, -thick, w + 2 * thick, h + w * .04f, r + thick), edge);
        canvas.Fill(Shapes.Round(0, 0, w, h, r), rim);
        return Shapes.Round(inset, inset, w - 2 * inset, h - 2 * inset, r - inset * .6f);
    }

    /// <param name="down">Distance by which the shadow falls, on a card of the usual width.</param>
    public static void Shadow(SKCanvas canvas, float w, float h, float down = 6, float alpha = .34f) =>
        canvas.Shadow(Shapes.Round(0, 0, w, h, w * .13f), down * w / 200, w * .025f, alpha);

    /// <summary>Draws three rising steps. They say that the topic of this card is collected in order.</summary>
    /// <param name="foot">Height at which the steps stand, from the top, as a share of the width.</param>
    public static void Steps(SKCanvas canvas, float w, float foot, string colour)
    {
        for (var i = 1; i <= 3; i++)
        {
            var height = w * .04f * i;
            canvas.Fill(Shapes.Round(w * (.06f + .046f * i), w * foot - height, w * .036f, height, w * .01f), colour);
        }
    }

    /// <summary>Draws the frame of a playing card: a line that makes room for a pip in each corner.</summary>
    public static void PlayingFrame(SKCanvas canvas, float w, float h, SKColor ink, float alpha = 1)
    {
        float inset = w * .085f, notch = w * .085f, pip = w * .03f;
        foreach (var turned in (bool[])[false, true])
            canvas.Turned(turned ? 180 : 0, w / 2, h / 2, () =>
            {
                canvas.Line(Shapes.Path($"M{inset} {h / 2}V{inset + notch}a{notch} {notch} 0 0 0 {notch} {-notch}H{w - inset - notch}a{notch} {notch} 0 0 0 {notch} {notch}V{h / 2}"),
                    ink, w * .014f, alpha);
                foreach (var x in (float[])[inset + pip, w - inset - pip])
                    canvas.Fill(Shapes.Path($"M{x} {inset}l{pip} {pip}l{-pip} {pip}l{-pip} {-pip}Z"), ink, alpha);
            });
    }

    public static void Field(SKCanvas canvas, SKPath field, float w, Fill face, string? ring)
    {
        canvas.Fill(field, face);
        if (ring != null) canvas.Line(field, ring, w * .018f);
    }
}
