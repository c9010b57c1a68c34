using SkiaSharp;

namespace Marrowick;

/// <summary>Tulips as tall as a tree, as a bee sees them. They stand on the lower edge of the box; natural size 300 x 460.</summary>
public sealed record TulipBunch(int First = 0) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 300, h / 460), () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 130, 15), Palette.Ink, .25f, blur: 7);
        (float X, float Lean, float Tall)[] stems = [(-34, -13, 380), (40, 10, 350), (-6, 2, 450), (-62, -24, 250), (66, 26, 230)];
        for (var i = 0; i < stems.Length; i++)
        {
            var (x, lean, tall) = stems[i];
            canvas.Turned(lean, x, 0, () =>
            {
                canvas.Pole(Shapes.Path($"M{x} 0V{-tall * .7f}"), "#5CC24A", 11, "#14562F", 22);
                canvas.At(x, -tall + 118, 1.9f, () => canvas.At(0, 60 - 2, 1, () => Tulip.Head(canvas, Tulip.Hues[(i + First) % Tulip.Hues.Length])));
            });
        }
        foreach (var (turn, far) in ((float, float)[])[(-40, 190), (38, 200), (-14, 240), (16, 220), (-66, 130), (64, 130)])
            canvas.Turned(turn, 0, 0, () =>
            {
                var leaf = Shapes.Path($"M-18 0Q-40 {-far * .5f} 0 {-far}Q40 {-far * .5f} 18 0Z");
                canvas.Rimmed(leaf, Fill.Down("#B6F07A", "#3FA94A"), "#14562F", 10);
                canvas.Line(Shapes.Path($"M0 {-far * .8f}V-10"), "#14562F", 4, .3f);
            });
    });
}
