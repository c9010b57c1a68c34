using SkiaSharp;

namespace Marrowick;

/// <summary>The market stall standing still, for pictures of places; its foot is the foot of the box. Snow may lie on its roof.</summary>
public sealed record StallPicture(bool Snowy) : Look
{
    public const float Wide = 740, Tall = 830;

    /// <summary>Colour of its shadow.</summary>
    public string Shade { get; init; } = "#1F5A2E";

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / Wide, () =>
    {
        canvas.Stand(new StallBack { Shade = Shade }, 0, 0, Wide, Tall);
        canvas.Picture("fox", 0, -250, 204);
        foreach (var (picture, x, y, size) in MarketStall.Goods) canvas.Picture(picture, x, y, size);
        canvas.Stand(new StallFront(), 0, 0, Wide, Tall);
        foreach (var x in (float[])[-205, 205]) canvas.Look(new Lantern(), x - 46.5f, -541, 93, 93);
        if (Snowy) canvas.Stand(new StallSnow(), 0, 0, Wide, Tall);
    });
}
