namespace Marrowick;

/// <summary>What prizes come out of.</summary>
public abstract record PrizeBox(bool Open) : Look;
