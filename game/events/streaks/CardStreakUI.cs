/*
 * OnCreated connects taps on the rows, the hand and the next prize to their tips. OnFrame compares
 * the manager's present view with the one last drawn, and Configure redraws everything when they
 * differ. Configure also sets the row states from which the tips take their text.
 */
namespace Marrowick;

/// <summary>Shows all prizes of the card streak, and how much the next win earns.</summary>
public sealed partial class CardStreakUI : EventScreen
{
    /// <summary>
    /// A record struct compares by value, so a change in streak, points or target is enough to
    /// cause a refresh.
    /// </summary>
    CardStreakView m_Shown;

    static CardStreakManager Streak => CardStreakManager.Ins;

    protected override bool IsFirstLook() => Streak.IsFirstLook();

    protected override void OnCreated()
    {
        HideTipsWith(m_List);
        foreach (var row in m_Rows)
            row.SetListener(() =>
            {
                Tell(KeyOf(row.State), row, new Vector2(0, 70));
                HideTipSoon();
            });
        m_HandArea.SetListener(() => Tell("CardStreak_Rule1", m_HandArea, new Vector2(0, 150)));
        // Looks up the target at the moment of the tap, so the tip stays right after the target
        // moves on.
        m_NextArea.SetListener(() => Tell(KeyOf(m_Rows[Streak.CurrentTargetIndex].State), m_NextArea, new Vector2(0, 70)));
    }

    /// <summary>Refreshes the screen when the streak has changed: a new round may begin while it is open.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (m_Shown != Streak.Now) Configure();
    }

    protected override void Configure()
    {
        // Stored so that OnFrame finds no difference next time. Otherwise the animations below
        // would restart on every frame.
        m_Shown = Streak.Now;
        PlaceHand(Streak.CurrentWinStreak);
        var target = Streak.CurrentTargetIndex;
        // Completion is tested first, so a target that is already completed shows as claimed.
        for (var i = 0; i < m_Rows.Length; i++)
            m_Rows[i].State = Streak.IsCompleted(i) ? PrizeState.Claimed : i == target ? PrizeState.Current : PrizeState.Locked;
        var (exp, reward) = (Streak.CurrentTarget.exp, Streak.CurrentTarget.reward);
        m_Bar.Value = Streak.IsMaxLevel ? 1 : (float)Streak.CurrentExp / exp;
        m_Bar.Label.Show(() => Streak.IsMaxLevel ? Texts.Get("Max") : $"{Math.Min(Streak.CurrentExp, exp)}/{exp}");
        m_Next.Show(reward);
        // The cards pop in outwards from the target: it starts at once, a card three rows away
        // after .18 seconds.
        for (var i = 0; i < m_Rows.Length; i++) m_Rows[i].PopIn(.3f, 1).Delay(.06f * Math.Abs(i - target));
        m_List.ScrollTo(m_Rows[target], .6f).OnDone(() => m_Rows[target].PunchScale(.05f, .5f, 4, .6f));
    }

    /// <summary>Scrolls from the last prize up to the first.</summary>
    protected override void PointOut() => Cut(m_List, m_List.Range, () => m_List.ScrollTo(m_Rows[0], 5).Ease(Ease.InOutSine));

    static string KeyOf(PrizeState state) => state switch
    {
        PrizeState.Claimed => "CardStreak_Claimed",
        PrizeState.Locked => "CardStreak_Locked",
        _ => "CardStreak_Current",
    };
}
