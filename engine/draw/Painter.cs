using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>What a node draws with: a canvas with its origin at the node, y pointing down, and the node's visibility.</summary>
public sealed class Painter
{
    /// <summary>
    /// Opacity up to which a node that fades in may wait for its pictures. Players don't notice such a delay of a frame or two.
    /// </summary>
    const float c_Faint = .5f;

    static readonly SKColorFilter s_Grey = SKColorFilter.CreateColorMatrix(
    [
        .26f, .50f, .12f, 0, .06f,
        .25f, .50f, .12f, 0, .06f,
        .27f, .50f, .14f, 0, .08f,
        0, 0, 0, 1, 0,
    ]);

    static readonly SKColorFilter s_Lit = SKColorFilter.CreateColorMatrix(
    [
        1.08f, 0, 0, 0, 0,
        0, 1.08f, 0, 0, 0,
        0, 0, 1.08f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    static readonly SKSamplingOptions s_Smooth = new(SKFilterMode.Linear);

    readonly SKPaint m_Paint = new();
    GRContext? m_Card;
    SKMatrix m_View;
    SKMatrix m_Local;
    bool m_Still;
    bool m_MayWait, m_Lacks;
    bool m_Grey, m_Lit;
    SKColor m_Tint;
    SKColorFilter? m_Tinting;

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Opacity of the present node, multiplied by that of all its parents.</summary>
    public float Alpha { get; private set; }

    /// <summary>Pixels of the window per unit of the tree.</summary>
    public float PixelScale { get; private set; }

    /// <summary>
    /// True if something moved since the previous frame. One more frame must follow then, because whatever stands still is drawn on whole
    /// pixels.
    /// </summary>
    internal bool Moved { get; private set; }

    internal void Begin(SKCanvas canvas, SKMatrix view, float pixelScale)
    {
        Canvas = canvas;
        m_Card = canvas.Context as GRContext;
        m_View = view;
        PixelScale = pixelScale;
        Moved = m_Lacks = false;
        canvas.Save();
    }

    internal void End()
    {
        Canvas.Restore();
        Canvas = null!;
    }

    /// <summary>
    /// Draws a node. If that fails, its place stays empty, and what comes next is drawn as usual. A node that begins to fade in stays
    /// hidden until its own pictures are ready, and those of fading nodes behind it.
    /// </summary>
    /// <param name="rises">True if the node shows more strongly than in the frame before.</param>
    internal void Draw(Node node, bool rises)
    {
        Alpha = node.ShownAlpha;
        m_MayWait = rises && !node.WasDrawn && Alpha < c_Faint && World.Current.ShowsMore;
        if (m_MayWait && m_Lacks) return;
        m_Grey = node.ShownGrey;
        m_Lit = node is Image { Lit: true };
        Enter(node);
        m_Still = node.DrawnAt == m_Local;
        node.DrawnAt = m_Local;
        Moved |= !m_Still;
        var open = Canvas.SaveCount;
        if (!World.Current.Guard(static drawn => drawn.Node.OnDraw(drawn.Painter), (Node: node, Painter: this))) Canvas.RestoreToCount(open);
        node.WasDrawn = !m_MayWait || !m_Lacks;
    }

    internal void ClipToStage(Node root)
    {
        Enter(root);
        Canvas.ClipRect(((Rect)root).Bounds);
    }

    internal void PushClip(Rect rect)
    {
        Canvas.Save();
        Enter(rect);
        var bounds = rect.Bounds;
        if (rect.Clip.Shape == Clip.Kind.Box)
        {
            Canvas.ClipRect(bounds, SKClipOperation.Intersect, antialias: m_Local.SkewX != 0); // an upright box needs no smooth edges
            return;
        }
        var isHole = rect.Clip.Shape == Clip.Kind.Hole;
        var radius = isHole ? MathF.Min(bounds.Width, bounds.Height) / 2 : rect.Clip.Radius;
        if (isHole) bounds = SKRect.Create(bounds.MidX - radius, bounds.MidY - radius, radius * 2, radius * 2);
        ClipRound(bounds, radius, isHole);
    }

    /// <summary>
    /// Clips what is drawn from now on to this box with round corners, or to everything outside of it. The corners never quite meet in an
    /// oval: graphics drivers would have to prepare a program of their own for it, which takes long.
    /// </summary>
    public void ClipRound(SKRect box, float radius, bool isHole = false)
    {
        var place = Canvas.TotalMatrix;
        if (place.SkewX == 0 || place.ScaleX == 0)
        {
            box = place.MapRect(box);
            radius *= MathF.Abs(place.ScaleX + place.SkewX);
            Canvas.ResetMatrix();
        }
        using var shape = new SKRoundRect(box, Math.Clamp(MathF.Min(box.Width, box.Height) / 2 - .1f, 0, radius));
        Canvas.ClipRoundRect(shape, isHole ? SKClipOperation.Difference : SKClipOperation.Intersect, true);
        Canvas.SetMatrix(place);
    }

    internal void PopClip() => Canvas.Restore();

    void Enter(Node node)
    {
        var m = node.WorldMatrix;
        m_Local = m_View.PreConcat(new SKMatrix(m.M11, -m.M21, m.M31 + World.Width / 2, -m.M12, m.M22, -m.M32, 0, 0, 1));
        Canvas.SetMatrix(m_Local);
    }

    /// <summary>Turns and scales what this node draws next about one of its points. Each call starts anew from the node.</summary>
    public void Turn(float x, float y, float degrees, float scaleX, float scaleY)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Canvas.SetMatrix(m_Local.PreConcat(new SKMatrix(cos * scaleX, -sin * scaleY, x, sin * scaleX, cos * scaleY, y, 0, 0, 1)));
        m_Still = false;
    }

    /// <summary>Draws a ready picture of this look with its box here.</summary>
    public void Draw(Look look, float x, float y, float width, float height, SKColor tint = default, float alpha = 1)
    {
        if (width <= 0 || height <= 0) return;
        if (m_MayWait && !Bakery.IsReady(look, width, height, PixelScale))
        {
            m_Lacks = true;
            Bakery.Prepare(look, width, height);
            World.Current.Touch();
            return;
        }
        var baked = Bakery.Get(look, width, height, PixelScale);
        if (m_Card != null) baked.MoveTo(m_Card);
        var box = baked.Box;
        box.Offset(x, y);
        Draw(baked.Image, box, alpha, tint);
    }

    public void Draw(SKImage image, SKRect box, float alpha = 1, SKColor tint = default)
    {
        m_Paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(Math.Clamp(Alpha * alpha, 0, 1) * 255));
        m_Paint.ColorFilter = m_Grey ? s_Grey : m_Lit ? s_Lit : tint.Alpha == 0 ? null : Tinting(tint);
        var isUpright = m_Local.SkewX == 0 && IsOne(m_Local.ScaleX / PixelScale) && IsOne(m_Local.ScaleY / PixelScale);
        var isFullSize = MathF.Abs(box.Width * PixelScale - image.Width) < .1f && MathF.Abs(box.Height * PixelScale - image.Height) < .1f;
        var sharp = m_Still && isUpright && isFullSize;
        if (sharp)
        {
            var corner = m_Local.MapPoint(box.Left, box.Top);
            box.Offset((MathF.Round(corner.X) - corner.X) / PixelScale, (MathF.Round(corner.Y) - corner.Y) / PixelScale);
        }
        if (m_Card != null && m_Local is { SkewX: not 0, ScaleX: not 0 } && ReachesAcross(box)) Flood(image, box);
        else Canvas.DrawImage(image, box, sharp ? SKSamplingOptions.Default : s_Smooth, m_Paint);
    }

    bool ReachesAcross(SKRect box)
    {
        var view = Canvas.DeviceClipBounds;
        return MathF.Min(box.Width, box.Height) * new Vector2(m_Local.ScaleX, m_Local.SkewY).Length() > Math.Min(view.Width, view.Height);
    }

    /// <summary>
    /// Fills the whole view with the picture by a shader. Drawn as a box, a turned picture that reaches far out of the view would be
    /// distorted on the graphics card at many angles.
    /// </summary>
    void Flood(SKImage image, SKRect box)
    {
        var place = new SKMatrix(box.Width / image.Width, 0, box.Left, 0, box.Height / image.Height, box.Top, 0, 0, 1);
        using var shader = image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, s_Smooth, place);
        m_Paint.Shader = shader;
        Canvas.DrawPaint(m_Paint);
        m_Paint.Shader = null;
    }

    static bool IsOne(float scale) => MathF.Abs(scale - 1) < .0005f;

    SKColorFilter Tinting(SKColor tint)
    {
        if (m_Tinting != null && m_Tint == tint) return m_Tinting;
        m_Tint = tint;
        var (alpha, rest) = (tint.Alpha / 255f, 1 - tint.Alpha / 255f);
        return m_Tinting = SKColorFilter.CreateColorMatrix( // a new kind of filter would hold up the first frame that uses it
        [
            rest, 0, 0, 0, tint.Red / 255f * alpha,
            0, rest, 0, 0, tint.Green / 255f * alpha,
            0, 0, rest, 0, tint.Blue / 255f * alpha,
            0, 0, 0, 1, 0,
        ]);
    }
}
