/*
 * Paints the vault from back to front: wall, stones, warm light, floor, and last a heap of stars
 * in each lower corner. The floor line is fixed at 1340, so the box has to be higher than that.
 * Wealth only sets the scale of the heaps, which grow from the corners. Heap is written for the
 * left side and mirrors its positions for the right.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Inside of the star vault: a dark wall of stone and a floor heaped with stars at both sides.</summary>
/// <param name="Wealth">How high the stars lie, 0 to 5.</param>
public sealed record VaultRoom(int Wealth = 2) : Backdrop
{
    const float c_Floor = 1340;

    static readonly (float X, float Y, float Size, float Turn)[] s_Heap =
    [
        (34, -128, 150, -14), (150, -106, 120, 18), (238, -50, 130, -8), (90, -40, 140, 30), (-6, -30, 160, 20), (322, 24, 120, 14),
        (180, 18, 150, -22), (70, 50, 160, 6), (-10, 90, 160, -10),
        (266, 84, 130, 20), (400, 92, 110, -12), (150, 110, 150, 12), (340, 150, 130, 4), (60, 150, 150, -18),
            (230, 160, 130, -6), (470, 152, 100, 16)];

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#3A1568", 0, 1), ("#7A3AA8", .3f, 1), ("#56278E", .62f, 1), ("#2A1258", 1, 1)));
        // Rows are 104 apart and odd ones start half a stone further left, as in a bonded wall.
        // The last row reaches 1347, and the floor painted later covers its end.
        for (var row = 0; row * 104 < c_Floor; row++)
            for (var x = row % 2 == 1 ? -110f : 0f; x < w; x += 220)
            {
                var stone = Shapes.Round(x + 5, row * 104 + 5, 210, 94, 20);
                // Picks every third stone of a row, as a step of 220 leaves 1 when divided by 3.
                // In row 1 the sums are -103, 117 and 337, so the second stone is light.
                var isLight = (row * 7 + (int)x) % 3 == 0;
                canvas.Fill(stone, isLight ? SKColors.White : Palette.Ink, isLight ? .05f : .1f);
                canvas.Line(Shapes.Path($"M{x + 26} {row * 104 + 8}H{x + 192}"), SKColors.White, 3, .09f);
            }
        canvas.Fill(Shapes.Oval(w / 2, 250, w * .75f, 460),
            Fill.Out(("#FFD27A", 0, 1), ("#FF8A5A", .4f, .75f), ("#E0508A", .75f, .3f), ("#C0408A", 1, 0)));
        canvas.Fill(Shapes.Box(0, c_Floor, w, h - c_Floor), Fill.Down("#B0649E", "#6A2F8C", "#2E1258"));
        canvas.Fill(Shapes.Box(0, c_Floor - 12, w, 16), "#150A40", .65f);
        canvas.Fill(Shapes.Box(0, c_Floor + 4, w, 6), "#FFC99A", .7f);
        for (var i = -6; i <= 6; i++) canvas.Line(Shapes.Path($"M{w / 2 + i * 110} {c_Floor + 8}L{w / 2 + i * 300} {h}"), "#1C0F5C", 5, .28f);
        foreach (var y in (float[])[90, 230, 440]) canvas.Line(Shapes.Path($"M0 {c_Floor + y}H{w}"), "#1C0F5C", 5, .28f);
        // Wealth 0 gives a scale of .7, 2 gives 1.1 and 5 gives 1.7. The value is not limited
        // here.
        canvas.At(0, h, .7f + .2f * Wealth, () => Heap(canvas, 1));
        canvas.At(w, h, .7f + .2f * Wealth, () => Heap(canvas, -1));
    }

    static void Heap(SKCanvas canvas, int side)
    {
        canvas.Fill(Shapes.Oval(side * 150, -60, 420, 300), Fill.Out(("#FFD25A", 0, .55f), ("#FFB01A", .5f, .2f), ("#FFB01A", 1, 0)));
        var mound = Shapes.Path($"""
            M{side * -40} -330Q{side * 140} -320 {side * 240} -190T{side * 520} 30H{side * -40}Z
            """);
        canvas.Rimmed(mound, Fill.Down("#FFC233", "#C8650A"), "#A85506", 14);
        // Later stars cover earlier ones, so the order of s_Heap, roughly from top to bottom,
        // matters. Places and turns are multiplied by side instead of flipping the canvas, which
        // leaves the stars' own drawing unmirrored.
        foreach (var (right, down, size, turn) in s_Heap)
        {
            float middle = right * side, y = down - 160;
            canvas.Turned(turn * side, middle, y, () => canvas.Put(new GemStar(), middle, y, size));
        }
    }
}
