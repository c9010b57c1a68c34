using SkiaSharp;

namespace Marrowick;

/// <summary>Piece of the lantern's ice: lilac, with amber light in its lower edge.</summary>
public sealed record NightShard(int Shape) : Look
{
    static readonly string[] s_Shapes =
        ["M.1 .3L.6 .05L.95 .55L.4 .95Z", "M.2 .1L.9 .3L.5 .95Z", "M.05 .5L.5 .1L.95 .4L.8 .85L.3 .8Z", "M.1 .1L.55 .2L.95 .1L.8 .6L.5 .9L.15 .65Z"];

    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, 0, w, () =>
    {
        var shard = SKPath.ParseSvgPathData(s_Shapes[Shape % s_Shapes.Length]);
        canvas.Line(shard, "#4F45B0", .13f, .6f);
        canvas.Fill(shard, Fill.Down("#FBF9FF", "#B4BEFF", "#FFC46A"));
        canvas.Line(shard, SKColors.White, .06f);
    });
}
