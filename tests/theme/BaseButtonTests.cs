/*
 * Presses a button with a simulated finger and notes in m_Done what it sets off. The constructor
 * puts a button of 300 by 200 in the middle of the world, so a tap at zero hits it. Tests add
 * other buttons on top or change its state, let time pass for its growing and shrinking, and
 * compare the list.
 */
namespace Marrowick.Tests;

public class BaseButtonTests
{
    readonly World m_World = World.Headless();
    readonly BaseButton m_Button;
    readonly List<string> m_Done = [];

    public BaseButtonTests()
    {
        m_World.Root.Add(new CloudSaveManager());
        m_World.Root.Add(new AudioControler());
        m_Button = m_World.Root.Add(new BaseButton(null, 300, 200));
        m_Button.SetListener(() => m_Done.Add("first"));
        // A new listener replaces the one before, so "first" must never appear in the list.
        m_Button.SetListener(() => m_Done.Add("tap"));
    }

    /// <summary>
    /// The finger may move less than 50. The last case ends inside the button, but about 73 from
    /// its start (20 and 70), so the distance decides and not the edge.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "tap")]
    [InlineData(-49, 0, "tap")]
    [InlineData(-50, 0, "")]
    [InlineData(20, 70, "")]
    public void ALongWayOfTheFingerIsNoTap(float x, float y, string expected)
    {
        m_World.Drag(Vector2.Zero, new Vector2(x, y));

        Assert.Equal(expected, string.Join(',', m_Done));
    }

    [Fact]
    public void ItsEdgeCanBeTappedAlthoughItShrinksUnderTheFinger()
    {
        // The edge is at 150. Shrunk to .9 the button reaches only to 135, yet letting go at 148
        // must still count.
        var edge = new Vector2(148, 0);
        m_World.Pointer.Press(edge);
        m_World.Run(.2f);
        Assert.Equal(.9f, m_Button.Zoom, 2);
        m_World.Pointer.Release();
        m_World.Run(.3f);

        Assert.Equal(["tap"], m_Done);
        Assert.Equal(1, m_Button.Zoom, 3);
    }

    [Fact]
    public void WhatBelongsToItAnswersOnceItHasGrown()
    {
        // The tag lies outside the button, which ends at 100, and has no size yet, so only its
        // growth can make the tap work.
        var tag = m_World.Root.Add(new Rect(100, 50) { Position = new Vector2(0, 300), Zoom = 0 });
        m_Button.Reach = [tag];
        m_World.Tap(tag.Position);
        m_World.Tap(new Vector2(0, 500));
        Assert.Empty(m_Done);

        tag.Zoom = 1;
        m_World.Tap(tag.Position);
        Assert.Equal(["tap"], m_Done);
    }

    /// <summary>A player who taps quickly needs a moment to see what has come.</summary>
    [Fact]
    public void WhatCostsSomethingIsNotPressedInPassing()
    {
        var price = new BaseButton { Size = new Vector2(300, 200), Costs = true };
        price.SetListener(() => m_Done.Add("paid"));
        for (var tap = 0; tap < 4; tap++)
        {
            // The price covers the button from the third tap on. That tap comes .4 seconds later
            // and is ignored, and the fourth, more than .9 seconds after it came, pays.
            if (tap == 2) m_World.Root.Add(price);
            m_World.Run(.4f);
            m_World.Tap(Vector2.Zero);
            m_World.Run(.5f);
        }
        Assert.Equal(["tap", "tap", "paid"], m_Done);
    }

    /// <summary>The offer of more moves may open while the player clicks on the next card. That click must not buy anything.</summary>
    [Fact]
    public void NobodyPaysWithAClickThatWasMeantForWhatWasThereBefore()
    {
        var price = m_World.Root.Add(new BaseButton { Size = new Vector2(300, 200), Costs = true });
        price.SetListener(() => m_Done.Add("paid"));
        m_World.Run(.2f);
        m_World.Tap(Vector2.Zero);
        // The early tap must not fall through to the button below either, so the list is empty.
        Assert.Empty(m_Done);
        m_World.Run(1);
        m_World.Tap(Vector2.Zero);
        Assert.Equal(["paid"], m_Done);
    }

    [Fact]
    public void RefusedOrSwitchedOffItDoesNothing()
    {
        m_Button.CanPress = () => false;
        m_World.Tap(m_Button);
        // The first refusal is lifted, so that the second tap tests the switch alone.
        m_Button.CanPress = null;
        m_Button.SetInteractable(false);
        m_World.Tap(m_Button);

        Assert.Empty(m_Done);
    }

    [Fact]
    public void SwitchedOffOrHiddenUnderTheFingerItLetsGoAndReturnsToItsSize()
    {
        m_World.Pointer.Press(Vector2.Zero);
        m_World.Run(.2f);
        m_Button.SetActive(false);
        // The finger lets go while the button is hidden. Shown again, it must neither act on that
        // nor stay small.
        m_World.Pointer.Release();
        m_World.Run(.3f);
        m_Button.SetActive(true);
        m_World.Run(.3f);

        Assert.Empty(m_Done);
        Assert.Equal(1, m_Button.Zoom);
    }
}
