/*
 * Plays the daily prize wheel in a headless game, partly by calling LuckySpin directly and partly
 * by tapping SpinUI. The constructor starts the game at home before each test, and time passes
 * only when a test runs or steps the world. A turn books its prize and counts against the day at
 * the tap, while the wheel shows the result afterwards, so some tests look at the purse before the
 * wheel has stopped. The last two tests watch the wheel itself for flicker and blur.
 */
using System.Text.Json;

namespace Marrowick.Tests;

public class LuckySpinTests
{
    readonly World m_World = World.Headless(seed: 5);

    public LuckySpinTests()
    {
        App.StartAtHome(m_World, EventGame.AllOpen);
        m_World.Run(.1f);
    }

    [Fact]
    public void APrizeIsBookedWithItsTurnAndFieldsWinByTheirWeight()
    {
        const int turns = 4000;
        var before = CurrencyManager.Ins.Coin;
        var wins = new int[8];
        var coins = 0;
        for (var i = 0; i < turns; i++)
        {
            var (field, prize) = LuckySpin.Ins.Spin();
            Assert.Equal([LuckySpin.Ins.Prizes[field]], prize);
            wins[field]++;
            coins += Paid.CoinsOf(prize);
        }
        Assert.Equal(before + coins, CurrencyManager.Ins.Coin);
        var fields = Content.Read<Dictionary<string, JsonElement>>("wheel.json")["Fields"].EnumerateArray();
        // The comparison goes by position, so the wheel must keep the order of the file. The
        // weights below need that too, as wins are counted by field index.
        Assert.Equal(fields.Select(static field => field.GetProperty("Amount").GetInt32()),
            LuckySpin.Ins.Prizes.Select(static prize => prize.Amount));
        var weights = fields.Select(static field => field.GetProperty("Weight").GetInt32()).ToList();
        foreach (var (won, weight) in wins.Zip(weights))
        {
            // A field with a tenth of the total weight is due 400 of 4000 wins. The root of 400 is
            // 20, so 300 to 500 wins pass.
            var due = (float)weight * turns / weights.Sum();
            Assert.InRange(won, due - 5 * MathF.Sqrt(due), due + 5 * MathF.Sqrt(due));
        }
    }

    [Fact]
    public void ThereAreThreeTurnsADay()
    {
        m_World.Clock.Set(new DateTime(2026, 3, 2, 23, 0, 0, DateTimeKind.Local));
        foreach (var left in new[] { 3, 2, 1, 0 })
        {
            Assert.Equal(left, LuckySpin.SpinsLeftToday);
            LuckySpin.Ins.Spin();
        }
        // From 23:00 it is one hour to local midnight, and the new day begins exactly then.
        Assert.Equal(TimeSpan.FromHours(1), LuckySpin.TimeUntilDailyReset);
        m_World.Clock.Set(new DateTime(2026, 3, 3, 0, 0, 0, DateTimeKind.Local));
        Assert.Equal(3, LuckySpin.SpinsLeftToday);
    }

    /// <summary>
    /// Puts coins, the unlimited flag and all booster amounts into one text, so that a prize of any
    /// of these kinds changes it.
    /// </summary>
    static string Owned =>
        $"{CurrencyManager.Ins.Coin} {CurrencyManager.Ins.IsUnlimited} {string.Join(' ', BoosterManager.Ins.Boosters.Select(booster => booster.Amount))}";

    [Fact]
    public void AWonPrizeSurvivesAGameThatIsKilledWhileTheWheelTurns()
    {
        GameManager.Ins.OffAdsReward = true;
        var before = Owned;
        var wheel = UIManager.Ins.OpenUI<SpinUI>();
        m_World.Run(1);
        m_World.Tap(wheel.Find<LuckyWheel>()!.Hub);
        m_World.Run(1);
        var won = Owned;
        Assert.NotEqual(before, won);
        Assert.True(GameManager.Ins.IsBlocked);
        var later = World.Headless();
        // Only the saved preferences pass to the second game. The first is neither paused nor
        // closed, so whatever it had not yet saved would be missing here.
        later.Prefs = m_World.Prefs;
        App.StartAtHome(later);
        later.Run(.1f);
        Assert.Equal((won, 2), (Owned, LuckySpin.SpinsLeftToday));
        Assert.Equal(1, MissionManager.Ins.Missions[(int)MissionType.CompletedluckySpin].Amount);
    }

    [Fact]
    public void AFourthTurnIsRefused()
    {
        GameManager.Ins.OffAdsReward = true;
        var wheel = UIManager.Ins.OpenUI<SpinUI>();
        m_World.Run(1);
        for (var i = 0; i < 4; i++)
        {
            // The end time is compared as well, because a second unlimited prize only moves that
            // end and leaves the flag in Owned as it was.
            var before = (Owned, CurrencyManager.Ins.UnlimitedEndTicks);
            m_World.Tap(wheel.Find<TextButton>()!);
            m_World.Run(5);
            Assert.Equal(i < 3, before != (Owned, CurrencyManager.Ins.UnlimitedEndTicks));
            Assert.False(GameManager.Ins.IsBlocked);
        }
        UIManager.Ins.BackTopUI!.BackKey();
        m_World.Run(.5f);
        Assert.False(wheel.Active);
    }

    /// <summary>Quick taps only hurry the wheel and its prize. After a moment's rest, a tap must start the next turn.</summary>
    [Fact]
    public void TapsOnTheTurningWheelAskForNoOtherTurn()
    {
        GameManager.Ins.OffAdsReward = true;
        var hub = UIManager.Ins.OpenUI<SpinUI>().Find<LuckyWheel>()!.Hub;
        m_World.Run(1);
        for (var tap = 0; tap < 8; tap++)
        {
            m_World.Tap(hub);
            m_World.Run(.8f);
        }
        // Eight taps in 6.4 seconds used one turn of three.
        Assert.Equal(2, LuckySpin.SpinsLeftToday);
        m_World.Run(1);
        m_World.Tap(hub);
        Assert.Equal(1, LuckySpin.SpinsLeftToday);
    }

    /// <summary>A spot may turn bright and dark three times a second at most, because more can harm sensitive eyes.</summary>
    [Fact]
    public void TheTurningWheelDoesNotFlicker()
    {
        GameManager.Ins.OffAdsReward = true;
        var wheel = UIManager.Ins.OpenUI<SpinUI>();
        m_World.Run(1);
        m_World.Tap(wheel.Find<TextButton>()!);
        using var picture = new SkiaSharp.SKBitmap(108, 192);
        using var canvas = new SkiaSharp.SKCanvas(picture);
        // Holds the frames where the light reversed, the latest extreme, and whether the light is
        // rising.
        var (turns, last, rises) = (new List<int>(), 0f, false);
        for (var frame = 0; frame < 270; frame++)
        {
            m_World.Step(1 / 60f);
            m_World.Draw(canvas, 108, 192);
            var light = Enumerable.Range(0, 64).Average(i => LightOf(picture.GetPixel(26 + i % 8, 87 + i / 8)));
            // While the light keeps its direction, the extreme follows it. After falling to .25, a
            // light of .33 is ignored as too small a change, but .36 counts as a reversal.
            if (frame == 0 || light > last == rises) last = light;
            if (MathF.Abs(light - last) < .1f) continue;
            (last, rises) = (light, !rises);
            turns.Add(frame);
        }
        // Looks at the 60 frames, or one second, from each reversal on. Six reversals make three
        // changes to bright and back; the minimum is 1 because each reversal counts itself.
        Assert.All(turns, first => Assert.InRange(turns.Count(turn => turn >= first && turn < first + 60), 1, 6));

        // Squaring the channels comes close to real brightness. The weights add up to 1, so white
        // gives 1 and black 0.
        static float LightOf(SkiaSharp.SKColor spot) =>
            (.21f * spot.Red * spot.Red + .72f * spot.Green * spot.Green + .07f * spot.Blue * spot.Blue) / (255 * 255);
    }

    /// <summary>The wheel at home turns slowly, and frames of changing length must not blur it.</summary>
    [Fact]
    public void TheWheelAtHomeStaysSharp()
    {
        var wheel = m_World.Find<SpinButton>()!.Find<LuckyWheel>()!;
        var blur = wheel.All<Image>().Single(image => image.Look is WheelBlur);
        var turned = 0f;
        for (var frame = 0; frame < 200; frame++)
        {
            m_World.Step(frame % 2 == 0 ? 1 / 60f : 1 / 20f);
            turned = MathF.Max(turned, MathF.Abs(wheel.Face.Rotation));
            Assert.Equal(0, blur.Alpha);
        }
        // Proves that the wheel did turn during these 6.7 seconds, as a wheel at rest would show
        // no blur either.
        Assert.InRange(turned, 90, 360);
    }
}
