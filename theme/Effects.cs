using SkiaSharp;

namespace Marrowick;

/// <summary>Emitters of the game: <c>Effects.Burst.PlayOn(button)</c>.</summary>
public static class Effects
{
    static readonly string[] s_Party = ["#FF6F61", "#FFC42E", "#6FDC35", "#35C9D6", "#B88BFF", "#FF9CCB", "#FFFFFF"];

    /// <summary>Flour that flies up where a card lands.</summary>
    public static readonly ParticleLook Puff = new()
    {
        Shapes = [new Speck(Speck.Kind.Cloud, "#FFF6E2")], Burst = 10, Life = (.3f, .5f), Size = (26, 54), Speed = (120, 340),
        Drag = .96f, Grow = 1.5f,
        Area = new Vector2(150, 190), FadeOut = .8f, PopIn = 0,
    };

    /// <summary>Stones and snow that break off a falling rock.</summary>
    public static readonly ParticleLook Crumbs = new()
    {
        Shapes = [new Speck(Speck.Kind.Paper, "#6E8CDC"), new Speck(Speck.Kind.Dot, "#A9C2F6"), new Speck(Speck.Kind.Paper, "#4560B4"),
            new Speck(Speck.Kind.Dot, "#FFFFFF")],
        Burst = 34, Life = (.7f, 1.2f), Size = (26, 66), Speed = (180, 760), Direction = (25, 155), Gravity = 1500, Spin = (-300, 300),
        Area = new Vector2(760, 160), PopIn = 0, FadeOut = .3f,
    };

    /// <summary>Sparks of gold from one point.</summary>
    public static readonly ParticleLook Burst = new()
    {
        Shapes = [new Speck(Speck.Kind.Spark, "#FFF6C9"), new Speck(Speck.Kind.Dot, "#FFD25A"), new Speck(Speck.Kind.Spark, "#FFE36B")],
        Burst = 22, Life = (.45f, .8f), Size = (16, 46), Speed = (260, 760), Drag = .93f, Gravity = 260, Spin = (-180, 180), Grow = .4f, PopIn = 0,
    };

    /// <summary>Quiet glints on something precious, for as long as it plays.</summary>
    public static readonly ParticleLook Sparkle = new()
    {
        Shapes = [new Speck(Speck.Kind.Spark, "#FFFDF0")], Rate = 5, Duration = 0, Life = (.7f, 1.2f), Size = (18, 42), Speed = (0, 18),
        Area = new Vector2(180, 180),
        PopIn = .4f, FadeOut = .5f, Spin = (-40, 40),
    };

    /// <summary>Confetti that is shot up from a corner or a popper.</summary>
    public static readonly ParticleLook Confetti = new()
    {
        Shapes = Party(), Burst = 70, Life = (1.8f, 3.2f), Size = (18, 40), Speed = (700, 1900), Direction = (60, 120), Drag = .8f,
        Gravity = 900, Spin = (-240, 240), Flutter = 1.6f, FadeOut = .2f, PopIn = 0,
    };

    /// <summary>Confetti that falls over the whole screen. Place it at the upper edge.</summary>
    public static readonly ParticleLook ConfettiRain = new()
    {
        Shapes = Party(), Rate = 26, Duration = 4, Life = (3.5f, 5), Size = (18, 40), Speed = (120, 260), Direction = (250, 290),
        Drag = .25f, Gravity = 160, Spin = (-160, 160), Flutter = 1.1f,
        Area = new Vector2(1080, 60), FadeOut = .15f, PopIn = 0,
    };

    /// <summary>Smoke out of a chimney, for as long as it plays.</summary>
    public static readonly ParticleLook Smoke = new()
    {
        Shapes = [new Speck(Speck.Kind.Cloud, SKColors.White.WithAlpha(150))], Rate = 1.5f, Duration = 0, Life = (2.4f, 3.4f), Size = (18, 28),
        Speed = (26, 44), Direction = (65, 95), Grow = 2.6f, FadeOut = .8f,
    };

    /// <summary>Snow, petals or leaves that fall slowly over a whole scene. Play it at the upper edge.</summary>
    public static ParticleLook FallingFrom(IReadOnlyList<Look> shapes) => new()
    {
        Shapes = shapes, Rate = 7, Duration = 0, Life = (9, 12), Size = (14, 30), Speed = (130, 200), Direction = (250, 285),
        Spin = (-60, 60), Area = new Vector2(1200, 0), FadeOut = .15f,
    };

    static Look[] Party() =>
        [.. from colour in s_Party from kind in (Speck.Kind[])[Speck.Kind.Paper, Speck.Kind.Dot,
            Speck.Kind.Streamer] select new Speck(kind, SKColor.Parse(colour))];
}
