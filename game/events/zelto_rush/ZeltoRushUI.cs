using System.Collections;

namespace Marrowick;

/// <summary>The race of a stage: each cart drives as far as its driver has won. At the finish there is the chest, or another try.</summary>
public sealed partial class ZeltoRushUI : EventScreen
{
    Routine? m_Race;
    bool m_IsNew;

    static ZeltoRushManager Rush => ZeltoRushManager.Ins;

    /// <summary>Opens the screen at the start of a stage, when all carts roll in.</summary>
    public static void OpenFirstTime()
    {
        UIManager.Ins.GetUI<ZeltoRushUI>().m_IsNew = true;
        UIManager.Ins.OpenUI<ZeltoRushUI>();
    }

    protected override void OnCreated()
    {
        m_Chest.SetListener(() => m_Prizes.Find<RewardBubble>()!.Open());
        m_Claim.SetListener(Claim);
        m_Continue.SetListener(GoOn);
        CloseButton.SetListener(() =>
        {
            Rush.PlayerLoseActionUI(); // leaving a lost race at any time ends it, so that the player can begin the next one
            Close(c_FadeTime);
        });
    }

    /// <summary>Refreshes the screen after news from another device. It closes if the race was ended there.</summary>
    protected override void OnEnabled() => this.Listen<OnCloudNews>(news =>
    {
        if (Rush.IsRacing || Rush.HasResult) Configure();
        else Close(c_FadeTime);
    });

    protected override void Configure()
    {
        Rush.RefreshEventIfExpired();
        Build();
        m_Claim.SetActive(false);
        m_Continue.SetActive(false);
        m_Stake.Rest().SetActive(true);
        ShowWays(!Rush.Data.PlayerWin);
        if (m_IsNew)
            foreach (var lane in m_Lanes) lane.Leave();
        m_Race?.Stop();
        m_Race = Run(Race());
    }

    /// <summary>Shows or hides the ways out of the screen. A winner has to take the chest first.</summary>
    void ShowWays(bool on)
    {
        CloseButton.SetActive(on);
        InfoButton!.SetActive(on);
    }

    /// <summary>Shows each win, also those that come while the player looks, until the race is over.</summary>
    IEnumerator Race()
    {
        yield return .3f;
        if (m_IsNew) yield return RollIn();
        while (true)
        {
            var moving = m_Lanes.Where(static lane => lane.HasNews).ToList();
            if (moving.Count > 0)
            {
                AudioControler.Ins.PlayAudio(AudioControler.Wind, .6f);
                var drives = moving.ConvertAll(lane => lane.Run(lane.DriveOn()));
                Rush.MarkRaceShown();
                Cheer(3);
                foreach (var drive in drives) yield return drive;
            }
            if (Rush.HasResult) break;
            yield return .5f;
        }
        if (Rush.Data.PlayerWin) ShowWin();
        else yield return ShowLoss();
    }

    IEnumerator RollIn()
    {
        m_IsNew = false;
        AudioControler.Ins.PlayAudio(AudioControler.Wind, .6f);
        List<Routine> carts = [];
        foreach (var lane in m_Lanes)
        {
            carts.Add(lane.Run(lane.RollIn()));
            yield return .12f;
        }
        foreach (var cart in carts) yield return cart;
        AudioControler.Ins.PlayAudio(AudioControler.ZeltoRushStageStart);
    }

    /// <summary>Lets the friends on the stand jump this number of times.</summary>
    void Cheer(int times)
    {
        for (var i = 0; i < m_Fans.Length; i++)
        {
            m_Fans[i].KillTweens();
            m_Fans[i].At(RaceTrack.Stand, 0).Jump(m_Fans[i].Position, 16, 1, .4f).Loops(times).Delay(i * .2f).LinkActive(this);
        }
    }

    /// <summary>Gives the chest to the winner, if there is one, and lets all other carts droop.</summary>
    /// <param name="isNew">True if the player hasn't seen the result yet.</param>
    void Award(RushLane? winner, bool isNew = true)
    {
        HideTip();
        m_Stake.Fade(false, .15f);
        winner?.Run(winner.Win(isNew ? m_Chest.Face!.Look : null));
        foreach (var lane in m_Lanes)
            if (lane != winner) lane.Lose();
    }

    void ShowWin()
    {
        ShowWays(false);
        Award(m_Lanes[^1]);
        Cheer(20);
        AudioControler.Ins.PlayAudio(AudioControler.Win_Stage_SFX);
        Effects.Confetti.PlayOn(m_Lanes[^1], new Vector2(RaceTrack.Goal - World.Width / 2, 0));
        m_Text.Say("ZeltoRush_First");
        ShowButton(m_Claim);
    }

    IEnumerator ShowLoss()
    {
        var data = Rush.Data;
        var winner = Array.Find(m_Lanes, lane => lane.Racer.IndexPlayer == data.IndexAIWin && lane.Racer != Rush.Player);
        Award(winner, isNew: !data.ShowLose);
        m_Text.Say(data.EventEnd ? "ZeltoRush_Over" : "ZeltoRush_Lost");
        if (!data.ShowLose)
        {
            if (winner != null) Cheer(5);
            AudioControler.Ins.PlayAudio(AudioControler.ZeltoRushLose);
            Rush.MarkLossShown();
            yield return .6f;
        }
        ShowButton(m_Continue);
    }

    void ShowButton(TextButton button)
    {
        button.SetActive(true);
        button.Rest().PopIn(.35f).Delay(.1f).OnDone(() => button.Breathe());
    }

    void Claim()
    {
        var stage = Rush.Stage;
        var given = Rush.ClaimReward();
        Close(.25f);
        if (given == null) return;
        var light = new Spotlight(RushWorld.Of(stage).Hue) { Middle = .58f, Reach = .72f };
        var chest = PopupZeltoRushUI.ChestOf(stage);
        PrizeUI.Show(given, "ZeltoRush_Won", light, chest, number: stage, voice: AudioControler.BigRewardZeltoRush).Closed += Invite;
    }

    void GoOn()
    {
        Rush.PlayerLoseActionUI();
        Closed += Invite;
        Close(.25f);
    }

    /// <summary>Invites to the next race as soon as home has shown everything else, such as the frame that the last stage brings.</summary>
    static void Invite() => UIManager.Ins.GetUI<HomeUI>().Show(
    [
        HomeSteps.NewFrame,
        new HomeStep("next stage of the rush", static () => !Rush.IsRacing && !Rush.HasResult, static () => UIManager.Ins.OpenUI<PopupZeltoRushUI>()),
    ]);

    protected override SlabButton WayOut => m_Claim.ActiveSelf ? m_Claim : m_Continue.ActiveSelf ? m_Continue : CloseButton;
}
