/*
 * Checks the tree of nodes that everything on the stage hangs in: the order of hooks, anchors and
 * poses, mirroring for readers from the right, routines, drawing layers and the fit to a window.
 * Each test builds a small tree under the root of a headless world, moves time on with Step or
 * Run, and then reads positions, pixels or m_Log. Hooks and routines write to that log, so its
 * order is what is being checked.
 */
using System.Collections;
using SkiaSharp;

namespace Marrowick.Tests;

public class NodeTests
{
    readonly World m_World = World.Headless();
    readonly List<string> m_Log = [];

    sealed class Recorder(string name, List<string> log) : Node
    {
        protected override void OnCreated() => log.Add(name + " created");
        protected override void OnEnabled() => log.Add(name + " enabled");
        protected override void OnStarted() => log.Add(name + " started");
        protected override void OnFrame() => log.Add(name + " frame");
        protected override void OnLate() => log.Add(name + " late");
        protected override void OnDisabled() => log.Add(name + " disabled");
        protected override void OnDestroyed() => log.Add(name + " destroyed");
    }

    [Fact]
    public void HooksRunInTheirOrder()
    {
        var screen = new Recorder("screen", m_Log);
        screen.Add(new Recorder("button", m_Log));
        screen.SetActive(false);
        m_World.Root.Add(screen);
        // A node that joins the tree hidden isn't created until it is shown or Create is called.
        Assert.Empty(m_Log);
        screen.SetActive(true);
        m_World.Step(.1f);
        screen.SetActive(false);
        m_World.Step(.1f);
        screen.SetActive(true);
        screen.Destroy();
        // Each node is created and enabled before its children are, while starting waits for the
        // first step. Showing the screen again enables it but doesn't create or start it anew, and
        // Destroy disables the whole branch before any of it is destroyed.
        Assert.Equal(
            "screen created,screen enabled,button created,button enabled,screen started,button started,screen frame,button frame," +
            "screen late,button late,screen disabled,button disabled,screen enabled,button enabled,screen disabled,button disabled," +
            "screen destroyed,button destroyed", string.Join(',', m_Log));
        // A node converts to bool, and a destroyed one gives false.
        Assert.False(screen);
    }

    [Fact]
    public void HiddenScreensCanBeCreatedAheadWithoutBeingShown()
    {
        var screen = new Recorder("screen", m_Log);
        screen.SetActive(false);
        m_World.Root.Add(screen).Create();
        screen.SetActive(true);
        Assert.Equal(["screen created", "screen enabled"], m_Log);
    }

    [Fact]
    public void AnchorsFollowTheParentAndPosesSurviveANewParent()
    {
        var panel = m_World.Root.Add(new Rect(400, 200));
        var corner = new Rect(50, 50).SetAnchor(1, 1);
        panel.Add(corner);
        Assert.Equal(new Vector2(200, 100), corner.WorldPosition);
        panel.Size = new Vector2(600, 400);
        // The new size counts as soon as the position is read, without a step.
        Assert.Equal(new Vector2(300, 200), corner.WorldPosition);

        var filling = panel.Add(new Rect().Stretch(10, 20, 30, 40));
        // The margins run left, top, right, bottom: 600 - 10 - 30 by 400 - 20 - 40. The middle
        // moves by half the difference of opposite margins.
        Assert.Equal(new Vector2(560, 340), filling.Size);
        Assert.Equal(new Vector2(-10, 10), filling.WorldPosition);

        var boxed = panel.Add(new Rect().Box(0, 0, 100, 40));
        // Box measures from the parent's top left corner, so the middle is at -300 + 50 and 200 -
        // 20.
        Assert.Equal(new Vector2(-250, 180), boxed.WorldPosition);

        var far = m_World.Root.Add(new Node { Position = new Vector2(100, 50), Rotation = 90, Zoom = 2 });
        var card = panel.Add(new Node { Position = new Vector2(30, 40), Rotation = 20, Angles = new Vector3(0, 180, 20) });
        // The pose is noted before the move, because the new parent's turn and zoom force other
        // local values on the card. Its half turn about the upright axis has to survive too.
        var (place, matrix) = (card.WorldPosition, card.WorldMatrix);
        card.SetParent(far);
        Assert.True(Vector2.Distance(place, card.WorldPosition) < .01f);
        Assert.Equal(matrix.M11, card.WorldMatrix.M11, 3);
        Assert.Equal(matrix.M22, card.WorldMatrix.M22, 3);
    }

    [Fact]
    public void WhereItsReaderComesFromTheRightAScreenStandsTheOtherWayRoundAndItsPicturesDont()
    {
        var screen = m_World.Root.Add(new Rect(400, 200) { FollowsReader = true });
        var button = screen.Add(new Rect(100, 40) { Touch = true, Pivot = new Vector2(0, .5f), Rotation = 10 }).At(0, 80);
        var badge = button.Add(new Rect(20, 20) { Rotation = -10 }).At(80, 10);
        var map = screen.Add(new Rect(200, 200) { FollowsReader = false }).At(0, 0);
        var pin = map.Add(new Rect(20, 20)).At(0, 0);
        var flying = m_World.Root.Add(new Node { Position = new Vector2(30, 40), Rotation = 25 });

        m_World.Get<Language>().Code = "ar";
        m_World.Step(.1f);
        Assert.Equal(200, button.WorldPosition.X, 3);
        // The tilt must be mirrored as well. At x = 150 the mirrored button reaches up to about y
        // = 29, but with its old tilt it would end near 12 and miss the touch at 24.
        Assert.Equal(button, m_World.TouchedAt(new Vector2(150, 24)));
        Assert.True(badge.WorldPosition.X < 120);
        // The map moves to the right half, with its middle at 100, but isn't mirrored inside, so
        // the pin stays 90 left of that middle. Mirrored, it would be at 190.
        Assert.Equal(10, pin.WorldPosition.X, 3);
        flying.SetParent(screen);
        var turn = MathF.Atan2(flying.WorldMatrix.M12, flying.WorldMatrix.M11) * 180 / MathF.PI;
        // Joining a mirrored parent must change neither the place nor the turn that is seen.
        Assert.Equal((30, 25), (MathF.Round(flying.WorldPosition.X), MathF.Round(turn)));
        button.WorldPosition = new Vector2(90, 0);
        Assert.Equal(90, button.WorldPosition.X, 3);

        m_World.Get<Language>().Code = "en";
        // A world position set while mirrored is kept in unmirrored terms, so 90 turns into -90
        // with the language, again without a step.
        Assert.Equal(-90, button.WorldPosition.X, 3);
        Assert.Equal(-190, pin.WorldPosition.X, 3);
    }

    [Fact]
    public void RoutinesWaitNestAndCleanUpWhenTheirNodeIsHidden()
    {
        var host = m_World.Root.Add(new Node());
        IEnumerator Inner()
        {
            try
            {
                m_Log.Add("inner");
                yield return 1f;
                m_Log.Add("second later");
                yield return new Wait.Until(() => false);
            }
            finally
            {
                m_Log.Add("inner cleaned");
            }
        }
        IEnumerator Outer()
        {
            try
            {
                m_Log.Add("begin");
                yield return null;
                yield return Inner();
            }
            finally
            {
                m_Log.Add("outer cleaned");
            }
        }
        host.Run(Outer());
        // Run carries a routine to its first yield at once, and null then waits for the next
        // frame.
        Assert.Equal(["begin"], m_Log);
        m_World.Run(.9f);
        Assert.Equal(["begin", "inner"], m_Log);
        m_World.Run(.3f);
        // Inner now waits for something that never comes, so the finally blocks can run only
        // because hiding the host ends its routines, the nested one first.
        host.SetActive(false);
        m_World.Run(1);
        Assert.Equal(["begin", "inner", "second later", "inner cleaned", "outer cleaned"], m_Log);
    }

    sealed record Plain(SKColor Colour) : Look
    {
        public override float Margin => 0;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            using var paint = new SKPaint { Color = Colour };
            canvas.DrawRect(0, 0, width, height, paint);
        }
    }

    [Fact]
    public void LayersDrawLaterButStayWithinTheirKeeper()
    {
        var board = m_World.Root.Add(new Node { KeepsLayers = true });
        board.Add(new Image(new Plain(SKColors.Red), 300, 300) { Layer = Layers.Moving });
        board.Add(new Image(new Plain(SKColors.Green), 300, 300));
        Assert.Equal(SKColors.Red, PixelAtCentre());
        var popup = m_World.Root.Add(new Image(new Plain(SKColors.Blue), 300, 300));
        // Red is in a later layer than green, but its keeper holds it in the board's place, below
        // the popup that was added afterwards.
        Assert.Equal(SKColors.Blue, PixelAtCentre());
        board.Add(new Image(new Plain(SKColors.White), 300, 300) { Layer = Layers.Top });
        // The keeper doesn't hold Layers.Top: white rises above the popup.
        Assert.Equal(SKColors.White, PixelAtCentre());
        popup.Clip = Clip.Box;
        popup.Add(new Image(new Plain(SKColors.Black), 300, 300) { Position = new Vector2(290, 0), Layer = Layers.Top, Order = 1 });
        // Black spans 140 to 440 and misses the centre, so neither it nor the popup's clip may
        // change the pixel there.
        Assert.Equal(SKColors.White, PixelAtCentre());
    }

    /// <summary>
    /// The stage is at least 1080 by 1920. A window of 540 by 1200 is taller than that shape, so at
    /// half scale the stage grows to 2400, while a wide window leaves it at 1920.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1920, 540, 960)]
    [InlineData(540, 1200, 2400, 270, 600)]
    [InlineData(1920, 1080, 1920, 960, 540)]
    public void ThePictureFitsAnyWindow(int width, int height, float stage, float middleX, float middleY)
    {
        m_World.Fit(width, height);
        Assert.Equal(stage, m_World.Root.Height);
        Assert.True(m_World.FromWindow(middleX, middleY).Length() < 2);
    }

    /// <summary>
    /// The bitmap is a tenth of the stage, so a picture of 300 covers 30 pixels around the one that
    /// is read.
    /// </summary>
    SKColor PixelAtCentre()
    {
        using var bitmap = new SKBitmap(108, 192);
        using var canvas = new SKCanvas(bitmap);
        m_World.Draw(canvas, 108, 192);
        return bitmap.GetPixel(54, 96);
    }

    [Fact]
    public void PicturesAreMadeAnewOnceAWindowKeepsItsSize()
    {
        m_World.Fit(540, 960);
        m_World.Step(1);
        m_World.Fit(1080, 1920);
        // A new size at first keeps the old scale, which spares making pictures again during a
        // resize. It takes time and a second Fit with the same size to settle on 1.
        Assert.Equal(.5f, m_World.PixelScale);
        m_World.Step(1);
        m_World.Fit(1080, 1920);
        Assert.Equal(1, m_World.PixelScale);
    }
}
