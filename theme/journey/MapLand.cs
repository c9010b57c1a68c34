using SkiaSharp;

namespace Marrowick;

/// <summary>
/// The country around a place, seen from the road: hill behind hill, and what stands on them. One strip for each place; they
/// follow each other upwards, each laid over the foot of the next.
/// </summary>
public sealed record MapLand(Scenery Place) : Look
{
    public const float Tall = 1180;

    const int c_Hills = 7;

    /// <summary>Leaves room for the highest hill, which reaches over the strip above.</summary>
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var country = Place.Country;
        var things = country.Things();
        for (var i = 0; i < c_Hills; i++)
        {
            float step = h / c_Hills, y = i * step;
            Hill(canvas, country, i, y, step, w, h);
            foreach (var thing in things.Where(thing => thing.Foot >= y && thing.Foot < y + step))
                canvas.Stand(thing.Look, thing.X, thing.Foot, thing.Wide, thing.Tall);
        }
    }

    static void Hill(SKCanvas canvas, MapCountry country, int i, float y, float step, float w, float h)
    {
        var lift = i % 2 == 0 ? 70 : -70;
        var ridge = FormattableString.Invariant($"M-20 {y + lift * .3f}Q{w * .25f} {y - lift} {w / 2} {y}T{w + 20} {y - lift * .3f}");
        var hill = Shapes.Path($"{ridge}V{h + 80}H-20Z");
        canvas.Fill(hill, Fill.Between(y - 50, y + step * 1.5f, i % 2 == 0 ? country.Far : country.Near, country.Foot));
        canvas.Within(hill, () =>
        {
            for (var k = 0; k < 11; k++)
                canvas.Put(country.Marks, (k * 619 + i * 347) % 1080, y + 30 + (k * 83 + i * 41) % 130, 30 + (k * 7 + i * 3) % 5 * 4);
        });
        canvas.Line(Shapes.Path($"{ridge}"), country.Ridge, 8, .7f);
    }
}
