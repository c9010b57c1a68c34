using System.Globalization;

namespace Marrowick;

/// <summary>
/// Levels won in this month and the last one. Where two devices of one player differ, the higher score
/// of each month counts, whichever progress is taken.
/// </summary>
public static class MonthScore
{
    static readonly Saved<int> s_Score = new("Leaderboard_UserScore"), s_LastScore = new("Leaderboard_LastMonthScore");
    static readonly Saved<string> s_Month = new("Leaderboard_UserScoreMonth");

    static DateTime Now => SeverTime.Now;

    static DateTime LastMonth => new DateTime(Now.Year, Now.Month, 1).AddMonths(-1);

    /// <summary>Returns a month as it is saved with players and leaderboards: "2026-03".</summary>
    public static string NameOf(DateTime month) => month.ToString("yyyy-MM", CultureInfo.InvariantCulture);

    /// <summary>Returns the levels won in a month, or 0 for any but this month and the last one.</summary>
    public static int Of(DateTime month) => Of(month, s_Month.Value, s_Score.Value, s_LastScore.Value);

    static int Of(DateTime month, string? known, int score, int last) =>
        known == NameOf(month) ? score : known == NameOf(Now) && month < Now ? last : 0;

    public static void Set(int score)
    {
        if (s_Month.Value != "" && s_Month.Value != NameOf(Now))
            Log.Info($"[Leaderboard] Month rollover: {s_Month.Value} → {NameOf(Now)}, score reset {s_Score.Value} → 0");
        Set(score, Of(LastMonth));
    }

    internal static void Set(int score, int last)
    {
        s_LastScore.Value = last;
        s_Score.Value = score;
        s_Month.Value = NameOf(Now);
    }

    /// <summary>Returns the higher scores of both months, here or on the other side, or null if both sides agree.</summary>
    internal static (int Score, int Last)? Best(IReadOnlyDictionary<string, object> side)
    {
        var (score, last) = (There(Now), There(LastMonth));
        if (score == Of(Now) && last == Of(LastMonth)) return null;
        return (Math.Max(score, Of(Now)), Math.Max(last, Of(LastMonth)));

        int There(DateTime month) => Of(month, side.GetValueOrDefault(s_Month.Key) as string,
            side.GetValueOrDefault(s_Score.Key) as int? ?? 0, side.GetValueOrDefault(s_LastScore.Key) as int? ?? 0);
    }
}
