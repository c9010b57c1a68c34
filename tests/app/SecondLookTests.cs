using Marrowick.Soak;

namespace Marrowick.Tests;

/// <summary>After some days of play every screen that can be reached must show the same as in a game that is started anew.</summary>
public sealed class SecondLookTests : IDisposable
{
    const float c_Frame = 1 / 30f;

    readonly CloudFile m_Cloud = new();

    public void Dispose() => m_Cloud.Dispose();

    [Theory]
    [InlineData(5)]
    [InlineData(10)]
    [InlineData(12)]
    public void ANewStartForgetsNothingThatCanBeSeen(int seed) => CompareWithNewStart(Live("ana", seed).World, "ana");

    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    [InlineData(14)]
    public void NothingIsLeftOfWhoeverPlayedHereBefore(int seed)
    {
        Live("ben", seed + 100).Leave();
        var sitting = Live("ana", seed);
        sitting.Leave();
        sitting.World.Resume();
        ((LocalCloudStore)Services.Current.Cloud).SignIn("ben");
        sitting.World.Run(8);
        CompareWithNewStart(sitting.World, "ben");
    }

    /// <summary>An open screen, or one that was opened before, must show progress from another device just as a new one does.</summary>
    [Fact]
    public void ScreensTellOfNewsAsNewOnesDo()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-07 10:00"); // a Saturday, when every event runs
        var (world, store, time) = (game.World, IAPManager.Ins, game.World.Clock.Now);
        Type[] kinds = [typeof(EventScreen), typeof(EventPopup), typeof(MarketPage)];
        Type[] others = // not compared: what these show comes from elsewhere, by chance, or is over
            [typeof(HomeUI), typeof(GameplayUI), typeof(LevelEditorUI), typeof(NewFrameUI), typeof(RaceStreakFindTeamUI), typeof(LimitedPackUI)];
        var all = Floors.Classes.Where(type => type.IsSubclassOf(typeof(UICanvas)) && !others.Contains(type)).ToList();
        var screens = Floors.Classes.Where(type => kinds.Any(type.IsSubclassOf) && type != typeof(HomeUI)).ToList();
        SeverTime.SetServerTime(time);
        UserProfileManager.Ins.Rename("Robin");
        foreach (var screen in screens) Open(screen).CloseDirectly(); // some screens explain themselves when they are first opened
        game.Play("A W");
        var morning = world.Prefs.Copy();
        store.InitializeIAP();
        foreach (var product in (string[])["marrowick.coins1", SeasonPassManager.Product, CoinManiaManager.Product])
        {
            Wait();
            store.Buy(product, "", PlaceBuyIAP.Shop, static _ => { });
        }
        Wait();
        RaceStreakManager.Ins.TryStart();
        HourlyGiftManager.Claim();
        MissionManager.Ins.ClaimTask(0);
        DailyLoginManger.Ins.LoginClaimDay();
        for (var step = 0; step < 2; step++) EndlessOfferManager.Ins.ClaimFree(step);
        game.Play("WWWW A");
        var evening = world.Prefs.Copy();
        foreach (var (type, staysOpen) in screens.Select(static type => (type, true)).Concat(all.Select(static type => (type, false))))
        {
            Take(morning);
            var screen = Open(type);
            Wait();
            if (!staysOpen) screen.CloseDirectly();
            Take(evening);
            if (!staysOpen) screen = Open(type);
            Wait();
            if (!screen.IsHere) continue;
            var told = Seen(screen);
            screen.Destroy();
            screen = Open(type);
            Wait();
            var now = Seen(screen);
            Assert.True(told.SequenceEqual(now), $"{type.Name} shows {string.Join(", ", told.Except(now))}, a new one {string.Join(", ", now.Except(told))}");
        }

        void Take(Preferences progress)
        {
            world.Prefs = progress.Copy();
            GameSave.Ins.ExportData();
            CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        }

        void Wait()
        {
            for (var frame = 0; frame < 25; frame++)
            {
                world.Clock.Set(time);
                SeverTime.SetServerTime(time);
                world.Step(c_Frame);
            }
        }

        static UICanvas Open(Type type)
        {
            for (var i = 0; i < 9 && UIManager.Ins.BackTopUI is { } last; i++) last.CloseDirectly();
            var screen = (UICanvas)typeof(UIManager).GetMethod(nameof(UIManager.OpenUI))!.MakeGenericMethod(type).Invoke(UIManager.Ins, null)!;
            (screen as MarketPage)?.Configure();
            return screen;
        }
    }

    Sitting Live(string player, int seed)
    {
        var saved = new Preferences();
        saved.Set("ListDataPlayerCloud", """{"ListKeyPlayerKey":[{"type":0,"key":"CurrenIndexLevel"}]}""");
        saved.Set("CurrenIndexLevel", 30 + seed % 60);
        var sitting = Start(saved, new DateTime(2026, 1, 1, 19, 0, 0).AddDays(seed * 37 % 365), m_Cloud, player, seed);
        foreach (var deed in Character.Deeds(seed, days: 4).Where(static deed => deed.KilledAfter == 0).Take(14)) sitting.Do(deed);
        return sitting;
    }

    /// <param name="only">Names of the steps that home may show by itself, or null for all of them.</param>
    static Sitting Start(Preferences saved, DateTime now, CloudFile cloud, string player, int seed = 1, string[]? only = null)
    {
        var sitting = new Sitting(saved, new Services(null, cloud, player) { Analytics = new Receipts(), IsDebugBuild = false }, now, seed, new Ways(seed));
        HomeUI.Only = only;
        sitting.Do(new Deed(DeedKind.Start));
        return sitting;
    }

    static void CompareWithNewStart(World world, string player)
    {
        UIManager.Ins.GetUI<MissionStageUI>().Destroy(); // this screen remembers the picture that was looked at last, a new start doesn't
        SeasonPassManager.Ins.DismissNewSeasonStartPresentation(); // a new start shows the pass without waiting for a win
        var (saved, now) = (world.Prefs.Copy(), world.Clock.Now);
        using var cloud = new CloudFile(); // a separate cloud, so that the new game doesn't hear of what is claimed here
        var before = LookAround(world, now.AddMinutes(1));
        var after = LookAround(Start(saved, now, cloud, player, only: []).World, now.AddMinutes(1));
        foreach (var (then, again) in before.Zip(after))
            Assert.True(then.Seen.SequenceEqual(again.Seen), $"{then.Way} shows {Only(then, again)}, after a new start {Only(again, then)}");

        static string Only((string, List<string> Seen) one, (string, List<string> Seen) other) => $"\"{string.Join(", ", one.Seen.Except(other.Seen))}\"";
    }

    /// <summary>Taps everything free at home and on each screen that opens there. Returns what was seen after each tap.</summary>
    static List<(string Way, List<string> Seen)> LookAround(World world, DateTime now)
    {
        HomeUI.Only = [];
        SeverTime.SetServerTime(null);
        var (all, home) = (new List<(string, List<string>)>(), UIManager.Ins.GetUI<HomeUI>());
        foreach (var way in Free(world.Root).Where(button => button != home.PlayButton).ToList())
        {
            world.Tap(way); // on the first visit a screen may explain itself, or show what was won since
            Wait(1);
            for (var i = 0; i < 20 && UIManager.Ins.TopScreen != home; i++) Back();
            Tap(way);
            if (UIManager.Ins.TopScreen is { } screen && screen != home)
                foreach (var button in Free(screen).ToList())
                {
                    if (button is { Active: true, IsReachable: true }) Tap(button);
                    for (var i = 0; i < 5 && UIManager.Ins.TopScreen != screen && UIManager.Ins.TopScreen != home; i++) Back();
                }
            for (var i = 0; i < 20 && UIManager.Ins.TopScreen != home; i++) Back();
            Assert.True(CurrencyManager.Ins.CoinsToCome == 0, $"the purse leaves out coins that came behind {way.GetType().Name}");
        }
        return all;

        void Tap(BaseButton button)
        {
            var way = $"{UIManager.Ins.TopScreen?.GetType().Name}, {button.GetType().Name} \"{button.Find<Label>()?.Text}\",";
            var answers = button is not { Face: not null, IsInteractable: true, Active: true } or TabContainer { Page: TabPage.Home };
            EventManager.AddListener<OnNotice>(_ => answers = true);
            var before = Parts();
            world.Tap(button);
            answers |= !before.SetEquals(Parts());
            Wait(1.5f);
            Assert.True(answers || !before.SetEquals(Parts()), $"{way} has no answer to a tap");
            all.Add((way, Seen(UIManager.Ins.TopScreen!)));
        }

        // A bubble that still grows counts as a change, as the same one may open once more
        HashSet<(Rect, string?, Look?, bool)> Parts() => [.. world.Root.All<Rect>().Where(static part => part.Active)
            .Select(static part => (part, (part as Label)?.Text, (part as Image)?.Look, part is Bubble { Zoom: < 1 }))];

        void Back()
        {
            world.Keys.PressBack();
            Wait(.5f);
        }

        void Wait(float seconds)
        {
            for (; seconds > 0; seconds -= c_Frame)
            {
                world.Seed(1); // both games must draw the same random numbers
                world.Clock.Set(now); // time stands still, so that other players score nothing
                world.Step(c_Frame);
            }
        }
    }

    static IEnumerable<BaseButton> Free(Node part) =>
        part.All<BaseButton>().Where(static button => button is { Active: true, Costs: false, IsReachable: true });

    /// <summary>Lists texts, pictures and disabled buttons. The wheel's pictures are left out, as no two of them are equal.</summary>
    static List<string> Seen(Node screen) =>
    [
        .. screen.All<Rect>().Where(static part => part.Active).Select(static part => part switch
        {
            Label label => label.Text,
            Image { Look: not (null or WheelFace or FairPlace) and var look } => $"{look.GetType().Name} {look.GetHashCode():x}",
            BaseButton { IsInteractable: false } => "a button that rests",
            _ => "",
        }).Order(StringComparer.Ordinal),
    ];
}
