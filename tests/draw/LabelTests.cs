/*
 * Checks how a Label measures, shrinks, wraps, orders and draws its text. Show empties the root
 * and adds one label, and Seen draws the world and reduces it to colour initials from left to
 * right, so the order of words can be tested without comparing images. Expected sizes are mostly
 * fractions of a size measured first, because they depend on the fonts.
 */
using SkiaSharp;

namespace Marrowick.Tests;

public class LabelTests
{
    static readonly TextLook s_Look = new(50, SKColors.Black);
    readonly World m_World = World.Headless();

    /// <summary>
    /// With width 0 the text keeps its natural size, which tests use as their measure. Each call
    /// destroys the label of the call before, so a size must be read before the next one.
    /// </summary>
    Label Show(string text, float width = 0, float height = 0, string language = "en")
    {
        m_World.Get<Language>().Code = language;
        m_World.Root.DestroyChildren();
        return m_World.Root.Add(new Label(s_Look, text, width, height));
    }

    /// <summary>Draws the label, and returns the initials of its colours from left to right.</summary>
    string Seen()
    {
        using var picture = new SKBitmap(1080, 1920);
        using var canvas = new SKCanvas(picture);
        m_World.Step(.1f);
        m_World.Draw(canvas, 1080, 1920);
        canvas.Flush();
        var seen = "";
        for (var x = 0; x < picture.Width; x++)
        {
            // Only the 160 rows around the middle of the 1920 are read, where the label stands.
            var (red, green, blue) = (0, 0, 0);
            for (var y = 880; y < 1040; y++)
            {
                var color = picture.GetPixel(x, y);
                if (color.Red > 200) red++;
                if (color.Green > 200) green++;
                if (color.Blue > 200) blue++;
            }
            // A channel needs strictly more bright pixels in the column than both others; black,
            // white and ties count as nothing. A colour is noted once until another follows, so a
            // red word gives one "r" however many letters it has.
            var most = red > green && red > blue ? 'r' : green > red && green > blue ? 'g' : blue > red && blue > green ? 'b' : ' ';
            if (most != ' ' && !seen.EndsWith(most)) seen += most;
        }
        return seen;
    }

    /// <summary>
    /// Brackets become red, green and blue tags in the order of the text, while the expected
    /// letters follow the screen. In "[+][10] [مجانًا]" the Arabic word comes last and so stands at
    /// the left, but "+10" keeps its own direction: blue, red, green.
    /// </summary>
    [Theory]
    [InlineData("en", "[one] [2] [three]", "rgb")]
    [InlineData("ar", "[واحد] [2] [ثلاثة]", "bgr")]
    [InlineData("ar", "فوز [3]/[5]", "rg")]
    [InlineData("ar", "[+][10] [مجانًا]", "brg")]
    [InlineData("ar", "ادفع [$][9.99]", "rg")]
    [InlineData("ar", "مع [Anna] [Bell] [الآن]", "brg")]
    [InlineData("en", "Hi [محمد] [علي] [you]", "grb")]
    public void MixedWritingRunsBothWays(string language, string text, string seen)
    {
        var colors = new Queue<string>(["#FF0000", "#00FF00", "#0000FF"]);
        Show(string.Concat(text.Select(c => c == '[' ? $"<color={colors.Dequeue()}>" : c == ']' ? "</color>" : c.ToString())), language: language);
        Assert.Equal(seen, Seen());
    }

    [Fact]
    public void TextShrinksToItsBoxOrBreaksIntoLines()
    {
        var natural = Show("A long title").TextSize;
        // The lower bound matters too: the text must nearly fill the halved box, not just fit into
        // it.
        Assert.InRange(Show("A long title", natural.X / 2).TextSize.X, natural.X * .47f, natural.X / 2);

        var lines = Show("A long title in a narrow box", 300, 1000);
        lines.Wrap = true;
        Assert.InRange(lines.TextSize.X, 100, 300);
        Assert.InRange(lines.TextSize.Y, 70, 200);
        // Two lines no longer fit a height of 60 at full size, so the text has to shrink although
        // it may wrap.
        lines.Size = new Vector2(300, 60);
        Assert.InRange(lines.TextSize.Y, 10, 60);

        // A single word has no place to break and must shrink to the width; the half unit above
        // 200 allows for rounding.
        var word = Show("Donaudampfschifffahrt", 200, 1000);
        word.Wrap = true;
        Assert.InRange(word.TextSize.X, 150, 200.5f);
    }

    [Fact]
    public void LabelsOfARowAreAsSmallAsTheSmallest()
    {
        // The second label is added directly, since another Show would destroy the first.
        Label[] row = [Show("Leave", 300), m_World.Root.Add(new Label(s_Look, "Keep watching this", 300))];
        Label.Match(row);
        Assert.InRange(row[0].ShownSize, 1, s_Look.Size * .95f);
        Assert.Equal(row[1].ShownSize, row[0].ShownSize);
    }

    /// <summary>
    /// The box has 80% of the natural width, so the text must either break or shrink. Only a break
    /// makes it taller than before: "Prêt ?" stays on one line because its mark may not be parted
    /// from the word, while "Prêt ? Oui" can break after the mark.
    /// </summary>
    [Theory]
    [InlineData("fr", "Prêt ?", false)]
    [InlineData("fr", "Prêt ? Oui", true)]
    [InlineData("fr", "« Noël »", false)]
    [InlineData("en", "100 coins", false)]
    [InlineData("en", "coins: 100", true)]
    [InlineData("ru", "Я —", false)]
    [InlineData("ru", "в игре", false)]
    [InlineData("it", "I puzzle", false)]
    [InlineData("ko", "할 수 있어요", false)]
    [InlineData("vi", "Chủ đề", false)]
    [InlineData("vi", "Một thẻ", true)]
    [InlineData("ja", "取り消す", false)]
    [InlineData("ja", "お店", false)]
    [InlineData("ja", "このカード", false)]
    [InlineData("ja", "「戻す」で", false)]
    [InlineData("ja", "山をタップ", true)]
    [InlineData("ja", "カードの上に", true)]
    public void LinesBreakOnlyBetweenPhrases(string language, string text, bool breaks)
    {
        var natural = Show(text, language: language).TextSize;
        var narrow = Show(text, natural.X * .8f, language: language);
        narrow.Wrap = true;
        Assert.Equal(breaks, narrow.TextSize.Y > natural.Y);
    }

    /// <summary>
    /// Filling each line in turn would give "mmmm mmm", "mmmm" and the ten letters, with a short
    /// line in between. Moving the red word down puts it beside the green one.
    /// </summary>
    [Fact]
    public void NoLineIsShortBetweenLongOnes()
    {
        var wide = Show("mmmmmmmmmm").TextSize.X;
        Show("mmmm <color=#FF0000>mmm</color> <color=#00FF00>mmmm</color> mmmmmmmmmm", wide).Wrap = true;
        Assert.Equal("rg", Seen()); // side by side in the second line
    }

    [Theory]
    [InlineData(Align.Center, "rg")] // A wild card / becomes the missing / card of your choice
    [InlineData(Align.Left, "gr")] // A wild card becomes / the missing card / of your choice
    public void AShortFirstLineStandsOnlyAboveTheMiddle(Align align, string seen)
    {
        var wide = Show("A wild card becomes").TextSize.X;
        // If "becomes" moves down it stands left of "the", which reads "rg". If it stays at the
        // end of the first line, "the" starts the next line further left, which reads "gr".
        var text = Show("A wild card <color=#FF0000>becomes</color> <color=#00FF00>the</color> missing card of your choice.", wide * 1.1f);
        (text.Wrap, text.Align) = (true, align);
        Assert.Equal(seen, Seen());
    }

    [Fact]
    public void TypewriterAndNamesLeaveTagsAlone()
    {
        var label = Show("<color=#FF0000>ab</color><color=#00FF00>cd</color><color=#0000FF>ef</color>");
        Assert.Equal(6, label.Count);
        // Three visible letters are a, b and c, so blue must not show; counting the tags would
        // hide everything.
        label.VisibleCount = 3;
        Assert.Equal("rg", Seen());
        // With Tags off the markup is ordinary text, and every character of it counts.
        label.Tags = false;
        Assert.Equal(label.Text.Length, label.Count);
    }

    [Fact]
    public void SmallLettersHaveNoKnots()
    {
        Show("<color=#FFFFFF>IIII</color>");
        // The world is drawn at about a third of its size, where uneven edges would show.
        using var picture = new SKBitmap(363, 646);
        using var canvas = new SKCanvas(picture);
        m_World.Step(.1f);
        m_World.Draw(canvas, picture.Width, picture.Height);
        canvas.Flush();
        var rows = Enumerable.Range(0, picture.Height).Select(y => Enumerable.Range(0, picture.Width).Sum(x => picture.GetPixel(x, y).Red));
        // The letters are plain upright strokes, so each row should hold the same ink. Three rows
        // at each end are left out because edges are fainter; the rest may differ by 60, less than
        // a quarter of one full pixel's 255.
        var stems = rows.Where(static ink => ink > 0).ToArray()[3..^3];
        Assert.InRange(stems.Max() - stems.Min(), 0, 60);
    }

    [Fact]
    public void SmallPicturesInNamesAreLettersAmongOthers()
    {
        var fox = Show("🦊").TextSize.X;
        Assert.Equal(fox, Show("👨‍👩‍👧‍👦").TextSize.X, .1f); // drawn as one joined picture, not as a row of four
        // What remains after taking off two foxes is the space between them.
        Assert.InRange(Show("🦊 🦊").TextSize.X - 2 * fox, 5, 20);
    }

    [Fact]
    public void OtherFontsWriteForOneThatIsMissingOrDamaged()
    {
        var cut = Path.GetTempFileName();
        // The first 30000 bytes of a real font play a damaged file, and "none.ttf" a missing one.
        // Opening either must still give a face, for which Fonts.For then finds another that has
        // the letter.
        File.WriteAllBytes(cut, File.ReadAllBytes(Assets.Path("fonts/Baloo2_800ExtraBold.ttf"))[..30000]);
        var fonts = new[] { "none.ttf", cut }.Select(file => new FontFace(Fonts.Open(file)));
        // Runes are used because the fox takes two chars, which would be looked up as halves.
        Assert.All(fonts, font => Assert.All("Aж한ع中婷꧁🦊".EnumerateRunes().Select(rune => rune.Value),
            letter => Assert.True(Fonts.For(letter, font) is var other && other != font && other.Has(letter))));
        File.Delete(cut);
    }
}
