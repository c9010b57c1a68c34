using System.Text.Json.Nodes;

namespace Marrowick.Platform;

/// <summary>
/// Makes the monthly leaderboards from the players' documents, as a server would: one of all players, and one for each country.
/// </summary>
static class BoardServer
{
    const string c_Boards = "leaderboard_android/";
    const int c_Places = 100;

    /// <summary>
    /// Returns the leaderboard of this path, or null if the path names none. A leaderboard without players counts as not built yet.
    /// </summary>
    /// <param name="crowd">Returns more players for a month and a region.</param>
    public static JsonObject? Build(CloudFile file, string path, Func<string, string, IEnumerable<JsonObject>> crowd)
    {
        if (!path.StartsWith(c_Boards, StringComparison.Ordinal) || path[c_Boards.Length..].Split('_') is not [var month, var region]) return null;
        var players = file.ReadCollection("userdata_android")
            .Select(document => JsonNode.Parse(document.Fields)!.AsObject())
            .Where(player => Text(player, "timestamp") == month && (region == "global" || Text(player, "countryCode") == region))
            .Concat(crowd(month, region))
            .OrderByDescending(player => (long?)player["score"] ?? 0)
            .Take(c_Places)
            .ToArray<JsonNode>();
        return new JsonObject { ["data"] = new JsonObject { ["items"] = new JsonArray(players) }.ToJsonString() };
    }

    static string Text(JsonObject player, string field) => (string?)player[field] ?? "";
}
