using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Marrowick;

/// <summary>A player on the monthly leaderboard, as saved in their document in the cloud.</summary>
public sealed class UserIdentity : PlayerEntry
{
    static readonly JsonSerializerOptions s_Form = new(JsonSerializerDefaults.Web) { IncludeFields = true };

    [JsonPropertyName("uid")]
    public string DocumentId = "";

    [JsonPropertyName("firebaseUid")]
    public string FirebaseAuthId = "";

    /// <summary>Two-letter code of the player's country.</summary>
    public string CountryCode = "";

    /// <summary>Month of the score, "2026-03".</summary>
    public string Timestamp = "";

    public string LastUpdatedAt = "";
    public string AppVersion = "";

    public UserIdentity() { }

    /// <summary>Creates an entry with the public data of another one.</summary>
    public UserIdentity(PlayerEntry player) : base(player) { }

    public JsonObject ToDocument() => JsonSerializer.SerializeToNode(this, s_Form)!.AsObject();

    /// <summary>Reads the players of a board. Entries that can't be read are left out: other players may have sent anything.</summary>
    public static List<UserIdentity> ReadAll(string board)
    {
        if (board == "") return []; // no board was read yet
        try
        {
            var all = JsonNode.Parse(board.TrimStart('\uFEFF'));
            if (all is JsonValue text) all = JsonNode.Parse(text.GetValue<string>()); // the list may be wrapped in a JSON text
            return [.. (all as JsonArray ?? all?["items"]?.AsArray() ?? []).Select(Read).OfType<UserIdentity>()];
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            Log.Warn($"[Leaderboard] Parse entries JSON failed: {fault.Message}");
            return [];
        }
    }

    static UserIdentity? Read(JsonNode? entry)
    {
        try
        {
            if (entry.Deserialize<UserIdentity>(s_Form) is not { } player) return null;
            player.DisplayName = UserProfileManager.Clean(player.DisplayName ?? "");
            return player;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
