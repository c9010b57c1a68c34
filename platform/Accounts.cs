namespace Marrowick.Platform;

/// <summary>
/// Names and addresses by which services know this game, from content/services/accounts.json. An empty address switches its service off.
/// </summary>
public sealed class Accounts
{
    static readonly Lazy<Accounts> s_Shipped = new(() => Content.Read<Accounts>("services/accounts.json"));

    public static Accounts Shipped => s_Shipped.Value;

    /// <summary>Identifier of the game among all apps.</summary>
    public string AppId { get; init; } = "";

    // Ad units of the first network, asked in this order, and of the second
    public string[] interID { get; init; } = [];
    public string[] rewardIDs { get; init; } = [];
    public string bannerID { get; init; } = "";
    public string inter_ID { get; init; } = "";
    public string reward_ID { get; init; } = "";

    // Pages that the settings lead to, in place of the game's own
    public string TermsUrl { get; init; } = "";
    public string PrivacyUrl { get; init; } = "";

    /// <summary>Address of the server that knows which campaign brought an installation.</summary>
    public string AttributionDataUrl { get; init; } = "";

    // Settings of the revenue events, by country
    public string RevenueConfigUrl { get; init; } = "";
    public string RevenueConfigKey { get; init; } = "";
}
