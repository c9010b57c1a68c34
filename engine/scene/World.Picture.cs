using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>How a world is drawn, and how its picture fits into windows of any shape.</summary>
public sealed partial class World
{
    public const float Width = 1080;
    public const float Height = 1920;

    /// <summary>Height in units up to which the picture grows in a narrow window. The backdrop fills what is left.</summary>
    const float c_Tallest = 2400;

    /// <summary>Seconds without input after which the player counts as away.</summary>
    const double c_Away = 300;

    /// <summary>
    /// Seconds that a resized window has to keep its size before new bitmaps are made. Until then, the old ones are stretched.
    /// </summary>
    const float c_SettleTime = .2f;

    Painter? m_Painter;
    SKMatrix m_View = SKMatrix.Identity;
    double m_Resized;

    /// <summary>Fills the room around the picture in a window of another shape. It is drawn at 960 x 540 and stretched.</summary>
    public Look? Backdrop { get; set; }

    /// <summary>True once the picture has been fitted to a window or to the size of an image file.</summary>
    public bool HasWindow => !m_View.IsIdentity;

    /// <summary>
    /// True if more pictures follow, as in a window: what is still faint may wait for a later one. A single picture has to be complete.
    /// </summary>
    public bool ShowsMore { get; set; }

    /// <summary>Pixels of the window per unit.</summary>
    public float PixelScale { get; private set; } = 1;

    /// <summary>Draws the whole picture into a window of this many pixels.</summary>
    public void Draw(SKCanvas canvas, int width, int height)
    {
        MakeCurrent();
        Fit(width, height);
        Changed = false;
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        var framed = width - Width * m_View.ScaleX > 1 || height - Root.Height * m_View.ScaleY > 1;
        if (framed) DrawBackdrop(canvas, width, height);
        m_Painter ??= new Painter();
        m_Painter.Begin(canvas, m_View, PixelScale);
        m_DrawList.Draw(m_Painter, clipSides: framed);
        Changed |= m_Painter.Moved || PixelScale != m_View.ScaleX;
        if (IsAway) Bakery.DropUnused();
    }

    void DrawBackdrop(SKCanvas canvas, int width, int height)
    {
        if (Backdrop == null) return;
        var image = Bakery.Get(Backdrop, 960, 540, 1).Image;
        var scale = MathF.Max((float)width / image.Width, (float)height / image.Height);
        var (across, down) = (image.Width * scale, image.Height * scale);
        canvas.DrawImage(image, SKRect.Create((width - across) / 2, (height - down) / 2, across, down), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>Fits the picture into a window: narrow ones show more above and below, wide ones keep it in the middle.</summary>
    public void Fit(int width, int height)
    {
        var tall = Math.Clamp(Width * height / Math.Max(width, 1), Height, c_Tallest);
        var scale = MathF.Min(width / Width, height / tall);
        if (Root.Height != tall) Resize(tall);
        if (scale != m_View.ScaleX) m_Resized = Clock.RealTime;
        if (!HasWindow || Clock.RealTime > m_Resized + c_SettleTime) PixelScale = scale;
        m_View = new SKMatrix(scale, 0, width / 2f, 0, scale, height / 2f, 0, 0, 1) { TransX = MathF.Round((width - Width * scale) / 2) };
    }

    /// <summary>Resizes the root. Whatever fails to follow stands in a wrong place until the next time, but the game goes on.</summary>
    void Resize(float tall) => Guard(() => Root.Size = new Vector2(Width, tall));

    /// <summary>Converts pixels of the window to units of the tree.</summary>
    public Vector2 FromWindow(float x, float y) =>
        new((x - m_View.TransX) / m_View.ScaleX - Width / 2, (m_View.TransY - y) / m_View.ScaleY);

    /// <summary>Converts units of the tree to pixels of the window.</summary>
    public Vector2 ToWindow(Vector2 point) =>
        new((point.X + Width / 2) * m_View.ScaleX + m_View.TransX, m_View.TransY - point.Y * m_View.ScaleY);

    /// <summary>Writes the picture of this moment as a PNG.</summary>
    public void Shot(string file, int width = (int)Width, int height = (int)Height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        Draw(surface.Canvas, width, height);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
