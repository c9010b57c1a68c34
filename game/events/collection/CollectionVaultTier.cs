namespace Marrowick;

/// <summary>The three chests that doubles pay for.</summary>
public enum CollectionVaultTier
{
    Bronze,
    Silver,
    Gold,
}
