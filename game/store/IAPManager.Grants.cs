namespace Marrowick;

/// <summary>Part of the purchases: what products bring, and who is told about them.</summary>
public partial class IAPManager
{
    /// <summary>Share of the price that is reported as revenue. The store keeps the rest.</summary>
    const decimal c_ShareOfPrice = .67m;

    static readonly Saved<string> s_ClaimedFirstBuys = new("FirstBuySaleClaimedProductIds");

    /// <summary>Products that bring moves when they are delivered, even after a restart. Listed once for each purchase.</summary>
    static readonly Saved<string> s_MovesWith = new("IAP_MovesWith") { WaitsForPlayer = true };

    /// <summary>Last known price of each product, shown when the store can't be reached.</summary>
    static readonly SavedFamily<string> s_Price = new("IAP_Price*") { StaysHere = true };

    /// <summary>What a purchase does besides paying rewards, by product id. Features add their own. It must only book, not show.</summary>
    public Dictionary<string, Action> Effects { get; } = [];

    /// <summary>Books all that a product brings. Runs within one write with the order's entry: if this fails, all is undone.</summary>
    IReadOnlyList<Reward> Book(IAPProductData product)
    {
        var id = product.ProductId;
        var rewards = Rewards.Grant(GetRewards(id), product.Placement, product.Sale != "" ? product.Sale : "IAP");
        Open(id);
        BookMoves(product);
        return rewards;
    }

    /// <summary>Applies what a purchase does besides paying rewards, such as ending the ads.</summary>
    void Open(string id)
    {
        if (CanShowFirstBuySale(id))
        {
            var claimed = new FirstBuySaleClaimedData { productIds = [.. ClaimedFirstBuys(), id] };
            s_ClaimedFirstBuys.Value = JsonText.Write(claimed);
        }
        if (IapDataConfig.Find(id) is { RemoveAds: true }) GameManager.RemoveAds = true;
        if (Effects.TryGetValue(id, out var effect)) effect();
    }

    /// <summary>Returns what a purchase would bring now: more if it is the first one, and all coins that are in the piggy bank.</summary>
    public IReadOnlyList<Reward> GetRewards(string productId)
    {
        if (productId == PiggyBank) return [new Reward(RewardType.Coin, Math.Max(PiggyBankCoin, GameSetting.Ins.MaxCoinPiggyBank1))];
        if (IapDataConfig.Find(productId) is not { } product) return [];
        return [.. product.GetRewards(CanShowFirstBuySale(productId)).Select(reward => new Reward(reward.Key, reward.Value))];
    }

    // The first purchase of a product

    /// <summary>True if the product's first purchase brings more and hasn't been made yet.</summary>
    public bool CanShowFirstBuySale(string productId) => IapDataConfig.ActiveSaleFirstTimePuchase
        && IapDataConfig.Find(productId) is { HasSaleRewards: true } && !ClaimedFirstBuys().Contains(productId);

    static List<string> ClaimedFirstBuys() => JsonText.Read<FirstBuySaleClaimedData>(s_ClaimedFirstBuys.Value,
        static fault => Log.Warn("[IAP] FirstBuySale claimed list parse failed (FirstBuySaleClaimedProductIds): " + fault))?.productIds ?? [];

    // Moves

    /// <summary>Returns the number of moves that a purchase brings along. Most packs bring some only when there are none left.</summary>
    public static int MovesWith(string productId, PlaceBuyIAP place)
    {
        if (IapDataConfig.Find(productId) is not { } product) return 0;
        if (place == PlaceBuyIAP.OutOfMove) return product.Moves;
        if (!IsPlaying || !GamePlayManager.Ins.TakesMoves) return 0;
        var hasNoneLeft = GamePlayManager.Ins.Counts.currentStep == 0;
        return hasNoneLeft || product.AlwaysMoves ? product.Moves : 0;
    }

    static List<string> PromisedMoves
    {
        get => [.. s_MovesWith.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        set => s_MovesWith.Value = string.Join(' ', value);
    }

    /// <summary>Saves that this purchase will bring moves. Earlier entries are dropped, unless they still wait for consent.</summary>
    static void PromiseMoves(string productId, PlaceBuyIAP place)
    {
        var promised = PromisedMoves.FindAll(IsWaiting);
        if (MovesWith(productId, place) > 0) promised.Add(productId);
        PromisedMoves = promised;
    }

    /// <summary>True while a level is played. Replays of the first level don't count, since another level may be waiting.</summary>
    static bool IsPlaying => GameManager.Ins.CurrenGameState == GameState.Play && !GamePlayManager.Ins.TutorialRetry;

    static void BookMoves(IAPProductData product)
    {
        var promised = PromisedMoves;
        if (!promised.Remove(product.ProductId)) return;
        PromisedMoves = promised;
        if (IsPlaying) GamePlayManager.Ins.AddPaidMoves(product.Moves);
        else BoardSave.Ins.AddMoveSilentGameplay(product.Moves);
    }

    // Who is told about a purchase

    /// <summary>Removes what belongs to ads from the screen, once they were ended here or on another device.</summary>
    public void ShowNoAds()
    {
        if (!IsInGame || !GameManager.RemoveAds) return;
        AdsManager.Ins.HindBanner();
        GamePlayManager.Ins.AdBreaks.ResetCountDownAds();
        UIManager.Ins.GetUI<GameplayUI>().BottomPositionUpdate();
    }

    void ReportPurchase(string productId)
    {
        var isFirst = !AdsManager.FirstIAP.Exists || AdsManager.FirstIAP.Value;
        AdsManager.FirstIAP.Value = false;
        var placement = m_Asked?.ProductId == productId ? m_Asked.Placement : "late";
        AnalyticManager.LogEvent("iapPurchased_confirmed", ("level", LevelManager.Ins.NumberText), ("pack_id", productId), ("pack_name", productId),
            ("placement", placement), ("isfirst", isFirst ? "true" : "false"));
        if (FindInStore(productId) is not { Price: > 0 } product) return;
        OrvLibsCustomEvent.TROASPurchaseEvent(productId, (float)product.Price, product.Currency);
        var revenue = (double)Math.Round(product.Price * c_ShareOfPrice, 2, MidpointRounding.AwayFromZero);
        if (Services.Current.Social.IsReady) Services.Current.Social.LogPurchase(revenue, product.Currency, "iap_revenue");
    }

    // Prices

    static Product? FindInStore(string productId) => Store.Products.FirstOrDefault(product => product.Id == productId);

    /// <summary>Connects to the store again if it couldn't be reached before. Called by every price that appears.</summary>
    public void AskForPrices()
    {
        if (!m_IsConnecting && Store.Products.Any(product => product.Price == 0)) InitializeIAP();
    }

    /// <summary>Returns the key of the product's name, which is also shown by the store's sheet.</summary>
    public static string TitleOf(string productId) => FindInStore(productId)?.Title ?? "";

    static void KeepPrices()
    {
        foreach (var product in Store.Products) s_Price[product.Id].Value = product.PriceText;
    }

    public static string PriceText(string productId) => FindInStore(productId) is { Price: > 0 } product
        ? product.PriceText
        : s_Price[productId] is { Exists: true } known ? known.Value : Texts.Get("NoInternet");
}
