namespace Marrowick;

/// <summary>What products bring, and who hears of it.</summary>
public partial class IAPManager
{
    /// <summary>The store keeps the rest.</summary>
    const decimal c_ShareOfPrice = .67m;

    static readonly Saved<string> s_ClaimedFirstBuys = new("FirstBuySaleClaimedProductIds");

    /// <summary>Products that bring moves when they arrive, even after the end of the game: each as often as it was asked for.</summary>
    static readonly Saved<string> s_MovesWith = new("IAP_MovesWith") { WaitsForPlayer = true };

    /// <summary>The last known ones serve where the store can't be reached.</summary>
    static readonly SavedFamily<string> s_Price = new("IAP_Price*") { StaysHere = true };

    /// <summary>What buying a product does besides its rewards, by its id. Each feature that sells one adds its own; it only books.</summary>
    public Dictionary<string, Action> Effects { get; } = [];

    /// <summary>Within one write with the note that the order was granted. Whatever fails here takes all of it back.</summary>
    IReadOnlyList<Reward> Book(IAPProductData product)
    {
        var id = product.ProductId;
        var rewards = Rewards.Grant(GetRewards(id), product.Placement, product.Sale != "" ? product.Sale : "IAP");
        Open(id);
        BookMoves(product);
        return rewards;
    }

    /// <summary>What a purchase does besides its goods.</summary>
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

    /// <summary>What the player would get now: the first purchase may bring more, the bank what is in it.</summary>
    public IReadOnlyList<Reward> GetRewards(string productId)
    {
        if (productId == PiggyBank) return [new Reward(RewardType.Coin, Math.Max(PiggyBankCoin, GameSetting.Ins.MaxCoinPiggyBank1))];
        if (IapDataConfig.Find(productId) is not { } product) return [];
        return [.. product.GetRewards(CanShowFirstBuySale(productId)).Select(reward => new Reward(reward.Key, reward.Value))];
    }

    // The first purchase of a product

    /// <summary>Its first purchase brings more, and is still to come.</summary>
    public bool CanShowFirstBuySale(string productId) => IapDataConfig.ActiveSaleFirstTimePuchase
        && IapDataConfig.Find(productId) is { HasSaleRewards: true } && !ClaimedFirstBuys().Contains(productId);

    static List<string> ClaimedFirstBuys() => JsonText.Read<FirstBuySaleClaimedData>(s_ClaimedFirstBuys.Value,
        static fault => Log.Warn("[IAP] FirstBuySale claimed list parse failed (FirstBuySaleClaimedProductIds): " + fault))?.productIds ?? [];

    // Moves

    /// <summary>Who buys a pack when the moves have run out gets some along with it, in the shop as well.</summary>
    public static int MovesWith(string productId, PlaceBuyIAP place) =>
        IapDataConfig.Find(productId) is { } product
        && (place == PlaceBuyIAP.OutOfMove || IsPlaying && GamePlayManager.Ins.TakesMoves && (product.AlwaysMoves || GamePlayManager.Ins.Counts.currentStep == 0))
            ? product.Moves : 0;

    static List<string> PromisedMoves
    {
        get => [.. s_MovesWith.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        set => s_MovesWith.Value = string.Join(' ', value);
    }

    /// <summary>What was asked for before, and doesn't wait for consent, won't come any more.</summary>
    static void PromiseMoves(string productId, PlaceBuyIAP place)
    {
        var promised = PromisedMoves.FindAll(IsWaiting);
        if (MovesWith(productId, place) > 0) promised.Add(productId);
        PromisedMoves = promised;
    }

    /// <summary>A level that counts: while the first one is only played again, another may wait.</summary>
    static bool IsPlaying => GameManager.Ins.CurrenGameState == GameState.Play && !GamePlayManager.Ins.TutorialRetry;

    static void BookMoves(IAPProductData product)
    {
        var promised = PromisedMoves;
        if (!promised.Remove(product.ProductId)) return;
        PromisedMoves = promised;
        if (IsPlaying) GamePlayManager.Ins.AddPaidMoves(product.Moves);
        else BoardSave.Ins.AddMoveSilentGameplay(product.Moves);
    }

    // Who hears of it

    /// <summary>Ads are gone as soon as that is known, here or by news from another device.</summary>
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

    /// <summary>A store that couldn't be reached at the start may be there now. Every price on show asks; the store hears it once.</summary>
    public void AskForPrices()
    {
        if (!m_IsConnecting && Store.Products.Any(product => product.Price == 0)) InitializeIAP();
    }

    /// <summary>Key of its name, the same that the store's sheet says.</summary>
    public static string TitleOf(string productId) => FindInStore(productId)?.Title ?? "";

    static void KeepPrices()
    {
        foreach (var product in Store.Products) s_Price[product.Id].Value = product.PriceText;
    }

    public static string PriceText(string productId) => FindInStore(productId) is { Price: > 0 } product
        ? product.PriceText
        : s_Price[productId] is { Exists: true } known ? known.Value : Texts.Get("NoInternet");
}
