using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>The shapes that everything in the game is drawn from.</summary>
public static class Shapes
{
    /// <summary>Outline in the short notation of SVG paths: M, L, H, V, Q, C, A, Z.</summary>
    public static SKPath Path(FormattableString outline) => SKPath.ParseSvgPathData(FormattableString.Invariant(outline));

    public static SKPath Join(params IEnumerable<SKPath> parts)
    {
        using var builder = new SKPathBuilder();
        foreach (var part in parts) builder.AddPath(part);
        return builder.Detach();
    }

    public static SKPath Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return builder.Detach();
    }

    /// <summary>Circles that belong together, as in clouds, bushes and blossoms.</summary>
    public static SKPath Puffs(params IEnumerable<(float X, float Y, float Radius)> puffs)
    {
        using var builder = new SKPathBuilder();
        foreach (var (x, y, radius) in puffs) builder.AddCircle(x, y, radius);
        return builder.Detach();
    }

    /// <summary>Round petals around a point, the first one at the top.</summary>
    public static SKPath Petals(float x, float y, int count, float reach, float radius, float turn = 0) => Puffs(Enumerable.Range(0, count).Select(i =>
    {
        var (sin, cos) = MathF.SinCos((float)i / count * MathF.Tau + turn * MathF.PI / 180);
        return (x + sin * reach, y - cos * reach, radius);
    }));

    public static SKPath Box(float x, float y, float w, float h)
    {
        using var builder = new SKPathBuilder();
        builder.AddRect(SKRect.Create(x, y, w, h));
        return builder.Detach();
    }

    /// <summary>Box with soft corners.</summary>
    public static SKPath Round(float x, float y, float w, float h, float r)
    {
        r = MathF.Min(r, MathF.Min(w, h) / 2);
        var k = r * .45f;
        return Path($"""
            M{x + r} {y}H{x + w - r}C{x + w - k} {y} {x + w} {y + k} {x + w} {y + r}
            V{y + h - r}C{x + w} {y + h - k} {x + w - k} {y + h} {x + w - r} {y + h}
            H{x + r}C{x + k} {y + h} {x} {y + h - k} {x} {y + h - r}
            V{y + r}C{x} {y + k} {x + k} {y} {x + r} {y}Z
            """);
    }

    /// <summary>Box with soft corners whose top and bottom swell like dough.</summary>
    public static SKPath Loaf(float x, float y, float w, float h, float r, float swell)
    {
        r = MathF.Min(r, MathF.Min(w, h) / 2);
        float k = r * .42f, middle = x + w / 2, s = swell * .3f;
        return Path($"""
            M{x + r} {y}Q{middle} {y - 2 * swell} {x + w - r} {y}C{x + w - k} {y + s} {x + w} {y + k} {x + w} {y + r}
            V{y + h - r}C{x + w} {y + h - k} {x + w - k} {y + h - s} {x + w - r} {y + h}
            Q{middle} {y + h + 2 * swell} {x + r} {y + h}C{x + k} {y + h - s} {x} {y + h - k} {x} {y + h - r}
            V{y + r}C{x} {y + k} {x + k} {y + s} {x + r} {y}Z
            """);
    }

    /// <summary>Closed line around the origin with this many corners, the first one at the top, as for stars, seals and suns.</summary>
    public static SKPath Around(int corners, Func<int, float> radius)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            if (i == 0) builder.MoveTo(0, -radius(i));
            else builder.LineTo(sin * radius(i), -cos * radius(i));
        }
        builder.Close();
        return builder.Detach();
    }

    /// <summary>Glint with four points.</summary>
    public static SKPath Spark(float x, float y, float size)
    {
        var k = size * .14f;
        return Path($"""
            M{x} {y - size}Q{x + k} {y - k} {x + size} {y}Q{x + k} {y + k} {x} {y + size}
            Q{x - k} {y + k} {x - size} {y}Q{x - k} {y - k} {x} {y - size}Z
            """);
    }

    /// <summary>Wedges of light around a point, none of them with a level edge.</summary>
    public static SKPath Rays(float x, float y, float radius, int count)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .25f) / count * MathF.Tau);
            var (sin2, cos2) = MathF.SinCos((i + .75f) / count * MathF.Tau);
            builder.MoveTo(x, y);
            builder.LineTo(x + cos * radius, y + sin * radius);
            builder.LineTo(x + cos2 * radius, y + sin2 * radius);
            builder.Close();
        }
        return builder.Detach();
    }
}
