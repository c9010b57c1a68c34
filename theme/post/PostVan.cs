using SkiaSharp;

namespace Marrowick;

/// <summary>Yellow van that the owl drives. It stands on the foot of its box. Its wheels are drawn apart, so that they can turn.</summary>
public sealed record PostVan : Look
{
    /// <summary>Natural size, size of a wheel, and how far the middle of each wheel is from that of the van and from its foot.</summary>
    public const float Wide = 460, Wheel = 100, Beside = 122, Axle = 46;

    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / Wide, () =>
    {
        canvas.Fill(Shapes.Oval(0, -4, 224, 16), Palette.Ink, .35f, blur: 8);
        var body = Shapes.Path($"M-210 -52V-226Q-210 -262 -174 -262H44Q84 -262 108 -232L150 -168H184Q216 -164 216 -130V-52Z");
        canvas.Rimmed(body, Fill.Down("#FFEE8C", "#FFC42E", "#F59A12"), Palette.Cocoa, 13);
        canvas.Within(body, () =>
        {
            canvas.Fill(Shapes.Box(-220, -104, 460, 26), "#2B63C8");
            canvas.Fill(Shapes.Box(-220, -78, 460, 40), Palette.Ink, .14f);
            canvas.Fill(Shapes.Path($"M-220 -270H120V-240Q-40 -216 -220 -236Z"), SKColors.White, .35f);
        });
        var glass = Shapes.Path($"M14 -222H52Q70 -222 82 -206L116 -158H14Z");
        canvas.Rimmed(glass, Fill.Down("#D6F6FF", "#7FCDEB"), Palette.Cocoa, 9);
        canvas.Within(Shapes.Path($"M14 -300H130V-158H14Z"), () => canvas.Picture("owl", 58, -150, 112));
        canvas.Line(Shapes.Path($"M2 -228V-56M126 -60V-150"), Palette.Cocoa, 5, .35f);
        canvas.Fill(Shapes.Circle(-104, -162, 62), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(-104, -162, 56), Fill.Down("#FFFFFF", "#FFEFC4"));
        canvas.Picture("postal-horn", -104, -160, 84);
        canvas.Fill(Shapes.Round(192, -128, 26, 30, 10), Palette.Cocoa);
        canvas.Fill(Shapes.Round(196, -124, 22, 22, 8), "#FFF6C9");
        foreach (var (x, y, size) in ((float, float, float)[])[(-150, -290, 74), (-70, -286, 64)]) canvas.Picture("package", x, y, size);
        canvas.Line(Shapes.Path($"M-190 -262H-30"), Palette.Cocoa, 10);
    });
}
