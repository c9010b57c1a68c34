/*
 * Draws the tower in units of 1/250 of its box height, from the middle of the lower edge; the tank
 * is painted over the tops of the legs and the roof over the top of the tank.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Where the engines drink. Stands on the lower edge of its box.</summary>
public sealed record WaterTower : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 250, () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 70, 9), "#1F4F34", .35f, blur: 5);
        var legs = Shapes.Path($"M-34 -112L-48 -4M34 -112L48 -4M-42 -50L38 -94M42 -50L-38 -94");
        canvas.Pole(legs, "#C9824A", 7, Palette.Cocoa, 17);
        var tank = Shapes.Path($"M-58 -188H58L52 -108Q0 -98 -52 -108Z");
        canvas.Rimmed(tank, Fill.Down("#6FD3DC", "#1F8FB0"), Palette.Cocoa, 12);
        // Boards and hoops are drawn larger than the tank and clipped, so they follow its
        // narrowing sides.
        canvas.Within(tank, () =>
        {
            foreach (var x in (float[])[-34, -12, 12, 34]) canvas.Line(Shapes.Path($"M{x} -190V-96"), Palette.Ink, 3.5f, .2f);
            canvas.Fill(Shapes.Box(-60, -170, 120, 7), "#FFF6E2", .8f);
            canvas.Fill(Shapes.Box(-60, -124, 120, 7), "#FFF6E2", .8f);
        });
        var roof = Shapes.Path($"M-70 -184L0 -240L70 -184Q0 -172 -70 -184Z");
        canvas.Rimmed(roof, Fill.Down("#FF9A85", "#D9434F"), Palette.Cocoa, 12);
        canvas.Line(Shapes.Path($"M-46 -194L-6 -226"), SKColors.White, 6, .5f);
        canvas.Line(Shapes.Path($"M54 -118H76Q88 -118 88 -104V-86"), Palette.Cocoa, 16);
        // The yellow stops two units before the dark line under it, which leaves a rim at the
        // mouth of the spout.
        canvas.Line(Shapes.Path($"M54 -118H76Q88 -118 88 -104V-88"), "#FFC42E", 7);
    });
}
