using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>What a shape is filled or drawn with: a colour, or a gradient fitted to the shape's box.</summary>
public sealed class Fill
{
    readonly SKColor[] m_Colours;
    readonly float[]? m_Stops;
    readonly Func<SKRect, SKColor[], float[]?, SKShader>? m_Shade;

    Fill(SKColor[] colours, float[]? stops = null, Func<SKRect, SKColor[], float[]?, SKShader>? shade = null)
    {
        m_Colours = colours;
        m_Stops = stops;
        m_Shade = shade;
    }

    public static implicit operator Fill(SKColor colour) => new([colour]);

    /// <summary>Makes a fill of one colour, given as "#RRGGBB".</summary>
    public static implicit operator Fill(string colour) => SKColor.Parse(colour);

    /// <summary>Gradient from the top of the shape to its bottom, with evenly spaced colours.</summary>
    public static Fill Down(params Fill[] colours) => new(Plain(colours), null, Vertical);

    /// <summary>Gradient from the top of the shape to its bottom. Each colour has its place (0 to 1) and strength.</summary>
    public static Fill Down(params (Fill Colour, float At, float Alpha)[] stops) => new(Colours(stops), Places(stops), Vertical);

    /// <summary>Gradient from one height to another, whatever the shape.</summary>
    public static Fill Between(float top, float bottom, params Fill[] colours) =>
        new(Plain(colours), null, (_, list, stops) => SKShader.CreateLinearGradient(new(0, top), new(0, bottom), list, stops, SKShaderTileMode.Clamp));

    /// <summary>Gradient from the middle of the shape outwards, as an oval in its box.</summary>
    public static Fill Out(params (Fill Colour, float At, float Alpha)[] stops) => new(Colours(stops), Places(stops), (box, list, places) =>
        SKShader.CreateRadialGradient(new(0, 0), 1, list, places, SKShaderTileMode.Clamp,
            SKMatrix.CreateTranslation(box.MidX, box.MidY).PreConcat(SKMatrix.CreateScale(box.Width / 2, box.Height / 2))));

    /// <summary>Gradient clockwise around the middle of the shape, from its right side back to there.</summary>
    public static Fill Around(params Fill[] colours) => new(Plain([.. colours, colours[0]]), null, (box, list, _) =>
        SKShader.CreateSweepGradient(new(box.MidX, box.MidY), list));

    internal void Apply(SKPaint paint, SKRect box, float alpha)
    {
        var colour = m_Shade == null ? m_Colours[0] : SKColors.White;
        paint.Color = colour.WithAlpha((byte)MathF.Round(colour.Alpha * Math.Clamp(alpha, 0, 1)));
        paint.Shader = m_Shade?.Invoke(box, m_Colours, m_Stops);
    }

    static SKShader Vertical(SKRect box, SKColor[] colours, float[]? stops) =>
        SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), colours, stops, SKShaderTileMode.Clamp);

    static SKColor[] Plain(Fill[] colours) => Array.ConvertAll(colours, colour => colour.m_Colours[0]);

    static SKColor[] Colours((Fill Colour, float At, float Alpha)[] stops) =>
        Array.ConvertAll(stops, stop => stop.Colour.m_Colours[0].WithAlpha((byte)MathF.Round(stop.Alpha * 255)));

    static float[] Places((Fill Colour, float At, float Alpha)[] stops) => Array.ConvertAll(stops, stop => stop.At);
}
