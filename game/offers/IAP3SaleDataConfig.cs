namespace Marrowick;

public sealed class IAP3SaleDataConfig : EventConfig
{
    const int c_Rest = 12;

    /// <summary>Number of days between the end of a sale and the next one, whether a pack was bought or not.</summary>
    public int CooldownDays = c_Rest;

    protected internal override void Settle(Action<string> complain) =>
        CooldownDays = Sound(CooldownDays, CooldownDays > 0, c_Rest, "must be above 0", complain);

    protected internal override string? Mistake() => null;
}
