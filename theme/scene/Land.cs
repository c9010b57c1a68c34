/*
 * Paints landscape parts straight onto the caller's canvas, from the sky and its sun glow to
 * ridges, pictures, clouds, birds, a rainbow and stars. The methods keep no state and do not call
 * one another, so the caller's order of calls decides what covers what. Sky fills the whole world
 * box and therefore has to come first.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Drawing methods that all sceneries share.</summary>
static class Land
{
    public static void Sky(SKCanvas canvas, float sunY, string sun, params (Fill Colour, float At, float Alpha)[] stops)
    {
        canvas.Fill(Shapes.Box(0, 0, World.Width, World.Height), Fill.Down(stops));
        canvas.Fill(Shapes.Circle(World.Width / 2, sunY, 430), Fill.Out((sun, 0, .95f), (sun, .35f, .6f), (sun, 1, 0)));
    }

    /// <summary>Fills everything below a line that runs from the left to the right edge.</summary>
    public static void Below(SKCanvas canvas, FormattableString ridge, string top, string bottom, string? light = null, float foot = World.Height)
    {
        // Invariant formatting keeps the decimal point. In a culture with decimal commas, 12.5
        // would become 12,5, which path data reads as two numbers.
        var line = FormattableString.Invariant(ridge);
        canvas.Fill(Shapes.Path($"{line}V{foot}H-20Z"), Fill.Down(top, bottom));
        if (light != null) canvas.Line(Shapes.Path($"{line}"), light, 8, .6f);
    }

    /// <summary>Draws pictures, placed by the middle of their foot.</summary>
    public static void Things(SKCanvas canvas, params (string Picture, float X, float Foot, float Size)[] things)
    {
        foreach (var (picture, x, foot, size) in things)
        {
            canvas.Fill(Shapes.Oval(x, foot - size * .03f, size * .36f, size * .06f), Palette.Ink, .22f, blur: size * .03f);
            canvas.Picture(picture, x, foot - size / 2, size);
        }
    }

    public static void Clouds(SKCanvas canvas, params (float X, float Y, float Scale)[] clouds)
    {
        // The given point is the middle of the cloud's width and 60% down its height: 132 of 264
        // and 84 of 140.
        foreach (var (x, y, scale) in clouds) canvas.Look(new Cloud(), x - 132 * scale, y - 84 * scale, 264 * scale, 140 * scale);
    }

    public static void Birds(SKCanvas canvas, string colour, params (float X, float Y, float Size)[] birds)
    {
        foreach (var (x, y, size) in birds)
            canvas.At(x, y, size, () => canvas.Line(Shapes.Path($"M-1 -.3Q-.5 -.8 0 0Q.5 -.8 1 -.3"), colour, .25f));
    }

    /// <summary>Draws a rainbow. The radius is that of its outer edge.</summary>
    public static void Rainbow(SKCanvas canvas, float x, float y, float radius)
    {
        string[] bands = ["#FF6F7F", "#FFA24A", "#FFE36B", "#8FE87A", "#5CC9F5", "#A98BFF"];
        // Strokes 19 wide at steps of 18 overlap by 1, so no gap shows between the bands.
        for (var i = 0; i < bands.Length; i++) canvas.Line(Shapes.Circle(x, y, radius - i * 18), bands[i], 19, .62f);
    }

    public static void Stars(SKCanvas canvas, int count, float foot)
    {
        // Seeding with the count gives the same stars on every redraw. Another count moves them
        // all.
        var chance = new Xorshift(count);
        for (var i = 0; i < count; i++)
        {
            float x = chance.Float(0f, World.Width), y = chance.Float(0f, foot), size = chance.Float(1.5f, 4.5f);
            // Stars fade towards the foot, from .9 at y = 0 to .27 at y = foot.
            canvas.Fill(Shapes.Circle(x, y, size), "#FFF6D6", .9f * (1 - y / foot * .7f));
        }
    }
}
