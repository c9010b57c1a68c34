using System.Collections;

namespace Marrowick;

/// <summary>The ladder of the sky streak: the balloon beside it stands at the player's rung, the chests wait on their clouds.</summary>
public sealed partial class SkyStreakUI : EventScreen
{
    /// <summary>Seconds until the balloon starts, and seconds that it flies.</summary>
    const float c_Start = .1f, c_Flight = .75f;

    /// <summary>Height of the bubble with a chest's contents, its distance from the chest's middle, and the height of the title.</summary>
    const float c_TipTall = 190, c_TipAbove = 96, c_Title = 170;

    /// <summary>True while the screen asks the player to go on to the next round.</summary>
    bool m_Asks;

    /// <summary>Balloon with the player's portrait.</summary>
    public static HotAirBalloon Balloon => new(UserProfileManager.Ins.Portrait.Picture!);

    static SkyStreakManager Streak => SkyStreakManager.Ins;

    /// <summary>True if the last chest has been claimed. The balloon then stands on the ground again.</summary>
    static bool HasLanded => Streak.IsCycleDone && Streak.IsClaimed(Streak.Milestones.Count - 1);

    protected override string Jingle => AudioControler.SkyStreakIntroduce;

    protected override bool IsFirstLook() => Streak.IsFirstLook();

    protected override void OnCreated()
    {
        HideTipsWith(m_Sky);
        m_Continue.SetListener(GoOn);
        CloseButton.SetListener(() =>
        {
            if (m_Asks) GoOn(); // closing the end of a round also begins the next one
            else Close(c_FadeTime);
        });
        for (var i = 0; i < m_Rungs.Length; i++)
        {
            var index = i;
            m_Rungs[i].Chest.SetListener(() => ShowContents(index));
            m_Rungs[i].Stone.SetListener(() => TellAbout(index));
            m_Rungs[i].ClaimButton.SetListener(() => Claim(index));
        }
    }

    /// <summary>Refreshes the screen after news from another device. It only scrolls to the balloon if that is in sight.</summary>
    protected override void OnEnabled() => this.Listen<OnCloudNews>(news =>
    {
        if (m_Sky.Contains(m_Balloon.WorldMiddle))
        {
            Configure();
            return;
        }
        ShowRungs();
        Fly();
    });

    /// <summary>
    /// Refreshes the screen when its round ends or the next one begins. While prizes fade in over it, this waits until they cover the
    /// screen, so that nobody sees the balloon jump.
    /// </summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (m_Asks != Streak.WaitingForRecycle && (Culled || UIManager.Ins.BackTopUI == this)) Configure();
    }

    /// <summary>Keeps the balloon in sight.</summary>
    protected override void OnResized()
    {
        if (Active) ScrollToBalloon(seconds: 0);
    }

    protected override void Configure()
    {
        ShowRungs();
        if (m_Asks != Streak.WaitingForRecycle)
        {
            m_Asks = Streak.WaitingForRecycle;
            m_End.Fade(m_Asks, c_FadeTime);
        }
        ScrollToBalloon(.8f);
        Fly();
    }

    void ScrollToBalloon(float seconds) => m_Sky.ScrollTo(m_Rungs[HasLanded ? 0 : Streak.GetCurrentTargetIndex()], seconds);

    void ShowRungs()
    {
        foreach (var rung in m_Rungs) rung.Configure();
    }

    /// <summary>Lets the balloon rise to the player's rung. Each visit plays the last win again.</summary>
    void Fly()
    {
        var streak = HasLanded ? 0 : Streak.CurrentStreak;
        m_Balloon.KillTweens();
        m_Balloon.Look = Balloon;
        m_Balloon.Anchored = BalloonAt(Math.Max(0, streak - 1));
        m_Balloon.Sway(2, 2.4f);
        if (streak > 0) AudioControler.Ins.PlayAudio(AudioControler.SkyStreakFly, .75f);
        m_Balloon.AnchorTo(BalloonAt(streak), c_Flight).Delay(c_Start).OnDone(() => m_Balloon.Bob(10));
    }

    void TellAbout(int index)
    {
        var isLast = index == m_Rungs.Length - 1;
        var key = Streak.Milestones[index].isCheckpoint && !isLast ? "SkyStreak_Flag"
            : Streak.IsClaimed(index) ? "CardStreak_Claimed"
            : Streak.CanClaim(index) ? "SkyStreak_Reward"
            : isLast ? "SkyStreak_Last" : "SkyStreak_Ahead";
        Tell(key, m_Rungs[index].Stone, new Vector2(0, 80));
        HideTipSoon();
    }

    /// <summary>Shows what a chest holds, in a bubble above it, or below it where the title is too close.</summary>
    void ShowContents(int index)
    {
        var chest = m_Rungs[index].Chest;
        var isHigh = chest.WorldPosition.Y + c_TipAbove + c_TipTall > World.Current.Root.Height / 2 - c_Title;
        var tip = new RewardBubble(isHigh ? SpeechBubble.Side.Up : SpeechBubble.Side.Down, .7f, c_TipTall, Rewards.Now(Streak.Milestones[index].rewards));
        Tell(tip, chest, new Vector2(0, isHigh ? -c_TipAbove : c_TipAbove));
    }

    // Chests

    /// <summary>Claims a chest. A single reward floats up from it and null is returned; several are shown by the returned screen.</summary>
    PrizeUI? Claim(int index)
    {
        HideTip();
        if (Streak.ClaimMilestoneLogic(index) is not { } given) return null;
        ShowRungs();
        var isLast = index == m_Rungs.Length - 1;
        if (given is [var one])
        {
            AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
            FadingRewardIconManager.Ins.Work(m_Rungs[index].Chest, one);
            m_Rungs[index].Chest.PunchScale(.12f, .5f, 4, .6f);
            return null;
        }
        return PrizeUI.Show(given, isLast ? "SkyStreak_Top" : "SkyStreak_Reward", Spotlight.Night, new ChestIcon(SkyStreakRung.MetalOf(index)));
    }

    /// <summary>Opens the screen at home when the last win has led to a chest, and claims that.</summary>
    public static void ShowArrival()
    {
        var screen = UIManager.Ins.OpenUI<SkyStreakUI>();
        screen.Run(screen.OpenReached(Streak.GetHitMilestone()));
    }

    /// <summary>Claims the chest as soon as the balloon has arrived. The ladder stays open for as long as the player likes.</summary>
    IEnumerator OpenReached(int index)
    {
        m_Rungs[index].ClaimButton.SetActive(false); // the chest opens by itself
        yield return UntilTapped(atMost: c_Start + c_Flight);
        if (Claim(index) != null) yield break;
        var isTapped = false;
        yield return new Wait.Until(() => isTapped = IsTapped, FadingRewardIcon.Lasts);
        if (!isTapped) ShowContents(index); // for those who couldn't read the reward before it was gone
    }

    /// <summary>Goes on to the round that runs now, and shows the rewards that still waited in the old one.</summary>
    void GoOn()
    {
        var given = Streak.OnContinueNextEvent();
        if (given.Count == 0) Run(StartOver());
        else PrizeUI.Show(given, "SkyStreak_Reward", Spotlight.Night, new ChestIcon()).Closed += () => Run(StartOver());
    }

    /// <summary>Plays the start of a new round: all chests close again, and the balloon sinks to the ground.</summary>
    IEnumerator StartOver()
    {
        var stood = m_Balloon.Anchored;
        Configure();
        m_Balloon.Anchored = stood;
        AudioControler.Ins.PlayAudio(AudioControler.SkyStreakReset);
        foreach (var rung in m_Rungs) rung.Chest.PunchScale(.14f, .42f, 4, .65f);
        yield return 1;
        Close(.25f);
    }

    protected override void PointOut() => Cut(m_Sky, 0, () => Run(LookDown()));

    /// <summary>Scrolls from the highest chest down to the ground. A tap leads there at once.</summary>
    IEnumerator LookDown()
    {
        yield return .1f;
        ShowContents(m_Rungs.Length - 1);
        yield return new Wait.Until(static () => IsTapped, 1.5f);
        var way = m_Sky.ScrollTo(m_Rungs[0], 6).Ease(Ease.InOutSine);
        yield return new Wait.Until(() => !way.Alive || IsTapped);
        if (way.Alive) m_Sky.ScrollTo(m_Rungs[0], .8f);
    }
}
