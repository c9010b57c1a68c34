namespace Marrowick;

/// <summary>
/// Coins for good moves in a row. Each accepted drop fills a box; a full row pays, and the next one is longer and pays more.
/// A rejected drop starts over, but coins already earned stay until the level is won or lost.
/// </summary>
public sealed class StreakManager : Singleton<StreakManager>
{
    public const int HighestLevel = 5;

    /// <summary>Most coins that a saved level may have: more than a level can bring.</summary>
    const int c_MostCoins = 999;

    /// <summary>Number of the first level that has the combo, from 1.</summary>
    public int LevelOpenStreak => 4;

    public int CurrenlevelStreak { get; private set; } = 1;

    /// <summary>Number of filled boxes in the current row.</summary>
    public int CurrenStreak { get; private set; }

    /// <summary>Number of coins earned in this level and not paid yet.</summary>
    public int CoinStrick { get; private set; }

    /// <summary>True if this level has the combo.</summary>
    public bool StrickLevel { get; private set; }

    static ComboBox Row => GamePlayManager.Bar.Combo;

    /// <summary>Returns the number of boxes in the row of a combo level. A full row pays as many coins as its level.</summary>
    public static int BoxesOf(int level) => level + 2;

    /// <summary>Starts the combo of a new level.</summary>
    public void CheckOpenStreak(int levelNumber) => Restore(levelNumber >= LevelOpenStreak, coins: 0, level: 1, boxes: 0);

    /// <summary>Restores the combo of a saved level. Earlier versions could save a full row, in whose place a new one begins.</summary>
    public void Restore(bool open, int coins, int level, int boxes)
    {
        (StrickLevel, CoinStrick, CurrenlevelStreak) = (open, Math.Clamp(coins, 0, c_MostCoins), Math.Clamp(level, 1, HighestLevel));
        CurrenStreak = boxes > 0 && boxes < BoxesOf(CurrenlevelStreak) ? boxes : 0;
        Row.SetActive(open);
        ShowRow(animate: false);
    }

    void ShowRow(bool animate)
    {
        Row.ChangeLevelStreak(CurrenlevelStreak, animate);
        Row.Fill(CurrenStreak, animate: false);
    }

    /// <summary>Fills a box for an accepted drop. It counts at once, and shows after some seconds, when the dropped cards lie.</summary>
    public void AddStreak(float seconds)
    {
        if (!StrickLevel) return;
        var (level, coins) = (CurrenlevelStreak, CoinStrick);
        CurrenStreak++;
        var isFull = CurrenStreak == BoxesOf(level);
        if (isFull) (CurrenStreak, CurrenlevelStreak, CoinStrick) = (0, Math.Min(level + 1, HighestLevel), coins + level);
        Tween.Call(seconds, () =>
        {
            Row.Fill(isFull ? BoxesOf(level) : CurrenStreak);
            if (!isFull) return;
            Row.ChangeCoinPick(coins, coins + level);
            Tween.Call(.3f, () =>
            {
                ShowRow(animate: true);
                Row.PlusCoinEffect();
            }, real: true);
        }, real: true);
    }

    /// <summary>Ends the combo, because a drop was rejected. Its coins stay.</summary>
    public void ResetStreak()
    {
        if (!StrickLevel) return;
        if (CurrenStreak != 0 || CurrenlevelStreak != 1) Row.DownCoinEffeect();
        CurrenStreak = 0;
        CurrenlevelStreak = 1;
        Row.ChangeLevelStreak(1);
    }
}
