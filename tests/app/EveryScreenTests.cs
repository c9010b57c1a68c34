using System.Reflection;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Marrowick.Tests;

/// <summary>Opens and closes every screen of the game, new ones included, and checks what all of them must do.</summary>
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
            world.Get<Language>().Code = "ru"; // in Russian no text looks like its own key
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

        static (string, object?)[] State() =>
        [
            ("top screen", UIManager.Ins.BackTopUI), ("board blocked", UIManager.Ins.IsBlockRay), ("top bar", UIManager.Ins.Bar),
            ("coins shown", HighCanvas.Ins.CoinDisplay.Active), ("taps blocked", GameManager.Ins.IsBlocked),
            ("level goes on", GamePlayManager.Ins.CurrenStateGamePlay is StateGamePlay.Play or StateGamePlay.Win),
        ];

        // Pictures are also drawn ahead on other threads, where a look can't ask for the player's language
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
            if (screen is not ShopUI) // the shop is only filled when its tab opens
                Assert.DoesNotContain(screen.All<FeatureLabel>(), static tag => tag.Active && tag.Find<Label>()!.Text == "");
        }

        // Progress from another device can change the language at any moment. Only bubbles needn't follow: the next tap closes them
        void CheckTurn()
        {
            world.Get<Language>().Code = "en";
            world.Run(1.1f);
            var left = world.FindAll<Label>().Where(static label => label is { Active: true, Tags: true, WrittenIn: null, Parent: not Bubble })
                .Where(static label => Regex.IsMatch(label.Text, @"\p{IsCyrillic}|\d\u00A0\d")).Select(static label => $"{label}: {label.Text}").ToList();
            Assert.True(left.Count == 0, string.Join(Environment.NewLine, left));
        }

        // Titles must be translated and fit their ribbon. Only the name of the town is the same in all languages
        void CheckTitle(Label title)
        {
            var texts = new HashSet<string>();
            foreach (var language in Texts.Languages)
            {
                world.Get<Language>().Code = language;
                texts.Add(title.Text);
                Assert.True(title.TextSize.X <= title.Width + 1, $"\"{title.Text}\" is wider than its ribbon");
            }
            Assert.True(texts.Count > 4 || texts.Contains("") || texts.Contains("Marrowick"),
                $"\"{title.Text}\" is missing in content/texts, or the same in most languages");
        }
    }

    /// <summary>A screen must fade out, and Escape must close it if its cross does.</summary>
    [Theory]
    [MemberData(nameof(Screens))]
    public void WhatThePlayerClosesFadesAway(string name)
    {
        var world = Home(62);
        var screen = Open(name);
        world.Run(3.5f); // rules can't be closed before there was time to read them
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

    /// <summary>The second click would hit home's settings button behind the cross of most screens, or an event's button.</summary>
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

    /// <summary>A fade looks like a sudden change if a single frame brings most of it.</summary>
    /// <param name="most">Largest share of the change that one frame may bring. Screens with many layers appear sooner.</param>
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

        // Returns the largest change between two frames, as a share of the whole change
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

    /// <summary>The face over the ribbon must stay hidden until the popup is nearly opaque, or it shows through the sheet.</summary>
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

    /// <summary>Uses a tall window, where a screen that keeps its usual height would end before the edge.</summary>
    [Fact]
    public void TheCrossStandsInTheSameCornerOfAllScreensThatFillTheWindow()
    {
        var world = Home(62);
        world.Fit(1080, 2340);
        var places = new Dictionary<string, Vector2>();
        foreach (var name in Floors.Classes.Where(type => type.IsSubclassOf(typeof(UICanvas))).Select(type => type.Name))
        {
            var screen = Open(name);
            if (screen.CoversAll || screen is MarketPage) // popups and cards have crosses of other sizes
                foreach (var cross in screen.All<SlabButton>().Where(static button => button is { clickSFX: AudioControler.CloseUI, Width: 108 }))
                    places[name] = cross.WorldPosition;
            screen.CloseDirectly();
        }
        Assert.True(places.Count > 15);
        Assert.Equal([], places.Where(place => place.Value != new Vector2(456, 2340 / 2 - 94)));
    }

    /// <summary>Screens must follow the window's height without a fault, also while a completed mission waits to be seen.</summary>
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

    /// <summary>A screen may open while the last prize still flies to the purse: the purse must not cover any text there.</summary>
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
