using System.Collections.Concurrent;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>
/// Ready bitmaps of looks, made once per look, size and pixel scale. Safe from any thread. Those unused for longest go
/// when all together grow too large.
/// </summary>
public static class Bakery
{
    const long c_MostBytes = 384L << 20;

    static readonly ConcurrentDictionary<(Look Look, float Width, float Height, float Scale), Lazy<Baked>> s_Ready = new();
    static long s_Bytes;

    public static Baked Get(Look look, float width, float height, float scale)
    {
        var baked = look.Last;
        if (baked == null || !baked.IsFor(width, height, scale))
            look.Last = baked = s_Ready.GetOrAdd((look, width, height, scale), static key => new Lazy<Baked>(() => Bake(key.Look, key.Width, key.Height, key.Scale))).Value;
        baked.LastUsed = Environment.TickCount64;
        return baked;
    }

    public static bool Has(Look look, float width, float height, float scale) =>
        look.Last?.IsFor(width, height, scale) == true || s_Ready.ContainsKey((look, width, height, scale));

    /// <summary>Makes it ahead on another core, so that the frame that first shows it needn't wait.</summary>
    public static Task Prepare(Look look, float width, float height)
    {
        var scale = World.Current.PixelScale;
        return Has(look, width, height, scale) ? Task.CompletedTask : Task.Run(() => Get(look, width, height, scale));
    }

    static Baked Bake(Look look, float width, float height, float scale)
    {
        var margin = look.Margin;
        var info = new SKImageInfo(Math.Max(1, (int)MathF.Ceiling((width + margin * 2) * scale)), Math.Max(1, (int)MathF.Ceiling((height + margin * 2) * scale)));
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Scale(scale);
        canvas.Translate(margin, margin);
        look.Draw(canvas, width, height);
        var image = surface.Snapshot();
        var ink = InkOf(image);
        if (ink != info.Rect) image = image.Subset(ink);
        var box = SKRect.Create(ink.Left / scale - margin, ink.Top / scale - margin, ink.Width / scale, ink.Height / scale);
        var baked = new Baked(image, box, width, height, scale);
        if (Interlocked.Add(ref s_Bytes, baked.Bytes) > c_MostBytes) DropOldest();
        return baked;
    }

    /// <summary>What is left when empty margins are cut off: they would be drawn in every frame.</summary>
    static SKRectI InkOf(SKImage image)
    {
        using var pixels = image.PeekPixels();
        var colours = pixels.GetPixelSpan<uint>();
        int width = image.Width, height = image.Height, top = 0, bottom = height;
        while (top < bottom - 1 && IsEmpty(colours.Slice(top * width, width))) top++;
        while (bottom > top + 1 && IsEmpty(colours.Slice((bottom - 1) * width, width))) bottom--;
        int left = width - 1, right = 1;
        for (var y = top; y < bottom; y++)
        {
            var row = colours.Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
        }
        return new SKRectI(left, top, Math.Max(right, left + 1), bottom);
    }

    static bool IsEmpty(ReadOnlySpan<uint> row) => !row.ContainsAnyExcept(0u);

    /// <summary>Bitmaps aren't disposed of here: another thread may be drawing them.</summary>
    static void DropOldest()
    {
        foreach (var (key, baked) in s_Ready.Where(pair => pair.Value.IsValueCreated).OrderBy(pair => pair.Value.Value.LastUsed).ToList())
        {
            if (Interlocked.Read(ref s_Bytes) < c_MostBytes * 3 / 4) return;
            if (!s_Ready.TryRemove(key, out _)) continue;
            key.Look.Last = null;
            Interlocked.Add(ref s_Bytes, -baked.Value.Bytes);
        }
    }
}
