using System.Collections;

namespace Marrowick;

/// <summary>Shows the gifts of seven days on a calendar, and the four chests that they lead to. A tap on today's gift takes it.</summary>
public sealed partial class DailyLoginUI : EventScreen
{
    const float c_Leaving = .25f;

    /// <summary>Seconds to look at today's gift before the screen closes.</summary>
    const float c_Look = 2;

    static readonly Saved<bool> s_HasShown = new("KeyFirtShowDailyLogin");

    /// <summary>Index of the next gift, as the calendar shows it. Midnight may change it: a gift that wasn't taken is missed.</summary>
    int m_Next;

    bool m_IsTaken;

    /// <summary>The purse appears for today's gift and stays until the screen closes.</summary>
    public override TopBar? Bar => m_IsTaken && HighCanvas.Ins.ShowsBar ? TopBar.Plain : TopBar.Hidden;

    static DailyLoginManger Login => DailyLoginManger.Ins;

    /// <summary>True if the player's very first gift waits. The screen then opens by itself.</summary>
    public static bool NeedShowTutorial =>
        LevelManager.Ins.Number >= GameSetting.Ins.LevleUnlockDailyGift && Login.CanClaim && !s_HasShown.Value;

    protected override bool IsFirstLook() => NeedShowTutorial && s_HasShown.Change(true);

    protected override void OnCreated()
    {
        for (var i = 0; i < m_Days.Length; i++)
        {
            var day = i;
            m_Days[i].SetListener(() => Take(day));
        }
        for (var i = 0; i < m_Chests.Length; i++)
        {
            var chest = i;
            m_Chests[i].SetListener(() => ShowContents(chest));
        }
    }

    protected override void OnEnabled()
    {
        Run(Invite());
        this.EverySecond(() =>
        {
            if (m_Hand.ActiveSelf != HasGift || m_Next != Login.AmountDayLoginInWeek) Configure(); // midnight may have changed what is due
        });
    }

    /// <summary>Lets the next chest jump every few seconds.</summary>
    IEnumerator Invite()
    {
        yield return .5f;
        while (true)
        {
            if (NextChest is >= 0 and var next) m_Chests[next].Jump();
            yield return 3f;
        }
    }

    static int NextChest => Login.Chests.FindIndex(chest => chest.LevelOpen > Login.AmountDayLogin);

    protected override void Configure()
    {
        m_IsTaken = false;
        Login.RefreshIfNewDay();
        ShowWeek();
        m_Bar.Value = ShareOf(Login.AmountDayLogin);
        m_Count.Value = Login.AmountDayLogin;
        for (var i = 0; i < m_Chests.Length; i++) m_Chests[i].Show(Login.IsReceived(i), i == NextChest);
        Crow();
    }

    /// <summary>Moves the rooster as if it crowed, whenever a new day shows.</summary>
    void Crow() => Ribbon!.Rest().PunchScale(new Vector2(-.08f, .16f), .9f, 5, .5f).Delay(.4f);

    /// <summary>True while the hand points at today's gift.</summary>
    bool HasGift => Login.CanClaim && !IsIntroducing;

    protected override void PointOut() => ShowWeek();

    void ShowWeek()
    {
        var next = Login.AmountDayLoginInWeek;
        m_Next = next;
        for (var i = 0; i < m_Days.Length; i++) m_Days[i].Show(Rewards.Now(Login.Week[i]), i < next, i == next && Login.CanClaim);
        m_Hand.SetActive(HasGift);
        m_Hand.Rest();
        if (!HasGift) return;
        m_Days[next].ToFront();
        var corner = m_Days[next].Width / 2 - 24; // at the right in every language, because the picture of the hand has its finger at the left
        m_Days[next].Add(m_Hand).Position = new Vector2(m_Days[next].IsTurned ? -corner : corner, -188);
        m_Hand.ScaleTo(.86f, .45f).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        m_Days[next].Reach = [m_Hand]; // a tap on the hand counts as well: half of it lies over other days
    }

    void ShowContents(int chest)
    {
        if (Login.IsReceived(chest)) return;
        var rewards = Rewards.Now(Login.Chests[chest].Rewards);
        Tell(new RewardBubble(SpeechBubble.Side.Up, m_Chests[chest].Position.X / World.Width + .5f, 190, rewards), m_Chests[chest], new Vector2(0, -120));
        HideTipSoon();
    }

    void Take(int day)
    {
        if (IsIntroducing) return; // the tap leads to the rules, and a gift would close them
        HideTip();
        Login.RefreshIfNewDay();
        var next = Login.AmountDayLoginInWeek;
        if (day < next) Toast.Say("Daily_Taken");
        else if (day > next) Toast.Say("Daily_OnDay", day + 1);
        else if (Login.LoginClaimDay() is { } gift) Run(Present(gift, m_Days[day]));
        else Toast.Say("Daily_Tomorrow");
    }

    /// <summary>Plays today's gift, which is in the purse already. A tap skips ahead.</summary>
    IEnumerator Present(DailyGift gift, DailyClaim day)
    {
        AudioControler.Ins.PlayAudio(AudioControler.SeasonPassRewardClaim);
        m_IsTaken = true;
        Rewards.Fly(gift.Given, day.Slots);
        ShowWeek();
        day.Stamp();
        var share = ShareOf(gift.Number);
        m_Bar.FillTo(share, .5f).Ease(Ease.OutQuad);
        Effects.Burst.PlayOn(m_Bar, new Vector2((share - .5f) * m_Bar.Width, 0));
        m_Count.CountTo(gift.Number, .5f);
        yield return UntilTapped(atMost: gift.Chest < 0 ? c_Look : c_Look / 2);
        if (gift.Chest < 0)
        {
            Close(c_Leaving);
            yield break;
        }
        m_Chests[gift.Chest].Burst();
        yield return UntilTapped(atMost: 1);
        var chest = PrizeUI.Show(gift.FromChest, "Daily_Chest", Spotlight.Gold, m_Chests[gift.Chest].Chest, voice: AudioControler.DailyReward, falls: true);
        chest.Closed += CloseDirectly; // closes at once, or it would show for a moment behind the fading prizes
    }
}
