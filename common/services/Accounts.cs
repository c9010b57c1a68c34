namespace Marrowick;

/// <summary>From content/services/accounts.json: how services know this game. An empty address switches its service off.</summary>
public sealed class Accounts
{
    static readonly Lazy<Accounts> s_Shipped = new(() => Content.Read<Accounts>("services/accounts.json"));

    public static Accounts Shipped => s_Shipped.Value;

    /// <summary>The game's own name among all apps.</summary>
    public string AppId = "";

    // Ad units of the first network, asked in this order, and of the second
    public string[] interID = [];
    public string[] rewardIDs = [];
    public string bannerID = "";
    public string inter_ID = "";
    public string reward_ID = "";

    // Pages that the settings lead to, in place of the game's own
    public string TermsUrl = "";
    public string PrivacyUrl = "";

    /// <summary>Knows which campaign brought an installation.</summary>
    public string AttributionDataUrl = "";

    // Settings of the revenue events, by country
    public string RevenueConfigUrl = "";
    public string RevenueConfigKey = "";
}
