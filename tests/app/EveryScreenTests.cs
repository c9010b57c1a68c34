using System.Reflection;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Marrowick.Tests;

/// <summary>Whoever adds a screen has it opened and closed here, over a level.</summary>
public class EveryScreenTests
{
    public static TheoryData<string> Screens =>
        [.. Floors.Classes.Where(type => type.IsSubclassOf(typeof(UICanvas)) && type != typeof(GameplayUI)).Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Screens))]
    public void EachLeavesTheGameAsItFoundIt(string name)
    {
        var world = Home(23);
        GamePlayManager.Ins.EventStartGame();
        world.Run(6);
        var before = State();
        foreach (var fades in new[] { false, true })
        {
            world.Get<Language>().Code = "ru"; // here no text looks like its own key
            var screen = Open(name);
            world.Run(.6f);
            if (screen.Find<TitleRibbon>() is { Label: var title }) CheckTitle(title);
            if (screen is not CheatUI) CheckTexts(screen);
            if (!fades) DrawOnAnotherThread(screen);
            if (screen is not LevelEditorUI) CheckTurn();
            if (screen.Find<PriceButton>() != null)
                Assert.True(screen.All<NoChargeNote>().Count() == 1, "it sells something, so one NoChargeNote stands at its foot");
            if (fades) screen.Close(.25f);
            else screen.CloseDirectly();
            world.Run(.5f);
            Assert.Equal(before, State());
        }
        var sounds = 0;
        var hasty = Open(name);
        world.Run(.3f);
        hasty.CloseDirectly();
        world.Get<SoundBoard>().Played += (_, _) => sounds++;
        world.Run(1.5f);
        Assert.True(sounds == 0, "it is still heard after it has gone");

        static (UICanvas?, bool, TopBar, bool, bool, bool) State() =>
            (UIManager.Ins.BackTopUI, UIManager.Ins.IsBlockRay, UIManager.Ins.Bar, HighCanvas.Ins.CoinDisplay.Active, GameManager.Ins.IsBlocked,
                GamePlayManager.Ins.CurrenStateGamePlay is StateGamePlay.Play or StateGamePlay.Win);

        // Pictures are made ahead there, where no look can ask for the player's language
        static void DrawOnAnotherThread(UICanvas screen)
        {
            var pictures = screen.All<Image>().Where(static image => image is { Look: not null, Width: > 0, Height: > 0 }).ToList();
            Exception? trouble = null;
            var thread = new Thread(() => trouble = Record.Exception(() =>
            {
                using var recorder = new SKPictureRecorder();
                foreach (var picture in pictures) picture.Look!.Draw(recorder.BeginRecording(SKRect.Create(2000, 3000)), picture.Width, picture.Height);
            }));
            thread.Start();
            thread.Join();
            Assert.Null(trouble);
        }

        static void CheckTexts(UICanvas screen)
        {
            var key = screen.All<Label>().Select(static label => label.Text).FirstOrDefault(static text => Texts.Has(text) && Texts.Get(text) != text);
            Assert.True(key == null, $"a label shows the key \"{key}\" in place of its text: it needs Say");
            if (screen is not ShopUI) // filled behind its tab
                Assert.DoesNotContain(screen.All<FeatureLabel>(), static tag => tag.Active && tag.Find<Label>()!.Text == "");
        }

        // News from another device bring its language at any moment. Only bubbles keep theirs: they go with the next tap
        void CheckTurn()
        {
            world.Get<Language>().Code = "en";
            world.Run(1.1f);
            var left = world.FindAll<Label>().Where(static label => label is { Active: true, Tags: true, WrittenIn: null, Parent: not Bubble })
                .Where(static label => Regex.IsMatch(label.Text, @"\p{IsCyrillic}|\d\u00A0\d")).Select(static label => $"{label}: {label.Text}").ToList();
            Assert.True(left.Count == 0, string.Join(Environment.NewLine, left));
        }

        // The town has the same name everywhere
        void CheckTitle(Label title)
        {
            var texts = new HashSet<string>();
            foreach (var language in Texts.Languages)
            {
                world.Get<Language>().Code = language;
                texts.Add(title.Text);
                Assert.True(title.TextSize.X <= title.Width + 1, $"\"{title.Text}\" is wider than its ribbon");
            }
            Assert.True(texts.Count > 4 || texts.Contains("") || texts.Contains("Marrowick"), $"\"{title.Text}\" is the same in most languages");
        }
    }

    /// <summary>And wherever a cross leads away, Escape does, too.</summary>
    [Theory]
    [MemberData(nameof(Screens))]
    public void WhatThePlayerClosesFadesAway(string name)
    {
        var world = Home(62);
        var screen = Open(name);
        world.Run(3.5f); // rules stay until they could be read
        var hasCross = screen.All<BaseButton>().Any(static button => button is { clickSFX: AudioControler.CloseUI, IsReachable: true });
        for (var i = 0; i < 4 && screen.Active; i++)
        {
            world.Keys.PressBack();
            world.Run(.1f);
            Assert.True(screen.Active, "it is gone at once");
            world.Run(.6f);
        }
        Assert.False(screen.Active && hasCross, "Escape doesn't lead away, but the cross does");
    }

    /// <summary>The settings open where the cross of most screens was, and an event at many others.</summary>
    [Theory]
    [MemberData(nameof(Screens))]
    public void ADoubleClickOnTheCrossPressesNothingBehindIt(string name)
    {
        var world = Home(62);
        var screen = Open(name);
        world.Run(3);
        if (screen.All<SlabButton>().FirstOrDefault(static button => button is { clickSFX: AudioControler.CloseUI, IsReachable: true }) is not { } cross) return;
        var spot = cross.WorldPosition;
        world.Tap(spot);
        world.Run(.3f);
        var opened = UIManager.Ins.Openings;
        world.Tap(spot);
        world.Run(1);
        Assert.Equal(opened, UIManager.Ins.Openings);
    }

    /// <summary>A fade whose first or last picture brings most of the change looks like none.</summary>
    /// <param name="most">So much of all that changes may come with one picture. What lies in many layers is there sooner.</param>
    [Theory]
    [InlineData(nameof(CollectionInfoUI), .25)]
    [InlineData(nameof(SettingUI), .25)]
    [InlineData(nameof(IAP3SaleUI), .35)]
    public void NoSinglePictureBringsOrTakesAScreen(string name, double most)
    {
        var world = Home(62);
        using var surface = SKSurface.Create(new SKImageInfo(108, 192));
        var screen = Open(name);
        Assert.InRange(LargestStep(), 0, most);
        world.Run(3);
        screen.BackKey();
        Assert.InRange(LargestStep(), 0, .2);

        // As a share of all that changes
        double LargestStep()
        {
            var pictures = new List<byte[]>();
            for (var i = 0; i < 18; i++)
            {
                world.Draw(surface.Canvas, 108, 192);
                using var pixels = surface.PeekPixels();
                pictures.Add(pixels.GetPixelSpan().ToArray());
                world.Step(1 / 60f);
            }
            return pictures.Zip(pictures.Skip(1), Change).Max() / Change(pictures[0], pictures[^1]);
        }

        static double Change(byte[] one, byte[] other) => one.Zip(other, static (a, b) => Math.Abs(a - b)).Sum();
    }

    /// <summary>A face showed within the sheet, and alone over the board where the sheet was still drawn.</summary>
    [Fact]
    public void WhoLooksOutOverARibbonIsNotSeenThroughTheSheet()
    {
        var world = Home(62);
        var popup = Open(nameof(TutorialAgainUI));
        var hero = popup.Find<PopupFrame>()!.Sheet.Children[0];
        for (var i = 0; i < 40; i++)
        {
            world.Step(1 / 60f);
            Assert.True(hero.Alpha == 0 || popup.Alpha > .9f, $"{hero.Alpha} in a popup of {popup.Alpha}");
        }
        Assert.Equal(1, hero.Alpha);
    }

    /// <summary>Seen best in a tall window, where what is as high as usual ends before the edge.</summary>
    [Fact]
    public void TheCrossStandsInTheSameCornerOfAllScreensThatFillTheWindow()
    {
        var world = Home(62);
        world.Fit(1080, 2340);
        var places = new Dictionary<string, Vector2>();
        foreach (var name in Floors.Classes.Where(type => type.IsSubclassOf(typeof(UICanvas))).Select(type => type.Name))
        {
            var screen = Open(name);
            if (screen.CoversAll || screen is MarketPage) // that of a sheet or a card is smaller or larger
                foreach (var cross in screen.All<SlabButton>().Where(static button => button is { clickSFX: AudioControler.CloseUI, Width: 108 }))
                    places[name] = cross.WorldPosition;
            screen.CloseDirectly();
        }
        Assert.True(places.Count > 15);
        Assert.Equal([], places.Where(place => place.Value != new Vector2(456, 2340 / 2 - 94)));
    }

    /// <summary>With a mission that is done, and that nobody has looked at.</summary>
    [Fact]
    public void AllFollowAWindowThatGetsAnotherHeight()
    {
        var world = Home(62);
        for (var turn = 0; turn < 2; turn++) LuckySpin.Ins.Spin();
        foreach (var name in Floors.Classes.Where(type => type.IsSubclassOf(typeof(UICanvas))).Select(type => type.Name))
        {
            var screen = Open(name);
            world.Run(.1f);
            world.Fit(1080, 2340);
            world.Fit(1080, 1920);
            screen.CloseDirectly();
        }
    }

    public static TheoryData<string> ScreensWithoutPurse =>
        [.. Floors.Classes.Where(type => type.IsSubclassOf(typeof(EventScreen))).Select(type => type.Name), nameof(RankUI), nameof(CollectionUI)];

    /// <summary>The last prize may still be flying when the next screen opens.</summary>
    [Theory]
    [MemberData(nameof(ScreensWithoutPurse))]
    public void ThePurseHidesNothingThatIsWrittenThere(string name)
    {
        var world = Home(60);
        var screen = Open(name);
        (screen as MarketPage)?.Configure();
        HighCanvas.Ins.PushPopupIconHudForFly();
        world.Run(1);
        Assert.True(HighCanvas.Ins.ShowsBar);
        Assert.Equal([], screen.All<Label>().Where(label => Shows(label) && (Covers(HighCanvas.Ins.CoinDisplay, label) || Covers(HighCanvas.Ins.HearDisplay, label)))
            .Select(static label => label.Text));

        static bool Shows(Node? node) => node == null || node is { Active: true, Alpha: > .1f } && Shows(node.Parent);

        static bool Covers(Rect counter, Label label)
        {
            var (apart, both) = (Vector2.Abs(counter.WorldPosition - label.WorldPosition), (counter.Size + label.TextSize) / 2);
            return apart.X < both.X && apart.Y < both.Y;
        }
    }

    static World Home(int level)
    {
        var world = World.Headless();
        world.Watched = false;
        App.StartAtHome(world, level);
        world.Run(.6f);
        return world;
    }

    static UICanvas Open(string name)
    {
        var type = Floors.Classes.Single(type => type.Name == name && type.IsSubclassOf(typeof(UICanvas)));
        return (UICanvas)typeof(UIManager).GetMethod(nameof(UIManager.OpenUI))!.MakeGenericMethod(type)
            .Invoke(UIManager.Ins, BindingFlags.DoNotWrapExceptions, null, null, null)!;
    }
}
