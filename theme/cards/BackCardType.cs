namespace Marrowick;

/// <summary>Which fronts go with a card back: the market's own, or those of playing cards, framed in the colour of the back.</summary>
public enum BackCardType
{
    Zelto = 0,
    Card = 1,
}
