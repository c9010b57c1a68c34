namespace Marrowick;

/// <summary>Popup that explains the monthly leaderboard.</summary>
public sealed class MonthRulesUI() : InfoUI("Rank_MonthTitle",
    (new Picture("star"), "Rank_MonthRule1"), (new Picture("globe-with-meridians"), "Rank_MonthRule2"), (new Picture("trophy"), "Rank_MonthRule3"));
