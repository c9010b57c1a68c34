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

    /// <summary>Its highest hill reaches over the strip above.</summary>
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var country = Place.Country;
        var things = country.Things.OrderBy(thing => thing.Foot).ToList();
        for (var i = 0; i < c_Hills; i++)
        {
            float step = h / c_Hills, y = i * step;
            Hill(canvas, country, i, y, step, w, h);
            foreach (var thing in things.Where(thing => thing.Foot >= y && thing.Foot < y + step))
                canvas.Look(thing.Look, thing.X - thing.Wide / 2, thing.Foot - thing.Tall - thing.Lift, thing.Wide, thing.Tall);
        }
    }

    static void Hill(SKCanvas canvas, MapCountry country, int i, float y, float step, float w, float h)
    {
        var lift = i % 2 == 0 ? 70 : -70;
        var ridge = FormattableString.Invariant($"M-20 {y + lift * .3f}Q{w * .25f} {y - lift} {w / 2} {y}T{w + 20} {y - lift * .3f}");
        var hill = Shapes.Path($"{ridge}V{h + 80}H-20Z");
        canvas.Fill(hill, Fill.Between(y - 50, y + step * 1.5f, SKColor.Parse(i % 2 == 0 ? country.Far : country.Near), SKColor.Parse(country.Foot)));
        if (country.Marks is { } mark)
            canvas.Within(hill, () =>
            {
                for (var k = 0; k < 11; k++)
                {
                    float x = (k * 619 + i * 347) % 1080, size = 30 + (k * 7 + i * 3) % 5 * 4;
                    canvas.Put(mark, x, y + 30 + (k * 83 + i * 41) % 130, size);
                }
            });
        canvas.Line(Shapes.Path($"{ridge}"), country.Ridge, 8, .7f);
    }
}
