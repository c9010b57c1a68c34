using System.Collections;

namespace Marrowick;

/// <summary>
/// The card streak on home, where the logo hangs otherwise: what the next win earns, and the way to the next prize. After a win it
/// plays what that has brought, prizes included.
/// </summary>
public sealed class CardStreakBar : SlabButton
{
    readonly FlyingBee m_Bee;
    readonly Label m_Multiplier;
    readonly ProgressBar m_Bar;
    readonly RewardSlot m_Prize;
    readonly FeatureLabel m_Time;
    readonly PointsGained m_Gain;

    /// <summary>What stands on the bar: behind the truth until a win has been shown.</summary>
    CardStreakView m_Shown;

    Routine? m_Playing;

    /// <param name="gain">Flies over all of home.</param>
    public CardStreakBar(PointsGained gain) : base(new Slab(Hue.Cream) { Radius = 50, Lip = 11, Swell = 4, Gloss = .3f }, 1020, 112)
    {
        SizeClick = .97f;
        m_Gain = gain;
        m_Bee = Top.Add(new FlyingBee(114)).At(39, -7);
        m_Multiplier = Top.Add(new Label(Letters.Prize(70), "", 160)).At(136, 52);
        m_Bar = Top.Add(new ProgressBar(560, 50)).At(304, 24);
        m_Prize = Top.Add(new RewardSlot(RewardType.Coin, 1, 128)).At(874, -14);
        m_Time = Face!.Add(new FeatureLabel(150) { Position = new Vector2(38, -53) });
        AddListener(() => UIManager.Ins.OpenUI<CardStreakUI>());
    }

    static CardStreakManager Streak => CardStreakManager.Ins;

    /// <summary>All prizes are taken: only the run goes on.</summary>
    static bool IsDone => Streak.IsCompleted(Streak.CurrentTargetIndex);

    /// <summary>A win or a prize waits to be shown.</summary>
    public static bool HasNews => Streak.IsEventActive() && (Streak.Seen != Streak.Now || Streak.CanClaimReward());

    protected override void OnEnabled()
    {
        this.EverySecond(() =>
        {
            m_Time.Say(Help.FormatTimeSpanFull(Streak.GetRemainingTime()));
            if (m_Playing is not { Running: true }) Show(Streak.Seen);
        });
    }

    void Show(CardStreakView view)
    {
        m_Shown = view;
        var prize = Streak.Ladder[view.Target];
        m_Multiplier.Text = $"x{Streak.GetMultiplierNumber(view.Streak)}";
        m_Bar.Value = (float)view.Exp / prize.exp;
        m_Bar.Label.Text = Streak.IsCompleted(view.Target) ? Texts.Get("Max") : $"{view.Exp}/{prize.exp}";
        m_Prize.Show(prize.reward.Type, prize.reward.Amount);
    }

    /// <summary>The points of the last win arrive, and buy what they can.</summary>
    public void PlayWin() => m_Playing = Run(Win());

    IEnumerator Win()
    {
        using var shield = GameManager.Ins.Block(this);
        if (Streak.Seen != Streak.Now && !IsDone) yield return m_Gain.Play(Streak.GetMultiplierNumber(m_Shown.Streak), m_Bar);
        Streak.Seen = Streak.Now;
        yield return Fill(m_Shown.Streak);
    }

    /// <summary>Up to what the player has. With a full bar the prize is theirs, and the rest of the points goes to the next one.</summary>
    /// <param name="streak">As the bar shows it until the end.</param>
    IEnumerator Fill(int streak)
    {
        using var shield = GameManager.Ins.Block(this);
        var cost = Streak.CurrentTarget.exp;
        var points = Math.Min(Streak.CurrentExp, cost);
        if (!IsDone)
        {
            m_Bar.Label.Text = $"{points}/{cost}";
            yield return m_Bar.FillTo((float)points / cost, .6f);
        }
        if (Streak.ClaimRewardLogic() is { } given)
        {
            Streak.Seen = Streak.Now;
            m_Prize.PunchScale(.4f, .5f, 3);
            yield return .5f;
            PrizeUI.Show(given, "CardStreak_Reward", Spotlight.Rose).Closed += () =>
            {
                Show(Streak.Now with { Streak = streak, Exp = 0 });
                m_Playing = Run(Fill(streak));
            };
            yield break;
        }
        if (streak != Streak.CurrentWinStreak)
        {
            AudioControler.Ins.PlayAudio(AudioControler.ZeltoDown);
            m_Bee.HopTo(m_Bee.Position, 50, .4f);
            m_Multiplier.PunchScale(.35f, .4f, 4);
        }
        Show(Streak.Now);
    }
}
