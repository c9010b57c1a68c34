using SkiaSharp;

namespace Marrowick;

/// <summary>
/// The place of an album season: the view above the albums, and the ground on which they lie. Things that can move are <see cref="Parts"/>
/// of their own. Every season has a little house, which is also shown on its badge.
/// </summary>
public abstract record SeasonScene : Backdrop
{
    /// <summary>Height where the ground begins.</summary>
    public float Horizon { get; init; } = 390;

    /// <summary>True for the same place in the dark, so that fireworks show.</summary>
    public bool Night { get; init; }

    /// <summary>Things that stand before the scenery, from the back to the front.</summary>
    public abstract IReadOnlyList<Part> Parts { get; }

    /// <summary>What falls from the sky, such as snow or leaves.</summary>
    public virtual IReadOnlyList<Look> Falling => [];

    /// <summary>Draws the view in the badge, a circle of radius 33 around the origin.</summary>
    public abstract void DrawBadge(SKCanvas canvas);

    /// <summary>Draws sky and land down to the horizon, which lies at height 0.</summary>
    protected abstract void Far(SKCanvas canvas, float w);

    /// <summary>Draws everything below the horizon.</summary>
    protected abstract void Ground(SKCanvas canvas, float w, float h);

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.At(0, Horizon, 1, () =>
        {
            Far(canvas, w);
            Ground(canvas, w, h - Horizon);
        });
        if (Night) Darken(canvas, w, h);
    }

    protected virtual void Darken(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#0A0F45", 0, .9f), ("#14246B", .55f, .74f), ("#1B1450", 1, .82f)));
        Land.Stars(canvas, 90, Horizon);
    }

    /// <summary>Draws a sky over a horizon at height 0. The last colour lies close to the horizon.</summary>
    protected void Sky(SKCanvas canvas, float w, params Fill[] colours) =>
        canvas.Fill(Shapes.Box(0, -Horizon, w, Horizon + 60), Fill.Down(colours));

    /// <summary>A thing before the scenery. Its box is measured from the left edge and the horizon.</summary>
    /// <param name="Turn">Rotation in degrees, clockwise.</param>
    /// <param name="Moves">Starts the motion of the thing, from where it stands.</param>
    public sealed record Part(Look Look, float X, float Y, float Wide, float Tall, float Turn = 0, Action<Image>? Moves = null);
}
