/*
 * Checks how ScrollView answers fingers, mouse wheels, touchpads and its own ScrollTo, and which
 * rows it draws or lets be tapped. The constructor fills a list 500 high with 30 rows of 100, so
 * Offset runs from 0 at the top to 2500. The rows report to the test through m_Drawn and m_Tapped.
 * Tests press, move and release the pointer in world coordinates, where y points up and a finger
 * moving up raises Offset, and let frames pass in between. Drag lets go at its end, while Hold
 * keeps the finger down.
 */
namespace Marrowick.Tests;

public class ScrollViewTests
{
    readonly World m_World = World.Headless();
    readonly ScrollView m_List;
    int m_Drawn, m_Tapped;

    public ScrollViewTests()
    {
        m_List = m_World.Root.Add(new ScrollView(400, 500));
        for (var i = 0; i < 30; i++) m_List.Content.Add(new ListRow(this) { Touch = true });
        // This step lays the rows out, which the list needs before it can be scrolled.
        m_World.Step(.1f);
    }

    sealed class ListRow(ScrollViewTests test) : Rect(400, 100)
    {
        protected override void OnDraw(Painter painter) => test.m_Drawn++;
        protected override void OnTap() => test.m_Tapped++;
    }

    /// <summary>Half of the first row and half of the sixth are in sight.</summary>
    [Theory]
    [InlineData(260, 0)]
    [InlineData(240, 1)]
    [InlineData(-240, 1)]
    [InlineData(-260, 0)]
    public void ARowTakesTapsOnlyWhereItIsSeen(float height, int taps)
    {
        // The first row now spans 300 to 200 and the list ends at 250, so a tap at 260 hits the
        // row's place but not its visible half. The sixth row is cut in the same way at -250.
        m_List.Offset = 50;
        m_World.Step(.1f);
        m_World.Tap(new Vector2(0, height));
        Assert.Equal(taps, m_Tapped);
    }

    [Fact]
    public void AFlickMovesOnAndNeverPastTheEnds()
    {
        m_World.Drag(new Vector2(0, -100), new Vector2(0, 100), .1f);
        var released = m_List.Offset;
        m_World.Run(.2f);
        Assert.InRange(released, 100, 250);
        Assert.True(m_List.Offset > released + 50);

        m_List.Stop();
        m_List.Offset = 0;
        m_World.Drag(new Vector2(0, 100), new Vector2(0, -100), .1f);
        // A drag may pull the list past its start, but it has to return to exactly 0.
        Assert.True(m_List.Offset < 0);
        m_World.Run(2);
        Assert.Equal(0, m_List.Offset);
    }

    /// <summary>Some mice report their place a thousand times a second.</summary>
    [Fact]
    public void AFlickGoesAsFarWithAnyMouseAndNowhereAfterARest()
    {
        // The same way in the same time must give the same flick, whether told in 6 or 96 moves.
        // After a rest of .3 seconds, the earlier speed must no longer count.
        var (plain, fine, rested) = (Flick(1, 0), Flick(16, 0), Flick(16, .3f));
        Assert.InRange(plain, 300, 1500);
        Assert.InRange(fine, plain * .9f, plain * 1.1f);
        Assert.InRange(rested, 0, 10);

        float Flick(int movesInFrame, float rest)
        {
            // The three flicks share one list, so what is left of the last one has to go first.
            m_List.Stop();
            m_List.Offset = 0;
            m_World.Pointer.Press(new Vector2(0, -100));
            for (var i = 1; i <= 6 * movesInFrame; i++)
            {
                m_World.Pointer.MoveTo(new Vector2(0, -100 + 30f * i / movesInFrame));
                if (i % movesInFrame == 0) m_World.Step(1 / 60f);
            }
            m_World.Run(rest);
            m_World.Pointer.Release();
            var released = m_List.Offset;
            m_World.Run(3);
            return m_List.Offset - released;
        }
    }

    /// <summary>In most cases the finger still moves in the frame in which it lets go.</summary>
    [Theory]
    [InlineData(15)]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void AFlickedListGoesOnAsFastAsTheFingerDidAtAnyPictureRate(int rate)
    {
        const float speed = 1500, released = .33f;
        m_World.Pointer.Press(new Vector2(0, -200));
        var (told, last, steps) = (0f, 0f, new List<float>());
        for (var frame = 1; frame <= rate * .6f; frame++)
        {
            // The finger reports each half millisecond up to the end of this frame or to its
            // release, whichever comes first.
            for (; told < MathF.Min(released, (float)frame / rate); told += .0005f) m_World.Pointer.MoveTo(new Vector2(0, -200 + speed * told));
            // At 60 pictures a second, .33 seconds end within frame 20. The release comes after
            // that frame's moves but before its step, as it would in a real frame.
            if (frame == (int)MathF.Ceiling(released * rate)) m_World.Pointer.Release();
            m_World.Step(1f / rate);
            steps.Add((m_List.Offset - last) * rate);
            last = m_List.Offset;
        }
        // The first sixth of a second is left out, as the drag has yet to get going. From then on,
        // the speed must stay between 825 and 1725, also across the release, where a stutter would
        // show.
        Assert.All(steps.Skip(rate / 6), step => Assert.InRange(step, speed * .55f, speed * 1.15f));
        m_World.Run(3);
        // The finger itself covers 495, and the flick adds the rest.
        Assert.InRange(m_List.Offset, 1050, 1350);
    }

    [Fact]
    public void PulledPastItsEndAndBackTheListIsWhereTheFingerTookIt()
    {
        m_World.Hold(new Vector2(0, 100), new Vector2(0, -200), .3f);
        var pulled = m_List.Offset;
        for (var y = -190; y <= 80; y += 10)
        {
            m_World.Pointer.MoveTo(new Vector2(0, y));
            m_World.Step(1 / 60f);
        }
        // The finger went 300 past the start, but the list follows with resistance. On the way
        // back, that resistance must be undone, or the list would be off by what it had held back.
        Assert.InRange(pulled, -200, -80);
        Assert.InRange(m_List.Offset, -20, 20);
    }

    [Fact]
    public void ACalmDragIsNoFlickThoughTheGameHangsMeanwhile()
    {
        var world = new World(); // with the device's clock
        var list = world.Root.Add(new ScrollView(400, 500, new Rect(400, 3000)));
        world.Step(.1f);
        world.Pointer.Press(new Vector2(0, -100));
        world.Step(.1f);
        world.Pointer.MoveTo(new Vector2(0, 100));
        // The half second passes between the last move and the release without a frame in between,
        // so just the clock can tell that the finger had come to rest.
        Thread.Sleep(500);
        world.Pointer.Release();
        world.Step(.1f); // however long it was
        world.Run(3);
        Assert.InRange(list.Offset, 200, 450);
    }

    [Fact]
    public void APressOnARowStopsAFlickAndOnlyTheNextOneTaps()
    {
        m_World.Drag(new Vector2(0, -100), new Vector2(0, 100), .1f);
        m_World.Run(.1f);
        m_World.Tap(Vector2.Zero);
        var stopped = m_List.Offset;
        m_World.Run(.5f);
        // The first press is spent on stopping the flick, so it isn't a tap as well.
        Assert.Equal((stopped, 0), (m_List.Offset, m_Tapped));
        m_World.Tap(Vector2.Zero);
        Assert.Equal(1, m_Tapped);
    }

    /// <summary>The shop's offers are such a row. The drag must not reach the page behind the list, which would change the tab.</summary>
    [Fact]
    public void ARowThatIsPulledSidewaysFollowsThoughTheListStillMoves()
    {
        // With 1000 of content in a width of 400, the row can move by 600 at most.
        var row = new ScrollView(400, 2000, new Rect(1000, 2000), horizontal: true);
        m_List.Content.Add(row).ToBack();
        m_World.Step(.1f);
        m_World.Drag(new Vector2(0, -100), new Vector2(0, 100), .1f);
        m_World.Drag(new Vector2(100, 0), new Vector2(-100, 0), .2f);
        var stopped = m_List.Offset;
        m_World.Run(.5f);
        Assert.Equal(stopped, m_List.Offset);
        Assert.InRange(row.Offset, 150, 600);
    }

    /// <summary>After a flick the list creeps on for a second, too slowly to be seen.</summary>
    [Fact]
    public void ATapOnAListThatHasAlmostStoppedCounts()
    {
        m_World.Drag(new Vector2(0, -100), new Vector2(0, 100), .1f);
        m_World.Run(1.5f);
        var before = m_List.Offset;
        m_World.Step(1 / 60f);
        // This makes sure that the list is indeed still moving, without which the tap below would
        // prove nothing.
        Assert.NotEqual(before, m_List.Offset);
        m_World.Tap(Vector2.Zero);
        var stopped = m_List.Offset;
        m_World.Run(.5f);
        Assert.Equal((stopped, 1), (m_List.Offset, m_Tapped));
    }

    /// <summary>A touchpad also reports sideways moves, and steps much smaller than a wheel's.</summary>
    [Fact]
    public void ATouchpadMovesTheListByWhatItTellsAndNoFurther()
    {
        m_List.ScrollTo(1000, .6f);
        m_World.Run(.2f);
        // A sideways move arrives as a scroll of 0 and must not break off the way to 1000.
        m_World.Pointer.Scroll(0);
        m_World.Run(1);
        Assert.Equal(1000, m_List.Offset);

        m_List.Offset = -100; // on its way back from a pull
        m_World.Pointer.Scroll(-.01f);
        m_World.Run(1);
        // One line of the wheel is 120, so .01 is 1.2. It is counted from the start of the list,
        // not from the pulled -100.
        Assert.InRange(m_List.Offset, 0, 1.2f);
    }

    /// <summary>The list must not scroll on, or it would close the bubble that the click has opened.</summary>
    [Fact]
    public void AClickRightAfterTheWheelStopsTheList()
    {
        m_World.Pointer.Scroll(-3);
        m_World.Run(.05f);
        var before = m_List.Offset;
        m_World.Tap(Vector2.Zero);
        m_World.Run(.5f);
        // Unlike a press during a flick, this one both stops the list and taps the row.
        Assert.Equal((before, 1), (m_List.Offset, m_Tapped));
    }

    /// <summary>The wheel's move must not be made up for later: the list would shoot away when the finger lets go.</summary>
    [Fact]
    public void TheWheelMovesNothingThatTheFingerHolds()
    {
        m_World.Hold(new Vector2(0, -100), new Vector2(0, 100), .3f);
        m_World.Pointer.Scroll(-5);
        // The long rest also lets the finger's speed fade, so that letting go adds no flick of its
        // own.
        m_World.Run(.5f);
        var held = m_List.Offset;
        m_World.Pointer.Release();
        m_World.Run(.5f);
        Assert.Equal(held, m_List.Offset);
    }

    [Fact]
    public void TheWheelMovesTheListInSmallStepsAndAllTheWay()
    {
        m_World.Pointer.MoveTo(Vector2.Zero);
        foreach (var lines in (float[])[-1, -1.5f, -.05f])
        {
            var before = m_List.Offset;
            m_World.Pointer.Scroll(lines);
            m_World.Step(1 / 60f);
            // Even a whole line of 120 is spread over several frames, and the smallest turn still
            // moves the list by at least 1 in its first frame.
            Assert.InRange(m_List.Offset, before + 1, before + 90);
        }
        m_World.Run(.5f);
        // The three turns add up to 2.55 lines of 120. None may be lost when the next one comes
        // before it is finished.
        Assert.Equal(306, m_List.Offset, .01f);
        m_World.Pointer.Scroll(9);
        m_World.Run(.5f);
        // Nine lines would be 1080, far more than the 306 there are, so the list must stop at its
        // start.
        Assert.Equal(0, m_List.Offset);
    }

    /// <summary>Sensitive eyes see a long way in a short time as a flicker, so most of the way is skipped.</summary>
    [Fact]
    public void ALongWayIsNoFasterThanEyesCanFollow()
    {
        m_List.ScrollTo(m_List.Range, .5f);
        // ScrollTo jumps at once to somewhat less than a list's height before its goal and glides
        // just the rest.
        Assert.InRange(m_List.Offset, m_List.Range - 500, m_List.Range - 400);
        m_World.Run(.6f);
        Assert.Equal(m_List.Range, m_List.Offset);
    }

    [Fact]
    public void ATapCountsOnTheRowThatItBeganOnWhileTheListScrollsByItself()
    {
        m_List.ScrollTo(400, .5f);
        m_World.Run(.05f);
        m_World.Pointer.Press(Vector2.Zero);
        m_World.Run(.1f);
        m_World.Pointer.Release();
        m_World.Step(1 / 60f);
        // Being past 250 shows that the press didn't stop this scroll, so another row lies under
        // the finger on release. The tap still counts for the one where it began.
        Assert.True(m_List.Offset > 250);
        Assert.Equal(1, m_Tapped);
    }

    [Fact]
    public void AFingerTakesTheListOverWhileItScrollsByItself()
    {
        m_List.ScrollTo((Rect)m_List.Content.Children[^1], 3);
        m_World.Run(.1f);
        m_World.Drag(new Vector2(0, 100), new Vector2(0, -100), .1f);
        m_World.Run(3);
        // Had ScrollTo gone on after the drag, the list would have ended near its Range.
        Assert.Equal(0, m_List.Offset);
    }

    /// <summary>The season pass scrolls by itself soon after it opens. When let go, the list must only return to its end.</summary>
    [Fact]
    public void WhatAFingerHoldsDoesNotScrollByItself()
    {
        m_World.Hold(new Vector2(0, 100), new Vector2(0, -100), .3f);
        var held = m_List.Offset;
        m_List.ScrollTo(2000, 5);
        m_World.Run(.2f);
        Assert.Equal(held, m_List.Offset);
        m_World.Pointer.Release();
        m_World.Run(1);
        // The refused ScrollTo isn't made up for after the release: the list goes to 0 and not to
        // 2000.
        Assert.Equal(0, m_List.Offset);
    }

    /// <summary>The pages of the level editor are made anew after each tap.</summary>
    [Fact]
    public void AListMadeAnewStandsWhereTheOldOneDid()
    {
        // Offset is set while the list has no rows and nothing to scroll, so it must not be cut to
        // 0 before the rows are laid out.
        var anew = m_World.Root.Add(new ScrollView(400, 500) { Offset = 1250 });
        for (var i = 0; i < 30; i++) anew.Content.Add(new Rect(400, 100));
        m_World.Run(.5f);
        Assert.Equal(1250, anew.Offset);
    }

    /// <summary>This happens when a list opens as another screen has closed.</summary>
    [Fact]
    public void AListThatComesLateInAFrameShowsOnlyRowsInSightAtOnce()
    {
        m_List.SetActive(false);
        m_World.Step(.1f);
        // Destroying a row changes Children, so the loop walks a copy.
        foreach (Rect row in m_List.Content.Children.ToList()) row.Destroy();
        m_World.Root.Add(new Opener(() =>
        {
            for (var i = 0; i < 30; i++) m_List.Content.Add(new ListRow(this));
            m_List.SetActive(true);
        }));
        m_World.Step(.1f);
        // Five rows fill the list. The rows come in OnLate, after the frame's OnFrame hooks, yet
        // the others must be culled within this same step.
        Assert.InRange(m_List.Content.Children.Count(static row => !row.Culled), 5, 8);
    }

    /// <summary>
    /// Runs its action once, late in the next frame. Without clearing m_Open, each further frame
    /// would add the rows again.
    /// </summary>
    sealed class Opener(Action open) : Node
    {
        Action? m_Open = open;

        protected override void OnLate()
        {
            m_Open?.Invoke();
            m_Open = null;
        }
    }

    [Fact]
    public void EveryMoveIsToldAndOnlyRowsInSightAreDrawn()
    {
        var told = 0;
        m_List.Changed += () => told++;
        Assert.Equal(2500, m_List.Range);
        m_List.Offset = 1250;
        m_World.Step(.1f);
        // One change is told once, and the step after it doesn't tell it again.
        Assert.Equal((1, 1250f), (told, m_List.Offset));

        m_World.Draw(new SkiaSharp.SKCanvas(new SkiaSharp.SKBitmap(108, 192)), 108, 192);
        // From 1250 to 1750, the list shows four or more whole rows and half of one at each end,
        // six in all. One more is allowed for.
        Assert.InRange(m_Drawn, 6, 7);
    }
}
