namespace Marrowick;

/// <summary>Base of all boxes that prizes come out of.</summary>
public abstract record PrizeBox(bool Open) : Look;
