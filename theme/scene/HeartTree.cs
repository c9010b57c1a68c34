/*
 * Stands a heart-shaped crown on a trunk in a pot, painting the trunk first so that crown and pot
 * hide its ends. Shade and leaves are clipped to the heart, while the roses and the highlight lie
 * on top of it unclipped.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Rose tree cut to a heart. Stands on the lower edge of its box; natural size 400 x 560.</summary>
public sealed record HeartTree : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 400, h / 560), () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 110, 16), "#A61F69", .35f, blur: 7);
        // The trunk runs from -80 to -260, ending inside the pot, whose rim starts at -112, and
        // inside the crown, whose tip is at -168.
        canvas.Pole(Shapes.Path($"M0 -80V-260"), "#B97A48", 25, Palette.Cocoa, 38);
        var crown = Shapes.Path($"M0 -168Q-196 -280 -190 -414Q-184 -536 -86 -536Q-26 -536 0 -474Q26 -536 86 -536Q184 -536 190 -414Q196 -280 0 -168Z");
        canvas.Rimmed(crown, Fill.Down("#FF9CC8", "#F0508F", "#C22C6C"), "#560C3C", 14);
        canvas.Within(crown, () =>
        {
            canvas.Fill(Shapes.Path($"M30 -180Q180 -290 160 -420Q150 -500 90 -520L230 -560V-160Z"), "#7A1450", .18f, blur: 12);
            for (var i = 0; i < 60; i++)
            {
                // Remainders scatter the leaves the same way each time: i = 1 gives (-93, -489), i
                // = 4 gives (-182, -306). x stays within -190 to 189 and y within -550 to -161.
                float x = i * 97 % 380 - 190, y = -550 + i * 61 % 390;
                canvas.Fill(Shapes.Oval(x, y, 11, 6), i % 2 == 0 ? "#FFC4DE" : "#A61F69", .4f);
            }
        });
        // The x value also picks the rose's state below, so moving the roses at 74 or -92 sideways
        // means changing that test as well.
        foreach (var (x, y, size) in ((float, float, float)[])[(-118, -446, 78), (-34, -392, 70), (74, -450, 82), (128, -366, 64),
            (-92, -330, 66), (36, -300, 72), (0, -226, 54)])
            canvas.Put(new Rose(x is 74 or -92 ? Rose.State.Here : Rose.State.Open), x, y, size);
        canvas.Line(Shapes.Path($"M-154 -440Q-142 -500 -94 -508"), SKColors.White, 13, .55f);
        var pot = Shapes.Path($"M-64 -96H64L48 -6Q0 8 -48 -6Z");
        canvas.Rimmed(pot, Fill.Down("#FFFFFF", "#FFE0EA", "#F2A9C4"), "#6A2616", 12);
        canvas.Rimmed(Shapes.Round(-74, -112, 148, 26, 9), Fill.Down("#FFFFFF", "#FFD3E2"), "#6A2616", 12);
    });
}
