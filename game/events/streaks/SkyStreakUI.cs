using System.Collections;

namespace Marrowick;

/// <summary>The ladder of the sky streak: the balloon beside it stands at the player's rung, the chests wait on their clouds.</summary>
public sealed partial class SkyStreakUI : EventScreen
{
    static SkyStreakManager Streak => SkyStreakManager.Ins;

    protected override string Jingle => AudioControler.SkyStreakIntroduce;

    /// <summary>Its days begin with the rules.</summary>
    public static void OpenFirstTime()
    {
        Streak.Begin();
        UIManager.Ins.OpenUI<SkyStreakUI>().Introduce();
    }

    protected override void OnCreated()
    {
        m_Sky.Changed += HideTip;
        m_Continue.AddListener(GoOn);
        for (var i = 0; i < m_Rungs.Length; i++)
        {
            var index = i;
            m_Rungs[i].Chest.AddListener(() => ShowContents(index));
            m_Rungs[i].Stone.AddListener(() => TellAbout(index));
            m_Rungs[i].ClaimButton.AddListener(() => Claim(index));
        }
    }

    /// <summary>Its days may end while it is open.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (m_End.ActiveSelf != Streak.WaitingForRecycle) Configure();
    }

    protected override void Configure()
    {
        ShowRungs();
        m_End.SetActive(Streak.WaitingForRecycle);
        m_Sky.ScrollTo(m_Rungs[Streak.GetCurrentTargetIndex()], .8f);
        Fly();
    }

    void ShowRungs()
    {
        foreach (var rung in m_Rungs) rung.Configure();
    }

    /// <summary>Each visit shows the last win once more.</summary>
    void Fly()
    {
        var streak = Streak.CurrentStreak;
        m_Balloon.KillTweens();
        m_Balloon.Anchored = BalloonAt(Math.Max(0, streak - 1));
        m_Balloon.Rotation = -2;
        m_Balloon.TurnTo(2, 2.4f).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        if (streak > 0) AudioControler.Ins.PlayAudio(AudioControler.SkyStreakFly, .75f);
        m_Balloon.AnchorTo(BalloonAt(streak), .75f).Delay(.35f).OnDone(() => m_Balloon.Bob(10));
    }

    void TellAbout(int index)
    {
        var key = index == m_Rungs.Length - 1 ? "SkyStreak_Last" : Streak.Milestones[index].isCheckpoint ? "SkyStreak_Flag"
            : Streak.IsClaimed(index) ? "CardStreak_Claimed" : "SkyStreak_Ahead";
        Tell(key, m_Rungs[index].Stone, new Vector2(0, 80));
    }

    void ShowContents(int index)
    {
        var tip = new RewardBubble(NameBubble.Side.Down, .7f, 190, Rewards.Now(Streak.Milestones[index].rewards));
        Tell(tip, m_Rungs[index].Chest, new Vector2(0, 96));
    }

    // Chests

    /// <summary>One prize is taken on the spot, several have their great moment.</summary>
    void Claim(int index)
    {
        HideTip();
        if (Streak.ClaimMilestoneLogic(index) is not { } given) return;
        ShowRungs();
        var isLast = index == m_Rungs.Length - 1;
        if (given is [var one])
        {
            AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
            FadingRewardIconManager.Ins.Work(m_Rungs[index].Chest, RewardIcon.Of(one.Type), RewardSlot.AmountOf(one.Type, one.Amount));
            m_Rungs[index].Chest.PunchScale(.12f, .5f, 4, .6f);
            HighCanvas.Ins.LoadCointAndHeart();
        }
        else PrizeUI.Show(given, isLast ? "SkyStreak_Top" : "SkyStreak_Reward", Spotlight.Night, new ChestIcon(SkyStreakRung.MetalOf(index)));
    }

    /// <summary>The chest at which the last win has arrived opens by itself.</summary>
    public void ClaimHitMilestone() => Run(ClaimSoon());

    IEnumerator ClaimSoon()
    {
        CloseButton.SetInteractable(false);
        try
        {
            yield return 1.5f;
        }
        finally
        {
            CloseButton.SetInteractable(true);
        }
        if (Streak.GetHitMilestone() is >= 0 and var index) Claim(index);
        yield return LeaveOnceTaken(() => !Array.Exists(m_Rungs, static rung => rung.ClaimButton.Active));
    }

    /// <summary>Into the days that run by now, with all that was still waiting.</summary>
    void GoOn()
    {
        var given = Streak.OnContinueNextEvent();
        if (given.Count == 0) Run(StartOver());
        else PrizeUI.Show(given, "SkyStreak_Reward", Spotlight.Night, new ChestIcon()).Closed += () => Run(StartOver());
    }

    /// <summary>All chests close again, the balloon stands on the ground.</summary>
    IEnumerator StartOver()
    {
        Configure();
        AudioControler.Ins.PlayAudio(AudioControler.SkyStreakReset);
        foreach (var rung in m_Rungs) rung.Chest.PunchScale(.14f, .42f, 4, .65f);
        yield return 1;
        Close(.25f);
    }

    /// <summary>From the highest chest down to the ground.</summary>
    protected override IEnumerator ShowAround()
    {
        yield return m_Sky.ScrollTo(m_Rungs[^1], 0);
        ShowContents(m_Rungs.Length - 1);
        yield return 1.2f;
        yield return m_Sky.ScrollTo(m_Rungs[0], 2);
    }
}
