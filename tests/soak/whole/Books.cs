/*
 * Books two running accounts that must agree: what the game reports through Log, and how the
 * balances really change. Log only adds up sums and remembers a mistake; Compare throws the
 * Finding, once per frame, then takes the present balances as the base for the next frame and
 * clears the sums. One instance outlives restarts of the game, so progress lost or gained in
 * saving shows up as a change nobody booked.
 */
namespace Marrowick.Soak;

/// <summary>
/// Keeps its own books of coins, hearts, boosters and levels by what the game reports, and compares them with the player's in every frame.
/// </summary>
sealed class Books : IAnalytics
{
    readonly Dictionary<BoosterType, int> m_Boosters = [];
    /// <summary>
    /// Below zero until the first Compare, which has nothing to compare with and only takes the
    /// balances.
    /// </summary>
    int m_Coins = -1;
    int m_Hearts;
    long m_HeartTime;
    int m_Earned;
    int m_Claimed;
    int m_Losses;
    int? m_Running;
    /// <summary>
    /// Set by Compare once a move is seen in play, and kept until the next level_start. A level
    /// left without a move may therefore be started again.
    /// </summary>
    bool m_HasMoved;
    string? m_Mistake;

    public int Wins { get; private set; }
    public int Losses { get; private set; }

    public void SetUserProperty(string name, string value) { }

    public void Log(string name, IReadOnlyList<(string Name, object Value)> parameters)
    {
        object? Of(string parameter) => parameters.FirstOrDefault(known => known.Name == parameter).Value;
        switch (name)
        {
            case "level_start":
                if (m_HasMoved && m_Running is { } lost and > 1) m_Mistake = $"level {Of("level")} begins, but {lost} never ended";
                m_Running = int.Parse((string)Of("level")!);
                m_HasMoved = false;
                break;
            case "level_complete":
                End("won");
                Wins++;
                m_Earned += GamePlayManager.Ins.WinPrize;
                break;
            case "level_fail":
                End("lost");
                Losses++;
                m_Losses++;
                break;
            case "resource_earn" when Of("resource_name") is "coin":
                // The prize was booked at level_complete, so the claim is kept apart instead of
                // being added twice. The cast goes through long because a boxed long can't be
                // unboxed as int.
                if (Of("placement") is "win") m_Claimed = (int)(long)Of("value")!;
                else m_Earned += (int)(long)Of("value")!;
                break;
            case "resource_spend" when Of("resource_name") is "coin":
                m_Earned -= (int)(long)Of("value")!;
                break;
        }
    }

    void End(string how)
    {
        if (m_Running == null) m_Mistake = $"a level is {how} that doesn't run";
        m_Running = null;
    }

    /// <summary>Compares the books with what the player has. That must also be the same after a new start of the game.</summary>
    public void Compare()
    {
        if (m_Mistake != null) throw new Finding(m_Mistake);
        if (m_Running == null && World.Current.Prefs.Has("STATE_GAME_JSON")) throw new Finding("a level that is over could be continued");
        m_HasMoved |= GamePlayManager.Ins is { Counts.MoveUse: > 0, TutorialRetry: false, CurrenStateGamePlay: StateGamePlay.Play };
        var purse = CurrencyManager.Ins;
        if (m_Coins >= 0)
        {
            CompareCoins(purse.Coin - m_Coins);
            CompareHearts(purse.Heart - m_Hearts);
            CompareBoosters();
        }
        (m_Coins, m_Hearts) = (purse.Coin, purse.Heart);
        foreach (var booster in BoosterManager.Ins.Boosters) m_Boosters[booster.BoosterType] = booster.Amount;
        m_Earned = m_Claimed = m_Losses = 0;
    }

    /// <summary>A claimed win is in the balance already. A rewarded ad that doubles it pays as much again, and reports it again.</summary>
    void CompareCoins(int change)
    {
        // With a claim of 40 and nothing else booked, a change of 0 or 40 passes, and 20 throws.
        if (change != m_Earned && change != m_Earned + m_Claimed) throw new Finding($"coins changed by {change}, but {m_Earned} were booked");
        if (m_Coins + change < 0) throw new Finding("coins fell below nothing");
    }

    void CompareHearts(int change)
    {
        var purse = CurrencyManager.Ins;
        var lost = purse.IsUnlimited ? 0 : Math.Min(m_Losses, m_Hearts);
        // A heart that came back in the same frame can hide the lost one, so a changed time
        // excuses a loss without a drop.
        var cameBack = purse.LastHeartRegenTimeTicks != m_HeartTime;
        m_HeartTime = purse.LastHeartRegenTimeTicks;
        var tooMany = Math.Max(0, m_Hearts - purse.MaxHearts); // the season pass has ended
        // With 7 hearts, a maximum of 5 and one loss, a change down to -3 passes and -4 throws.
        var tookTooMany = change < -lost - tooMany;
        var tookTooFew = lost > 0 && change > -lost && !cameBack;
        if (m_Losses > 1 || tookTooMany || tookTooFew) throw new Finding($"{m_Losses} losses changed the hearts by {change}");
    }

    void CompareBoosters()
    {
        foreach (var booster in BoosterManager.Ins.Boosters)
        {
            var change = booster.Amount - m_Boosters[booster.BoosterType];
            if (change >= 0) continue;
            if (change < -1) throw new Finding($"one use took {-change} pieces of {booster.BoosterType}");
            // A single piece may go only while a booster or an undo is running.
            if (!BoosterControler.Ins.BoosterRun && !GamePlayManager.Ins.UndoRunning)
                throw new Finding($"{booster.BoosterType} was paid without starting");
        }
    }
}
