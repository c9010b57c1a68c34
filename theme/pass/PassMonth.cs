using SkiaSharp;

namespace Marrowick;

/// <summary>Looks of the season pass in one month: place, colours, garland and sign. Its screen, offer and chest all use them.</summary>
/// <param name="Name">Key of its title.</param>
/// <param name="Token">What won levels earn. It also stands on the pass's tile at home, and on the lock of its chest.</param>
/// <param name="Garland">Garland that hangs over the title.</param>
public sealed record PassMonth(string Name, Look Token, Look Garland)
{
    static readonly Pine s_Pine = new("#4FB496", "#227A7C", Snowy: true);

    static readonly PassMonth[] s_Months =
    [
        new("Snow Season", SeasonSign.Snowflake, Hue.Lagoon, new("#FFFFFF", "#A9D9FF", "#5A8FD8", "#2A4F9E"))
        {
            Sky = ["#4F8FE6", "#9CCBF8", "#F2F7FF"], Hills = ["#F4F8FF", "#B9D0F7"], Ground = ["#FFFFFF", "#DCEBFF", "#A9CBF7", "#6F9CE6"],
            Marks = new Speck(Speck.Kind.Streamer, "#BCD5FA"),
            Left = s_Pine, Near = new Snowman(), Far = new Cottage("#FFB08A", "#C8473F", true, true),
        },
        new("Heart Season", SeasonSign.Heart, Hue.Coral, Hue.Rose)
        {
            Sky = ["#F0558C", "#FF9DB8", "#FFE6D9"], Hills = ["#FFC9D6", "#F59AB8"], Ground = ["#FFE3EA", "#FFB9CE", "#F57FA3", "#D94F86"],
            Marks = new Speck(Speck.Kind.Dot, "#FFA3C0"),
            Left = new HeartTree(), Near = new GiftBox(Hue.Rose, Hue.Gold), Far = new HotAirBalloon("panda"),
        },
        new("Clover Season", SeasonSign.Clover, Hue.Leaf, new("#F3FFC4", "#BFEA6A", "#7FB83A", "#3F7A1E"))
        {
            Sky = ["#4FA9E0", "#A3DDF0", "#F2FBD8"], Rainbow = true, Hills = ["#A9EBB0", "#5CC896"],
                Ground = ["#B6F2BE", "#6FD89C", "#2FAE88", "#147F72"],
            Marks = new GrassTuft("#5CC88E"),
            Left = BroadTree.Summer, Near = new Sack(), Far = new Cottage("#FFF3DC", "#3FA95A"),
        },
        new("Blossom Season", SeasonSign.Blossom, Hue.Rose, new("#FFFFFF", "#FFD3E6", "#E88AB4", "#A63A78"))
        {
            Sky = ["#6FB4F5", "#C4DEFC", "#FFE6EE"], Hills = ["#CFEFAE", "#8FD48A"], Ground = ["#D3F6FA", "#8FDDF0", "#4FB4E0", "#2F88C8"],
            Marks = new Petal("#FFB3D2"),
            Left = BroadTree.Blossom, Near = new SailBoat("#F584B4"), Far = new TeaHouse(),
        },
        new("Tulip Season", SeasonSign.Tulip, Hue.Coral, Hue.Gold)
        {
            Sky = ["#38AEE0", "#A3E6EC", "#FFFBD0"], Hills = ["#C9EB7A", "#8CCB5A"], Ground = ["#F4FAA8", "#D6EE6A", "#A0D24A", "#5FAA3E"],
            Marks = new GrassTuft("#B9DC58"),
            Left = new TulipBunch(), Right = new TulipBunch(3), Near = new Windmill(), Far = new Cottage("#FFD9A0", "#C8473F"),
        },
        new("Starry Season", SeasonSign.Star, Hue.Gold, Hue.Lagoon)
        {
            Night = true, Light = "#C9FFB0", Sky = ["#0B2A5E", "#12707E", "#4FD0A0"], Hills = ["#3F8F7A", "#236A62"],
            Ground = ["#4FAE74", "#2A8064", "#165A54", "#0B3844"],
            Marks = new Speck(Speck.Kind.Cloud, "#D9F56A"),
            Left = new BroadTree(new("#8FD08A", "#3A9468", "#1C6656", "#0B3640")), Near = new StripedTent(Hue.Gold),
                Far = new Cottage("#5FA8A0", "#E0864A", true),
        },
        new("Summer Season", SeasonCoin.Sun, new Bunting())
        {
            Sea = true, Sky = ["#2BA7EE", "#74D8F6", "#D9F8EC"], Hills = ["#1F9FD6", "#43CFDD", "#A5F3E4"],
            Ground = ["#FFF0C0", "#FFD88C", "#FFB765", "#FF9457"], Marks = new Speck(Speck.Kind.Streamer, "#F2A85C"),
            Left = new PalmTree(), Right = new PalmTree(LeansLeft: true), Near = new Parasol(), Far = new SailBoat("#FFC42E"),
        },
        new("Coral Season", SeasonSign.Shell, Hue.Rose, Hue.Gold)
        {
            Sky = ["#1583C4", "#3FC0E0", "#B9F6EC"], Hills = ["#5CC4D0", "#2F8FB4"], Ground = ["#FFF0C9", "#8FDCD0", "#2F9FC0", "#1B639E"],
            Marks = new Speck(Speck.Kind.Streamer, "#BFEDE0"), Aloft = new Picture("bubbles", Shadow: false),
            Left = new Coral(Hue.Coral), Right = new Coral(Hue.Rose), Near = new Picture("octopus"), Far = new Picture("tropical-fish"),
        },
        new("Harvest Season", SeasonSign.Apple, Hue.Coral, Hue.Leaf)
        {
            Sky = ["#5CB0E6", "#C9E8EE", "#FFF3C0"], Hills = ["#F2DC7A", "#CFA83E"], Ground = ["#FFECA6", "#FBCF62", "#E39E38", "#B86C2A"],
            Marks = new GrassTuft("#EDB548"),
            Left = BroadTree.Summer with { Fruits = "#F23E4A" },
            Near = new FullCrate(null, new Packed(new Picture("red-apple"), -60, -20, 120), new Packed(new Picture("pear"), 50, -24, 124)),
            Far = new Cottage("#F27A6A", "#7A2A2A"),
        },
        new("Pumpkin Season", SeasonSign.Pumpkin, new("#FFC45A", "#FF8A24", "#DB560E", "#7A2A06"), Hue.Plum)
        {
            Night = true, Light = "#FFD98A", Sky = ["#2B1259", "#7A2F9A", "#F5703A"], Hills = ["#8A3F8A", "#5E2A76"],
            Ground = ["#F9A53E", "#DD6C2E", "#9C3A40", "#561C4E"], Marks = new Speck(Speck.Kind.Spark, "#FFC25A"),
            Left = new BroadTree(new("#C99AF0", "#7F4BC0", "#4E2590", "#26104E")), Near = new Pumpkin(Carved: true),
                Far = new Cottage("#8A5AB8", "#3A1A5E", true),
        },
        new("Maple Season", SeasonSign.Leaf, new("#FF9A5A", "#E8433A", "#B5243A", "#6A0F2A"), Hue.Gold)
        {
            Sky = ["#7FA6C4", "#CBD9DE", "#FBEBD3"], Hills = ["#E9B48A", "#C27A62"], Ground = ["#F7C09A", "#DD7552", "#AC3F4C", "#6E2040"],
            Marks = new MapleLeaf("#F59A4A"),
            Left = BroadTree.Maple, Near = new Toadstool(), Far = new Cottage("#FFE3B0", "#8C3B2F", true),
        },
        new("Bell Season", SeasonSign.Bell, Hue.Coral, Hue.Leaf)
        {
            Night = true, Light = "#C9DDFF", Sky = ["#0B1A4F", "#1F4A9E", "#8FB4EE"], Hills = ["#C9DAFB", "#7F9FE0"],
            Ground = ["#EEF5FF", "#A3C2F2", "#456FC0", "#1B387E"], Marks = new Speck(Speck.Kind.Dot, "#D9E8FF"),
            Left = new PartyTree(13), Near = new TwinGifts(), Far = new Cottage("#F28A7A", "#6A3A7A", true, true),
        }];

    PassMonth(string name, SeasonSign sign, Hue one, Hue other) : this(name, new SeasonCoin(sign, one), new Festoon(sign, one, other)) { }

    /// <summary>Colours of the sky. Like all colours here, they run from top to bottom.</summary>
    public required Fill[] Sky { get; init; }
    public required Fill[] Hills { get; init; }

    /// <summary>Colours of the ground. It is bright at the horizon, and the rewards lie on the lower colours.</summary>
    public required Fill[] Ground { get; init; }

    /// <summary>What drifts across the sky by day.</summary>
    public Look Aloft { get; private init; } = new Cloud();

    /// <summary>What is strewn faintly over the ground.</summary>
    public Look Marks { get; private init; } = new Speck(Speck.Kind.Dot, SKColors.White);

    /// <summary>Colour of the light around the middle of the sky.</summary>
    public string Light { get; private init; } = "#FFFBD8";

    public bool Night { get; private init; }
    public bool Rainbow { get; private init; }

    /// <summary>True for a sea in place of the hills.</summary>
    public bool Sea { get; private init; }

    /// <summary>Tall thing at the left edge of the screen, and also at the right one if <see cref="Right"/> isn't set.</summary>
    public required Look Left { get; init; }
    public Look Right { get => field ?? Left; private init; }

    /// <summary>Thing beside the right one, half as tall.</summary>
    public required Look Near { get; init; }

    /// <summary>Small thing on the horizon.</summary>
    public required Look Far { get; init; }

    /// <param name="month">Number of the month, 1 to 12.</param>
    public static PassMonth Of(int month) => s_Months[month - 1];

    /// <param name="ground">Height where the ground begins.</param>
    public Look Place(float ground = 400, bool evening = false) => new PassScene(this, ground, evening);
}
