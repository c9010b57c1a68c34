using SkiaSharp;

namespace Marrowick;

/// <summary>Sky, two hills and the meadow that the road of a stage runs through, 1080 wide.</summary>
/// <param name="Horizon">Height where the meadow begins.</param>
public sealed record RushScene(int Stage, float Horizon) : Backdrop
{
    /// <summary>Share of a tall window's height above 1920 by which the horizon lies lower.</summary>
    public float Sinks { get; init; }

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var world = RushWorld.Of(Stage);
        var (near, house, far) = world.Things;
        var horizon = Horizon + Sinks * (h - 1920);
        canvas.Fill(Shapes.Box(0, 0, w, horizon + 60), world.Sky);
        canvas.Rays(w / 2, horizon - 40, w * .9f, 18, .2f);
        canvas.At(0, horizon, 1, () =>
        {
            Land.Clouds(canvas, (160, -246, .9f), (940, -196, 1.06f));
            Land.Below(canvas, $"M-20 -70Q200 -210 460 -90T860 -130T1100 -80", world.Far.Top, world.Far.Foot, foot: h);
            Stand(canvas, far, (330, -84, 78), (386, -82, 62), (940, -104, 116));
            Land.Below(canvas, $"M-20 -20Q300 -130 620 -20T1100 -60", world.Near.Top, world.Near.Foot, world.Ridge, h);
            Stand(canvas, near, (40, 6, 210), (1020, 4, 220), (880, -6, 140));
            Stand(canvas, house, (190, 0, 130));
            Land.Below(canvas, $"M-20 0Q540 -36 1100 0", world.Grass.Top, world.Grass.Foot, world.Ridge, h);
        });
    }

    /// <summary>Draws a thing at several places, by the middle of its foot.</summary>
    static void Stand(SKCanvas canvas, Look thing, params (float X, float Foot, float Size)[] places)
    {
        foreach (var (x, foot, size) in places) canvas.Stand(thing, x, foot, size, size);
    }
}
