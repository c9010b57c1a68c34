/*
 * Scales by width alone and turns the height into local units, so a taller box gives a taller wall
 * with more rows of windows, not a stretched house. The dome is painted before the wall, which
 * covers its foot, and windows and door follow on top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Whitewashed house of the southern islands, with a flat roof or a blue dome; its foot is the foot of the box.</summary>
public sealed record IslandHouse(bool Domed = false, bool Lit = false) : Look
{
    /// <summary>Colour of door, shutters and dome.</summary>
    static readonly Hue s_Paint = new("#7FC6FF", "#2F7FE0", "#1E4FA8", "#143472");

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 100, () =>
    {
        // A 200 x 300 box gives tall 150: the wall then starts at -144 with a flat roof, or at
        // -108 to leave room for the dome.
        float tall = h / w * 100, top = Domed ? -tall + 42 : -tall + 6;
        if (Domed)
        {
            var dome = Shapes.Path($"M-33 {top + 2}Q-34 {top - 36} 0 {top - 38}Q34 {top - 36} 33 {top + 2}Z");
            canvas.Fill(dome, Fill.Down(s_Paint.Light, s_Paint.Mid, s_Paint.Lip));
            canvas.Line(Shapes.Path($"M-22 {top - 8}Q-20 {top - 26} -6 {top - 32}"), SKColors.White, 5, .65f);
            canvas.Line(Shapes.Path($"M0 {top - 38}V{top - 46}"), "#FFD25A", 3);
            canvas.Fill(Shapes.Circle(0, top - 48, 4), "#FFE07A");
            canvas.Fill(Shapes.Round(-37, top - 3, 74, 9, 3), "#FFFFFF");
        }
        // top is negative, so -top is the height that brings the wall down to the ground.
        var wall = Shapes.Round(-44, top, 88, -top, 7);
        canvas.Fill(wall, Fill.Down("#FFFFFF", "#FFF0E6", "#F6CFC6"));
        canvas.Within(wall, () =>
        {
            // The shade reaches past the wall's side at 44, and the clip trims it.
            canvas.Fill(Shapes.Box(18, top, 40, tall), "#8A6FC0", .26f);
            canvas.Fill(Shapes.Box(-50, top, 100, 5), SKColors.White);
        });
        // Rows stop above -36 to leave room for the door: a top of -144 gives rows at -118, -84
        // and -50. A top of -62 or lower down gives none.
        for (var y = top + 26; y < -36; y += 34)
            foreach (var x in (float[])[-24, 4]) Window(canvas, x, y);
        var door = Shapes.Path($"M-11 0V-18Q0 -32 11 -18V0Z");
        // The white frame goes first, 4 wider on each side, so the door leaves it showing.
        canvas.Fill(Shapes.Path($"M-15 0V-20Q0 -38 15 -20V0Z"), "#FFFFFF");
        canvas.Fill(door, s_Paint.Face);
    });

    void Window(SKCanvas canvas, float x, float y)
    {
        // The glow precedes the frame and pane, so it shines around them.
        if (Lit) canvas.Glow(x, y, 19, "#FFD25A", .6f);
        canvas.Fill(Shapes.Round(x - 10, y - 9, 20, 19, 3), s_Paint.Mid);
        canvas.Fill(Shapes.Round(x - 5.5f, y - 8, 11, 17, 2), Lit ? Fill.Down("#FFF6B0", "#FFB84A") : Fill.Down("#D9F3FF", "#8CC4F0"));
    }
}
