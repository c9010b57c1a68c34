namespace Marrowick.Tests;

public class NoticeTests
{
    readonly TestBoard m_Board = new("A1 A2|B1 B2", "A:5 A3|");

    World World => m_Board.World;

    [Fact]
    public void HintsAboutCardsMakeWayForWhatOpensOverTheBoard()
    {
        var notice = World.Find<BoardNotice>()!;
        EventManager.Trigger(new OnBoardNotice("No card fits any more."));
        World.Run(.5f);
        Assert.True(notice.Active);
        UIManager.Ins.OpenUI<PauseUI>();
        World.Run(.1f);
        Assert.InRange(notice.Alpha, .1f, .9f);
        World.Run(.3f);
        Assert.False(notice.Active);
    }

    /// <summary>A notice about a refused move must not stay behind the cheers, nor come back in the next level.</summary>
    [Fact]
    public void AWonLevelNeedsNoWordAboutItsCards()
    {
        var board = new TestBoard("A1", "A:2 A2|");
        board.World.Run(1);
        BoardNotice.Say("NotiGamePlay4");
        board.World.Run(1);
        board.Move(0, topic: board.Topic(0));
        for (var i = 0; i < 3; i++)
        {
            board.World.Run(.4f);
            Assert.False(board.World.Find<BoardNotice>()!.Active);
            BoardNotice.Say("BoosterUndoNotie");
        }
    }

    /// <summary>This notice stays until the next press, unlike one that says why a card doesn't fit.</summary>
    [Fact]
    public void WhatANewCardCanDoIsReadUntilThePlayerGoesOn()
    {
        EventManager.Trigger(new OnBoardNotice("Any card fits on the joker.", Warns: false));
        World.Pointer.Press(Vector2.Zero); // a hasty press doesn't close it
        World.Pointer.Release();
        World.Run(9);
        Assert.True(World.Find<BoardNotice>()!.Active);
        World.Pointer.Press(Vector2.Zero);
        World.Run(.5f);
        Assert.False(World.Find<BoardNotice>()!.Active);
    }

    /// <summary>Eight words take some seconds to read, in any script.</summary>
    [Fact]
    public void WordsThatGoByThemselvesStayUntilAChildHasReadThem()
    {
        foreach (var language in (string[])["en", "ja", "ko", "ar"])
        {
            World.Get<Language>().Code = language;
            Toast.Say("LoginCloudFailedString");
            EventManager.Trigger(new OnBoardNotice(Texts.Get("NotiGamePlay4")));
            World.Run(3.4f);
            Assert.Equal((1, 1), (World.Find<Toast>()!.Alpha, World.Find<BoardNotice>()!.Alpha));
            World.Run(8);
            Assert.Equal((0, false), (World.Find<Toast>()!.Alpha, World.Find<BoardNotice>()!.Active));
        }
        Toast.Say("LoginCloudFailedString");
        World.Run(2);
        World.Tap(Vector2.Zero);
        World.Run(1);
        Assert.Equal(0, World.Find<Toast>()!.Alpha); // a player who goes on has read it
    }

    /// <summary>Even a single word must stay long enough to be noticed and found.</summary>
    [Fact]
    public void ShortWordsStayUntilTheyAreFound()
    {
        foreach (var (anchor, seconds) in new (Rect?, float)[] { (null, 1.4f), (World.Root, 1.1f) })
        {
            EventManager.Trigger(new OnNotice("Saved!") { NoticeAnchor = anchor });
            World.Run(seconds);
            Assert.Equal(1, World.Find<Toast>()!.Alpha);
            World.Run(1);
            Assert.Equal(0, World.Find<Toast>()!.Alpha);
        }
    }

    /// <summary>Words about a screen go with it, unless they came just as it closed: then they are news.</summary>
    [Theory]
    [InlineData(.3f, 0)]
    [InlineData(0, 1)]
    public void WordsAboutAScreenDontStayOverTheNextOne(float seconds, float alpha)
    {
        var screen = UIManager.Ins.OpenUI<SettingUI>();
        World.Run(1);
        Toast.Say("LoginCloudFailedString");
        World.Run(seconds);
        screen.Close(.2f);
        World.Run(.4f);
        Assert.Equal(alpha, World.Find<Toast>()!.Alpha);
    }

    /// <summary>"ID copied" floats beside the ID. When the settings close, it must not dart to the middle of the window.</summary>
    [Fact]
    public void WordsBesideAThingFadeWhereTheyAre()
    {
        var screen = UIManager.Ins.OpenUI<SettingUI>();
        World.Run(1);
        EventManager.Trigger(new OnNotice("Copied!") { NoticeAnchor = World.Root, NoticeAnchorOffset = new Vector2(0, -600) });
        World.Run(.5f);
        var (toast, place) = (World.Find<Toast>()!, World.Find<Toast>()!.Position);
        screen.Close(.2f);
        World.Run(.15f);
        Assert.InRange(toast.Alpha, .1f, .9f);
        Assert.InRange(Vector2.Distance(toast.Position, place), 0, 100);
    }
}
