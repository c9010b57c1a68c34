using SkiaSharp;

namespace Marrowick;

/// <summary>The body of frames, panels and tags: a thick plate with a lip below, a rim around it and its shadow.</summary>
static class Raised
{
    /// <param name="face">Colour of the face, if it isn't that of the hue.</param>
    /// <returns>Outline of the face, for whatever is drawn on it.</returns>
    public static SKPath Draw(SKCanvas canvas, float w, float h, float radius, Hue hue, float swell = 5, Fill? face = null, float shadow = 16)
    {
        var body = Shapes.Loaf(0, 0, w, h, radius, swell);
        if (shadow > 0) canvas.Shadow(body, shadow, shadow * .9f, .5f);
        canvas.Fill(Shapes.Loaf(-6, -6, w + 12, h + 19, radius + 5, swell), hue.Rim);
        canvas.Fill(Shapes.Loaf(0, 3, w, h + 4, radius, swell), hue.Lip);
        canvas.Fill(body, face ?? hue.Face);
        canvas.Inner(body, SKColors.White, 5, 2.5f, .7f);
        return body;
    }
}
