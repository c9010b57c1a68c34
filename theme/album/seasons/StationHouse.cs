/*
 * Draws the station in units of 1/290 of its box width, with the origin at the middle of the lower
 * edge. Draw works from back to front: shadow, wall, windows, door, roofs, clock, and last the
 * platform, which hides the lower ends of wall and door at -6. Pane is called for the two windows
 * and adds their flowers.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Country station with its clock. Stands on the lower edge of its box.</summary>
public sealed record StationHouse : Look
{
    /// <summary>
    /// The shadow lies half below the box, 11 units deep, and its blur spreads further.
    /// </summary>
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 290, () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 140, 11), "#1F4F34", .35f, blur: 5);
        var wall = Shapes.Path($"M-108 -6V-126H-46L0 -196L46 -126H108V-6Z");
        canvas.Rimmed(wall, Fill.Down("#FFF9EC", "#FFE0B4"), Palette.Cocoa, 12);
        canvas.Within(wall, () => canvas.Fill(Shapes.Box(-120, -32, 240, 40), Fill.Down("#F0956A", "#C4603E")));
        Pane(canvas, -84);
        Pane(canvas, 46);
        var door = Shapes.Path($"M-23 -6V-66A23 23 0 0 1 23 -66V-6Z");
        canvas.Rimmed(door, Fill.Down("#4FB3D6", "#1A6F9C"), Palette.Cocoa, 9);
        canvas.Line(Shapes.Path($"M0 -88V-6"), Palette.Ink, 3, .3f);
        canvas.Both(0, () => canvas.Rimmed(Shapes.Path($"M40 -138H112L136 -104H28Z"), Fill.Down("#FF8A78", "#D9434F"), Palette.Cocoa, 12));
        canvas.Line(Shapes.Path($"M-62 -112L0 -204L62 -112"), Palette.Cocoa, 27);
        // The narrower red over the 27 wide dark line leaves an outline of 5.5 on either side.
        canvas.Line(Shapes.Path($"M-61 -113L0 -204L61 -113"), "#E9545A", 16);
        canvas.Line(Shapes.Path($"M-58 -121L-2 -206"), "#FFB3A6", 5);
        canvas.Fill(Shapes.Circle(0, -134, 27), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(0, -134, 20), "#FFFDF5");
        // The long hand points straight up and the short one about 119 degrees clockwise from it,
        // so the clock shows four.
        canvas.Line(Shapes.Path($"M0 -134V-147M0 -134L9 -129"), Palette.Cocoa, 5);
        canvas.Rimmed(Shapes.Round(-138, -10, 276, 14, 5), Fill.Down("#FFE9BE", "#D9A765"), Palette.Cocoa, 9);
    });

    /// <summary>
    /// Here x is the left edge of a pane 38 wide, so -84 and 46 give -84 to -46 and 46 to 84, the
    /// same distance from the door.
    /// </summary>
    static void Pane(SKCanvas canvas, float x)
    {
        var pane = Shapes.Round(x, -88, 38, 42, 6);
        canvas.Rimmed(pane, Fill.Down("#FFFBD0", "#FFCB5A"), Palette.Cocoa, 9);
        canvas.Line(Shapes.Path($"M{x + 19} -88V-46M{x} -68H{x + 38}"), Palette.Cocoa, 4);
        foreach (var dx in (float[])[4, 14, 24, 34]) canvas.Fill(Shapes.Circle(x + dx, -42, 7), dx is 4 or 24 ? "#FF7FB2" : "#6FC95A");
    }
}
