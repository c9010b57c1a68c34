using SkiaSharp;

namespace Marrowick;

/// <summary>
/// What surrounds the stall at one of the places of the journey. Drawn for a home screen of 1080 x 1920; any other box shows it cut to
/// its own shape. Home draws sky and land separately, to move rays and clouds between them, and adds <see cref="Movers"/> and
/// <see cref="Falling"/> itself.
/// </summary>
public abstract record Scenery : Backdrop
{
    public const float Wide = World.Width, Tall = World.Height;

    /// <summary>Height at which the stall stands.</summary>
    public const float Ground = 1372;

    /// <summary>Height at which the rays are cut off.</summary>
    public const float Horizon = 900;

    /// <summary>Key of the text with the place's name.</summary>
    public string Name => GetType().Name;

    public enum Part { All, Sky, Land }

    public Part Shown { get; init; }

    /// <summary>True to leave out what stands beside the way. On a busy home, the wheel and the piggy bank stand there.</summary>
    public bool Clear { get; init; }

    /// <summary>Height of the middle of the rays.</summary>
    public virtual float SunY => 760;

    public virtual float Rays => .22f;

    /// <summary>Places and sizes of the clouds, which drift on home.</summary>
    public virtual IReadOnlyList<(float X, float Y, float Scale)> Clouds => [];

    /// <summary>Colour of the stall's shadow.</summary>
    public virtual string Shade => "#1F5A2E";

    public virtual bool Snowy => false;

    /// <summary>Pieces that move on home. All of them stand in front of the land and behind the stall.</summary>
    public virtual IReadOnlyList<Mover> Movers => [];

    /// <summary>What falls in front of everything, such as snow, petals or leaves.</summary>
    public virtual IReadOnlyList<Look> Falling => [];

    /// <summary>The country around this place on the journey's map.</summary>
    public abstract MapCountry Country { get; }

    public sealed override void Draw(SKCanvas canvas, float w, float h)
    {
        var scale = MathF.Max(w / Wide, h / Tall);
        canvas.Within(Shapes.Box(0, 0, w, h), () => canvas.At(w / 2 - Wide / 2 * scale, h / 2 - Tall / 2 * scale, scale, () =>
        {
            if (Shown != Part.Land) DrawSky(canvas);
            if (Shown == Part.All) canvas.Within(Shapes.Box(0, 0, Wide, Horizon), () => canvas.Rays(Wide / 2, SunY, 1100, 18, Rays));
            if (Shown == Part.All) Land.Clouds(canvas, [.. Clouds]);
            if (Shown != Part.Sky) DrawLand(canvas);
            if (Shown == Part.All)
                foreach (var mover in Movers) Draw(canvas, mover);
            if (Shown != Part.Sky && !Clear) DrawThings(canvas);
            if (Shown == Part.All && Falling.Count > 0) DrawFalling(canvas);
        }));
    }

    static void Draw(SKCanvas canvas, Mover mover)
    {
        var (look, x, y, wide, tall, _, turn) = mover;
        canvas.Turned(turn, x + wide / 2, y + tall / 2, () => canvas.Look(look, x, y, wide, tall));
        FerrisRing.Hang(canvas, mover.Riders, x + wide / 2, y + tall / 2, wide / 2, turn);
    }

    protected abstract void DrawSky(SKCanvas canvas);

    protected abstract void DrawLand(SKCanvas canvas);

    /// <summary>Draws the things that stand beside the way.</summary>
    protected virtual void DrawThings(SKCanvas canvas) { }

    void DrawFalling(SKCanvas canvas)
    {
        var chance = new Xorshift(3);
        for (var i = 0; i < 64; i++)
        {
            float x = chance.Float(0, Wide), y = chance.Float(60, 1700), size = chance.Float(12, 28);
            canvas.Turned(i * 67 % 360, x, y, () => canvas.Put(Falling[i % Falling.Count], x, y, size));
        }
    }
}
