using SkiaSharp;

namespace Marrowick.Gallery;

/// <summary>The market: loading and home.</summary>
static class HomePages
{
    [Page("loading")]
    static void Loading(World world)
    {
        var root = world.Root;
        root.Add(new MarketScene(560, 120, 1500, .84f));
        root.Show(new Logo(), 540 - 459, 430 - 231, 918, 449);
        (string Picture, float X, float Y, float Turn)[] cards = [("octopus", 120, 820, -14), ("croissant", 958, 800, 12), ("guitar", 92, 1120, 10), ("rocket", 990, 1110, -10)];
        foreach (var (picture, x, y, turn) in cards) root.Show(new CardFront(picture), x - 70, y - 90, 140, 181).Rotation = -turn;
        root.Show(new Dusk(), 0, 1480, 1080, 440);
        root.Add(new ProgressBar(740, 64) { Value = .72f }).Box(170, 1700, 740, 64);
        root.Write("72%", 540, 1732, Letters.OnScene(44));
        root.Write("Setting out the cards…", 540, 1640, Letters.OnScene(50));
        root.Write("Tip: a title card opens a topic.", 540, 1836, Letters.OnScene(38) with { Fill = SKColor.Parse("#FFF3D0") });
    }

    [Page("home")]
    static void Home(World world)
    {
        var root = world.Root;
        root.Add(new MarketScene());
        root.Show(new Logo(), 540 - 297, 318 - 149.5f, 594, 290.4f);
        Event("admission-tickets", "Pass", 104, 380, "2");
        Event("bullseye", "3/5", 104, 600);
        Event("pig-face", "Full!", 104, 820);
        Event("rocket", "2d 04h", 976, 380, "1");
        Event("ladder", "Climb", 976, 600);
        Event("coin", "11:48", 976, 820);
        root.Add(new SlabButton(new Slab(Hue.Lagoon) { Radius = 42 }, 120, 120)).Box(28, 36, 120, 120);
        root.Center(new Picture("bear"), 88, 90, 96);
        Count(new CoinIcon(), "12,450", 200, 300);
        Count(new HeartIcon(), "Full", 560, 270);
        root.Add(new SlabButton(Hue.Gold, Glyph.Gear, 112)).Box(928, 42, 112, 112);
        var play = root.Add(new SlabButton(new Slab(Hue.Leaf) { Radius = 72, Lip = 20 }, 580, 196));
        play.Box(250, 1450, 580, 196);
        root.Write("PLAY", 540, 1510, Letters.On(Hue.Leaf, 100));
        root.Write("Level 24", 540, 1590, Letters.On(Hue.Leaf, 50) with { Fill = SKColor.Parse("#F6FFD0") });
        Tabs(root, 2);

        void Event(string picture, string caption, float x, float y, string? badge = null)
        {
            var button = root.Add(new SlabButton(new Slab(Hue.Cream) { Radius = 52, Lip = 13 }, 150, 150));
            button.Box(x - 75, y - 75, 150, 150);
            button.Top.Add(new Image(picture == "coin" ? new CoinPile() : new Picture(picture), 112, 112));
            root.Show(new Tag(caption == "Full!"), x - 64, y + 54, 128, 46);
            root.Write(caption, x, y + 77, Letters.On(Hue.Plum, 32), 110);
            if (badge != null) root.Add(new CountBadge(badge)).Box(x + 39, y - 89, 54, 54);
        }

        void Count(Look icon, string text, float x, float width)
        {
            var counter = root.Add(new Counter(icon, width, plus: true));
            counter.Box(x, 56, width, 78);
            counter.Label.Text = text;
        }
    }

    internal static void Tabs(Rect root, int open)
    {
        root.Show(new TabBarPlate(), 0, 1758, 1080, 162);
        (string Picture, string Name)[] tabs = [("shopping-cart", "Shop"), ("trophy", "Rank"), ("house-with-garden", "Home"), ("world-map", "Journey"), ("framed-picture", "Album")];
        var x = 0f;
        for (var i = 0; i < tabs.Length; i++)
        {
            var width = i == open ? 296f : 196;
            var middle = x + width / 2;
            if (i == open)
            {
                root.Show(new TabLight(), x + 8, 1712, width - 16, 240);
                root.Center(new Picture(tabs[i].Picture), middle, 1776, 138);
                root.Write(tabs[i].Name, middle, 1876, Letters.On(Hue.Gold, 50));
            }
            else
            {
                root.Center(new Picture(tabs[i].Picture), middle, 1816, 100);
                root.Write(tabs[i].Name, middle, 1888, Letters.On(Hue.Plum, 32) with { Fill = SKColor.Parse("#E9DAFF"), Drop = 0 });
            }
            x += width;
        }
    }
}
