namespace Marrowick;

/// <summary>Configuration of the card streak: what wins in a row earn, and what their points buy.</summary>
public sealed class CardStreakConfig : EventConfig
{
    /// <summary>Points that a win earns, by the number of wins in a row before it. The last entry also counts for longer streaks.</summary>
    public List<int> Multipliers = [1];

    /// <summary>Prizes, in the order in which they are won.</summary>
    public List<CardStreakDataBase> CardStreakDataBases = [new()];

    protected internal override string? Mistake()
    {
        if (Multipliers.Count == 0 || Multipliers.Exists(points => points < 1)) return "each of the Multipliers needs a number above 0";
        if (CardStreakDataBases.Count == 0) return "CardStreakDataBases is empty";
        var odd = CardStreakDataBases.FindIndex(row => row.exp < 1 || row.reward.Amount < 1);
        return odd < 0 ? null : $"CardStreakDataBases, row {odd + 1}: exp and Amount must be above 0";
    }
}
