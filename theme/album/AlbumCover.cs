/*
 * Draws a closed album as stacked layers of a book, then a framed window with a scene and a
 * sticker on top. The public Draw scales the canvas so that the private one can work at a fixed
 * width of 324, with a height that keeps the shape of the box. Full swaps the topic's colours for
 * gold in the book and the window's rim. For a right-hand binding the book is mirrored, but the
 * window is only moved.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Cover of an album: a thick book with its picture, and room for name and progress. A full one is bound in gold.</summary>
public sealed record AlbumCover(AlbumView.Place Where, string Picture, TopicHue Hue, bool Full) : Look
{
    public override float Margin => 60;

    /// <summary>True if the book is bound at the right, as in Arabic.</summary>
    public bool OpensRight { get; init; } = World.Current.Get<Language>().RightToLeft;

    const float c_Wide = 324;

    /// <summary>
    /// A box of 648 by 800 gives a scale of 2 and an inner height of 400.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, 0, w / c_Wide, () => Draw(canvas, h * c_Wide / w));

    void Draw(SKCanvas canvas, float h)
    {
        const float w = c_Wide;
        canvas.Save();
        if (OpensRight) canvas.Scale(-1, 1, w / 2, 0);
        const float radius = 30, pages = 12;
        var cover = Shapes.Loaf(0, 0, w, h - pages, radius, 2);
        canvas.Shadow(Shapes.Round(0, 0, w, h + 2, radius), 12, 9, .42f);
        canvas.Fill(Shapes.Loaf(-5, -5, w + 10, h + 10, radius + 5, 2), Full ? Marrowick.Hue.Gold.Rim : Hue.Band);
        canvas.Fill(Shapes.Round(0, 20, w, h - 20, radius), Full ? Marrowick.Hue.Gold.Lip : Hue.Mid);
        canvas.Fill(Shapes.Round(12, h - pages - 24, w - 18, 31, 22), "#FFF8E8");
        canvas.Line(Shapes.Path($"M30 {h - 4}H{w - 26}M30 {h + 1}H{w - 30}"), "#D9A765", 1.6f, .9f);
        canvas.Fill(Shapes.Loaf(0, 2, w, h - pages, radius, 2), Full ? Marrowick.Hue.Gold.Lip : Hue.Band, .75f);
        canvas.Fill(cover, Full ? Fill.Down("#FFF3A0", "#FFC233", "#F59A12") : Hue.Face);
        canvas.Inner(cover, SKColors.White, 5, 2.5f, .7f);
        canvas.Within(cover, () =>
        {
            canvas.Fill(Shapes.Box(0, 0, 18, h), Full ? Marrowick.Hue.Gold.Lip : Hue.Band, .22f);
            canvas.Fill(Shapes.Box(18, 0, 4, h), SKColors.White, .35f);
        });
        // Ends the mirroring before the scene and the sticker, which would otherwise come out
        // reversed. The window starts at 18 instead of 34, so its wider margin stays at the spine.
        canvas.Restore();
        float x = OpensRight ? 18 : 34, y = 18, wide = w - 52, tall = h * .545f;
        var window = Shapes.Round(x, y, wide, tall, 22);
        canvas.Line(window, Full ? Marrowick.Hue.Gold.Rim : Hue.Band, 9, .55f);
        canvas.Line(window, "#FFF8E8", 6);
        canvas.Within(window, () => canvas.Look(new AlbumView(Where), x, y, wide, tall));
        canvas.Inner(window, Palette.Ink, 6, 4, .3f);
        canvas.Sticker(Picture, x + wide / 2, y + tall * .5f, tall * .86f, -5);
    }
}
