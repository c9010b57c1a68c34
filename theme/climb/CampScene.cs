using SkiaSharp;

namespace Marrowick;

/// <summary>Where all teams gather before the climb: a field of snow between tents and firs, the peaks behind it.</summary>
/// <param name="Field">Height where the snow begins.</param>
public sealed record CampScene(float Field) : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Look(new PeakScene(Field - 40, Field - 420), 0, 0, w, h);
        canvas.Fill(Shapes.Path($"M-20 {Field + 40}Q{w * .24f} {Field - 50} {w * .5f} {Field}T{w + 20} {Field + 10}V{h}H-20Z"),
            Fill.Down("#FFFFFF", "#DDF2FE", "#A4D2F3", "#5FA4E0"));
        foreach (var (y, alpha) in ((float, float)[])[(170, .5f), (420, .42f), (690, .36f), (930, .3f)])
            canvas.Line(Shapes.Path($"M-20 {Field + y}Q{w * .3f} {Field + y - 70} {w * .62f} {Field + y}T{w + 20} {Field + y - 30}"), "#7CBCEB", 9, alpha);
        foreach (var (x, y, tall) in ((float, float, float)[])[(948, 0, 150), (132, 10, 150), (1036, 34, 210), (46, 40, 200)])
            canvas.Stand(new Pine("#4FB496", "#227A7C", Snowy: true), x, Field + y, tall * .7f, tall);
        canvas.Look(new StripedTent(Hue.Coral), 176, Field - 142, 210, 170);
        canvas.Look(new StripedTent(Hue.Lagoon), 700, Field - 130, 190, 155);
    }
}
