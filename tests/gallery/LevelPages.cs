/*
 * Draws a whole game screen from theme blocks at fixed coordinates, without loading a level or
 * using the managers. Table lays the ground, then Docks, Column, Ready and Top add their layers
 * from top docks to bars. What is added later is meant to lie over what came before, so the order
 * of calls and loops is part of the picture. Docks and columns share DockX, which keeps a column
 * under its dock as long as both get the same count.
 */
using SkiaSharp;

namespace Marrowick.Gallery;

/// <summary>The table in its three themes, laid out by hand.</summary>
static class LevelPages
{
    /// <summary>
    /// Size of a card, and of the dock space that holds it. Text is centred with a plain x + 100,
    /// half of this width, so the two must change together.
    /// </summary>
    const float c_Width = 200, c_Height = 258;

    /// <summary>
    /// The defaults make an empty dock. A dock with a Topic must also have Picture and Hue, which
    /// Docks passes on unchecked. Ice above 0 adds a block with that number on it.
    /// </summary>
    readonly record struct Dock(string? Topic = null, string? Picture = null, string Count = "", TopicHue? Hue = null, int Ice = 0);

    [Page("level")]
    internal static void Normal(World world)
    {
        var theme = LevelTheme.Normal;
        var root = Table(world, theme);
        Docks(root, theme, new("Fruit", "red-apple", "3/5", TopicHue.Coral), new("Ocean", "spouting-whale", "1/6", TopicHue.Lagoon), new("Bakery", "bread", "4/5", TopicHue.Gold), new());
        Column(root, theme, 0, 4, 3, "croissant", "doughnut");
        Column(root, theme, 1, 4, 4, "tropical-fish", "octopus", "crab");
        Column(root, theme, 2, 4, 4, "=Music|musical-notes|0/6|4");
        Column(root, theme, 3, 4, 4, "violin", "grapes");
        Ready(root, theme, "18", "trumpet", "pineapple", "strawberry");
        Top(root, theme, "Level 24", "37", null);
    }

    [Page("level-hard")]
    static void Hard(World world)
    {
        var theme = LevelTheme.Hard;
        var root = Table(world, theme);
        Docks(root, theme, new("Space", "ringed-planet", "2/5", TopicHue.Plum), new(Ice: 6), new("Garden", "sunflower", "3/4", TopicHue.Leaf), new(Ice: 3), new());
        Column(root, theme, 0, 5, 3, "tulip", "rose");
        Column(root, theme, 1, 5, 4, "!0/2|0");
        Column(root, theme, 2, 5, 5, "flying-saucer|0", "rocket");
        Column(root, theme, 3, 5, 3, "=Sports|soccer-ball|0/6|0");
        Column(root, theme, 4, 5, 4, "basketball", "tennis");
        Ready(root, theme, "24", "cactus", "telescope", "satellite");
        Top(root, theme, "Level 30", "52", "HARD");
    }

    [Page("level-supperhard")]
    static void SupperHard(World world)
    {
        var theme = LevelTheme.SupperHard;
        var root = Table(world, theme);
        Docks(root, theme, new("Winter", "snowman", "3/5", TopicHue.Lagoon), new(Ice: 8), new("Farm", "tractor", "4/6", TopicHue.Leaf), new());
        Column(root, theme, 0, 4, 4, "cow-face", "rooster");
        Column(root, theme, 1, 4, 4, "!0/1|2");
        Column(root, theme, 2, 4, 5, "scarf|2", "gloves");
        Column(root, theme, 3, 4, 4, "horse-face");
        Ready(root, theme, "31", "ear-of-corn", "sled", "ice-skate");
        Top(root, theme, "Level 40", "64", "SUPER HARD");
    }

    static Rect Table(World world, LevelTheme theme)
    {
        world.Root.Add(new Image(new Ground(theme), 0, 0)).Stretch();
        return world.Root;
    }

    /// <summary>
    /// Gives the left edge of a dock, with the row centred on 540. Four docks start at 540 - 384 -
    /// 100 = 56 and end at 1024; five use the narrower pitch and run from 18 to 1062. Other counts
    /// take 256 as well, so six would start at -200.
    /// </summary>
    static float DockX(int i, int count)
    {
        var pitch = count == 5 ? 211 : 256;
        return 540 - (count - 1) * pitch / 2f - c_Width / 2 + i * pitch;
    }

    static void Docks(Rect root, LevelTheme theme, params Dock[] docks)
    {
        for (var i = 0; i < docks.Length; i++)
        {
            var x = DockX(i, docks.Length);
            var dock = docks[i];
            // Five wider than a card on each side, so a rim shows around a title laid at x, 222.
            root.Show(new EmptyDock(theme.Plate, dock.Topic == null), x - 5, 217, c_Width + 10, c_Height + 10);
            if (dock.Topic != null) Title(root, x, 222, dock.Topic, dock.Picture!, dock.Count, dock.Hue!);
            // Ice comes after the title, so it would cover one; the docks with ice used here have
            // no topic.
            if (dock.Ice == 0) continue;
            root.Show(new IceBlock(), x, 222, c_Width, c_Height);
            root.Write(dock.Ice.ToString(), x + 100, 222 + c_Height * .55f, Letters.OnScene(50) with { Outline = SKColor.Parse("#0D3F7A") });
        }
    }

    static void Title(Rect root, float x, float y, string name, string picture, string count, TopicHue hue)
    {
        root.Show(new CardTitle(picture, hue), x, y, c_Width, c_Height);
        root.Write(name, x + 100, y + CardTitle.NameY, new TextLook(31, SKColors.White), 160);
        root.Write(count, x + 100, y + CardTitle.CountY, new TextLook(30, SKColors.White));
    }

    /// <summary>
    /// A card string is "picture", "picture|key", "=name|picture|count|hue" or "!count|key", where
    /// key and hue are numbers. The first letter picks the kind, so an empty string would fail.
    /// </summary>
    static void Column(Rect root, LevelTheme theme, int column, int columns, int faceDown, params string[] cards)
    {
        // Both loops move this one y on by 70 a card. With three face-down cards the first open
        // one lies at 764. Eight cards in all end at 1302, just above the ready plate at 1312; a
        // ninth would run into it.
        float x = DockX(column, columns), y = 554;
        root.Show(new Plate(theme.Plate), x - 6, y - 6, c_Width + 12, c_Height + 16);
        for (var i = 0; i < faceDown; i++, y += 70) root.Show(new CardBack(Disc: false), x, y, c_Width, c_Height);
        for (var i = 0; i < cards.Length; i++, y += 70)
        {
            // Only the last card of a column is free; a single open card is free too. This changes
            // the shade of plain fronts, not of titles or locks.
            var covered = i < cards.Length - 1;
            // The mark is cut off before the split: "=Music|musical-notes|0/6|4" gives Music,
            // musical-notes, 0/6 and 4.
            var parts = cards[i].TrimStart('=', '!').Split('|');
            if (cards[i][0] == '=') Title(root, x, y, parts[0], parts[1], parts[2], TopicHue.Of(int.Parse(parts[3])));
            else if (cards[i][0] == '!')
            {
                var hue = KeyHue.Of((TypeModeLockKey)int.Parse(parts[1]));
                root.Show(new CardLock(), x, y, c_Width, c_Height);
                root.Center(new PadlockIcon(hue, Keyhole: false), x + 100, y + c_Height * .45f, 150);
                root.Write(parts[0], x + 100, y + c_Height * .45f + 32, Letters.OnScene(48) with { Outline = hue.Rim });
            }
            else
            {
                root.Show(new CardFront(parts[0], covered ? CardShade.Covered : CardShade.Pickable), x, y, c_Width, c_Height);
                // The key sits near the top, from 5 to 71 before it is turned, so it stays in view
                // in the strip of 70 that the next card leaves open.
                if (parts.Length > 1) root.Center(new KeyIcon(KeyHue.Of((TypeModeLockKey)int.Parse(parts[1]))), x + 164, y + 38, 66).Rotation = -60;
            }
        }
    }

    static void Ready(Rect root, LevelTheme theme, string pile, params string[] row)
    {
        root.Show(new Plate(theme.Plate, Sunken: true), 366, 1312, 700, c_Height + 36);
        root.Show(new EmptyDock(theme.Plate, Mark: false), 30, 1327, c_Width + 6, c_Height + 6);
        root.Add(new SlabButton(Hue.Leaf, Glyph.Plus, 96)).Box(85, 1392, 96, 96);
        root.Add(new IconLabel(new CoinIcon(), 48, Letters.OnScene(44), 200, 60)).Box(33, 1512, 200, 60);
        // Finds the label by taking the last IconLabel under root, so this must come before
        // another one is added.
        root.All<IconLabel>().Last().Label.Text = "500";
        // The row grows to the left: three cards lie at 614, 501 and 388. The last is drawn on top
        // and is the one to pick. A fourth, at 275, would leave the plate, which starts at 366.
        for (var i = 0; i < row.Length; i++)
            root.Show(new CardFront(row[i], i == row.Length - 1 ? CardShade.Pickable : CardShade.Under), 614 - i * 113, 1330, c_Width, c_Height);
        // Counts down so that card 0 is drawn last, on top and with the disc. The cards climb from
        // y 1342 to 1318 in steps of 6.
        for (var i = 4; i >= 0; i--) root.Show(new CardBack(Disc: i == 0), 846, 1342 - (4 - i) * 6, c_Width, c_Height);
        root.Add(new CountBadge(pile, 60, Hue.Plum)).Box(916, 1542, 60, 60);
    }

    static void Top(Rect root, LevelTheme theme, string level, string moves, string? kind)
    {
        root.Show(new BoosterTray(theme), 0, 1660, 1080, 260);
        (BoosterType Type, int Count)[] boosters = [(BoosterType.Undo, 3), (BoosterType.Magnet, 2), (BoosterType.ChooseTopic, 5), (BoosterType.Joker, 0)];
        for (var i = 0; i < boosters.Length; i++)
        {
            // Four buttons at 34, 297.5, 561 and 824.5; the outer two hang 6 lower than the middle
            // ones.
            float x = 34 + i * 263.5f, y = i is 0 or 3 ? 1696 : 1690;
            var button = root.Add(new SlabButton(new Slab(Hue.Cream) { Radius = 52, Lip = 16 }, 222, 164));
            button.Box(x, y, 222, 164);
            button.Top.Add(new Image(new BoosterIcon(boosters[i].Type), 124, 124));
            // A booster with none left gets a plus button where the count would be.
            if (boosters[i].Count > 0) root.Add(new CountBadge(boosters[i].Count.ToString(), 62)).Box(x + 165, y + 115, 62, 62);
            else root.Add(new SlabButton(Hue.Leaf, Glyph.Plus, 62)).Box(x + 164, y + 112, 62, 62);
        }
        root.Show(new Awning(theme), 0, 0, 1080, 96);
        root.Show(new Slab(theme.Plaque) { Radius = 40, Gloss = .14f, Lip = 9 }, 26, 26, 284, 108);
        // Without a kind the level name is larger and stands at 76. With one it shrinks and moves
        // up to 60, to leave room for the second line at 103.
        var letters = Letters.On(theme.Plaque, kind == null ? 54 : 48);
        root.Write(level, 168, kind == null ? 76 : 60, letters, 240);
        if (kind != null) root.Write(kind, 168, 103, letters with { Size = 32, Fill = SKColor.Parse("#FFF3A8"), Drop = 0 }, 240);
        root.Show(new MoveTag(theme.Hem), 424, 14, 232, 168);
        root.Write("MOVES", 540, 48, Letters.Note(31));
        root.Write(moves, 540, 117, new TextLook(112, theme.Plaque.Mid) { FillTo = theme.Plaque.Lip, Outline = SKColors.White, OutlineWidth = .125f }, 200);
        root.Add(new SlabButton(Hue.Gold, Glyph.Gear, 104)).Box(950, 26, 104, 104);
    }
}
