using SkiaSharp;

namespace Marrowick;

/// <summary>Piece of water with a bright shore, for the map. Natural size 480 x 200.</summary>
public sealed record Bay(string Shore, string Shallow, string Deep) : Look
{
    /// <summary>Picture on the water, such as a boat, a swan or a bridge.</summary>
    public Look? Afloat { get; init; }

    public override float Margin => 80;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .54f, MathF.Min(w / 480, h / 200), () =>
    {
        var bay = Shapes.Path($"M-240 0C-230 -96 -80 -104 20 -92C120 -88 236 -70 232 4C230 62 120 60 60 84C-20 108 -230 100 -240 0Z");
        canvas.Fat(bay, Palette.Toffee, 34);
        canvas.Rimmed(bay, Fill.Down(Shallow, Deep), Shore, 26);
        canvas.Inner(bay, SKColors.White, 7, 0, .5f);
        foreach (var (x, y) in ((float, float)[])[(-150, -40), (-40, 30), (90, -34), (130, 20), (-170, 40), (20, -62)])
            canvas.Line(Shapes.Path($"M{x} {y}q11 -7 22 0t22 0"), SKColors.White, 5, .7f);
        if (Afloat != null) canvas.Stand(Afloat, 0, 40, 190, 190);
    });
}
