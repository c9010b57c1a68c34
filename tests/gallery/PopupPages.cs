/*
 * Builds two popups by hand over a normal level: the settings, and the screen of a level won.
 * Their nodes go straight into the world's root instead of being opened through UIManager, so the
 * texts, amounts and switches are fixed samples. Settings makes its lines with Row, Win its topic
 * cards with the local Title. The order of adding matters: the dimmer and the light come before
 * the cards and the frame they lie behind.
 */
using SkiaSharp;

namespace Marrowick.Gallery;

/// <summary>Popups over the table: settings and a level won.</summary>
static class PopupPages
{
    [Page("popup")]
    static void Settings(World world)
    {
        LevelPages.Normal(world);
        var popup = world.Root.Add(new PopupFrame("Settings", 880, 1010));
        popup.Sheet.Position = new Vector2(0, 15);
        (string Picture, string Name, bool On)[] rows = [("musical-notes", "Music", true), ("speaker-high-volume", "Sound", true), ("vibration-mode", "Vibration", false)];
        for (var i = 0; i < rows.Length; i++)
        {
            // Rows stand 150 pixels apart, at 140, 290 and 440; the language row goes on at 590.
            var row = Row(popup.Sheet, rows[i].Picture, rows[i].Name, 140 + i * 150);
            row.Add(new Switch(rows[i].On)).Box(556, 23, 156, 78);
        }
        var language = Row(popup.Sheet, "globe-with-meridians", "Language", 590);
        language.Write("English", 670, 63, new TextLook(48, SKColor.Parse("#B06A32")), 300, Align.Right);
        popup.Sheet.Add(new TextButton(Hue.Coral, "Quit", 350)).Box(70, 780, 350, 144);
        popup.Sheet.Add(new TextButton(Hue.Leaf, "Resume", 360)).Box(450, 780, 360, 144);
        world.Run(.6f);
    }

    /// <summary>
    /// Builds what the rows share, the ground, picture and name, and returns the row so that the
    /// caller can add its own control at the right. Positions inside are measured from the row, not
    /// from the sheet.
    /// </summary>
    static Rect Row(Rect sheet, string picture, string name, float y)
    {
        var row = sheet.Add(new Rect()).Box(70, y, 740, 126);
        row.Show(new ListRow(), 0, 0, 740, 126);
        row.Center(new Picture(picture), 70, 62, 84);
        row.Write(name, 140, 63, Letters.OnCream(58), 330, Align.Left);
        return row;
    }

    [Page("win")]
    static void Win(World world)
    {
        LevelPages.Normal(world);
        var root = world.Root;
        root.Add(new Dimmer(.74f));
        root.Center(new Halo(), 540, 600, 1240);
        root.Center(new RaysLook(20, .3f, "#FFE08A"), 540, 560, 2500).Turning();
        Title("Fruit", "red-apple", TopicHue.Coral, 318, 436, 13, 208);
        Title("Bakery", "bread", TopicHue.Gold, 762, 436, -13, 208);
        Title("Ocean", "spouting-whale", TopicHue.Lagoon, 540, 392, 0, 250);
        root.Show(new Frame(), 110, 640, 860, 900);
        root.Add(new TitleRibbon(Hue.Coral, "Well sorted!", 760, 150)).Box(160, 565, 760, 150);
        root.Write("Level 24 complete", 540, 790, new TextLook(52, SKColor.Parse("#8A4A1E")));
        root.Show(new Well(48, Rays: true), 190, 850, 700, 330);
        // The order of the list is the order of adding, so it decides which coins overlap which.
        // Each stands 30 pixels above the y listed: 1055 gives 1025.
        foreach (var (x, y) in ((float, float)[])[(440, 1000), (640, 1000), (490, 960), (590, 960), (540, 1010), (395, 1030), (685, 1030), (465, 1040), (615, 1040), (540, 1055)])
            root.Center(new CoinIcon(), x, y - 30, 104);
        root.Write("+86", 540, 1112, Letters.Prize(122));
        var twice = root.Add(new TextButton(Hue.Gold, "Double  240", 700, 138, new FilmIcon()));
        twice.Box(190, 1222, 700, 138);
        root.Add(new TextButton(Hue.Leaf, "Claim  120", 560, 108)).Box(260, 1390, 560, 108);
        var counter = root.Add(new Counter(new CoinIcon(), 340, 84));
        counter.Box(690, 46, 340, 84);
        counter.Label.Text = "12,536";
        root.Center(new Picture("party-popper"), 112, 1570, 250);
        root.Center(new Picture("party-popper"), 968, 1570, 250).Scale = new Vector2(-1, 1);
        var rain = root.Add(new Particles(Effects.ConfettiRain));
        rain.Position = new Vector2(0, 1000);
        rain.Play();
        foreach (var side in (int[])[-1, 1])
        {
            var shot = root.Add(new Particles(Effects.Confetti));
            shot.Position = new Vector2(side * 400, -560);
            shot.Play();
        }
        // The target is a function, so the flight can ask for the place of the counter's icon when
        // it needs it instead of getting one fixed here.
        root.Add(new PrizeFlight(new CoinIcon(), new Vector2(180, 0), () => counter.Icon.WorldPosition, 12));
        // Gives the confetti and the flying coins time to get under way before the picture is
        // taken.
        world.Run(1.1f);

        // Draws a finished topic card around a middle point, with its sizes taken from the width:
        // the card at (318, 436) with width 208 is 268.32 high and has its upper left corner at
        // (214, 301.84).
        void Title(string name, string picture, TopicHue hue, float x, float y, float turn, float width)
        {
            var height = width * 1.29f;
            var card = root.Show(new CardTitle(picture, hue), x - width / 2, y - height / 2, width, height);
            // NameY and CountY are scaled by width / 200, so they hold for a card 200 wide; the
            // middle card, 250 wide, multiplies them by 1.25.
            card.Write(name, width / 2, CardTitle.NameY * width / 200, new TextLook(width * .155f, SKColors.White), width * .8f);
            card.Write("5/5", width / 2, CardTitle.CountY * width / 200, new TextLook(width * .15f, SKColors.White));
            var done = card.Add(new SlabButton(new Slab(Hue.Leaf) { Radius = width * .15f, Lip = 6, Swell = 0 }, width * .3f, width * .3f));
            // The check sticks out of the upper right corner: it begins at 0.8 of the width and
            // ends at 1.1, a little above the card's edge.
            done.Box(width * .8f, -width * .095f, width * .3f, width * .3f);
            done.Top.Add(new Image(new GlyphIcon(Glyph.Check, Hue.Leaf), width * .2f, width * .2f));
            card.Rotation = turn;
        }
    }
}
