namespace Marrowick;

/// <summary>Turns revenue into events that ad campaigns learn from.</summary>
public static class OrvLibsCustomEvent
{
    public static void TROASPurchaseEvent(string productId, float price, string currency) { }
}
