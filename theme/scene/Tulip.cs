using SkiaSharp;

namespace Marrowick;

/// <summary>One flower of a field. Stands on the lower edge of its box, twice as high as wide.</summary>
public sealed record Tulip(Hue Hue) : Look
{
    /// <summary>Colours of tulips, in the order of the fields.</summary>
    public static readonly Hue[] Hues =
    [
        new("#FF9A85", "#F23E4A", "#B9233F", "#7A1230"), new("#FFF08A", "#FFC01F", "#E8860E", "#A35208"),
            new("#FFC4E0", "#F45BA4", "#C22C7C", "#7A1450"),
        new("#FFFFFF", "#FFE3D6", "#F2A98F", "#B0604A"), new("#D3B0FF", "#8F5BE8", "#5B2FB4", "#33166E"),
            new("#FFC98A", "#FF7F2E", "#D2500C", "#8A2F06")];

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 100, () =>
    {
        canvas.Line(Shapes.Path($"M0 0Q-2 -30 0 -56"), "#2E9A48", 7);
        canvas.Fill(Shapes.Path($"M0 0Q-26 -14 -23 -54Q-6 -36 0 0ZM0 0Q24 -8 25 -42Q8 -30 0 0Z"), "#4DBB4C");
        Head(canvas, Hue);
    });

    /// <summary>Draws only the blossom, for a stem that ends 56 above the origin.</summary>
    public static void Head(SKCanvas canvas, Hue hue)
    {
        var cup = Shapes.Path($"M0 -50Q-25 -50 -23 -74Q-23 -90 -17 -98Q-8 -92 -6 -84Q-4 -96 0 -102Q4 -96 6 -84Q8 -92 17 -98Q23 -90 23 -74Q25 -50 0 -50Z");
        canvas.Rimmed(cup, Fill.Down(hue.Light, hue.Mid, hue.Lip), hue.Rim, 5);
        canvas.Line(Shapes.Path($"M-6 -84Q-12 -66 -4 -54M6 -84Q12 -66 4 -54"), hue.Rim, 2.5f, .45f);
        canvas.Line(Shapes.Path($"M-16 -86Q-18 -74 -15 -64"), SKColors.White, 4, .6f);
    }
}
