using SkiaSharp;

namespace Marrowick;

/// <summary>Title card of a topic, without its letters. The name stands on the band, the count in the capsule.</summary>
public sealed record CardTitle(string? Picture, TopicHue Hue, bool Covered = false, bool Ordered = false) : Look
{
    /// <summary>True for a white rim instead of the golden one.</summary>
    public bool Plain { get; init; }

    public static readonly TextLook Count = new(30, SKColors.White);

    /// <summary>Look of the count while it changes.</summary>
    public static readonly TextLook Counting = Count with { Fill = SKColor.Parse("#FFD959") };

    /// <summary>Creates the label for the topic's name. A long name takes two lines.</summary>
    public static Label NameLabel() =>
        new(new TextLook(41, SKColors.White) { ShortJapanese = 1.25f }, "", 170, 62) { Wrap = true, LineSpacing = .95f, Position = new Vector2(0, 87) };

    public static Label CountLabel() => new(Count, "", 92, 38) { Position = new Vector2(0, -92) };

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float inset = w * .055f, band = w * .315f;
        CardSheet.Shadow(canvas, w, h);
        var field = CardSheet.Draw(canvas, w, h, "#8A4403", Plain ? Fill.Down("#FFFFFF", "#E9E4F4") : Fill.Down("#FFF6C9", "#FFC94A"));
        canvas.Fill(field, Hue.Face);
        canvas.Inner(field, SKColors.White, 5, 2.5f, .5f);
        canvas.Within(field, () =>
        {
            canvas.Fill(Shapes.Rays(w / 2, h * .56f, w, 12), SKColors.White, .13f);
            canvas.Fill(Shapes.Box(0, 0, w, band + inset), Hue.Band, .92f);
        });
        if (Covered) return;
        if (Ordered) CardSheet.Steps(canvas, w, .51f, "#FFFFFF");
        canvas.Fill(Shapes.Circle(w / 2, h * .55f, w * .295f), SKColors.White, .93f);
        if (Picture != null) canvas.Picture(Picture, w / 2, h * .55f, w * .43f);
        float pw = w * .5f, ph = w * .19f, x = w / 2 - pw / 2, y = h - inset - ph - w * .035f;
        canvas.Fill(Shapes.Round(x - 3, y - 3, pw + 6, ph + 6, ph / 2 + 3), "#FFF6C9");
        canvas.Fill(Shapes.Round(x, y, pw, ph, ph / 2), Hue.Band);
    }
}
