/*
 * Checks the document store behind Services.Documents: merging, conditional updates, sign-in and
 * leaderboards. Its tasks finish only while the world runs, so each call goes through Wait, which
 * moves the world on by a second and then takes the result.
 */
using System.Text.Json.Nodes;

namespace Marrowick.Tests;

public class DocumentsTests
{
    readonly World m_World = World.Headless();
    readonly Services m_Services = new();

    T Wait<T>(Task<T> task)
    {
        m_World.Run(1);
        Assert.True(task.IsCompleted);
        // GetResult throws the task's own exception, where Result would wrap it in an
        // AggregateException. The offline check below relies on this to see an IOException.
        return task.GetAwaiter().GetResult();
    }

    void Wait(Task task)
    {
        m_World.Run(1);
        task.GetAwaiter().GetResult();
    }

    [Fact]
    public void MergingLeavesOtherFieldsAndConditionsLetOneWin()
    {
        var documents = m_Services.Documents;
        Wait(documents.Merge("codes/a", new JsonObject { ["claimed"] = false, ["data"] = "é" }));
        // The first update finds claimed false and sets it, so the same update fails the second
        // time. This lets only one player claim a code.
        Assert.True(Wait(documents.UpdateIf("codes/a", "claimed", false, new JsonObject { ["claimed"] = true })));
        Assert.False(Wait(documents.UpdateIf("codes/a", "claimed", false, new JsonObject { ["claimed"] = true })));
        // A missing document meets no condition, and the failed update must not create it, as the
        // Get of codes/b below shows.
        Assert.False(Wait(documents.UpdateIf("codes/b", "claimed", false, new JsonObject { ["claimed"] = true })));
        Assert.Equal("é", (string?)Wait(documents.Get("codes/a"))!["data"]);
        Assert.Null(Wait(documents.Get("codes/b")));
        Wait(documents.Delete("codes/a"));
        Assert.Null(Wait(documents.Get("codes/a")));
        m_Services.Trouble = Trouble.Offline;
        Assert.Throws<IOException>(() => Wait(documents.Get("codes/a")));
    }

    [Fact]
    public void ADeviceIsKnownAgainAtItsNextStart()
    {
        var folder = Directory.CreateTempSubdirectory("device");
        // The first id comes from services without a folder, the next two from services that share
        // one. Two distinct ids are expected, the last two being equal.
        var ids = new List<string> { Wait(m_Services.Documents.SignIn()) };
        for (var start = 0; start < 2; start++)
        {
            // The cloud file is new at each start, so the id can only be known again from the
            // folder.
            using var services = new Services(folder.FullName, new CloudFile(), null);
            ids.Add(Wait(services.Documents.SignIn()));
        }
        folder.Delete(recursive: true);
        Assert.Equal((2, ids[1]), (ids.Distinct().Count(), ids[2]));
    }

    [Fact]
    public void BoardsRankThePlayersOfTheirMonthAndCountry()
    {
        // Player c has the highest score but belongs to February, so the March boards must leave
        // them out. Globally b with 9 comes before a with 5, and VN has only a.
        foreach (var (id, month, country, score) in new[] { ("a", "2026-03", "VN", 5), ("b", "2026-03", "DE", 9), ("c", "2026-02", "VN", 99) })
            Wait(m_Services.Documents.Merge("userdata_android/" + id,
                new JsonObject { ["uid"] = id, ["timestamp"] = month, ["countryCode"] = country, ["score"] = score }));
        string Board(string name)
        {
            var board = Wait(m_Services.Documents.Get("leaderboard_android/" + name))!;
            // The board's data field is a text that itself holds JSON, so it is parsed a second
            // time.
            return string.Concat(JsonNode.Parse((string)board["data"]!)!["items"]!.AsArray().Select(player => (string?)player!["uid"]));
        }
        Assert.Equal("ba", Board("2026-03_global"));
        Assert.Equal("a", Board("2026-03_VN"));
        // A month without players still gives a board, with an empty list instead of a missing
        // document.
        Assert.Equal("", Board("2026-04_global"));
    }
}
