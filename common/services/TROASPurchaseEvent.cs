namespace Marrowick;

/// <summary>Purchases between two prices in US dollars count as so many events.</summary>
public sealed class TROASPurchaseEvent
{
    public int logCount;
    public float minRange;
    public float maxRange;
}
