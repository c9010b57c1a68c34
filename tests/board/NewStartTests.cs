using SkiaSharp;

namespace Marrowick.Tests;

public class NewStartTests
{
    /// <summary>Size of the pictures in pixels. With round numbers many edges would lie exactly between two pixels.</summary>
    const int c_Width = 283, c_Height = 503, c_Tallest = 629;

    /// <summary>
    /// How a board looks must follow from its save alone, not from what was played on it or in the levels before. Each of these seeds has
    /// once found a fault.
    /// </summary>
    [Fact]
    public void ABoardAtRestLooksAsItWillAfterANewStart() => Parallel.ForEach([0, 161, 244, 321], seed =>
    {
        var chance = new Random(seed);
        var world = TestBoard.Headless(World.Headless(seed));
        foreach (var booster in BoosterManager.Ins.Boosters) (booster.Unlock, booster.Amount) = (true, 99);
        var player = new Soak.Player(new Soak.Table(), Soak.Habits.Hasty, chance);
        var height = c_Height;
        for (var deed = 1; deed <= 240; deed++)
        {
            if (IsOver) Open(chance.Next(1, 200), goesOn: false);
            switch (chance.Next(30))
            {
                case 0: // the level ends while a card is held or something else is going on
                    world.Hold(Anywhere(), Anywhere(), .2f);
                    GamePlayManager.Ins.WinCheat();
                    world.Pointer.Release();
                    break;
                case 1 when TableManager.Ins.DockBonus is { DockBonus: true } extra:
                    extra.Unlock();
                    break;
                case 2:
                    world.Fit(c_Width, height = chance.Next(c_Height, c_Tallest));
                    break;
                case 3: // draws the whole pile, and fills it up again
                    while (GamePlayManager.Ins.Hand.DrawCard()) world.Step(.3f);
                    world.Step(1);
                    PackCardControl.Ins.ShuffleDeckEvent();
                    break;
                case < 7:
                    CommadGoBack.Ins.GoBack();
                    break;
                case < 11:
                    world.Tap(GamePlayManager.Bar.boosterContainers[chance.Next(4)]);
                    break;
                case < 18:
                    world.Drag(Anywhere(), Anywhere());
                    break;
                default:
                    if (player.Choose() is { IsDraw: false } move) world.Drag(move.Run![^1].WorldPosition, GoalOf(move));
                    else world.Tap(PackCardControl.Ins.Pile.Top);
                    break;
            }
            world.Run(chance.NextSingle() / 2);
            if (deed % 8 == 0) Compare(world, height, $"seed {seed}, deed {deed}");
        }

        Vector2 Anywhere() => new Vector2(chance.NextSingle() - .5f, chance.NextSingle() - .5f) * (world.Root.Size - new Vector2(0, 300));
    });

    static bool IsOver => GamePlayManager.Ins.Counts.NumberTopic == 0 || UIManager.Ins.GetTopUI() is not GameplayUI;

    static bool HasOpenedLock => TableManager.Ins.ListDockUnlock
        .Exists(static dock => dock.ListCard.Exists(static card => card.InfoMode is { Mode: TypeMode.Normal, MaxNumberLockKey: > 0 }));

    static Vector2 GoalOf(Soak.Move move) => (move.Dock?.TopCard ?? move.Dock ?? (Node)move.Topic!).WorldPosition;

    static void Open(int index, bool goesOn)
    {
        UIManager.Ins.ClosePopups();
        LevelManager.Ins.IndexLevel = index;
        GamePlayManager.Ins.LoadLevel(index, goesOn);
        Openning.Ins.CloseAllCard();
        GamePlayManager.Ins.OpeningEvent(null);
    }

    static void Compare(World world, int height, string when)
    {
        Rest(world, 10);
        GamePlayManager.Ins.Suggestion.EventBoosterSuggest();
        Rest(world, 4);
        world.Tap(GamePlayManager.Bar.Moves); // a tap closes notices and hides a suggested move
        Rest(world, 2);
        if (IsOver || TableManager.Ins.Ladybugmod || HasOpenedLock) return; // the ladybug and an opened lock aren't restored as they were
        BoardSave.Ins.SaveMove();
        var index = LevelManager.Ins.IndexLevel;
        var played = Picture(world, height);
        var resumed = World.Headless();
        resumed.Prefs = world.Prefs;
        TestBoard.Headless(resumed);
        Open(index, goesOn: true);
        Rest(resumed, 10);
        if (!IsSame(played, Picture(resumed, height)))
        {
            var folder = Directory.CreateTempSubdirectory("board").FullName;
            world.Shot($"{folder}/played.png", 3 * c_Width, 3 * height);
            resumed.Shot($"{folder}/resumed.png", 3 * c_Width, 3 * height);
            Assert.Fail($"{when}: level {index + 1} looks otherwise after a new start, see {folder}");
        }
        world.MakeCurrent();
    }

    internal static void Rest(World world, int seconds)
    {
        for (var i = 0; i < 4 * seconds; i++) world.Step(.25f);
    }

    internal static byte[] Picture(World world, int height = c_Height)
    {
        using var picture = new SKBitmap(c_Width, height);
        using var canvas = new SKCanvas(picture);
        for (var i = 0; i < 2; i++) world.Draw(canvas, c_Width, height); // in the first picture, moved parts still stand between pixels
        return picture.Bytes;
    }

    /// <summary>True if two pictures are equal, apart from rounding.</summary>
    internal static bool IsSame(byte[] a, byte[] b) => a.AsSpan().SequenceEqual(b) || a.Zip(b).All(pair => Math.Abs(pair.First - pair.Second) < 9);
}
