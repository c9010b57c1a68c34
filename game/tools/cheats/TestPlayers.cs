using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Marrowick;

/// <summary>Makes up players to test the monthly leaderboard: a few in the cloud, or a board of any size on this device.</summary>
static class TestPlayers
{
    static readonly string[] s_Countries = ["VN", "US", "JP", "KR", "TH", "ID", "CN"];

    static readonly BotProfiles s_Looks = new(0x7E57, ["Token1", "Token2"], tokenLevel: 60, tokenChance: .3f);

    static JsonObject Make(string id, string name, int score, int number)
    {
        var person = new BotData { UserId = id, DisplayName = name, Score = score, Level = 50 + number % 30, HasZeltoPass = number % 5 == 0 };
        s_Looks.Complete(person);
        return new UserIdentity(person)
        {
            DocumentId = id,
            CountryCode = s_Countries[number % s_Countries.Length],
            Timestamp = MonthScore.NameOf(LeaderboardManager.ShownMonth),
        }.ToDocument();
    }

    /// <summary>Returns a board with this many players. The best has 5000 points, and each further one has one less.</summary>
    public static string Board(int count) => new JsonObject
    {
        ["items"] = new JsonArray([.. Enumerable.Range(0, count).Select(i => Make($"test_lb_{i:0000}", $"Test Player {i}", 5000 - i, i))]),
    }.ToJsonString();

    /// <summary>Replaces the board of the world by one with this many players, and logs how long it takes to read.</summary>
    public static void ShowBoard(int count)
    {
        var board = Board(Math.Max(1, count));
        var watch = Stopwatch.StartNew();
        var players = UserIdentity.ReadAll(board);
        Log.Info($"[Leaderboard] Debug test parse OK — requested={count}, parsed={players.Count}, jsonChars={board.Length}, "
            + $"parseMs={watch.ElapsedMilliseconds}");
        LeaderboardManager.ShowWorld(board);
    }

    /// <summary>Adds players to the cloud, for the boards of all devices.</summary>
    public static async Task Seed(int count)
    {
        var random = World.Current.Random;
        try
        {
            for (var i = 0; i < count; i++)
            {
                var id = $"cheat_{Guid.NewGuid():N}"[..16];
                var player = Make(id, NameGen.NextRealistic(BotSeed.Of(id)), random.Int(25, 201), random.Int(0, 1000));
                await Services.Current.Documents.Merge($"userdata_android/{id}", player);
            }
            Log.Info($"[Leaderboard] Cheat seeded {count} users into userdata");
        }
        catch (IOException fault)
        {
            Log.Error($"[Leaderboard] test players can't be written: {fault.Message}");
        }
    }
}
