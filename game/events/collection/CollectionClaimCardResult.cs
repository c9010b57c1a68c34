namespace Marrowick;

/// <summary>What became of a card that came to the player.</summary>
public enum CollectionClaimCardResult
{
    /// <summary>The first of its kind.</summary>
    Success,
    Duplicate,
    NotFound,
    FeatureLocked,
}
