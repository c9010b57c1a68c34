/*
 * Paints one of two cards: a missing sticker is a dashed gap with a flat silhouette and returns
 * early; a found one is a full card with rays behind its picture.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Card of the album: found, or still a shadow of itself. Name, stars and marks are nodes on it.</summary>
public sealed record StickerCard(string Picture, bool Found) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        if (!Found)
        {
            var gap = Shapes.Round(0, 0, w, h, 38);
            canvas.Fill(gap, "#EED09A");
            canvas.Inner(gap, Palette.Toffee, 12, 6, .45f);
            canvas.Line(Shapes.Round(10, 10, w - 20, h - 20, 30), "#C79A5C", 4, dashes: [18, 14]);
            // The colour rows ignore the picture and give one fixed brown; only alpha survives,
            // times 1.6, so .5 becomes .8 and soft edges grow firmer.
            using var shade = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, .76f, 0, 0, 0, 0, .58f, 0, 0, 0, 0, .35f, 0, 0, 0, 1.6f, 0]) };
            // The filter works on the layer when Restore merges it, so the gap and dashes keep
            // their colours.
            canvas.SaveLayer(shade);
            canvas.Picture(Picture, w / 2, h * .41f, w * .65f);
            canvas.Restore();
            return;
        }
        CardSheet.Shadow(canvas, w, h);
        var field = CardSheet.Draw(canvas, w, h, "#9A6230", Fill.Down("#FFFFFF", "#FFF3DA"));
        CardSheet.Field(canvas, field, w, Fill.Down("#FFFCF2", "#FFEFCB"), "#F3C376");
        var view = Shapes.Round(24, 24, w - 48, h * .585f, 26);
        canvas.Fill(view, Fill.Down("#BFF3F0", "#58C4DA"));
        canvas.Within(view, () => canvas.Rays(w / 2, h * .38f, 200, 12, .5f));
        canvas.Picture(Picture, w / 2, h * .358f, w * .59f, shadow: true);
    }
}
