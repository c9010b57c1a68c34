using SkiaSharp;

namespace Marrowick;

/// <summary>A little piece of an event's world in a white frame: the body of its box on the result screens.</summary>
/// <param name="Hue">Colours of the frame and its shade.</param>
public sealed record ResultPlate(Hue Hue, Fill Ground) : Look
{
    /// <summary>Plate for the card streak: a flower bed.</summary>
    public static readonly ResultPlate Garden = new(new Hue("#FFFFFF", "#DDF2E4", "#8FC2AE", "#0B4A3E"),
        Fill.Down("#FFC2D2", "#FFE9C4", "#A6E57A", "#3FA95A"));

    public static readonly ResultPlate Evening = new(new Hue("#FFFFFF", "#E6DBFF", "#A58BD8", "#2B1259"),
        Fill.Down("#7A70EC", "#C98AEA", "#FFA9BC", "#FFD79A"));

    public override float Margin => 50;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var body = Shapes.Loaf(0, 0, w, h, 54, 6);
        var bed = Shapes.Loaf(16, 16, w - 32, h - 34, 42, 4);
        canvas.Shadow(body, 16, 12, .5f);
        canvas.Fill(Shapes.Loaf(-6, -6, w + 12, h + 20, 60, 6), Hue.Rim);
        canvas.Fill(Shapes.Loaf(0, 4, w, h + 5, 54, 6), Hue.Lip);
        canvas.Fill(body, Hue.Face);
        canvas.Rimmed(bed, Ground, Hue.Lip, 6);
        canvas.Within(bed, () => canvas.Rays(w / 2, h * .6f, w * .6f, 20, .4f));
        canvas.Inner(bed, Hue.Rim, 12, 5, .3f);
    }
}
