/*
 * Steps a headless world by exact times to check how LayerText pops its letters in, and which
 * letter indexes it draws for Latin and Arabic text.
 */
using SkiaSharp;

namespace Marrowick.Tests;

public class LayerTextTests
{
    [Fact]
    public void LettersPopInOneAfterAnotherAndBlanksTakeNoTime()
    {
        var world = World.Headless();
        var title = world.Root.Add(new LayerText(new TextLook(100, SKColors.White), "LEVEL 12") { needAppearAnimation = true });
        // Index 5 is the space in "LEVEL 12", so it is missing here.
        Assert.Equal([0, 1, 2, 3, 4, 6, 7], title.Drawn());
        Assert.All(title.Drawn(), letter => Assert.Equal(new Letter(0, 0, 0), title.Letters![letter]));

        world.Step(.14875f);
        Assert.Equal(1.75f, title.Letters![0].Scale, .001f);
        Assert.Equal(60, title.Letters[0].OffsetY, .1f);
        world.Step(.25f - .14875f);
        Assert.True(title.Letters[7].Alpha is > 0 and < 1);
        world.Step(.33f);
        Assert.NotNull(title.Letters);
        world.Step(.02f);
        Assert.Null(title.Letters);

        title.SetText("12");
        title.SetActive(false);
        Assert.Null(title.Letters);
    }

    [Fact]
    public void ArabicLettersStayJoined()
    {
        var world = World.Headless();
        var title = world.Root.Add(new LayerText(new TextLook(100, SKColors.White), "مساعدة جديدة!") { needAppearAnimation = true });
        // Each word appears as one piece, named by its first letter: the second starts at 7, after
        // six letters and a space.
        Assert.Equal([0, 7], title.Drawn());
    }
}
