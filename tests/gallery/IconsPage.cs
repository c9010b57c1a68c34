/*
 * Lays out drawn looks in plain grids, so that a change in one of them shows beside the others.
 * Icons, Things and Furniture work alike: a ground fills the root, a list of looks is built, and
 * one loop turns an index into a column and a row. They touch no game state. Info differs, as it
 * opens a panel over a board that BoardPages.Play sets up.
 */
namespace Marrowick.Gallery;

/// <summary>Everything the game draws as an icon.</summary>
static class IconsPage
{
    [Page("icons")]
    static void Icons(World world)
    {
        var root = world.Root;
        root.Add(new Image(new Ground(LevelTheme.Normal), 0, 0)).Stretch();
        // The spreads walk whole enums, so a new metal, glyph or speck kind joins the page by
        // itself. Boosters leave out None, and rewards keep only those for which IsPack holds.
        // Each metal gives two icons, shut and then open.
        Look[] icons =
        [
            new CoinIcon(), new CoinPile(), new HeartIcon(), new LivesIcon(), new StarIcon(), new StarIcon(false), new AdIcon(),
            .. Enum.GetValues<ChestIcon.Metal>().SelectMany(metal => new[] { new ChestIcon(metal), new ChestIcon(metal, Open: true) }),
            .. Enum.GetValues<BoosterType>().Where(type => type != BoosterType.None).Select(type => new BoosterIcon(type)),
            .. Enum.GetValues<RewardType>().Where(type => type.IsPack()).Select(RewardIcon.Of),
            new PadlockIcon(KeyHue.Red), new PadlockIcon(KeyHue.Yellow, Open: true), new KeyIcon(KeyHue.Blue),
            .. Enum.GetValues<Glyph>().Select(glyph => new GlyphIcon(glyph, Hue.Plum)),
            .. Enum.GetValues<Speck.Kind>().Select(kind => new Speck(kind, Hue.Gold.Light)),
        ];
        // Seven to a row, with integer division giving the row: icon 8 stands in column 1, row 1,
        // at x 240 and y 235. The last column is centred at 990 and ends at 1050.
        for (var i = 0; i < icons.Length; i++) root.Center(icons[i], 90 + i % 7 * 150, 90 + i / 7 * 145, 120);
    }

    /// <summary>Heroes of the events, and things that stand on their screens.</summary>
    [Page("things")]
    static void Things(World world)
    {
        var root = world.Root;
        root.Add(new Image(new Ground(LevelTheme.Normal), 0, 0)).Stretch();
        // Listed by hand, so a new look has to be added here to be seen. The 42 entries fill seven
        // rows of six.
        Look[] things =
        [
            new Bee(), new Frog(), new PiggyBank(), new CoinChest(), new Lighthouse(), new PalmTree(),
            new SailBoat(), new Parasol(), new Pine("#5CC27A", "#1F8A5A"), Tree.Green, new Cottage("#FFB08A", "#C8473F"), new StripedTent(Hue.Coral),
            new Carousel(), new FerrisWheel(), new GiftBox(Hue.Coral, Hue.Gold), new TwinGifts(), new DailyIcon(), new Sack(),
            new FullCrate(Hue.Coral, new Packed(new CoinIcon(), 0, -10, 150)),
            new FullCrate(null, new Packed(new CoinIcon(), 0, -10, 150)), new CoinHoard(4), new CoinHoard(6), new NoAdsIcon(), SeasonCoin.Sun,
            new FlameIcon(), new ClimbIcon(), new GemStar(), new DoneSeal(), new InfoMark(), new Milestone(Hue.Gold),
            new PennantIcon(Hue.Coral), new CrownIcon(), new Rose(Rose.State.Open), new Ticket(), new Firework(Hue.Coral), new CalendarLeaf(),
            new ChestIcon(ChestIcon.Metal.Bronze), new ChestIcon(ChestIcon.Metal.Silver),
            new ChestIcon(), new ChestIcon(ChestIcon.Metal.Royal, Open: true),
            new CardBack { Motif = BackMotif.Stars }, new CardBack { Motif = BackMotif.Clover },
        ];
        // Steps of 174 and 226 around a size of 136. The last row is centred at 150 + 6 * 226 =
        // 1506.
        for (var i = 0; i < things.Length; i++) root.Center(things[i], 104 + i % 6 * 174, 150 + i / 6 * 226, 136);
    }

    /// <summary>Things that stand in the places of the journey, on its map and in the season pass.</summary>
    [Page("things-places")]
    static void Furniture(World world)
    {
        var root = world.Root;
        root.Add(new Image(new Ground(LevelTheme.Normal), 0, 0)).Stretch();
        // The twelve month tokens follow 31 single things, so January has index 31, in column 1 of
        // row 5. December has index 42 and stands alone in row 7, centred at y 1732.
        Look[] things =
        [
            BroadTree.Summer, BroadTree.Blossom, BroadTree.Maple, BroadTree.Amber, new HeartTree(), new Windmill(),
            new FerrisWheel(), new CarouselHorse(Hue.Rose), new CoinTrain(),
            new IslandHouse(), new IslandHouse(Domed: true, Lit: true), new ClayHouse("#2F9CB0"),
            new TeaHouse(), new ArchedBridge(), new StoneLantern(), new TulipBunch(), new TulipField(), new FlowerPot(),
            new Coral(Hue.Coral), new Cypress(), new Pumpkin(), new Pumpkin(Carved: true), new Toadstool(), new Barrel(),
            new MineCart(), new PostVan(), new VanWheel(), new FireBowl(.4f), new Athlete("lion", Hue.Lagoon),
            new RaceCart("bear", Hue.Coral), new PuzzlePiece(),
            .. Enumerable.Range(1, 12).Select(month => PassMonth.Of(month).Token),
        ];
        // Same grid as in Things, but with size 150, which leaves 24 between neighbours in a row.
        for (var i = 0; i < things.Length; i++) root.Center(things[i], 104 + i % 6 * 174, 150 + i / 6 * 226, 150);
    }

    [Page("info")]
    static void Info(World world)
    {
        BoardPages.Play(world);
        // The panel joins the root after the board is set up and before Open is called on it, then
        // gets two seconds to come in.
        var panel = world.Root.Add(new InfoPanel("Lantern Cup",
            (new Picture("trophy"), "Win levels and collect stars before the market closes."),
            (new ChestIcon(), "The best three open a chest."),
            (new Picture("alarm-clock"), "A new cup starts every Monday.")));
        panel.Open();
        world.Run(2);
    }
}
