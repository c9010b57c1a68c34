/*
 * Shows two list screens filled with made-up values written in the code, so no manager or save is
 * read. Both pages place ground, awning, header and frame, then run a loop that turns an array
 * into cards or rows. They finish with Tabs, which adds the tab bar over the page and lets half a
 * second pass. Totals and ranks are not worked out from the arrays, so they have to be kept in
 * step by hand.
 */
using SkiaSharp;

namespace Marrowick.Gallery;

/// <summary>Album and ranking as they will look once they open, put together from the theme's blocks.</summary>
static class ListPages
{
    [Page("collection")]
    static void Collection(World world)
    {
        var root = world.Root;
        root.Add(new Image(new Ground(LevelTheme.Normal), 0, 0)).Stretch();
        root.Show(new Awning(LevelTheme.Normal), 0, 0, 1080, 150);
        root.Add(new SlabButton(Hue.Gold, Glyph.Back, 108)).At(28, 44);
        var stars = root.Add(new Counter(new StarIcon(), 270, 80)).At(770, 58);
        stars.Label.Text = "1,280";
        root.Show(new Frame { Radius = 70, Swell = 6 }, 36, 270, 1008, 1420);
        root.Add(new TitleRibbon(Hue.Lagoon, "Ocean Market", 700)).Box(190, 200, 700, 140);
        // The f keeps the fraction; whole numbers would give 0. The 6 matches the cards below that
        // have at least one star, out of nine.
        var bar = root.Add(new ProgressBar(640, 56, Hue.Leaf) { Value = 6 / 9f }).Box(130, 388, 640, 56);
        bar.Label.Text = "6/9";
        root.Center(new ChestIcon(), 880, 408, 126);
        (string Picture, string Name, int Stars, int Spare, bool New)[] cards =
        [
            ("octopus", "Inky", 5, 1, false), ("tropical-fish", "Finn", 3, 0, false), ("crab", "Pinch", 2, 2, false), ("spouting-whale", "Bloop", 4, 0, false), ("shrimp", "Curly", 0, 0, false),
            ("turtle", "Drift", 3, 0, true), ("jellyfish", "Glow", 0, 0, false), ("dolphin", "Dash", 2, 0, false), ("lobster", "Clack", 0, 0, false),
        ];
        // Three to a row: card 4 stands at x 394, y 874. The third row ends at 1632, inside the
        // frame that ends at 1690.
        for (var i = 0; i < cards.Length; i++)
        {
            var (picture, name, lit, spare, isNew) = cards[i];
            var card = root.Show(new StickerCard(picture, lit > 0), 84 + i % 3 * 310, 482 + i / 3 * 392, 292, 366);
            // No stars means the sticker isn't owned: it gets a question mark, and its name, stars
            // and badges are skipped.
            if (lit == 0)
            {
                card.Write("?", 146, 156, new TextLook(116, Palette.Cream) { Outline = Palette.Toffee });
                card.Write("Missing", 146, 302, Letters.Note(44));
                continue;
            }
            card.Write(name, 146, 270, Letters.OnCream());
            // Five stars centred on 146, from 58 to 234; the first ones, up to the card's count,
            // are lit.
            for (var k = 0; k < 5; k++) card.Center(new StarIcon(k < lit), 146 + (k - 2) * 44, 322, 38);
            if (spare > 0) card.Add(new CountBadge($"+{spare}", 58, Hue.Plum)).SetAnchor(1, 1).Anchored = new Vector2(-34, -30);
            if (isNew) card.Add(new CountBadge("NEW") { Rotation = 10 }).SetAnchor(0, 1).Anchored = new Vector2(50, -26);
        }
        Tabs(world, TabPage.Collection);
    }

    [Page("board-list")]
    static void Ranking(World world)
    {
        var root = world.Root;
        root.Add(new Image(new Ground(LevelTheme.Hard), 0, 0)).Stretch();
        root.Show(Awning.Golden, 0, 0, 1080, 150);
        root.Center(new RaysLook(18, .3f), 540, 250, 1400);
        root.Add(new SlabButton(Hue.Plum, Glyph.Info, 108)).At(28, 44);
        var time = root.Add(new Counter(new Picture("alarm-clock"), 270, 80)).At(770, 58);
        time.Label.Text = "2d 04h";
        root.Center(new Picture("trophy"), 540, 186, 214);
        root.Show(new Frame { Radius = 70, Swell = 6 }, 36, 330, 1008, 1130);
        root.Add(new TitleRibbon(Hue.Gold, "Lantern Cup", 720, 146)).At(180, 257);
        (string Picture, string Name, int Score, Hue Hue)[] players =
        [
            ("panda", "Mira", 2840, Hue.Gold), ("koala", "Tomasz", 2615, Hue.Lagoon), ("tiger-face", "Aiko", 2590, Hue.Coral), ("frog", "Léon", 2210, Hue.Leaf),
            ("unicorn", "Sofía", 2075, Hue.Plum), ("penguin", "Duy", 1990, Hue.Lagoon), ("owl", "Hannah", 1842, Hue.Gold),
        ];
        // Carried along because the rows differ in height: three of 140, then 104, with 18
        // between. The seventh ends at 1394; an eighth would pass the frame's end at 1460.
        var y = 450f;
        // Rank is the place in the array, with no sorting here, so the players must be listed from
        // the highest score down.
        for (var i = 0; i < players.Length; i++)
        {
            var best = i < 3;
            var height = best ? 140 : 104;
            var row = root.Show(new ListRow(best ? i + 1 : 0), 84, y, 912, height);
            var middle = height / 2f;
            // Builds "1st-place-medal", "2nd-place-medal" and "3rd-place-medal". The last ending
            // fits only because best stops at three.
            if (best) row.Center(new Picture($"{i + 1}{(i == 0 ? "st" : i == 1 ? "nd" : "rd")}-place-medal"), 64, middle, 104);
            else row.Write((i + 1).ToString(), 64, middle, new TextLook(60, SKColor.Parse("#B06A32")));
            row.Center(new AvatarPlate(players[i].Picture, players[i].Hue), 180, middle, best ? 98 : 84);
            row.Write(players[i].Name, 256, middle, Letters.OnCream(best ? 58 : 52), 300, Align.Left);
            // The best three end their score at 752, since their chest takes the space from 773
            // on.
            var right = best ? 752 : 876;
            var score = row.Write(players[i].Score.ToString("N0"), right, middle, new TextLook(best ? 52 : 50, SKColor.Parse("#8A4A1E")), 200, Align.Right);
            // Placed by the measured width of the score, so the score must be written first. A
            // score 120 wide puts the star at 752 - 120 - 36 = 596.
            row.Center(new StarIcon(), right - score.TextSize.X - 36, middle - 2, 44);
            // The place is cast to a metal, so the order of that enum decides which chest a rank
            // gets.
            if (best) row.Center(new ChestIcon((ChestIcon.Metal)i), 834, middle - 2, 122);
            y += height + 18;
        }
        var own = root.Show(ListRow.Own, 36, 1500, 1008, 160);
        own.Write("23", 96, 73, Letters.On(Hue.Leaf, 70));
        own.Center(new AvatarPlate("bear", Hue.Gold), 228, 72, 104);
        own.Write("You", 310, 73, Letters.On(Hue.Leaf, 66), 300, Align.Left);
        var ownScore = own.Write("1,120", 944, 73, Letters.On(Hue.Leaf, 60), 300, Align.Right);
        // Same rule as in the rows, with a wider gap for the larger star.
        own.Center(new StarIcon(), 944 - ownScore.TextSize.X - 44, 71, 54);
        Tabs(world, TabPage.Rank);
    }

    static void Tabs(World world, TabPage open)
    {
        // These pages don't start the app, so the sound control and the tab bar are made here.
        world.Root.Add(new AudioControler());
        world.Root.Add(new HomeTab()).Select(open);
        world.Run(.5f);
    }
}
