using SkiaSharp;

namespace Marrowick;

/// <summary>Particle effects that only the board needs.</summary>
static class BoardEffects
{
    static readonly SKColor s_Frost = SKColor.Parse("#E6FAFF");

    /// <summary>Glints all over the board as it appears.</summary>
    public static readonly ParticleLook Glitter = Effects.Sparkle with { Burst = 24, Rate = 0, Duration = .1f, Area = new Vector2(900, 1300) };

    /// <summary>Flour under the lower edge of a card that lands.</summary>
    public static readonly ParticleLook Dust =
        Effects.Puff with { Burst = 7, Size = (16, 34), Speed = (40, 190), Area = new Vector2(180, 8), Life = (.25f, .45f) };

    /// <summary>Sparks as a card slips into its topic.</summary>
    public static readonly ParticleLook SmallBurst = Effects.Burst with { Burst = 10, Size = (14, 34), Speed = (260, 520), Life = (.3f, .5f) };

    /// <summary>Sparks that rise on both sides of a cheer.</summary>
    public static readonly ParticleLook Fountain =
        Effects.Burst with { Burst = 0, Rate = 42, Duration = .8f, Direction = (65, 115), Speed = (380, 720), Gravity = 900 };

    /// <summary>Confetti for a complete topic.</summary>
    public static readonly ParticleLook SmallConfetti =
        Effects.Confetti with { Burst = 34, Size = (14, 30), Speed = (420, 1050), Direction = (40, 140), Life = (.9f, 1.6f) };

    /// <summary>Snow from the cloud over a topic dock under ice.</summary>
    public static readonly ParticleLook Snow = new()
    {
        Shapes = [new Speck(Speck.Kind.Dot, SKColors.White), new Speck(Speck.Kind.Dot, s_Frost)],
        Rate = 26, Duration = 0, Life = (1, 1.7f), Size = (8, 20), Speed = (110, 210),
        Direction = (255, 285), Area = new Vector2(180, 10),
    };

    public static readonly ParticleLook IceChips = new()
    {
        Shapes = [new IceShard(0), new IceShard(1), new IceShard(2), new Speck(Speck.Kind.Dot, s_Frost)],
        Burst = 14, Life = (.5f, .8f), Size = (14, 34), Speed = (180, 520),
        Gravity = 1500, Spin = (-360, 360), Area = new Vector2(120, 160), PopIn = 0,
    };

    public static readonly ParticleLook IceBlast =
        IceChips with { Burst = 44, Size = (20, 66), Speed = (260, 950), Life = (.7f, 1.2f), Area = new Vector2(180, 230) };

    /// <summary>Pieces that break out of the ice around a lantern.</summary>
    public static readonly ParticleLook NightChips = new()
    {
        Shapes = [new NightShard(0), new NightShard(1), new NightShard(2), new NightShard(3)],
        Burst = 8, Life = (1.1f, 1.3f), Size = (20, 52), Speed = (140, 420),
        Gravity = 900, Spin = (-300, 300), Area = new Vector2(60, 60), PopIn = 0, FadeOut = .25f,
    };

    public static readonly ParticleLook NightBlast = NightChips with { Burst = 40, Speed = (200, 820), Area = new Vector2(160, 210) };

    /// <summary>Leaves that fall behind the cards when a level with ice opens around Halloween.</summary>
    public static readonly ParticleLook Leaves = Effects.FallingFrom(MapleLeaf.Bright) with { Rate = 12, Life = (5, 7), Size = (26, 50), Speed = (260, 400) };

    /// <summary>Snowflakes that fall behind the cards when a level with ice opens on all other days.</summary>
    public static readonly ParticleLook Flakes = Leaves with { Shapes = Snow.Shapes, Rate = 20, Size = (10, 26) };

    /// <summary>Leaves that are blown up where a lantern comes free.</summary>
    public static readonly ParticleLook LeafPuff = new()
    {
        Shapes = MapleLeaf.Bright, Burst = 14, Life = (1.1f, 1.7f), Size = (26, 50), Speed = (180, 620), Direction = (20, 160), Drag = .8f,
        Gravity = 420, Spin = (-200, 200), Area = new Vector2(140, 120), PopIn = 0,
    };

    /// <summary>Chain links that burst off a card.</summary>
    public static readonly ParticleLook Links = new()
    {
        Shapes = [new ChainLink()],
        Burst = 16, Life = (.6f, .9f), Size = (30, 40), Speed = (200, 620),
        Gravity = 1900, Spin = (-500, 500), Area = new Vector2(150, 200), PopIn = 0, FadeOut = .3f,
    };

    public static ParticleLook KeySparks(KeyHue hue) => Effects.Burst with
    {
        Shapes = [new Speck(Speck.Kind.Spark, hue.Light), new Speck(Speck.Kind.Dot, hue.Mid), new Speck(Speck.Kind.Spark, SKColors.White)],
        Burst = 18,
    };
}
