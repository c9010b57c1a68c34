using SkiaSharp;

namespace Marrowick;

/// <summary>Striped cloth that widens from its ridge to a scalloped hem: the roof of the stall, and of all that is built like it.</summary>
static class StripedRoof
{
    /// <param name="ridge">Half the width of the ridge, and its height.</param>
    public static void Draw(SKCanvas canvas, int stripes, (float Half, float Y) ridge, (float Half, float Y) hem, Fill stripe,
        Fill rim, float line = 11)
    {
        var radius = hem.Half / stripes;
        float Top(int i) => ridge.Half * (2f * i / stripes - 1);
        float Foot(int i) => hem.Half * (2f * i / stripes - 1);
        SKPath Cloth(int i) => Shapes.Join(Shapes.Path($"M{Top(i)} {ridge.Y}H{Top(i + 1)}L{Foot(i + 1)} {hem.Y}H{Foot(i)}Z"), Scallop(i));
        SKPath Scallop(int i) => Shapes.Path(
            $"M{Foot(i)} {hem.Y}H{Foot(i + 1)}V{hem.Y + radius * .5f}A{radius} {radius} 0 0 1 {Foot(i)} {hem.Y + radius * .5f}Z");

        var all = Shapes.Join(Enumerable.Range(0, stripes).Select(Cloth));
        canvas.Shadow(all, hem.Half * .06f, hem.Half * .03f, .4f);
        canvas.Fat(all, rim, line);
        for (var i = 0; i < stripes; i++)
        {
            var pale = i % 2 == 1;
            canvas.Fill(Cloth(i), pale ? "#FFF6E2" : stripe);
            canvas.Fill(Scallop(i), pale ? stripe : "#B92A48", .3f);
        }
    }
}
