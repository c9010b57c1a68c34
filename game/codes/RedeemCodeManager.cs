using System.Text.Json.Nodes;

namespace Marrowick;

/// <summary>
/// Redeems codes. A code is marked as used before its rewards are granted: if the connection breaks, the player can try again, but no code
/// pays twice.
/// </summary>
public class RedeemCodeManager : Singleton<RedeemCodeManager>
{
    const string c_Collection = "user_redeem_android/";
    const string c_WrongCode = "Invalid_Code_String";
    const int c_FirstRandomLevel = 100;

    /// <summary>Code whose rewards aren't booked yet, followed by a slash and a unique id of this use.</summary>
    static readonly Saved<string> s_InUse = new("RedeemCode_InUse") { WaitsForPlayer = true };

    /// <summary>Books the rewards of a code that was used just before the game ended. Retried at each start until it succeeds.</summary>
    public async void TakeLeftParcel()
    {
        if (s_InUse.Value is not { Length: > 0 } use) return;
        var code = use.Split('/')[0];
        try
        {
            if (await Find(code) is { } document && Read(document, code) is { } reward && IsOwn(document, use) && !PaidOrders.Has(OrderOf(code)))
                IAPManager.Ins.ShowLate(Book(reward));
            s_InUse.Forget();
        }
        catch (IOException) { }
    }

    /// <summary>Looks up a code and shows its rewards. Calls onComplete once they are claimed, or onError if that fails.</summary>
    public async void ClaimRedeemCode(string redeemCode, Action onComplete, Action onError)
    {
        if (await Fetch(redeemCode.Trim()) is { } reward && GameManager.Ins.CurrenGameState == GameState.Home)
            UIManager.Ins.OpenUI<RedeemRewardUI>().Configure(reward, () => CompleteClaim(reward, onComplete, onError));
        else
            onError();
    }

    async Task<DataBaseRedeemCode?> Fetch(string code)
    {
        if (!FirebaseManager.Ins.DoneInitFirebase) return Refuse("Firebase chưa init xong, bỏ qua FetchGiveBackUser");
        if (code == "") return Refuse("Mã redeem rỗng");
        JsonObject? document;
        try
        {
            document = await Find(code);
            if (document == null)
            {
                code = code.ToUpperInvariant(); // as most codes are
                document = await Find(code);
            }
        }
        catch (IOException fault)
        {
            return Refuse($"Lỗi đọc document {code}: {fault.Message}");
        }
        if (document == null) return Refuse($"Document {code} không tồn tại", c_WrongCode);
        try
        {
            if (Read(document, code) is not { } reward) return null;
            if (IsClaimed(document)) return Refuse($"Mã {code} đã được claim", c_WrongCode);
            Log.Info($"[RedeemCode] Fetch ok — code={code}, coin={reward.Coin}, claimed=False");
            return reward;
        }
        catch (Exception fault) when (fault is InvalidOperationException or FormatException)
        {
            return Refuse("Parse fail: " + fault.Message);
        }
    }

    /// <summary>Returns the document of a code, or null if there is none. A slash or dots would lead to another document.</summary>
    static async Task<JsonObject?> Find(string code) =>
        code.Contains('/') || code is "." or ".." ? null : await Services.Current.Documents.Get(c_Collection + code);

    static DataBaseRedeemCode? Read(JsonObject document, string code)
    {
        if (document["redeemCode"] is not { } name) return Refuse($"Document {code} thiếu field 'redeemCode'");
        if (name.GetValue<string>() != code) return Refuse($"redeemCode không khớp docId: '{name}' != '{code}'");
        if (document["claimed"] == null) return Refuse($"Document {code} thiếu field 'claimed'");
        if (document["data"] is not { } data) return Refuse($"Document {code} thiếu field 'data'");
        var parcel = data.GetValue<string>();
        if (Content.MistakeIn<DataBaseRedeemCode>(parcel) is { } mistake) Log.Warn($"[RedeemCode] {code}: {mistake}"); // all else is used
        if (JsonText.Read<DataBaseRedeemCode>(parcel) is not { } reward) return Refuse("Field 'data' rỗng");
        reward.RedeemCode = code;
        return reward;
    }

    static bool IsClaimed(JsonObject document) => document["claimed"]!.GetValue<bool>();

    /// <summary>True if the code was claimed by this very use. Earlier versions saved no id, so theirs always count.</summary>
    static bool IsOwn(JsonObject document, string use) => IsClaimed(document) && (document["use"]?.GetValue<string>() ?? use) == use;

    static DataBaseRedeemCode? Refuse(string why, string toast = "FailedString")
    {
        if (toast == c_WrongCode) Log.Info("[RedeemCode] " + why); // a slip of the player
        else Log.Warn("[RedeemCode] " + why);
        Toast.Say(toast);
        return null;
    }

    async void CompleteClaim(DataBaseRedeemCode reward, Action onComplete, Action onError)
    {
        var use = s_InUse.Value = $"{reward.RedeemCode}/{Guid.NewGuid():N}";
        await Task.Yield(); // by the next frame s_InUse is saved on the disk
        if (!await MarkClaimed(reward.RedeemCode, use))
        {
            s_InUse.Forget();
            onError();
            return;
        }
        Log.Info("[RedeemCode] Đã cập nhật claimed=true cho code: " + reward.RedeemCode);
        Rewards.Fly(Book(reward), UIManager.Ins.GetUI<RedeemRewardUI>().Slots);
        Toast.Say("SusscessString");
        Log.Info("[RedeemCode] Claim thành công — code=" + reward.RedeemCode);
        onComplete();
    }

    /// <summary>Marks a code as claimed. Returns false if that fails, or if another device was faster.</summary>
    static async Task<bool> MarkClaimed(string code, string use)
    {
        var mark = new JsonObject { ["claimed"] = true, ["use"] = use };
        try
        {
            if (await Services.Current.Documents.UpdateIf(c_Collection + code, "claimed", false, mark)) return true;
            Refuse($"Mã {code} đã claimed, bỏ qua write", c_WrongCode);
        }
        catch (IOException fault)
        {
            Refuse($"Write failed: {fault.Message}");
        }
        return false;
    }

    /// <summary>Returns the id of a code's order. The paid orders tell other devices that its rewards are booked.</summary>
    static string OrderOf(string code) => "code " + code;

    static IReadOnlyList<Reward> Book(DataBaseRedeemCode reward)
    {
        var given = Rewards.Grant(reward.Contents, "redeem_code");
        PaidOrders.Add(new PaidOrder { Id = OrderOf(reward.RedeemCode), Rewards = [.. given] }); // so that other devices don't book it again
        s_InUse.Forget();
        if (reward.IndexLevel > 0) ApplyGiveBackLevel(reward.IndexLevel);
        Log.Info($"[RedeemCode] Grant — coin={reward.Coin}, level={reward.IndexLevel}");
        return given;
    }

    /// <summary>Moves the player to a level. If the list isn't that long, a random one of its later levels is played instead.</summary>
    static void ApplyGiveBackLevel(int indexLevel)
    {
        var level = LevelManager.Ins;
        var count = level.ListLevelBase.AllLevelData.Count;
        level.IndexLevel = indexLevel;
        level.RealIndexLevel = indexLevel < count ? indexLevel : World.Current.Random.Int(count > c_FirstRandomLevel ? c_FirstRandomLevel : 0, count);
        GameSave.Ins.SaveIndexLevel();
        UIManager.Ins.GetUI<HomeUI>().Configure();
    }
}
