/*
 * Paints an orchard from far to near: DrawSky the gradient, DrawLand the peaks, two hills with a
 * row of trees on each, the front meadow with two great trees, fence and path, and DrawThings the
 * rabbit. Each hill is laid after the row behind it, so it can cover the feet of those trees. The
 * petals in Falling serve twice, as DrawLand also strews them on the ground.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Orchard in blossom on a spring morning.</summary>
public sealed record BlossomPlace : Scenery
{
    public override MapCountry Country { get; } = new("#D9F7A8", "#C4F094", "#86CF74", "#FAFFDC")
    {
        Marks = new Petal("#FFB3D2"), Trees = [new Tree("#FFE3EE", "#F58FBC")],
        Houses = [new Cottage("#FFF3DC", "#D9568A"), new Cottage("#FFE3EC", "#B05AA8"), new Cottage("#E3F3DC", "#D9568A")],
        Landmarks = [(BroadTree.Blossom, 180, 206), (BroadTree.Blossom, 160, 183), (new Picture("rabbit", Shadow: false), 100, 100)],
    };

    /// <summary>
    /// DrawLand picks from this list with % 3, so it needs at least three entries.
    /// </summary>
    public override IReadOnlyList<Look> Falling { get; } = [new Petal("#FFB3D2"), new Petal("#FFFFFF"), new Petal("#FF9CC4")];

    public override IReadOnlyList<(float X, float Y, float Scale)> Clouds { get; } = [(230, 250, .85f), (880, 330, 1), (560, 120, .6f)];

    public override string Shade => "#3F7A3A";

    public override float Rays => .26f;

    protected override void DrawSky(SKCanvas canvas) =>
        Land.Sky(canvas, SunY, "#FFF9E8", ("#7DB9F2", 0, 1), ("#BBD8FB", .18f, 1), ("#FFD3E4", .34f, 1), ("#FFEBD6", .47f, 1), ("#FFEBD6", 1, 1));

    protected override void DrawLand(SKCanvas canvas)
    {
        canvas.Look(new Peak("#D9C9F0", "#C0AEE4", "#F3DDEE"), 120, 600, 430, 300);
        canvas.Look(new Peak("#D9C9F0", "#C0AEE4", "#F3DDEE"), 560, 560, 480, 340);
        Land.Below(canvas, $"M-20 900Q200 800 430 880T860 840T1100 870", "#CFEBB0", "#9AD68A");
        Rows(canvas, 850, 16, 70);
        Land.Below(canvas, $"M-20 1000Q260 890 560 980T1100 950", "#BDEB8C", "#74C86A", "#F3FFCF");
        Rows(canvas, 985, 9, 128);
        Land.Below(canvas, $"M-20 1240Q540 1090 1100 1240", "#B4EC7A", "#4FB458", "#ECFFC2");
        // Both trees reach past the sides, from -250 to 390 and from 700 to 1360, so they frame
        // the open middle.
        canvas.Look(BroadTree.Blossom, -250, 470, 640, 731);
        canvas.Look(BroadTree.Blossom, 700, 430, 660, 754);
        Fence(canvas);
        Way.Lay(canvas, 3, 1.2f, null, ["#F9EBDC", "#F3DDCB", "#FDF3E6"], 1);
        Turf.Edge(canvas, "#3FA04C", "#7FD860");
        Turf.Grow(canvas, 5, 74, "#49A84E", "#8BE069", ["#FFFFFF", "#FFA6CB", "#FFD23A"]);
        // The lambda itself moves i on. The angle is worked out before the call and the petal
        // inside it, so both use the same i, as long as Turned runs the lambda exactly once.
        var i = 0;
        foreach (var (x, y, size) in Turf.Places(17, 110, 1250, free: false))
            canvas.Turned(i * 47, x, y, () => canvas.Look(Falling[i++ % 3], x - 9 * size, y - 9 * size, 18 * size, 18 * size));
    }

    protected override void DrawThings(SKCanvas canvas) => Land.Things(canvas, ("rabbit", 962, 1430, 130));

    /// <summary>Draws young trees side by side.</summary>
    static void Rows(SKCanvas canvas, float foot, int count, float tall)
    {
        for (var i = 0; i < count; i++)
        {
            // Each tree stands in the middle of an equal share of the width. The remainder moves
            // its foot down by 0 to 21, so the row looks uneven yet is the same at each drawing:
            // the first three get 0, 15 and 8.
            float x = (i + .5f) * Wide / count, y = foot + i * 37 % 22;
            canvas.Stand(new Tree(i % 4 == 3 ? "#FFFFFF" : "#FFD3E6", i % 2 == 0 ? "#F58FBC" : "#F7A6C4"), x, y, tall * .8f, tall);
        }
    }

    static void Fence(SKCanvas canvas) => canvas.Both(Wide / 2, () =>
    {
        canvas.Pole(Shapes.Path($"M300 1171Q430 1189 560 1225M300 1205Q430 1223 560 1259"), "#FFFFFF", 12, "#C98BA0", 17);
        for (var i = 0; i < 6; i++)
        {
            // The slats sink along with the rails: from the first to the last y grows by 40 + 15 =
            // 55, while the rails fall by 54.
            float x = 312 + i * 46, y = 1216 + i * i * 1.6f + i * 3;
            var slat = Shapes.Path($"M{x - 13} {y + 20}V{y - 70}L{x} {y - 88}L{x + 13} {y - 70}V{y + 20}Z");
            canvas.Rimmed(slat, Fill.Down("#FFFFFF", "#F9E6EC"), "#C98BA0", 6);
        }
    });
}
