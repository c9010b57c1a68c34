/*
 * Checks how UIManager makes, opens, orders, closes and keeps screens, using small UICanvas
 * classes that each show one behaviour. All tests drive a headless World: they open or close
 * screens, let time run, then ask the manager what is open or on top. Closing, fading and the Back
 * key take effect while the world runs, so the length of each Run matters.
 */
namespace Marrowick.Tests;

public class UIManagerTests
{
    readonly World m_World = World.Headless();
    readonly UIManager m_Screens;

    public UIManagerTests() => m_Screens = m_World.Root.Add(new UIManager());

    class First : UICanvas
    {
        public int Backs;

        public override void BackKey()
        {
            Backs++;
            // Closing here is what lets the next press reach the screen below.
            CloseDirectly();
        }
    }

    class Second : First;

    class Fresh : UICanvas
    {
        public Fresh() => IsDestroyOnClose = true;
    }

    [Fact]
    public void AScreenIsMadeOnceHiddenAndKept()
    {
        // GetUI makes the screen without opening it, and the later OpenUI must use the same
        // instance.
        var screen = m_Screens.GetUI<First>();
        Assert.False(m_Screens.IsOpened<First>());
        m_Screens.OpenUI<First>();
        m_Screens.OpenUI<Second>();
        Assert.IsType<Second>(m_Screens.GetTopUI());
        m_Screens.CloseUI<Second>();

        Assert.Same(screen, m_Screens.GetTopUI());
        Assert.False(m_Screens.IsOpened<Second>());
        // Closed but still loaded: without IsDestroyOnClose a screen is kept for the next opening.
        Assert.True(m_Screens.IsLoaded<Second>());
    }

    [Fact]
    public void OneThatIsNotKeptIsNewEachTime()
    {
        var screen = m_Screens.OpenUI<Fresh>();
        m_Screens.CloseUI<Fresh>();

        Assert.False(m_Screens.IsLoaded<Fresh>());
        Assert.NotSame(screen, m_Screens.GetUI<Fresh>());
    }

    class Unfilled() : EventScreen(static () => TimeSpan.Zero, null)
    {
        protected override void Configure() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void AnEventsScreenThatCantBeFilledDoesNotStay()
    {
        m_World.OnFault = static _ => { };
        m_Screens.OpenUI<Unfilled>();
        // Configure throws while the screen is being opened, and the half-filled screen must not
        // be left open.
        Assert.False(m_Screens.IsOpened<Unfilled>());
    }

    [Fact]
    public void TheBackKeyGoesToTheLastOpenedScreenOnceAPress()
    {
        var first = m_Screens.OpenUI<First>();
        var second = m_Screens.OpenUI<Second>();
        // Opening the same screen again must not enter it twice. Otherwise the second press would
        // go to Second once more and First would never get one.
        m_Screens.OpenUI<Second>();
        m_World.Keys.PressBack();
        m_World.Run(.2f);
        Assert.Equal((0, 1), (first.Backs, second.Backs));
        m_World.Keys.PressBack();
        m_World.Run(.2f);

        Assert.Equal((1, 1), (first.Backs, second.Backs));
        Assert.Null(m_Screens.BackTopUI);
    }

    sealed class Listing : FadingUI
    {
        public ScrollView List { get; }

        public Listing()
        {
            Touch = true;
            List = Add(new ScrollView(400, 500)).At(0, 900);
            // The items add up to 3000 units against a view of 500, so two wheel steps stay well
            // short of the end.
            for (var i = 0; i < 30; i++) List.Content.Add(new Rect(400, 100));
        }
    }

    /// <summary>The wheel scrolls the list wherever the mouse is, but no list that lies behind another screen.</summary>
    [Fact]
    public void TheWheelMovesTheListOfTheTopmostScreenFromAnywhere()
    {
        var list = m_Screens.OpenUI<Listing>().List;
        m_World.Run(1);
        foreach (var (i, place) in ((Vector2[])[new(300, 700), new(1500, 0)]).Index()) // over the list, and beside it in a wide window
        {
            m_World.Pointer.MoveTo(place);
            m_World.Pointer.Scroll(-1);
            m_World.Run(.5f);
            // One notch moves the list by 120, so the offset is 120 after the first place and 240
            // after the second.
            Assert.Equal(120 * (i + 1), list.Offset, .01f);
        }
        m_Screens.OpenUI<Popup>();
        m_World.Pointer.Scroll(-1);
        m_World.Run(.5f);
        // The popup now lies on top, so this notch leaves the offset at 240.
        Assert.Equal(240, list.Offset, .01f);
    }

    class Popup : UICanvas
    {
        /// <summary>
        /// The popup makes two demands, a blocked board and a coin bar, and both must end when it
        /// goes.
        /// </summary>
        public override bool BlocksBoard => true;
        public override TopBar? Bar => TopBar.Coins;
    }

    /// <summary>
    /// At once, after a delay, by deactivation and by destruction: a screen's demands must end in
    /// the same way for all four.
    /// </summary>
    public static TheoryData<Action<UICanvas>> WaysToGo =>
        [screen => screen.CloseDirectly(), screen => screen.Close(.25f), screen => screen.SetActive(false), screen => screen.Destroy()];

    [Theory]
    [MemberData(nameof(WaysToGo))]
    public void WhatAScreenWantsEndsWithItHoweverItGoes(Action<UICanvas> leave)
    {
        m_World.OnFault = _ => { };
        var told = 0;
        m_Screens.OpenUI<First>();
        var popup = m_Screens.OpenUI<Popup>();
        // The first handler throws on purpose. The second is still due its call, or told would
        // stay 0.
        popup.Closed += () => throw new InvalidOperationException("on purpose");
        popup.Closed += () => told++;
        m_World.Run(.1f);
        Assert.Equal((true, TopBar.Coins, 0), (m_Screens.IsBlockRay, m_Screens.Bar, told));
        leave(popup);
        // The demands are gone as soon as the screen is left, while Closed is only called once the
        // world runs on.
        Assert.Equal((false, TopBar.Hidden, 0), (m_Screens.IsBlockRay, m_Screens.Bar, told));
        m_World.Run(.1f);
        Assert.Equal(1, told); // Closed is called while the screen still fades

        m_Screens.OpenUI<Popup>();
        m_Screens.CloseUI<Popup>();
        m_World.Run(.1f);
        // Handlers of Closed last for one closing. Opening and closing the popup again must not
        // call the old one, even where the same instance was kept.
        Assert.Equal(1, told);
    }

    [Fact]
    public void TheScreenOpenedLastGetsTheBackKeyEvenIfItWasOpenBefore()
    {
        var first = m_Screens.OpenUI<First>();
        m_Screens.OpenUI<Second>();
        // First is already open below Second, and opening it again has to move it to the top of
        // the order for the Back key.
        m_Screens.OpenUI<First>();
        m_World.Keys.PressBack();
        m_World.Run(.1f);
        Assert.Equal(1, first.Backs);
    }

    [Fact]
    public void OpeningAgainCallsOffALateClose()
    {
        var screen = m_Screens.OpenUI<First>();
        screen.Close(.25f);
        m_World.Run(.1f);
        m_Screens.OpenUI<First>();
        // The close was due at .25 seconds. The screen was opened again at .1, and another .5
        // seconds show that the old close no longer comes.
        m_World.Run(.5f);
        Assert.True(m_Screens.IsOpened<First>());
        // Calling off one close must not block later ones: this one is through after .3 seconds.
        screen.Close(.25f);
        m_World.Run(.3f);

        Assert.False(m_Screens.IsOpened<First>());
    }
}
