/*
 * Paints an open card in layers: shadow or lift, sheet, field, frame or step marks, then the
 * picture. Shade decides the colours and the layout; Under and Covered share the lavender ones. A
 * covered card returns early with a small picture near its top, while the others get a large one
 * with an oval shadow below it.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Open card with its picture, or blank where the picture moves by itself.</summary>
public sealed record CardFront(string? Picture, CardShade Shade = CardShade.Pickable, bool Ordered = false) : Look
{
    /// <summary>Colour of the frame on a playing card, or null for the market's own cards.</summary>
    public SKColor? Frame { get; init; }

    /// <summary>Scale of the picture, where 1 is the usual size.</summary>
    public Vector2 Scale { get; init; } = Vector2.One;

    public override float Margin => Shade == CardShade.PickedUp ? 64 : 24;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        if (Shade == CardShade.PickedUp) new CardLift().Draw(canvas, w, h);
        else if (Shade == CardShade.Pickable) CardSheet.Shadow(canvas, w, h, 10, .5f);
        else CardSheet.Shadow(canvas, w, h);

        var lavender = Shade is CardShade.Under or CardShade.Covered;
        var rim = lavender ? Fill.Down("#F3EEFF", "#D9D0F2") : Shade == CardShade.PickedUp ? Fill.Down("#FFF9C9", "#FFD24A")
            : Fill.Down("#FFFFFF", "#FFF3DA");
        var field = CardSheet.Draw(canvas, w, h, lavender ? "#4A3C80" : "#9A6230", rim);
        var ring = (Ordered, lavender) switch
        {
            (true, true) => "#7C68BE",
            (true, false) => "#1F9FB0",
            (false, true) => "#BDB0E2",
            (false, false) => "#F3C376",
        };
        if (Shade == CardShade.Covered)
        {
            // Placed by width alone, so the height of the card doesn't matter: with w = 200 the
            // picture stands at y = 37 with a size of 62.
            if (Ordered) CardSheet.Steps(canvas, w, .235f, ring);
            Show(w * .185f, w * .31f);
            return;
        }
        var face = lavender ? Fill.Down("#EFE9FF", "#D3C9F0") : Frame != null ? Fill.Down("#FFFFFF", "#F8F1E4") : Fill.Down("#FFFCF2", "#FFEFCB");
        // The ring is left out exactly when PlayingFrame is drawn next. Ordered wins over Frame,
        // so an ordered playing card has the ring and the steps instead of its frame.
        CardSheet.Field(canvas, field, w, face, Ordered || Frame == null ? ring : null);
        if (Frame is { } frame && !Ordered) CardSheet.PlayingFrame(canvas, w, h, frame, lavender ? .45f : 1);
        if (Ordered) CardSheet.Steps(canvas, w, .235f, ring);
        canvas.Fill(Shapes.Oval(w / 2, h * .76f, w * .3f, w * .05f), "#B97F3F", .28f, blur: 4);
        Show(h * .49f, w * .7f);

        // Without a picture the card is still complete, including the oval shadow on a full one,
        // ready for a picture that moves over it.
        void Show(float y, float size)
        {
            if (Picture == null) return;
            var picture = new Picture(Picture, Shadow: false) { Scale = Scale };
            canvas.Put(Shade == CardShade.Covered ? new CoveredPicture(picture) : picture, w / 2, y, size);
        }
    }
}
