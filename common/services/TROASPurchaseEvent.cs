namespace Marrowick;

/// <summary>Number of events that stand for a purchase whose price lies in this range of US dollars.</summary>
public sealed class TROASPurchaseEvent
{
    public int logCount;
    public float minRange;
    public float maxRange;
}
