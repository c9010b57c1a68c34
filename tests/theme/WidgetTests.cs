/*
 * Puts single widgets into a headless world, works them by calls, clicks or pointer, and reads
 * where they are and what they show. Time passes through Step and Run, so the lengths given to
 * them decide which moment of an animation is checked. Each test makes its own world and shares
 * nothing with the others through fields.
 */
namespace Marrowick.Tests;

public class WidgetTests
{
    /// <summary>
    /// Small wins fly one piece for each unit, but 400 fly as 8 pieces.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(5, 5)]
    [InlineData(400, 8)]
    public void EachPrizeLandsOnceAndTheFlightIsGoneAfterTheLast(int won, int pieces)
    {
        var world = World.Headless();
        var landed = new List<int>();
        var flight = world.Root.Add(new PrizeFlight(new CoinIcon(), Vector2.Zero, () => new Vector2(300, 800), won, (number, all) =>
        {
            Assert.Equal(pieces, all);
            landed.Add(number);
        }));
        world.Run(3);

        // The order counts too: 5 pieces must report 0, 1, 2, 3, 4, with none left out or
        // repeated.
        Assert.Equal(Enumerable.Range(0, pieces), landed);
        Assert.False(flight);
    }

    [Fact]
    public void AnAmountGlidesWhenThePlusBesideItComesOrGoes()
    {
        var world = World.Headless();
        var coins = world.Root.Add(new Counter(new CoinIcon(), 300, plus: true));
        var places = new List<float> { coins.Label.Position.X };
        foreach (var on in (bool[])[false, true])
        {
            coins.ShowPlus(on);
            // Twenty frames are a third of a second, enough for the glide to end.
            for (var frame = 0; frame < 20; frame++)
            {
                world.Step(1 / 60f);
                places.Add(coins.Label.Position.X);
            }
            Assert.Equal(on, coins.Plus!.Active);
        }
        Assert.Equal(places[0], places[^1], .01f);
        // The amount moves about 30 to the right while the plus is gone. As no frame may move it
        // by more than 6, a jump fails the next check even if both ends are right.
        Assert.InRange(places.Max() - places[0], 25, 35);
        Assert.All(places.Zip(places.Skip(1)), static step => Assert.InRange(step.Second - step.First, -6, 6));
    }

    [Fact]
    public void OnlyTheClosedTabOfAPairOpens()
    {
        var world = World.Headless();
        world.Root.Add(new AudioControler());
        var pair = world.Root.Add(new TabPair("Home", "Shop"));
        var changes = 0;
        pair.Changed += () => changes++;
        // The pair begins with side 0 open. The first click opens side 1, the second finds it open
        // and changes nothing, and the third goes back: two changes.
        foreach (var side in (int[])[1, 1, 0]) pair.All<BaseButton>().ElementAt(side).Click();
        Assert.Equal((2, false), (changes, pair.Right));
    }

    [Fact]
    public void WhatBobsStaysBesideItsNeighbourWhenTheWindowChangesItsShape()
    {
        var world = World.Headless();
        var still = world.Root.Add(new Rect()).At(100, 300);
        var bobbing = world.Root.Add(new Rect()).At(300, 300).Bob(10);
        world.Run(1);
        world.Fit(1080, 2400);
        world.Run(1);
        // Both were placed at the same height, so only the bob of up to 10 may part them after the
        // window has changed.
        Assert.InRange(bobbing.WorldPosition.Y - still.WorldPosition.Y, 0, 10);
    }

    [Fact]
    public void LettersOfATagKeepOffItsRimInAllLanguages()
    {
        var world = World.Headless();
        var tag = world.Root.Add(new FeatureLabel(144));
        foreach (var language in Texts.Languages)
        {
            world.Get<Language>().Code = language;
            tag.Say(Help.FormatTimeSpanFull(new TimeSpan(12, 5, 0, 0)));
            var text = tag.Find<Label>()!;
            // Measures the drawn letters rather than the line's height, from the middle to the
            // farther of top and bottom, and wants 2 units free to the rim.
            Assert.True(MathF.Max(text.Ink.Bottom - text.Position.Y, text.Position.Y - text.Ink.Top) < tag.Height / 2 - 2, language);
        }
    }

    [Fact]
    public void BubbleClosesByItselfUnlessOpenedAgain()
    {
        var world = World.Headless();
        var bubble = world.Root.Add(new Bubble(400, 120));
        bubble.Open();
        bubble.CloseAfter(2);
        world.Run(1.5f);
        // The first closing was due at 2 s. Opening again at 1.5 s moves it to 3.5 s, so the
        // bubble is still there at 3 s and gone at 4 s.
        bubble.Open();
        bubble.CloseAfter(2);
        world.Run(1.5f);
        Assert.True(bubble.Active);
        world.Run(1);
        Assert.False(bubble.Active);
    }

    [Fact]
    public void AWideBubbleStaysOnTheScreenWhileItSpringsOpen()
    {
        var world = World.Headless();
        var keeper = world.Root.Add(new Keeper());
        keeper.Say("Pass_Here");
        var bubble = keeper.Find<Bubble>()!;
        var widest = 0f;
        for (var i = 0; i < 30; i++)
        {
            world.Run(1 / 60f);
            // Follows the right rim through half a second, as the spring carries it farther out
            // than where it comes to rest.
            widest = MathF.Max(widest, bubble.ToWorld(new Vector2(bubble.Width, 0)).X);
        }
        // The lower bound proves that the bubble did swing past its resting place; the upper one
        // is the screen's rim, as X is 0 in the middle.
        Assert.InRange(widest, bubble.ToWorld(new Vector2(bubble.Width, 0)).X + 1, World.Width / 2);
        keeper.Leave();
        world.Run(1);
        keeper.Say("Pass_Here");
        // A bubble that comes back must grow from nothing again, not start at its former size.
        Assert.Equal(0, bubble.Zoom);
    }

    /// <summary>This must also hold where press and release come within one frame, as on a slow computer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATipStaysUntilTheNextPressAnywhere(bool isSlow)
    {
        var world = World.Headless();
        var tips = world.Root.Add(new Tips());
        var (chest, inside, covered) = (world.Root.Add(new BaseButton(new Pill(), 200, 200) { Position = new Vector2(0, -300) }), 0, 0);
        world.Root.Add(new BaseButton(new Pill(), 400, 90) { Position = new Vector2(0, -140) }).SetListener(() => covered++);
        chest.SetListener(() =>
        {
            var bubble = new Bubble(400, 120);
            bubble.Add(new BaseButton(new Pill(), 100, 100)).SetListener(() => inside++);
            tips.Tell(bubble, chest, new Vector2(0, 100));
        });
        List<bool> seen = [];
        // The chest opens, closes and opens its tip; a press on the button inside leaves it open,
        // and one far away closes it. After the chest has opened it again, the last two hit the
        // same spot: the first only closes the bubble, the second reaches the button that lay
        // under it.
        foreach (var at in new Vector2[] { new(0, -300), new(0, -300), new(0, -300), new(0, -140), new(400, 700), new(0, -300), new(150, -140), new(150, -140) })
        {
            world.Pointer.Press(at);
            if (!isSlow) world.Run(.1f);
            world.Pointer.Release();
            // Nine seconds would show a timer that closes the tip by itself.
            world.Run(9);
            seen.Add(tips.Find<Bubble>() is { Active: true });
        }
        Assert.Equal([true, false, true, true, false, true, false, false], seen);
        Assert.Equal((1, 1), (inside, covered));
        for (var click = 0; click < 2; click++) world.Tap(chest);
        Assert.NotNull(tips.Find<Bubble>()); // a double click doesn't close it again
    }

    /// <summary>The press closes the bubble, but must also begin to pull the list.</summary>
    [Fact]
    public void AListIsPulledWhereABubbleLiesOverItToo()
    {
        var world = World.Headless();
        var list = world.Root.Add(new ScrollView(800, 1000, new Rect(800, 3000)));
        var tips = world.Root.Add(new Tips());
        tips.HideWith(list);
        world.Step(.1f);
        tips.Tell(new Bubble(400, 120), list, Vector2.Zero);
        world.Run(1);
        var bubble = tips.Find<Bubble>()!.WorldMiddle;
        // The drag begins on the bubble and pulls by 200, which the list must roughly follow.
        world.Drag(bubble, bubble + new Vector2(0, 200));
        Assert.InRange(list.Offset, 150, 250);
    }
}
