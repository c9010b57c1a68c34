namespace Marrowick;

public sealed class IAP3SaleDataConfig : EventConfig
{
    /// <summary>How long the sale rests, whether a pack was bought or not.</summary>
    public int CooldownDays = 12;

    protected internal override string? Mistake() => Days < 1 || CooldownDays < 1 ? "Days and CooldownDays must be at least 1" : null;
}
