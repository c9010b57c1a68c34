using System.Collections;

namespace Marrowick;

/// <summary>The painter's attic: the picture of a stage on the easel, the missions that bring its pieces, and all five chests.</summary>
public sealed partial class MissionStageUI : EventScreen
{
    const float c_SlideTime = .35f;

    /// <summary>Seconds to look at a complete picture before its chest comes.</summary>
    const float c_Looking = 1.5f;

    /// <summary>Stage whose picture the player looks at, also on the next visit. 0 before the first visit in a season.</summary>
    int m_Stage;

    static MissionStageManager Season => MissionStageManager.Ins;

    protected override bool IsFirstLook() => Season.IsFirstLook();

    /// <summary>Opens the chest of the first complete picture whose chest is still closed.</summary>
    public static void OpenChest()
    {
        var stage = Season.PendingChestStageIndex;
        if (Season.GrantChest(stage) is not { } given) return;
        var prize = PrizeUI.Show(given, "MissionStage_Reward", Spotlight.Gold, ChestOf(stage), voice: AudioControler.MissionStageRewardPopupOpen);
        if (stage == MissionStageDataConfig.StageCount) prize.Of("MissionStage_Next");
        prize.Closed += () =>
        {
            if (UIManager.Ins.IsOpened<MissionStageUI>()) UIManager.Ins.GetUI<MissionStageUI>().GoOn(stage);
            else ShowChestsAtHome();
        };
    }

    static void ShowChestsAtHome() => UIManager.Ins.GetUI<HomeUI>().Show([HomeSteps.JigsawChest]);

    protected override void OnCreated()
    {
        foreach (var stage in Stages)
        {
            m_Jigsaws[stage - 1].SetListener(() => TapPicture(stage));
            m_Chests[stage - 1].SetListener(() => ShowContents(stage));
        }
    }

    void ShowContents(int stage)
    {
        var chest = m_Chests[stage - 1];
        var rewards = Rewards.Now(Season.Config.Stages[stage - 1].rewards);
        Tell(new RewardBubble(SpeechBubble.Side.Down, chest.Position.X / World.Width + .5f, 150, rewards), chest, new Vector2(0, 80));
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => Configure());
        Run(Invite());
    }

    /// <summary>
    /// Lets the next chest jump every few seconds. Once the season is over, a bubble says so, or that the picture is whole.
    /// </summary>
    IEnumerator Invite()
    {
        yield return c_SlideTime;
        while (Season.IsEventActive())
        {
            yield return 3f;
            var stage = Season.HighestUnlockedStage;
            if (!Season.IsChestClaimed(stage)) m_Chests[stage - 1].Face!.Jump(Vector2.Zero, 34, 1, .34f);
        }
        if (Season.IsEventVisible() && !Leaving) TellAboutPicture();
    }

    /// <summary>Shows the picture that the player works on, or the one that they looked at last while no piece waits.</summary>
    protected override void Configure()
    {
        Season.RefreshEventIfExpired();
        if (m_Stage == 0 || Season.IsChestClaimed(m_Stage) || Season.GetClaimableCount() > 0) m_Stage = Season.HighestUnlockedStage;
        Slide(0);
        Refresh();
        ShowRows();
    }

    void Refresh()
    {
        foreach (var jigsaw in m_Jigsaws) jigsaw.Refresh();
        var next = Array.Find(m_Rows, row => Season.CanClaimMission(m_Stage, row.Slot));
        foreach (var row in m_Rows) row.Show(m_Stage, row == next);
        foreach (var stage in Stages) m_Chests[stage - 1].Face!.Look = ChestOf(stage) with { Open = Season.IsChestClaimed(stage) };
        m_Bar.FillTo((float)Stages.Count(Season.IsJigsawComplete) / m_Jigsaws.Length, .5f);
        m_OpenTab.Position = m_Tabs[m_Stage - 1].Position - new Vector2(0, 13);
        m_OpenText.Say("MissionStage_Tab", m_Stage);
    }

    void SelectStage(int stage)
    {
        HideTip();
        m_Stage = stage;
        Slide(c_SlideTime);
        Refresh();
        ShowRows();
    }

    void Slide(float seconds)
    {
        m_Pictures.KillTweens();
        m_Pictures.MoveX(-m_Jigsaws[m_Stage - 1].Position.X, seconds).Ease(Ease.OutCubic);
        foreach (var stage in Stages)
        {
            m_Jigsaws[stage - 1].KillTweens();
            m_Jigsaws[stage - 1].ScaleTo(stage == m_Stage ? 1 : c_Small, seconds).Ease(Ease.OutCubic);
        }
    }

    void ShowRows()
    {
        for (var i = 0; i < m_Rows.Length; i++)
        {
            m_Rows[i].KillTweens();
            m_Rows[i].PopIn(.28f, 1.08f).Delay(.05f + i * .08f);
        }
    }

    void TapPicture(int stage)
    {
        if (stage != m_Stage) SelectStage(stage);
        else TellAboutPicture();
    }

    void TellAboutPicture()
    {
        var key = Season.IsJigsawComplete(m_Stage) ? "Whole" : Season.IsEventActive() ? "Picture" : "Over";
        Tell($"MissionStage_{key}", m_Jigsaws[m_Stage - 1], Vector2.Zero);
    }

    // Pieces

    void Tap(MissionStageMissionSlot slot)
    {
        HideTip();
        if (!Season.ClaimMission(m_Stage, slot))
        {
            TellAbout(slot);
            return;
        }
        World.Current.Pointer.Renew(); // the second click of a double click does nothing
        Run(PlacePiece(m_Jigsaws[m_Stage - 1], slot));
    }

    void TellAbout(MissionStageMissionSlot slot) =>
        Tell($"MissionStage_{StateOf(slot)}", m_Rows[(int)slot], new Vector2(0, 40), $"{Season.GetTarget(m_Stage, slot):N0}");

    string StateOf(MissionStageMissionSlot slot)
    {
        if (Season.IsMissionClaimed(m_Stage, slot)) return "Placed";
        if (Season.IsMissionComplete(m_Stage, slot)) return "Locked";
        return Season.IsEventActive() ? $"{slot}_Open" : "Over";
    }

    /// <summary>Places a piece in its picture. The last one opens the chest.</summary>
    IEnumerator PlacePiece(MissionStageJigsawView jigsaw, MissionStageMissionSlot slot)
    {
        AudioControler.Ins.PlayAudio(AudioControler.MissionStageRewardClaim, .5f);
        var flight = jigsaw.Run(jigsaw.Place((int)slot));
        Refresh();
        yield return flight;
        if (!jigsaw.IsAtRest || Season.PendingChestStageIndex == 0) yield break;
        yield return UntilTapped(atMost: c_Looking);
        OpenChest();
    }

    /// <summary>Goes on from a chest to the next picture, or closes the screen after the last one.</summary>
    void GoOn(int stage)
    {
        if (stage == m_Jigsaws.Length) Close(c_FadeTime);
        else SelectStage(Season.HighestUnlockedStage);
    }

    /// <summary>Closes the screen. After the last day that ends the season, since the player has seen it.</summary>
    public override void Close(float delayTime)
    {
        Season.OnPressFinishedSeason();
        base.Close(delayTime);
        ShowChestsAtHome();
    }

    public override void CloseDirectly()
    {
        if (!Season.IsEventVisible()) m_Stage = 0;
        base.CloseDirectly();
    }
}
