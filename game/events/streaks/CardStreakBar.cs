using System.Collections;

namespace Marrowick;

/// <summary>
/// The card streak at home, where the logo hangs otherwise. Shows what the next win earns and how far the next prize is. After a win it
/// plays what that has brought, prizes included.
/// </summary>
public sealed class CardStreakBar : SlabButton
{
    /// <summary>Seconds until the amount of a prize has floated away. The strip slides out in the same place.</summary>
    const float c_Amount = .6f;

    readonly FlyingBee m_Bee;
    readonly Label m_Multiplier;
    readonly ProgressBar m_Bar;
    readonly RewardSlot m_Prize;
    readonly FeatureLabel m_Time;
    readonly PointsGained m_Gain;
    readonly MultiplierStrip m_Strip;

    /// <summary>State that the bar shows. It lags behind the saved one until a win has been played.</summary>
    CardStreakView m_Shown;

    Routine? m_Playing;
    bool m_HoldsPurse;

    /// <param name="gain">Shows the points of a win, which fly over all of home.</param>
    public CardStreakBar(PointsGained gain) : base(new Slab(Hue.Cream) { Radius = 50, Lip = 11, Swell = 4, Gloss = .3f }, 1020, 112)
    {
        SizeClick = .97f;
        m_Gain = gain;
        m_Strip = Add(new MultiplierStrip(Streak.Config.Multipliers));
        m_Strip.ToBack();
        Reach = [m_Strip];
        m_Bee = Top.Add(new FlyingBee(114)).At(39, -7);
        m_Multiplier = Top.Add(new Label(Letters.Prize(70), "", 160)).At(136, 52);
        m_Bar = Top.Add(new ProgressBar(560, 50)).At(304, 24);
        m_Prize = Top.Add(new RewardSlot(default, 128)).At(874, -14);
        m_Time = Face!.Add(new FeatureLabel(150) { Position = new Vector2(38, -53) });
        SetListener(() => UIManager.Ins.OpenUI<CardStreakUI>());
    }

    static CardStreakManager Streak => CardStreakManager.Ins;

    /// <summary>True if all prizes are taken. Wins in a row still count.</summary>
    static bool IsDone => Streak.IsCompleted(Streak.CurrentTargetIndex);

    /// <summary>True if a win has yet to be shown, or coins to be paid.</summary>
    public static bool HasNews => Streak.Seen != Streak.Now || CanTakeCoins;

    /// <summary>True if there is a prize that the player has to claim. Coins fly to the purse by themselves.</summary>
    public static bool HasPrize => Streak.CanClaimReward() && !CanTakeCoins;

    /// <summary>True while the bar plays what a win has brought, which an offer would cover.</summary>
    public bool IsPlaying => m_Playing is { Running: true } && !HasPrize;

    /// <summary>True while the points of a win fly to the bar.</summary>
    public bool IsGaining => m_Gain.ActiveSelf;

    static bool CanTakeCoins => Streak.CanClaimReward() && Streak.CurrentTarget.reward.Type == RewardType.Coin;

    protected override void OnEnabled()
    {
        this.EverySecond(() =>
        {
            m_Time.Say(static () => Help.FormatTimeSpanFull(Streak.GetRemainingTime()));
            if (m_Playing is not { Running: true }) Show(Streak.Seen);
        });
    }

    void Show(CardStreakView view)
    {
        m_Shown = view;
        var prize = Streak.Ladder[view.Target];
        m_Multiplier.Text = $"x{Streak.GetMultiplierNumber(view.Streak)}";
        m_Bar.Value = (float)view.Exp / prize.exp;
        m_Bar.Label.Text = Streak.IsCompleted(view.Target) ? Texts.Get("Max") : $"{Math.Min(view.Exp, prize.exp)}/{prize.exp}";
        m_Prize.Show(prize.reward);
    }

    /// <summary>Plays the points of the last win and the coins that they buy. All of it is booked before any of it shows.</summary>
    public void PlayWin()
    {
        m_Playing?.Stop();
        var isNew = Streak.Seen != Streak.Now && !IsDone;
        var prizes = new List<IReadOnlyList<Reward>>();
        while (CanTakeCoins) prizes.Add(Streak.ClaimRewardLogic()!);
        Streak.Seen = Streak.Now;
        m_Playing = Run(Win(isNew, prizes));
    }

    IEnumerator Win(bool isNew, List<IReadOnlyList<Reward>> prizes)
    {
        var streak = m_Shown.Streak;
        var flown = 0;
        HoldPurse(prizes.Count > 0); // keeps the purse in sight until all coins have arrived
        try
        {
            if (isNew) yield return m_Gain.Play(Streak.GetMultiplierNumber(streak), m_Bar);
            foreach (var given in prizes)
            {
                yield return Fill(int.MaxValue);
                if (!IsInSight) yield return UntilInSight();
                m_Prize.PunchScale(.4f, .5f, 3);
                Rewards.Fly(given, [m_Prize]);
                flown++;
                yield return .3f;
                Show(new CardStreakView(streak, 0, Math.Min(m_Shown.Target + 1, Streak.Ladder.Count - 1)));
            }
            HoldPurse(false);
            if (!IsDone) yield return Fill(Streak.CurrentExp);
            if (HasPrize)
            {
                m_Prize.PunchScale(.4f, .5f, 3);
                yield return new Wait.Until(static () => !HasPrize); // the prize has its own screen, and the rest is played after it
            }
            if (streak != Streak.CurrentWinStreak)
            {
                if (prizes.Count > 0) yield return c_Amount;
                m_Strip.Play(streak, Streak.CurrentWinStreak);
                yield return MultiplierStrip.Moving;
                HopOn();
            }
            Show(Streak.Now);
        }
        finally
        {
            m_Gain.SetActive(false);
            foreach (var given in prizes.Skip(flown)) Rewards.Fly(given, [m_Prize]); // if the player has left home before they could fly
            HoldPurse(false);
        }
    }

    static bool IsInSight => UIManager.Ins.IsAlone(UIManager.Ins.GetUI<HomeUI>());

    /// <summary>Waits until home is in front. The player may have opened another screen, and would miss the prize.</summary>
    IEnumerator UntilInSight()
    {
        HoldPurse(false);
        yield return new Wait.Until(static () => IsInSight);
        HoldPurse(true);
    }

    void HoldPurse(bool on)
    {
        if (on == m_HoldsPurse) return;
        m_HoldsPurse = on;
        if (on) HighCanvas.Ins.PushPopupIconHudForFly();
        else HighCanvas.Ins.PopPopupIconHudForFly();
    }

    /// <summary>Fills the bar up to this number of points, or to its end.</summary>
    Tween Fill(int points)
    {
        var cost = Streak.Ladder[m_Shown.Target].exp;
        m_Bar.Label.Text = $"{Math.Min(points, cost)}/{cost}";
        return m_Bar.FillTo(MathF.Min(1, (float)points / cost), .3f);
    }

    /// <summary>Plays the step to the next multiplier.</summary>
    void HopOn()
    {
        if (IsSeen) AudioControler.Ins.PlayAudio(AudioControler.ZeltoDown);
        m_Bee.HopTo(m_Bee.Position, 50, .4f);
        m_Multiplier.PunchScale(.35f, .4f, 4);
    }

    /// <summary>Opens the prize that was won. When it closes, the bar plays the rest: points that are left, and the multiplier.</summary>
    public void ShowPrize()
    {
        if (Streak.ClaimRewardLogic() is not { } given) return; // another device has claimed it already
        m_Playing?.Stop();
        var streak = m_Shown.Streak;
        Streak.Seen = Streak.Now with { Exp = 0, Streak = streak }; // what the bar shows behind the fading prize
        PrizeUI.Show(given, "CardStreak_Reward", Spotlight.Rose, voice: AudioControler.StreakReward).Closed += () =>
        {
            Show(Streak.Seen);
            Streak.Seen = Streak.Now;
            PlayWin();
            UIManager.Ins.GetUI<HomeUI>().Show([HomeSteps.CardStreakPrize]);
        };
    }
}
