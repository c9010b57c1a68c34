/*
 * Paints the train in a space 800 units wide with its origin in the lower left corner, so heights
 * are negative and the width alone sets the scale. Draw lays the coupling rod first, then the
 * carriages, then the engine, and hands Car and Engine the left edge x that their offsets count
 * from. Both build the bodies before they call Wheel, because later shapes cover earlier ones.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Small steam train with three carriages and passengers, going right. Its wheels stand on the lower edge of its box.</summary>
public sealed record SteamTrain : Look
{
    /// <summary>
    /// Car reads two guests by index, one for each pane, so a shorter list would throw.
    /// </summary>
    static readonly (string Light, string Dark, string[] Guests)[] s_Cars =
        [("#FFD54A", "#F08C1C", ["koala", "frog"]), ("#6FDDE6", "#1A8FB8", ["panda", "rabbit-face"]),
            ("#FF9A85", "#DC3F4C", ["bear", "penguin"])];

    public override float Margin => 24;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, h, w / 800, () =>
    {
        // The rod lies behind the bodies and shows in the gaps: the carriages start at 8, 198 and
        // 388 and are 170 wide, which leaves 20 between them.
        canvas.Line(Shapes.Path($"M20 -34H640"), Palette.Cocoa, 12);
        for (var i = 0; i < s_Cars.Length; i++) Car(canvas, 8 + i * 190, s_Cars[i]);
        // The guard reaches x + 204, so 596 puts the nose of the engine at 800, the right edge of
        // the box.
        Engine(canvas, 596);
    });

    static void Car(SKCanvas canvas, float x, (string Light, string Dark, string[] Guests) car)
    {
        var body = Shapes.Round(x, -122, 170, 92, 14);
        canvas.Rimmed(body, Fill.Down(car.Light, car.Dark), Palette.Cocoa, 12);
        canvas.Fill(Shapes.Box(x, -58, 170, 6), "#FFF6E2", .85f);
        for (var i = 0; i < 2; i++)
        {
            var pane = Shapes.Round(x + 18 + i * 74, -108, 60, 44, 9);
            canvas.Rimmed(pane, Fill.Down("#FFFBE0", "#FFE08A"), Palette.Cocoa, 7);
            // The picture is centred across the pane (18 + 30 = 48) but sits 6 below its middle;
            // the pane clips what sticks out.
            canvas.Within(pane, () => canvas.Picture(car.Guests[i], x + 48 + i * 74, -80, 48));
        }
        var roof = Shapes.Path($"M{x - 10} -120Q{x - 6} -142 {x + 24} -142H{x + 146}Q{x + 176} -142 {x + 180} -120Z");
        canvas.Rimmed(roof, Fill.Down("#FFFDF5", "#F0D3A6"), Palette.Cocoa, 11);
        foreach (var wheel in (float[])[38, 132]) Wheel(canvas, x + wheel, 21);
    }

    static void Engine(SKCanvas canvas, float x)
    {
        var boiler = Shapes.Path($"M{x + 60} -102H{x + 156}Q{x + 178} -102 {x + 178} -74V-36H{x + 60}Z");
        canvas.Rimmed(boiler, Fill.Down("#8FE05A", "#2F9A48"), Palette.Cocoa, 12);
        foreach (var band in (float[])[88, 132]) canvas.Fill(Shapes.Box(x + band, -102, 8, 66), "#FFC42E");
        canvas.Line(Shapes.Path($"M{x + 70} -92H{x + 150}"), SKColors.White, 6, .5f);
        var funnel = Shapes.Path($"M{x + 134} -102L{x + 126} -152H{x + 162}L{x + 154} -102Z");
        canvas.Rimmed(funnel, Fill.Down("#6A5A8C", "#3F3468"), Palette.Cocoa, 11);
        // Two lines make a rimmed brim: the dark one spans -161 to -143 and the light one -157 to
        // -149, which leaves a rim of 4 above and 6 below.
        canvas.Line(Shapes.Path($"M{x + 124} -152H{x + 164}"), Palette.Cocoa, 18);
        canvas.Line(Shapes.Path($"M{x + 125} -153H{x + 163}"), "#FFC42E", 8);
        var dome = Shapes.Path($"M{x + 96} -102Q{x + 96} -124 {x + 110} -124T{x + 124} -102Z");
        canvas.Rimmed(dome, "#FFC42E", Palette.Cocoa, 10);
        // The cab comes after the boiler to cover its rear end: the boiler starts at x + 60, the
        // cab ends at x + 68.
        var cab = Shapes.Round(x - 2, -136, 70, 106, 8);
        canvas.Rimmed(cab, Fill.Down("#FF9A85", "#DC3F4C"), Palette.Cocoa, 12);
        var pane = Shapes.Round(x + 11, -120, 44, 44, 8);
        canvas.Rimmed(pane, Fill.Down("#FFFBE0", "#FFE08A"), Palette.Cocoa, 7);
        canvas.Within(pane, () => canvas.Picture("fox", x + 33, -92, 48));
        canvas.Line(Shapes.Path($"M{x - 12} -140H{x + 78}"), Palette.Cocoa, 20);
        canvas.Line(Shapes.Path($"M{x - 11} -141H{x + 77}"), "#FFF6E2", 9);
        var guard = Shapes.Path($"M{x + 172} -40H{x + 186}L{x + 204} -4H{x + 166}Z");
        canvas.Rimmed(guard, "#FFC42E", Palette.Cocoa, 10);
        canvas.Fill(Shapes.Circle(x + 182, -72, 13), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(x + 182, -72, 8), "#FFFBD0");
        Wheel(canvas, x + 30, 29);
        Wheel(canvas, x + 96, 22);
        Wheel(canvas, x + 148, 22);
        canvas.Line(Shapes.Path($"M{x + 30} -20H{x + 148}"), "#E3ECF5", 7);
    }

    static void Wheel(SKCanvas canvas, float x, float size)
    {
        // The centre lies at -size, so a circle of that size touches the ground line at 0 whether
        // it is 21, 22 or 29; the dark tyre goes 3 beyond it.
        canvas.Fill(Shapes.Circle(x, -size, size + 3), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(x, -size, size - 5), "#FF7F6A");
        canvas.Line(Shapes.Path($"M{x - size + 6} {-size}H{x + size - 6}M{x} {-size * 2 + 6}V-6"), Palette.Cocoa, 4);
        canvas.Fill(Shapes.Circle(x, -size, size * .3f), "#FFF6E2");
    }
}
