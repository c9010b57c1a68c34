using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Marrowick;

/// <summary>A player on the monthly board, as their document in the cloud says.</summary>
public sealed class UserIdentity : PlayerEntry
{
    static readonly JsonSerializerOptions s_Form = new(JsonSerializerDefaults.Web) { IncludeFields = true };

    [JsonPropertyName("uid")]
    public string DocumentId = "";

    [JsonPropertyName("firebaseUid")]
    public string FirebaseAuthId = "";

    /// <summary>Two letters.</summary>
    public string CountryCode = "";

    /// <summary>Month of the score, "2026-03".</summary>
    public string Timestamp = "";

    public string LastUpdatedAt = "";
    public string AppVersion = "";

    public UserIdentity() { }

    /// <summary>With all that others may see of this player.</summary>
    public UserIdentity(PlayerEntry player) : base(player) { }

    public JsonObject ToDocument() => JsonSerializer.SerializeToNode(this, s_Form)!.AsObject();

    /// <summary>The players of a board, the best first. What others have sent may be anything: an entry that can't be read is left out.</summary>
    public static List<UserIdentity> ReadAll(string board)
    {
        if (board == "") return []; // this device has seen none yet
        try
        {
            var all = JsonNode.Parse(board.TrimStart('\uFEFF'));
            if (all is JsonValue text) all = JsonNode.Parse(text.GetValue<string>()); // a text in a text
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
