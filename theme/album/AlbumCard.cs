/*
 * Draws one card of the sticker album in layers from back to front, where each layer covers the
 * edges of those before it. A card that isn't found takes a short way out through Pocket; a found
 * one gets its sheet, the picture field, the sticker, the dots and last the band for the name.
 * Golden changes the colours and puts Gilded in place of the album's view. Nearly all sizes are
 * shares of width or height, so the card scales with its box.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>
/// Card of the album: a sticker before the view of its album, or the empty pocket that waits for it. Name and stars stand
/// below the view and are nodes on it. Golden cards are the rarest.
/// </summary>
public sealed record AlbumCard(AlbumView.Place Where, string Picture, TopicHue Hue, bool Found, bool Golden) : Look
{
    /// <summary>Height at which the middle of the name and that of the stars lie, as shares of the card's height.</summary>
    public const float Name = .735f, Stars = .882f;

    /// <summary>Radius of the corners, as a share of the width.</summary>
    public const float Corner = .115f;

    /// <summary>
    /// Room for what is drawn beyond the box, such as the sheet's shadow.
    /// </summary>
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // The band starts at the seam and is tall high, so its middle lies at .66 + .15 / 2 = .735
        // of the height, which is Name. Change these together.
        float radius = w * Corner, inset = w * .045f, seam = h * .66f, tall = h * .15f;
        if (!Found)
        {
            Pocket(canvas, w, h, radius, seam, tall);
            return;
        }
        CardSheet.Shadow(canvas, w, h);
        CardSheet.Draw(canvas, w, h, Golden ? "#7A3403" : "#8A5A34",
            Golden ? Fill.Down("#FFF9C9", "#FFCB3D", "#FFE37A", "#F59A12") : Fill.Down("#FFFFFF", "#FFF3DA"));
        // Reaches below the seam so that the band hides its lower corners. On a card of 200 by 300
        // it ends at 222.75, while the band covers 198 to 243.
        var field = Shapes.Round(inset, inset, w - 2 * inset, seam + tall * .35f, radius * .72f);
        canvas.Within(field, () =>
        {
            if (Golden) Gilded(canvas, inset, w - 2 * inset, seam + tall * .1f);
            else canvas.Look(new AlbumView(Where), inset, inset, w - 2 * inset, seam - inset + tall * .1f);
        });
        canvas.Line(field, Golden ? "#B86A06" : Hue.Band, w * .012f, .5f);
        canvas.Inner(field, Palette.Ink, w * .018f, w * .012f, .22f);
        canvas.Sticker(Picture, w / 2, inset + (seam - inset) * .47f, w * (Golden ? .66f : .6f), -4, .042f);
        // Two slanted streaks of light, drawn after the sticker so that they shine over it too.
        if (Golden) canvas.Within(field, () =>
            canvas.Fill(Shapes.Path($"M{w * .52f} 0H{w * .74f}L{w * .3f} {seam}H{w * .08f}ZM{w * .8f} 0H{w * .86f}L{w * .42f} {seam}H{w * .36f}Z"),
            SKColors.White, .17f));
        Dots(canvas, w, h, seam + tall);
        var band = Shapes.Loaf(inset * .45f, seam, w - inset * .9f, tall, tall * .34f, 1);
        canvas.Shadow(band, w * .012f, w * .012f, .3f);
        // The band's rim is a larger shape behind it: at a width of 200 it shows 2 at the top and
        // sides and 3.2 below. Marrowick.Hue is written out because the property Hue hides the
        // type.
        canvas.Fill(Shapes.Loaf(inset * .45f - w * .01f, seam - w * .01f, w - inset * .9f + w * .02f, tall + w * .026f, tall * .38f, 1),
            Golden ? Marrowick.Hue.Coral.Rim : Hue.Band);
        canvas.Fill(band, Golden ? Marrowick.Hue.Coral.Face : Hue.Face);
        canvas.Within(band, () =>
            canvas.Fill(Shapes.Path($"M0 {seam}H{w}V{seam + tall * .36f}Q{w / 2} {seam + tall * .54f} 0 {seam + tall * .36f}Z"), SKColors.White, .2f));
        canvas.Inner(band, SKColors.White, w * .011f, w * .006f, .6f);
        foreach (var x in (float[])[.085f, .915f])
        {
            var gem = Shapes.Path($"""
                M{w * x} {seam + tall * .3f}L{w * x + tall * .16f} {seam + tall * .5f}
                L{w * x} {seam + tall * .7f}L{w * x - tall * .16f} {seam + tall * .5f}Z
                """);
            canvas.Fill(gem, SKColors.White, .75f);
        }
    }

    /// <summary>Draws rows of dots, which look like fine print under the stars.</summary>
    void Dots(SKCanvas canvas, float w, float h, float top)
    {
        // Odd rows shift by .027, half a column step, so the dots interlock.
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 17; column++)
                canvas.Fill(Shapes.Circle(w * (.07f + column * .054f - row % 2 * .027f), top + (h - top) * (.16f + row * .22f), w * .007f),
                    Golden ? "#FFF6C9" : "#E8C48A", .55f);
    }

    /// <summary>
    /// Here w is the width between the insets, but foot is a height on the card, so the box is foot
    /// - inset tall.
    /// </summary>
    static void Gilded(SKCanvas canvas, float inset, float w, float foot)
    {
        canvas.Fill(Shapes.Box(inset, inset, w, foot - inset), Fill.Down("#FFF6B8", "#FFD24A", "#F28F1C"));
        canvas.Rays(inset + w / 2, foot * .5f, w * .9f, 18, .62f, "#FFFDE8");
        canvas.Fill(Shapes.Circle(inset + w / 2, foot * .5f, w * .46f), Fill.Out(("#FFFFFF", 0, .85f), ("#FFFBD8", .5f, .45f), ("#FFFBD8", 1, 0)));
        foreach (var (x, y, size) in ((float, float, float)[])[(.13f, .16f, .07f), (.88f, .22f, .09f), (.1f, .72f, .06f), (.9f, .76f, .05f),
            (.3f, .07f, .035f), (.74f, .08f, .03f)])
            canvas.Fill(Shapes.Spark(inset + w * x, foot * y, w * size), SKColors.White);
    }

    /// <summary>
    /// Shares seam and tall with the found card, so the blank strip lies where the name's band will
    /// be. Picture isn't drawn, but the golden colours do show that a golden card belongs here.
    /// </summary>
    void Pocket(SKCanvas canvas, float w, float h, float radius, float seam, float tall)
    {
        var pocket = Shapes.Round(0, 0, w, h, radius);
        var ink = Golden ? "#B8791A" : "#4D8FA3";
        canvas.Fill(pocket, Golden ? Fill.Down("#FFE9A6", "#F6CE70") : Fill.Down("#A9DCE0", "#8CC9D2"));
        canvas.Inner(pocket, Golden ? "#8A4A06" : "#17566E", w * .045f, w * .02f, .42f);
        canvas.Line(Shapes.Round(w * .045f, w * .045f, w * .91f, h - w * .09f, radius * .75f), SKColors.White, w * .013f, .75f,
            dashes: [w * .06f, w * .045f]);
        canvas.Fill(Shapes.Circle(w / 2, seam * .49f, w * .25f), ink, .28f);
        canvas.Fill(Shapes.Round(w * .09f, seam, w * .82f, tall, tall * .5f), ink, .5f);
    }
}
