namespace Marrowick;

/// <summary>All prizes of the card streak, and how much the next win earns.</summary>
public sealed partial class CardStreakUI : EventScreen
{
    static CardStreakManager Streak => CardStreakManager.Ins;

    /// <summary>Its days begin with the rules.</summary>
    public static void OpenFirstTime()
    {
        Streak.Begin();
        UIManager.Ins.OpenUI<CardStreakUI>().Introduce();
    }

    protected override void OnCreated()
    {
        m_List.Changed += HideTip;
        foreach (var row in m_Rows) row.AddListener(() => TellAbout(row));
    }

    protected override void Configure()
    {
        PlaceHand(Streak.CurrentWinStreak);
        var target = Streak.CurrentTargetIndex;
        for (var i = 0; i < m_Rows.Length; i++)
            m_Rows[i].State = Streak.IsCompleted(i) ? PrizeState.Claimed : i == target ? PrizeState.Current : PrizeState.Locked;
        var (exp, reward) = (Streak.CurrentTarget.exp, Streak.CurrentTarget.reward);
        m_Bar.Value = Streak.IsMaxLevel ? 1 : (float)Streak.CurrentExp / exp;
        m_Bar.Label.Text = Streak.IsMaxLevel ? Texts.Get("Max") : $"{Streak.CurrentExp}/{exp}";
        m_Next.Show(reward.Type, reward.Amount);
        m_List.ScrollTo(m_Rows[target], .6f).OnDone(() => m_Rows[target].PunchScale(.05f, .5f, 4, .6f));
    }

    void TellAbout(CardStreakRow row)
    {
        var tip = new Bubble(560, 130);
        tip.Label.Say(row.State == PrizeState.Claimed ? "CardStreak_Claimed" : row.State == PrizeState.Current ? "CardStreak_Current" : "CardStreak_Locked");
        Tell(tip, row, new Vector2(0, 70));
    }
}
