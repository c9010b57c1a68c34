/*
 * Checks how presses, drags and hovering reach the interface, on a headless world that each test
 * gets anew. Key writes its callbacks into the shared m_Log, so the expected lists fix their order
 * as well as their number. Tap() and Drag() are the world's shortcuts, while tests that depend on
 * single steps call the pointer directly and then Step().
 */
namespace Marrowick.Tests;

public class PointerTests
{
    readonly World m_World = World.Headless();
    readonly List<string> m_Log = [];

    sealed class Key : Rect
    {
        readonly List<string> m_Log;

        public Key(string name, List<string> log) : base(100, 100)
        {
            Name = name;
            m_Log = log;
            Touch = true;
        }

        protected override void OnPress() => m_Log.Add(Name + " press");
        protected override void OnRelease() => m_Log.Add(Name + " release");
        protected override void OnTap() => m_Log.Add(Name + " tap");
        protected override void OnDragStart() => m_Log.Add(Name + " drag");
    }

    [Fact]
    public void ATapGoesToTheUppermostThatCatchesIt()
    {
        m_World.Root.Add(new Key("low", m_Log));
        var high = m_World.Root.Add(new Key("high", m_Log));
        m_World.Tap(Vector2.Zero);
        high.BlocksInput = false;
        m_World.Tap(Vector2.Zero);
        high.BlocksInput = true;
        // A key that is not interactable but still blocks input swallows the tap: neither key logs
        // a third one, yet the pointer counts as over the interface.
        high.Interactable = false;
        m_World.Tap(Vector2.Zero);
        Assert.Equal(["high press", "high release", "high tap", "low press", "low release", "low tap"], m_Log);
        Assert.True(m_World.Pointer.OverUi);
    }

    [Fact]
    public void WhatNobodySeesIsOutOfReach()
    {
        m_World.Root.Add(new Key("beside the picture", m_Log)).Position = new Vector2(700, 0);
        m_World.Root.Add(new Rect { Zoom = 0 }).Add(new Key("squeezed to nothing", m_Log));
        m_World.Tap(new Vector2(700, 0));
        m_World.Tap(Vector2.Zero);
        Assert.Empty(m_Log);
    }

    [Fact]
    public void ReleasedElsewhereIsNoTapAndAQuickTapIsNotLost()
    {
        m_World.Root.Add(new Key("key", m_Log));
        // The key is 100 wide around its position and so ends at 50. Both drags end beyond that,
        // at 300 and 60, and must not tap.
        m_World.Drag(Vector2.Zero, new Vector2(300, 0));
        m_World.Drag(new Vector2(40, 0), new Vector2(60, 0)); // just beside it
        Assert.Equal(["key press", "key release", "key press", "key release"], m_Log);
        m_Log.Clear();
        // Both clicks are over before the world steps once. Neither may be lost, and the first
        // step has to show press and release together.
        m_World.Pointer.Press(Vector2.Zero);
        m_World.Pointer.Release();
        m_World.Pointer.Press(Vector2.Zero);
        m_World.Pointer.Release();
        m_World.Step(.01f);
        Assert.True(m_World.Pointer.Down && m_World.Pointer.Up);
        m_World.Step(.01f);
        Assert.Equal(2, m_Log.Count(line => line == "key tap"));
    }

    [Theory]
    [InlineData(.3f, 0, true)]
    [InlineData(.3f, 200, false)]
    [InlineData(.9f, 0, false)]
    public void OnlyTheSecondClickOfADoubleClickIsMeantForWhatWasThere(float pause, float away, bool isStray)
    {
        m_World.Tap(Vector2.Zero);
        // After Renew() a press is stray if it comes soon after the last one and near it: .3
        // seconds is soon, .9 is not, and 200 away is another place.
        m_World.Pointer.Renew();
        m_World.Run(pause);
        m_World.Tap(new Vector2(away, 0));
        Assert.Equal(isStray, m_World.Pointer.IsStray);
        if (!isStray) return;
        m_World.Pointer.Renew();
        m_World.Tap(new Vector2(away, 0));
        Assert.False(m_World.Pointer.IsStray, "the third press counts again, whatever still changes");
    }

    [Fact]
    public void AListTakesTheDragFromItsRows()
    {
        var list = m_World.Root.Add(new Key("list", m_Log) { Drags = true, Size = new Vector2(500) });
        list.Add(new Key("row", m_Log));
        // 40 is far enough for the list to take over, so the row is released without a tap. The
        // drag below covers about 27, the root of 10² + 25², and still taps.
        m_World.Drag(Vector2.Zero, new Vector2(0, 40));
        Assert.Equal(["row press", "row release", "list drag", "list release"], m_Log);
        m_Log.Clear();
        m_World.Drag(Vector2.Zero, new Vector2(10, 25)); // a click by an unsteady hand
        Assert.Equal(["row press", "row release", "row tap"], m_Log);
    }

    [Fact]
    public void AMouseHoversWhereItWasReleasedUntilItLeavesAndAFingerDoesNot()
    {
        m_World.Pointer.MoveTo(Vector2.Zero); // the system also reports a finger as a mouse
        m_World.Tap(Vector2.Zero);
        Assert.True(m_World.Pointer.IsOverBoard);
        m_World.Pointer.Leave();
        m_World.Step(.01f);
        Assert.False(m_World.Pointer.IsOverBoard);
        m_World.Pointer.MoveTo(Vector2.Zero);
        m_World.Pointer.Press(Vector2.Zero);
        // Lift() ends a press as a finger does: unlike after the tap above, no hovering remains.
        m_World.Pointer.Lift();
        m_World.Step(.01f);
        Assert.False(m_World.Pointer.IsOverBoard);
    }
}
