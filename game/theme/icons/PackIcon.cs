/*
 * Draws the picture of a card pack: a foil bag with a star on a disc, or a single card with a star
 * for the two wild kinds. Draw chooses the colours by the reward type, sets up a space of 100
 * units around the middle and hands over to Bag or Wild. Both paint shadow, rim and face before
 * the details, and borrow StarIcon for the sign on top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Foil bag of album cards, one for each worth; the two wild ones are cards with a star.</summary>
public sealed record PackIcon(RewardType Pack) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // The last case serves the plain wild card and also every reward type without a case of
        // its own, which then comes out as a blue bag.
        var (light, mid, dark, rim) = Pack switch
        {
            RewardType.Collection_Pack_Bronze => ("#FFC79A", "#D9783A", "#9A4518", "#5B2410"),
            RewardType.Collection_Pack_Silver => ("#FFFFFF", "#B9C6E4", "#7685AE", "#39446B"),
            RewardType.Collection_Pack_Gold => ("#FFF08A", "#FFB21C", "#D96F06", "#7A3403"),
            RewardType.Collection_Pack_Black => ("#7A6E92", "#3C3156", "#1E1633", "#0E0A1C"),
            RewardType.Collection_Pack_Royal => ("#F0A6FF", "#A63BE0", "#6A1AA0", "#3A0A60"),
            RewardType.Collection_Pack_WildCardGold => ("#FFF6C9", "#FFC94A", "#D96F06", "#7A3403"),
            _ => ("#7BEBF0", "#26B4D2", "#0C7299", "#0A3E63"),
        };
        canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
        {
            if (Pack is RewardType.Collection_Pack_WildCard or RewardType.Collection_Pack_WildCardGold) Wild(canvas, light, mid, rim);
            else Bag(canvas, light, mid, dark, rim);
        });
    }

    static void Bag(SKCanvas canvas, string light, string mid, string dark, string rim)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(-34, -42);
        // Sixteen steps of 4.25 cover the 68 units from -34 to 34. Odd steps go out to -47 and
        // even ones back to -42, which makes the torn teeth; as 16 is even, the edge ends level at
        // the corner.
        for (var i = 1; i <= 16; i++) outline.LineTo(-34 + i * 4.25f, i % 2 == 1 ? -47 : -42);
        // The control point at 30 draws the side in a little: halfway down it lies at 32 instead
        // of 34.
        outline.QuadTo(30, 0, 34, 42);
        for (var i = 1; i <= 16; i++) outline.LineTo(34 - i * 4.25f, i % 2 == 1 ? 47 : 42);
        outline.QuadTo(-30, 0, -34, -42);
        outline.Close();
        var bag = outline.Detach();
        canvas.Shadow(bag, 4, 3, .4f);
        canvas.Fat(bag, rim, 8);
        canvas.Fill(bag, Fill.Down(light, mid, dark));
        // Gloss and seams run out to 40 on both sides, beyond the bag, so they must be clipped to
        // it.
        canvas.Within(bag, () =>
        {
            canvas.Fill(Shapes.Path($"M-40 10L20 -60H36L-40 34Z"), SKColors.White, .35f);
            canvas.Line(Shapes.Path($"M-40 -35H40M-40 35H40"), rim, 2.5f, .45f);
        });
        canvas.Fill(Shapes.Circle(0, 2, 23), rim);
        canvas.Fill(Shapes.Circle(0, 2, 20), Fill.Down(light, mid));
        canvas.Look(new StarIcon(), -14, -13, 28, 28);
    }

    static void Wild(SKCanvas canvas, string light, string mid, string rim)
    {
        var card = Shapes.Round(-34, -44, 68, 88, 10);
        canvas.Shadow(card, 4, 3, .4f);
        canvas.Fat(card, rim, 7);
        canvas.Fill(card, Fill.Down(light, mid));
        canvas.Fill(Shapes.Round(-28, -38, 56, 76, 6), Fill.Down("#FF7FB2", "#9B5CF0", "#35C9D6"));
        canvas.Within(Shapes.Round(-28, -38, 56, 76, 6), () => canvas.Rays(0, 0, 60, 12, .6f));
        canvas.Look(new StarIcon(), -23, -24, 46, 46);
    }
}
