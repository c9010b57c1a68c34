using SkiaSharp;

namespace Marrowick;

/// <summary>Shop window of a pack: coloured ground with light behind the goods, in a golden frame.</summary>
/// <param name="Light">Where the rays start, as a share of the width.</param>
public sealed record OfferPanel(Hue Hue, float Light = .5f) : Look
{
    public float Radius { get; init; } = 56;

    /// <summary>Height of the light, as a share of the box.</summary>
    public float Height { get; init; } = .46f;

    /// <summary>Height of the board on which the goods stand, 0 for none.</summary>
    public float Board { get; init; }

    public override float Margin => 60;
    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        const float thick = 12;
        Raised.Draw(canvas, w, h, Radius, Hue.Gold, face: Fill.Down("#FFF3A0", "#FFC23A"));
        var field = Shapes.Loaf(thick, thick, w - 2 * thick, h - 2 * thick, Radius - thick * .7f, 4);
        canvas.Rimmed(field, Fill.Down(Hue.Light, Hue.Mid, Hue.Lip), Hue.Rim, 4);
        canvas.Within(field, () =>
        {
            canvas.Rays(w * Light, h * Height, MathF.Max(w, h) * .75f, 18, .26f);
            canvas.Fill(Shapes.Circle(w * Light, h * Height, MathF.Min(w, h) * .62f),
                Fill.Out(("#FFF6CF", 0, .75f), ("#FFF0B0", .5f, .25f), ("#FFF0B0", 1, 0)));
            if (Board <= 0) return;
            canvas.Fill(Shapes.Box(0, h - Board, w, Board), Fill.Down("#E2A45C", "#9A5626"));
            canvas.Fill(Shapes.Box(0, h - Board, w, 9), "#FFDDA6", .8f);
            canvas.Fill(Shapes.Box(0, h - Board - 5, w, 5), Palette.Cocoa);
        });
        canvas.Inner(field, Hue.Rim, 10, 5, .4f);
    }
}
