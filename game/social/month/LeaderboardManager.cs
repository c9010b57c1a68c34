using System.Globalization;
using System.Text.Json.Nodes;

namespace Marrowick;

/// <summary>
/// The monthly leaderboard: a point for each won level. Every player has a document in the cloud, from which its server makes a board of
/// the world and one for each country. On the first of a month they still show how the last one ended.
/// </summary>
public class LeaderboardManager : Singleton<LeaderboardManager>
{
    const string c_Players = "userdata_android/", c_Boards = "leaderboard_android/", c_World = "global";

    /// <summary>Id under which this device has saved the player's document in the cloud.</summary>
    static readonly Saved<string> s_Id = new("user_unique_id") { StaysHere = true };

    // The boards of the world and of the player's country, as they were read last
    static readonly SavedFamily<string> s_Board = new("Leaderboard_*EntriesTimedCache") { StaysHere = true };
    static readonly SavedFamily<string> s_Slot = new("Leaderboard_*CacheBucket") { StaysHere = true };
    static readonly SavedFamily<string> s_Region = new("Leaderboard_*CacheCode") { StaysHere = true };

    /// <summary>Lowest score that is sent on the first of a month, when there is no board to compare it with yet.</summary>
    const int c_LeastScore = 10;

    bool m_IsSending;
    string m_Sent = "";

    /// <summary>Id under which the player's score was sent since the game was started. Empty if it wasn't.</summary>
    string m_HeardAs = "";

    static IDocuments Documents => Services.Current.Documents;
    static DateTime Now => SeverTime.Now;

    /// <summary>The player's own row on the boards.</summary>
    public UserIdentity UserData { get; } = new();

    /// <summary>Month whose boards are shown. On the first of a month it is the previous one.</summary>
    public static DateTime ShownMonth => new DateTime(Now.Year, Now.Month, 1).AddMonths(Now.Day == 1 ? -1 : 0);

    /// <summary>Time until the month ends. Zero on the first of a month, when the boards of the previous one are shown.</summary>
    public static TimeSpan Left => Now.Day == 1 ? TimeSpan.Zero : ShownMonth.AddMonths(1) - Now;

    /// <summary>Two-letter code of the player's country: that of the system, or else the home country of its language.</summary>
    public static string Country
    {
        get
        {
            if (Device.Country is { Length: 2 } country) return country;
            var home = CultureInfo.CreateSpecificCulture(CultureInfo.CurrentUICulture.TwoLetterISOLanguageName).Name;
            if (home == "") return "US"; // the system has no data about languages
            return new RegionInfo(home).TwoLetterISORegionName is { Length: 2 } region ? region : "US"; // Esperanto has no home country
        }
    }

    public static int Score => MonthScore.Of(Now);

    /// <summary>True on the last and the first day of a month. Wins are then sent at once, as the next start may be too late.</summary>
    static bool IsTurnOfMonth => Now.Day == 1 || Now.AddDays(1).Day == 1;

    public bool IsFeatureUnlocked() => LevelManager.Ins.Number >= GameSetting.Ins.LevelUnlockLeaderboard;

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    public override void Load() => SubmitOnce();

    void OnWin(OnCompleteLevel win)
    {
        AddScore(1);
        if (IsTurnOfMonth) _ = SubmitUserData();
    }

    public void AddScore(int points)
    {
        if (IsFeatureUnlocked()) MonthScore.Set(Score + points);
    }

    static UserIdentity Describe(UserIdentity player)
    {
        UserProfileManager.Ins.Describe(player);
        player.Score = Score;
        player.Timestamp = MonthScore.NameOf(Now);
        player.CountryCode = Country;
        player.DocumentId = Id;
        return player;
    }

    static string Id => Services.Current.Cloud.User ?? Device.Id;

    // The player's document

    /// <summary>Sends the player's score if that hasn't been done since the game was started.</summary>
    void SubmitOnce()
    {
        if (m_HeardAs != Id) _ = SubmitUserData();
    }

    /// <summary>Sends the player's score if it is high enough for a board. If that fails, the next call tries again.</summary>
    public async Task SubmitUserData()
    {
        if (m_IsSending || !IsFeatureUnlocked()) return;
        m_IsSending = true;
        try
        {
            var id = Id;
            int sent;
            do
            {
                var player = Describe(new UserIdentity());
                sent = player.Score;
                if (sent > player.Level || !ComesOntoABoard(sent)) return; // more wins in a month than in all can't be right
                await Send(player);
            }
            while (Score > sent); // again if the player has won more levels meanwhile
            m_HeardAs = id;
        }
        catch (Exception fault) when (Content.IsBadFile(fault) || fault is InvalidOperationException)
        {
            Log.Warn($"[Leaderboard] Flush failed: {fault.Message}");
        }
        finally
        {
            m_IsSending = false;
        }
    }

    /// <summary>Saves the player's document under their account. A document from before they had an account is moved there.</summary>
    async Task Send(UserIdentity player)
    {
        var (id, month) = (player.DocumentId, player.Timestamp);
        player.FirebaseAuthId = Documents.UserId ?? await Documents.SignIn();
        var there = await Documents.Get(c_Players + id);
        if (id != Id || month != MonthScore.NameOf(Now)) return; // the account or the month has changed meanwhile
        if ((string?)there?["timestamp"] == month && (int?)there["score"] > Score) // the player has won more on another device
        {
            MonthScore.Set((int)there["score"]!);
            Log.Info($"[Leaderboard] Restored score from Firestore (fromUid={id}, score={Score}, period={month}, docId={id})");
        }
        var document = Describe(player).ToDocument();
        var text = document.ToJsonString();
        if (text == m_Sent) return;
        document["lastUpdatedAt"] = Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        document["appVersion"] = ContactManager.ResolveVersionLabel();
        await Documents.Merge(c_Players + id, document);
        m_Sent = text;
        Log.Info($"[Leaderboard] Flushed to Firestore (uid={id}, score={player.Score}, firebaseUid={player.FirebaseAuthId}, "
            + $"period={month}, monthStart={Now.Day == 1})");
        if (id != Device.Id && s_Id.Value == Device.Id)
        {
            await Documents.Delete(c_Players + Device.Id);
            Log.Info($"[Leaderboard] Migrated userdata {Device.Id} → {id} (score={player.Score})");
        }
        s_Id.Value = id;
    }

    // The boards

    /// <summary>
    /// Returns the best players of a board, with the player among them if they are good enough. The list is empty until the board is built.
    /// Throws if the board can't be read and this device has no copy.
    /// </summary>
    public async Task<(List<UserIdentity> Players, UserIdentity Own)> GetTop(bool isCountry)
    {
        var players = UserIdentity.ReadAll(await ReadBoard(isCountry ? Country : c_World));
        SubmitOnce();
        var own = Describe(UserData);
        var known = players.Find(player => player.DocumentId == own.DocumentId);
        own.Score = Math.Max(MonthScore.Of(ShownMonth), known?.Score ?? 0); // the board may not know of the last wins
        if (players.Count == 0) return (players, own);
        var places = players.Count;
        if (known != null) players.Remove(known);
        players.Insert(0, own); // before players with the same score
        return ([.. players.OrderByDescending(player => player.Score).Take(places)], own);
    }

    /// <summary>True if this score is high enough for one of the boards as this device read them last.</summary>
    static bool ComesOntoABoard(int score)
    {
        return Now.Day == 1 ? score >= c_LeastScore : Array.Exists([c_World, Country], IsGoodEnough);

        bool IsGoodEnough(string region) => UserIdentity.ReadAll(KnownBoard(region)) is { Count: > 0 } players && score >= players.Min(player => player.Score);
    }

    /// <summary>Returns this device's copy of the board for the month on show, or an empty text if there is none.</summary>
    static string KnownBoard(string region)
    {
        var kind = KindOf(region);
        var isKnown = (region == c_World || s_Region[kind].Value == region)
            && s_Slot[kind].Value.StartsWith($"{MonthScore.NameOf(ShownMonth)}_", StringComparison.Ordinal);
        return isKnown ? s_Board[kind].Value : "";
    }

    /// <summary>Returns a board. It is read from the cloud once per slot of time; otherwise this device's copy is used.</summary>
    static async Task<string> ReadBoard(string region)
    {
        var kind = KindOf(region);
        var (month, slot) = (MonthScore.NameOf(ShownMonth), SlotOf(Now));
        var board = KnownBoard(region);
        if (board != "" && s_Slot[kind].Value == $"{month}_{slot}") return board;
        try
        {
            var document = await Documents.Get($"{c_Boards}{month}_{region}");
            var news = TextOf(document, "data") ?? TextOf(document, "entries") ?? "";
            var count = UserIdentity.ReadAll(news).Count;
            if (count == 0) return board; // not built yet, or damaged: the next call asks again
            Log.Info($"[Leaderboard] Get{kind}Top100 — {c_Boards}{month}_{region} loaded {count} entries");
            board = news;
        }
        catch (IOException fault)
        {
            Log.Warn($"[Leaderboard] Get{kind}Top100 failed ({c_Boards}{month}_{region}): {fault.Message}");
            if (board == "") throw;
            return board;
        }
        s_Board[kind].Value = board;
        s_Slot[kind].Value = $"{month}_{slot}";
        if (region != c_World) s_Region[kind].Value = region;
        return board;
    }

    /// <summary>For testers: replaces the board of the world until the next slot of time begins.</summary>
    public static void ShowWorld(string board)
    {
        s_Board[KindOf(c_World)].Value = board;
        s_Slot[KindOf(c_World)].Value = $"{MonthScore.NameOf(ShownMonth)}_{SlotOf(Now)}";
    }

    static string KindOf(string region) => region == c_World ? "Global" : "Country";

    static string SlotOf(DateTime now)
    {
        var seconds = Math.Clamp(FirebaseManager.Ins.LeaderboardCacheUpdate, 60, 86400);
        return string.Create(CultureInfo.InvariantCulture, $"{now:yyyy-MM-dd}_{(int)now.TimeOfDay.TotalSeconds / seconds}");
    }

    static string? TextOf(JsonObject? document, string field) =>
        document?[field] is JsonValue value && value.TryGetValue(out string? text) && text != "" ? text : null;
}
