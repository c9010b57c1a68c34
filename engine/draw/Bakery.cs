using System.Collections.Concurrent;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>Ready bitmaps of looks, made once per look, size and pixel scale.</summary>
public static class Bakery
{
    static readonly ConcurrentDictionary<(Look, float, float, float), Lazy<Baked>> s_Ready = new();

    /// <summary>A bitmap with its size in units, shadow margin included on every side.</summary>
    public sealed record Baked(SKImage Image, float Width, float Height, float Margin);

    public static Baked Get(Look look, float width, float height, float scale) =>
        s_Ready.GetOrAdd((look, width, height, scale), static key => new Lazy<Baked>(() => Bake(key.Item1, key.Item2, key.Item3, key.Item4))).Value;

    static Baked Bake(Look look, float width, float height, float scale)
    {
        var margin = look.Margin;
        var pixelWidth = (int)MathF.Ceiling((width + margin * 2) * scale);
        var pixelHeight = (int)MathF.Ceiling((height + margin * 2) * scale);
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, pixelWidth), Math.Max(1, pixelHeight)));
        var canvas = surface.Canvas;
        canvas.Scale(scale);
        canvas.Translate(margin, margin);
        look.Draw(canvas, width, height);
        return new Baked(surface.Snapshot(), pixelWidth / scale, pixelHeight / scale, margin);
    }
}
