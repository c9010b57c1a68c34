using SkiaSharp;

namespace Marrowick;

/// <summary>
/// Home of the things in one album: a small scene in soft colours, drawn 360 wide and as tall as its window asks, 232 on a cover and
/// 336 on a card. A sticker stands before its middle, so whatever is worth seeing keeps to the sides and the foot.
/// </summary>
public abstract record AlbumScene : Backdrop
{
    protected const float Wide = 360;

    public sealed override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, 0, w / Wide, () => Paint(canvas, h * Wide / w));

    protected abstract void Paint(SKCanvas canvas, float h);

    protected static void Back(SKCanvas canvas, float h, params Fill[] colours) =>
        canvas.Fill(Shapes.Box(0, 0, Wide, h), Fill.Down(colours));
}
