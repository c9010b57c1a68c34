namespace Marrowick;

/// <summary>Prize for all cards of a season.</summary>
public sealed class CollectionSeasonRewardConfig
{
    public List<Reward> Rewards = [];

    /// <summary>A badge for the player's profile, "" for the season's own.</summary>
    public string TokenId = "";
}
