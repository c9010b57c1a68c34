namespace Marrowick;

/// <summary>Popup that explains the weekly leaderboard.</summary>
public sealed class WeekRulesUI() : InfoUI("Rank_WeekTitle",
    (new Picture("star"), "Rank_WeekRule1"), (new Picture("alarm-clock"), "Rank_WeekRule2"), (new ChestIcon(), "Rank_WeekRule3"));
