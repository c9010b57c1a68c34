using SkiaSharp;

namespace Marrowick;

/// <summary>Signs of the months. The token and the garland of the season pass are made of them.</summary>
public enum SeasonSign { Snowflake, Heart, Clover, Blossom, Tulip, Star, Sun, Shell, Apple, Pumpkin, Leaf, Bell }

static class SeasonSigns
{
    /// <summary>Returns the outline, about 100 wide around the origin, with middle and size of the coin that has room in it.</summary>
    public static (SKPath Shape, float Middle, float Coin) Outline(this SeasonSign sign) => sign switch
    {
        SeasonSign.Snowflake => (Flake(), 0, 50),
        SeasonSign.Heart => (Shapes.Path($"M0 46Q-52 10 -50 -18Q-48 -46 -24 -46Q-8 -46 0 -30Q8 -46 24 -46Q48 -46 50 -18Q52 10 0 46Z"), -5, 52),
        SeasonSign.Clover => (Round(4, 45,
            Shapes.Path($"M0 4Q-27 -16 -27 -38Q-25 -56 -11 -56Q-2 -55 0 -46Q2 -55 11 -56Q25 -56 27 -38Q27 -16 0 4Z")), 0, 44),
        SeasonSign.Blossom => (Shapes.Join(Shapes.Petals(0, 0, 5, 27, 22), Shapes.Circle(0, 0, 27)), 0, 54),
        SeasonSign.Tulip => (Shapes.Path(
            $"M0 46Q-46 44 -42 -2Q-44 -32 -36 -48Q-20 -40 -13 -24Q-9 -42 0 -52Q9 -42 13 -24Q20 -40 36 -48Q44 -32 42 -2Q46 44 0 46Z"), 8, 52),
        SeasonSign.Star => (Shapes.Around(10, i => i % 2 == 0 ? 54 : 35), 0, 50),
        SeasonSign.Sun => (Shapes.Around(24, i => i % 2 == 0 ? 50 : 38), 0, 60),
        SeasonSign.Shell => (Shapes.Path(
            $"M-14 46L-18 36Q-52 18 -50 -8Q-48 -24 -34 -28Q-30 -44 -14 -42Q0 -54 14 -42Q30 -44 34 -28Q48 -24 50 -8Q52 18 18 36L14 46Z"), -4, 52),
        SeasonSign.Apple => (Shapes.Path(
            $"M0 -24Q-12 -34 -27 -32Q-52 -26 -48 6Q-42 42 -15 47Q-6 48 0 44Q6 48 15 47Q42 42 48 6Q52 -26 27 -32Q12 -34 0 -24Z"), 8, 54),
        SeasonSign.Pumpkin => (Shapes.Join(Shapes.Oval(-26, 6, 26, 37), Shapes.Oval(26, 6, 26, 37), Shapes.Oval(0, 6, 26, 41)), 7, 54),
        SeasonSign.Leaf => (Shapes.Path($"""
            M0 40L-8 34L-32 42L-28 26L-54 6L-42 0L-48 -24L-29 -19L-25 -29L-13 -14L-18 -43L-9 -38
            L0 -58L9 -38L18 -43L13 -14L25 -29L29 -19L48 -24L42 0L54 6L28 26L32 42L8 34Z
            """), 4, 46),
        _ => (Shapes.Join(Shapes.Path($"M0 -48Q33 -46 35 -8Q37 14 51 28Q54 38 43 38H-43Q-54 38 -51 28Q-37 14 -35 -8Q-33 -46 0 -48Z"),
            Shapes.Circle(0, -48, 10), Shapes.Circle(0, 42, 12)), 0, 50),
    };

    /// <summary>Returns the stalk that the sign hangs on or grows from, or null if it has none.</summary>
    public static SKPath? Stalk(this SeasonSign sign) => sign switch
    {
        SeasonSign.Apple => Shapes.Path($"M0 -24Q0 -40 8 -50M4 -38Q22 -54 34 -42Q20 -32 6 -38"),
        SeasonSign.Pumpkin => Shapes.Path($"M0 -34Q0 -46 12 -52"),
        SeasonSign.Clover => Shapes.Path($"M0 10Q4 44 16 56"),
        SeasonSign.Leaf => Shapes.Path($"M0 20Q0 48 6 58"),
        _ => null,
    };

    static SKPath Flake() => Round(6, 0, Shapes.Round(-6.5f, -54, 13, 54, 6).Op(Shapes.Path($"M0 -22L-20 -40L-12 -48L0 -37L12 -48L20 -40Z"),
        SKPathOp.Union)).Op(Shapes.Circle(0, 0, 26), SKPathOp.Union);

    /// <summary>Returns an outline of several equal parts around the origin.</summary>
    static SKPath Round(int count, float turn, SKPath part)
    {
        var all = new SKPath();
        for (var i = 0; i < count; i++)
        {
            using var turned = new SKPathBuilder();
            turned.AddPath(part, SKMatrix.CreateRotationDegrees(i * 360f / count + turn));
            all = all.Op(turned.Detach(), SKPathOp.Union);
        }
        return all;
    }
}
