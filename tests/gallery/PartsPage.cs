/*
 * Lays out card looks, locks, keys, buttons, bars and font samples on one ground. Parts fills the
 * root from top to bottom through Cards, Buttons and Fonts, which share nothing but that root.
 * Positions are plain pixels for the default window of 1080 by 1920, so a part that is moved or
 * added must be fitted around its neighbours by hand.
 */
using SkiaSharp;

namespace Marrowick.Gallery;

/// <summary>Cards, buttons and fonts in all their states.</summary>
static class PartsPage
{
    /// <summary>
    /// The caption offsets in Cards, 82 and 242, are half this width and this height plus 30, so
    /// they change together with the card size.
    /// </summary>
    const float c_Width = 164, c_Height = 212;

    [Page("parts")]
    static void Parts(World world)
    {
        var root = world.Root;
        root.Add(new Image(new Ground(LevelTheme.Normal), 0, 0)).Stretch();
        Cards(root);
        Buttons(root);
        Fonts(root);
    }

    static void Cards(Rect root)
    {
        var plate = LevelTheme.Normal.Plate;
        (Look Look, string Name)[] cards =
        [
            (new CardFront("cherries"), "pickable"), (new CardFront("cherries", CardShade.Under), "under (row)"),
            (new CardFront("cherries", CardShade.Covered), "covered"),
            (new CardBack(), "face down"), (new CardTitle("red-apple", TopicHue.Coral), "title card"),
            (new CardJoker(), "joker"), (new CardLock(), "lock, red"),
            (new CardLock(), "lock, yellow"), (new CardLock(), "lock, blue"), (new EmptyDock(plate), "drop target"),
            (new CardFront("banana", CardShade.PickedUp), "picked up"), (new EmptyDock(plate), "ice"), (new EmptyDock(plate), "empty dock"),
        ];
        for (var i = 0; i < cards.Length; i++)
        {
            // Five cards to a row, 211 pixels apart, in rows of 5, 5 and 3: card 11, the ice,
            // lands in column 1 of the third row, at x = 241, y = 690.
            float x = 30 + i % 5 * 211, y = i < 5 ? 30 : i < 10 ? 318 : 690;
            // The names also select extras, here the glow and below the tilt, so a renamed caption
            // loses its extra.
            if (cards[i].Name == "drop target") root.Show(new DropGlow(), x, y, c_Width, c_Height);
            var card = root.Show(cards[i].Look, x, y, c_Width, c_Height);
            if (cards[i].Name == "picked up") card.Rotation = 4;
            root.Write(cards[i].Name, x + 82, y + 242, Letters.OnScene(30));
        }
        root.Write("Fruit", 956, 56, new TextLook(25, SKColors.White));
        root.Write("0/5", 956, 211, new TextLook(25, SKColors.White));
        KeyHue[] hues = [KeyHue.Red, KeyHue.Yellow, KeyHue.Blue];
        // Puts a padlock and a count on each lock card: 323 is the middle of column 1 (30 + 211 +
        // 82), where the first of the three lies. The counts read 0/1, 1/2 and 2/3.
        for (var i = 0; i < 3; i++)
        {
            root.Center(new PadlockIcon(hues[i], Keyhole: false), 323 + i * 211, 413, 123);
            root.Write($"{i}/{i + 1}", 323 + i * 211, 439, Letters.OnScene(39) with { Outline = hues[i].Rim });
            root.Center(new KeyIcon(hues[i]), 720 + i * 120, 760, 130).Rotation = 25;
        }
        // Has the same place and size as card 11, the dock with the caption "ice".
        root.Show(new IceBlock(), 241, 690, c_Width, c_Height);
        root.Write("6", 323, 807, Letters.OnScene(41) with { Outline = SKColor.Parse("#0D3F7A") });
        var name = root.Add(new Bubble(170, 70)).At(27, 612);
        name.Label.Text = "Fruit";
        name.SetActive(true);
        root.Write("keys", 840, 850, Letters.OnScene(30));
    }

    static void Buttons(Rect root)
    {
        Put(new TextButton(Hue.Leaf, "Normal", 320, 120), 30, 990);
        Put(new TextButton(Hue.Grey, "Disabled", 320, 120), 380, 990);
        Put(new TextButton(Hue.Gold, "Ad", 190, 104, new FilmIcon()), 30, 1140);
        Put(new TextButton(Hue.Coral, "Quit", 190, 104), 245, 1140);
        Put(new TextButton(Hue.Lagoon, "Info", 190, 104), 460, 1140);
        Put(new TextButton(Hue.Plum, "Rank", 190, 104), 675, 1140);
        Put(new SlabButton(Hue.Cream, 160, 104), 890, 1140).Top.Add(new Image(new Picture("magnet"), 76, 76));
        Put(new ProgressBar(480, 56) { Value = .6f }, 30, 1290);
        Put(new ProgressBar(480, 56, Hue.Leaf) { Value = .35f }, 560, 1290);

        // Places a part at its own width and height and returns it with its type, so that a caller
        // can go on to fill it, as with the magnet on the slab button.
        T Put<T>(T part, float x, float y) where T : Rect
        {
            root.Add(part).Box(x, y, part.Width, part.Height);
            return part;
        }
    }

    static void Fonts(Rect root)
    {
        root.Show(new Frame { Radius = 44 }, 30, 1380, 1020, 510);
        (string Text, string Code, string Note, Hue Hue)[] samples =
        [
            ("Level 24 · Play", "en", "en id ms", Hue.Leaf), ("Żółw i Łabędź", "pl", "pl", Hue.Coral), ("Süß · Ça · ¡Más!", "de", "de fr es pt", Hue.Gold),
            ("Tiếp tục chơi", "vi", "vi", Hue.Lagoon), ("Уровень 24", "ru", "ru", Hue.Plum), ("つぎのレベル", "ja", "ja", Hue.Coral),
            ("다음 레벨", "ko", "ko", Hue.Leaf), ("المستوى التالي", "ar", "ar", Hue.Lagoon),
        ];
        for (var i = 0; i < samples.Length; i++)
        {
            // Two columns and four rows: sample 7 stands at x = 790, y = 1794, and its note at
            // 1846, still within the frame, which ends at 1890.
            float x = 290 + i % 2 * 500, y = 1446 + i / 2 * 116;
            root.Write(samples[i].Text, x, y, Letters.On(samples[i].Hue, 62)).WrittenIn = samples[i].Code;
            root.Write(samples[i].Note, x, y + 52, Letters.Note(28));
        }
    }
}
