using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>The strokes that looks are made of. For looks only: what a look draws is kept as a ready bitmap, blur costs too much in a frame.</summary>
public static class Brush
{
    static readonly SKColor s_Ink = SKColor.Parse("#2B1648");

    public static void Fill(this SKCanvas canvas, SKPath shape, Fill fill, float alpha = 1, float blur = 0)
    {
        using var paint = Paint(shape, fill, alpha, blur);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Draws the outline, round at its ends and corners.</summary>
    public static void Line(this SKCanvas canvas, SKPath shape, Fill fill, float width, float alpha = 1, float blur = 0, float[]? dashes = null)
    {
        using var paint = Paint(shape, fill, alpha, blur);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeCap = SKStrokeCap.Round;
        if (dashes != null) paint.PathEffect = SKPathEffect.CreateDash(dashes, 0);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Fills the shape and as much around it as a line of this width adds.</summary>
    public static void Fat(this SKCanvas canvas, SKPath shape, Fill fill, float width)
    {
        canvas.Fill(shape, fill);
        canvas.Line(shape, fill, width);
    }

    /// <summary>Fills the shape and draws a rim around it.</summary>
    public static void Rimmed(this SKCanvas canvas, SKPath shape, Fill face, Fill rim, float width)
    {
        canvas.Fat(shape, rim, width);
        canvas.Fill(shape, face);
    }

    /// <summary>Draws a line with an outline, which is a wider line below it.</summary>
    public static void Pole(this SKCanvas canvas, SKPath shape, Fill face, float width, Fill rim, float rimWidth)
    {
        canvas.Line(shape, rim, rimWidth);
        canvas.Line(shape, face, width);
    }

    /// <summary>Draws a soft shadow that the shape throws below itself.</summary>
    public static void Shadow(this SKCanvas canvas, SKPath shape, float down, float blur, float alpha, float right = 0) =>
        canvas.At(right, down, 1, () => canvas.Fill(shape, s_Ink, alpha, blur));

    /// <summary>Draws light or shade along the inside of the shape's edge.</summary>
    public static void Inner(this SKCanvas canvas, SKPath shape, Fill fill, float depth, float down, float alpha) =>
        canvas.Within(shape, () => canvas.At(0, down, 1, () => canvas.Line(shape, fill, depth * 2, alpha, depth > 2 ? depth / 2 : 0)));

    /// <summary>Draws only what lies within the shape.</summary>
    public static void Within(this SKCanvas canvas, SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    /// <summary>Runs a drawing that is turned clockwise about this point.</summary>
    public static void Turned(this SKCanvas canvas, float degrees, float x, float y, Action draw)
    {
        canvas.Save();
        canvas.RotateDegrees(degrees, x, y);
        draw();
        canvas.Restore();
    }

    /// <summary>Runs a drawing whose origin is this point.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float scale, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws something twice: to the right of this place, and mirrored to the left of it.</summary>
    public static void Both(this SKCanvas canvas, float x, Action draw)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            canvas.Save();
            canvas.Translate(x, 0);
            canvas.Scale(side, 1);
            draw();
            canvas.Restore();
        }
    }

    /// <summary>Draws light around a point. The alpha is its strength in the middle.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, Fill colour, float alpha = 1) =>
        canvas.Fill(Shapes.Circle(x, y, radius), Engine.Fill.Out((colour, 0, alpha), (colour, 1, 0)));

    /// <summary>Draws wedges of light that fade outwards.</summary>
    public static void Rays(this SKCanvas canvas, float x, float y, float radius, int count, float alpha, string colour = "#FFFFFF") =>
        canvas.Fill(
            Shapes.Rays(x, y, radius, count),
            Engine.Fill.Out((colour, 0, MathF.Min(1, alpha * 1.6f)), (colour, .75f, alpha * .6f), (colour, 1, 0)));

    /// <summary>Draws a picture by its name, around this point.</summary>
    public static void Picture(this SKCanvas canvas, string name, float x, float y, float size, bool shadow = false)
    {
        var picture = Pictures.Get(name);
        canvas.Save();
        canvas.Translate(x - size / 2, y - size / 2);
        if (shadow)
        {
            using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 5, 3, 3, s_Ink.WithAlpha(82)) };
            canvas.SaveLayer(SKRect.Create(size, size), paint); // without its box the layer is as large as the canvas
        }
        canvas.Scale(size / Pictures.Size);
        canvas.DrawPicture(picture);
        if (shadow) canvas.Restore();
        canvas.Restore();
    }

    /// <summary>Draws letters that are part of a picture, such as a sign. Whatever can be translated is a <see cref="Label"/>.</summary>
    public static void Letters(this SKCanvas canvas, string text, float x, float y, TextLook look)
    {
        var block = new TextBlock(text, look.Logo ? Fonts.Logo : Fonts.Of("en"), false, 1);
        canvas.At(x, y, 1, () =>
        {
            block.DrawUnder(canvas, look, look.Size, Align.Center, (0, text.Length));
            block.DrawFace(canvas, look, look.Size, Align.Center, null, (0, text.Length));
        });
    }

    /// <summary>Draws another look as part of this one.</summary>
    public static void Look(this SKCanvas canvas, Look look, float x, float y, float width, float height) =>
        canvas.At(x, y, 1, () => look.Draw(canvas, width, height));

    /// <summary>Draws another look around this point.</summary>
    public static void Put(this SKCanvas canvas, Look look, float x, float y, float size) => canvas.Look(look, x - size / 2, y - size / 2, size, size);

    /// <summary>Draws another look that stands on this point with the middle of its foot.</summary>
    public static void Stand(this SKCanvas canvas, Look look, float x, float foot, float width, float height) =>
        canvas.Look(look, x - width / 2, foot - height, width, height);

    static SKPaint Paint(SKPath shape, Fill fill, float alpha, float blur)
    {
        var paint = new SKPaint { IsAntialias = true };
        fill.Apply(paint, shape.TightBounds, alpha);
        if (blur > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return paint;
    }
}
