using SkiaSharp;

namespace Marrowick;

/// <summary>Wicker basket. What lies in it is drawn between its <see cref="Back"/> and its front.</summary>
public sealed record Basket(Hue Cloth, bool Back) : Look
{
    const string c_Rim = "#5B2E12", c_Pale = "#F6CB84", c_Mid = "#D9953F";

    public override float Margin => 40;

    /// <summary>Natural size 300 x 260; the opening lies 96 below the top.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / 300, h / 260), () =>
    {
        if (Back) Behind(canvas);
        else Front(canvas);
    });

    static void Behind(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Oval(0, 124, 130, 14), Palette.Ink, .38f, blur: 8);
        var bow = Shapes.Path($"M-118 -28C-118 -150 118 -150 118 -28");
        canvas.Pole(bow, c_Mid, 22, c_Rim, 34);
        canvas.Line(bow, c_Pale, 20, dashes: [9, 20]);
        var hollow = Shapes.Oval(0, -28, 134, 26);
        canvas.Rimmed(hollow, "#6E3B16", c_Rim, 12);
    }

    void Front(SKCanvas canvas)
    {
        var body = Shapes.Path($"M-134 -28Q0 26 134 -28L110 98Q104 122 78 122H-78Q-104 122 -110 98Z");
        canvas.Rimmed(body, "#8A4E18", c_Rim, 13);
        canvas.Within(body, () =>
        {
            const float step = 22, tall = 25;
            var row = 0;
            for (var y = -30f; y < 130; y += tall, row++)
            {
                var lean = row % 2 == 0 ? 32 : -32;
                for (var x = -154f; x < 160; x += step)
                {
                    var middle = y + tall / 2 + 26 * (1 - x * x / 24000);
                    canvas.Turned(lean, x, middle, () => canvas.Fill(Shapes.Round(x - 9.5f, middle - 17, 19, 34, 9),
                        Fill.Down("#FFE2A8", "#EBAE55", "#B06A26")));
                }
            }
            canvas.Fill(Shapes.Box(-150, -60, 300, 190), Fill.Down(("#5B2E12", 0, .1f), ("#5B2E12", .5f, 0), ("#5B2E12", 1, .35f)));
        });
        var cloth = Shapes.Path($"M-142 -34Q0 26 142 -34L134 6L106 30L86 14L56 48L30 24L0 54L-30 24L-56 48L-86 14L-106 30L-134 6Z");
        canvas.Shadow(cloth, 8, 5, .4f);
        canvas.Rimmed(cloth, Fill.Down("#FFFFFF", "#FFF0DC"), Cloth.Rim, 11);
        canvas.Within(cloth, () =>
        {
            for (var x = -150; x < 150; x += 36) canvas.Fill(Shapes.Box(x, -60, 18, 130), Cloth.Mid, .62f);
            for (var y = -42; y < 60; y += 36)
                canvas.Fill(Shapes.Path($"M-150 {y}Q0 {y + 56} 150 {y}V{y + 18}Q0 {y + 74} -150 {y + 18}Z"), Cloth.Mid, .62f);
        });
        canvas.Line(Shapes.Path($"M-138 -30Q0 30 138 -30"), SKColors.White, 6, .75f);
    }
}
