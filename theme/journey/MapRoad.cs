using SkiaSharp;

namespace Marrowick;

/// <summary>The road across the map; what has been walked is golden.</summary>
/// <param name="Line">Middle of the road, in the notation of SVG paths, upwards.</param>
/// <param name="Done">How much of it has been walked, 0 to 1.</param>
public sealed record MapRoad(string Line, float Done) : Look
{
    const float c_Wide = 62;

    public override float Margin => 80;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        using var all = SKPath.ParseSvgPathData(Line);
        canvas.At(0, 10, 1, () => canvas.Line(all, Palette.Ink, c_Wide + 18, .22f, blur: 5));
        canvas.Pole(all, "#FFF3D6", c_Wide + 6, "#9A6230", c_Wide + 18);
        canvas.Line(all, "#F3D29A", c_Wide - 6);
        using var measure = new SKPathMeasure(all);
        using var walked = new SKPathBuilder();
        if (Done > 0 && measure.GetSegment(0, measure.Length * Done, walked, true))
        {
            var path = walked.Detach();
            canvas.Pole(path, "#FFC42E", c_Wide - 16, "#D96F06", c_Wide - 6);
        }
        canvas.Line(all, SKColors.White, 9, .8f, dashes: [2, 34]);
    }
}
