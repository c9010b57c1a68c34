using SkiaSharp;

namespace Marrowick;

/// <summary>The month's place with something tall at either side and a light behind the chest between them.</summary>
/// <param name="Ground">Height where the ground begins.</param>
/// <param name="Sides">Upper edge of what stands at the sides.</param>
/// <param name="Size">Width of what stands at the sides.</param>
public sealed record PassStage(PassMonth Month, float Ground, float Light, float Sides, float Size, bool Evening = false) : Look
{
    /// <summary>Returns the stage for the offer, whose sheet covers the ground.</summary>
    public static PassStage AtNoon(PassMonth month) => new(month, 760, 520, 200, 410);

    /// <summary>Returns the stage on which a chest is opened.</summary>
    public static PassStage AtSunset(PassMonth month) => new(month, 1130, 1130, 590, 440, Evening: true);

    public override float Margin => 0;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Look(Month.Place(Ground, Evening), 0, 0, w, h);
        canvas.Put(new RaysLook(20, .5f, "#FFF6C9"), w / 2, Light, Evening ? 1900 : 1300);
        canvas.Look(Month.Left, -.32f * Size, Sides, Size, Size * 1.53f);
        canvas.Look(Month.Right, w - .65f * Size, Sides + 30, Size * .95f, Size * 1.46f);
    }
}
