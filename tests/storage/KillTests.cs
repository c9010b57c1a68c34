using System.Diagnostics;

namespace Marrowick.Tests;

/// <summary>
/// A game in a process of its own grants rewards without a pause, until it is killed at some moment. KILLS=200 in the
/// environment kills it that often.
/// </summary>
public sealed class KillTests
{
    const int c_FirstCoins = 500;
    const int c_CoinsPerGrant = 10;

    [Fact]
    public void KilledGameLosesNoFinishedGrantAndSplitsNone()
    {
        var folder = Directory.CreateTempSubdirectory("kill").FullName;
        var file = Path.Combine(folder, "preferences.db");
        var kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "4");
        var random = new Random(7);
        try
        {
            var first = 0;
            for (var i = 0; i < kills; i++)
            {
                var reported = PlayUntilKilled(file, random.Next(0, 80));
                Assert.True(reported > first, "the game saved nothing before it was killed");
                using var prefs = Preferences.Open(file);
                first = prefs.GetInt("granted");
                Assert.InRange(first, reported, reported + 1);
                Assert.Equal(c_FirstCoins + first * c_CoinsPerGrant, prefs.GetInt("PLAYER_COIN"));
                Assert.Equal(first % 5, prefs.GetInt("PLAYER_HEART"));
                Assert.Equal(first % 2, prefs.GetInt("SOUND_ON"));
                Assert.StartsWith($"{first} ", prefs.GetString("a long text"));
            }
            Assert.Empty(Directory.GetFiles(folder, "*.damaged*"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Runs the game for some time and kills it. Returns the number of the last grant that it had reported.</summary>
    static int PlayUntilKilled(string file, int milliseconds)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(KillTests).Assembly.Location, file]) { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        var line = game.StandardOutput.ReadLine();
        Thread.Sleep(milliseconds);
        game.Kill();
        var rest = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        var whole = rest.LastIndexOf('\n');
        if (whole > 0) line = rest[..whole].Split('\n')[^1];
        return int.Parse(line!);
    }

    /// <summary>Entry point of the game that is killed. It runs at home, with all its managers.</summary>
    internal static void Main(string[] args)
    {
        var world = World.Headless();
        world.Watched = false;
        world.Prefs = Preferences.Open(args[0]);
        App.StartAtHome(world, 5);
        world.Step(.016f);
        for (var i = CloudSaveManager.Ins.LoadData<int>("granted") + 1; ; i++)
        {
            world.Post(() => CurrencyManager.Ins.AddCoinReal(c_CoinsPerGrant));
            world.Post(() => CurrencyManager.Ins.Heart = i % 5);
            world.Post(() => GameSave.Ins.SoundOn = i % 2 == 1);
            world.Post(() => world.Prefs.Set("a long text", $"{i} {new string('x', i * 977 % 20000)}"));
            world.Post(() => CloudSaveManager.Ins.SaveData("granted", i));
            world.Step(.016f);
            Console.Out.WriteLine(i);
        }
    }
}
