using SkiaSharp;

namespace Marrowick;

static class Wood
{
    public static void Plank(SKCanvas canvas, float x, float y, float w, float h, float radius, string top = "#D8924E", string bottom = "#A9602B")
    {
        var plank = Shapes.Round(x, y, w, h, radius);
        canvas.Fill(Shapes.Round(x - 5, y - 5, w + 10, h + 10, radius + 5), Palette.Cocoa);
        canvas.Fill(plank, Fill.Down(top, bottom));
        canvas.Inner(plank, "#FFDDA6", 4, 3, .7f);
    }
}
