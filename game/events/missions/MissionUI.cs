using System.Collections;

namespace Marrowick;

/// <summary>The post office with the missions of the day, and the street outside, where small gifts follow one another.</summary>
public sealed partial class MissionUI : EventScreen
{
    /// <summary>Seconds after a claim until the missions are sorted. That way, players who tap through the list meet all of them.</summary>
    const float c_BeforeSorting = .8f;

    Tween? m_Sorting;

    static MissionManager Manager => MissionManager.Ins;

    public override TopBar? Bar => TopBar.Plain;

    protected override void OnCreated()
    {
        m_Tabs.Changed += ShowTab;
        m_Chest.SetListener(OpenChest);
        m_Open.SetListener(OpenChest);
        m_Owl.Breathe(new Vector2(.02f, -.03f), 1.3f);
    }

    /// <summary>Opens at the gifts. A mark on the other tab leads to missions that can be claimed.</summary>
    protected override void Configure()
    {
        Manager.RefreshIfNewDay();
        m_Tabs.Right = true;
        m_Street.SetActive(true);
        ShowTab();
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => ShowTab());
        this.EverySecond(BeginDay);
        this.EverySecond(ShowTasks);
        this.EverySecond(() => m_Tabs.Mark(Manager.HasPrize, Manager.HasFreeGift));
        Run(InviteToChest());
    }

    /// <summary>Begins a new day while the screen is open, but not before all missions that are done have been claimed.</summary>
    void BeginDay()
    {
        if (!Manager.HasPrize && Manager.RefreshIfNewDay()) ShowTab();
    }

    /// <summary>Returns the distance between rows, which is larger in tall windows.</summary>
    float PitchOf(int rows, float from, float least, float most) => Math.Clamp((Place.Height - from - 28) / rows, least, most);

    protected override void OnResized()
    {
        if (!Active) return;
        if (m_Tabs.Right) PlaceTasks();
        else Sort(seconds: 0);
    }

    void ShowTab()
    {
        HideTip();
        m_Street.FadeOver(m_Office, m_Tabs.Right, c_FadeTime);
        if (m_Tabs.Right) EnterStreet();
        else EnterOffice();
    }

    // The post office

    void EnterOffice()
    {
        foreach (var row in m_Missions) row.Show();
        Sort(seconds: 0);
        ShowChest();
        var delay = 0f;
        foreach (var row in InOrder()) row.PopIn(.25f).Delay(delay += .06f);
    }

    IEnumerable<MissionContainer> InOrder() => m_Missions.OrderBy(static row => row.Rank);

    void Sort(float seconds)
    {
        var y = -c_Letters - MissionContainer.Tall / 2;
        var pitch = PitchOf(m_Missions.Length, c_Letters, 216, 260);
        foreach (var row in InOrder())
        {
            var place = new Vector2(0, y);
            y -= pitch;
            row.Rest();
            row.SetAnchor(.5f, 1);
            if (seconds == 0) row.Anchored = place;
            else row.AnchorTo(place, seconds).Ease(Ease.OutQuad);
        }
        InOrder().First().Invite();
    }

    void ShowChest()
    {
        var (done, all) = (Manager.ClaimedMissions, Manager.Missions.Count);
        m_Done.FillTo((float)done / all, .5f);
        m_Done.Label.Text = $"{done}/{all}";
        m_Done.SetActive(!Manager.CanOpenChest);
        m_Open.SetActive(Manager.CanOpenChest);
        m_Chest.Face!.Look = new ChestIcon(Open: Manager.IsChestClaimed);
        m_Opened.SetActive(Manager.IsChestClaimed);
        m_Halo.SetActive(!Manager.IsChestClaimed);
    }

    /// <summary>Lets the chest shake while it can be opened.</summary>
    IEnumerator InviteToChest()
    {
        while (true)
        {
            if (Manager.CanOpenChest)
            {
                m_Chest.PunchTurn(7, .6f, 8).Idly();
                m_Chest.PunchScale(.08f, .6f, 4).Idly();
            }
            yield return 1f;
        }
    }

    void Claim(MissionContainer row)
    {
        if (row.Mission.Claim() is not { } given) return;
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Rewards.Fly(given, [row.Stamp]);
        row.Show();
        m_Sorting?.Kill();
        m_Sorting = Tween.Call(c_BeforeSorting, () =>
        {
            Sort(.4f);
            GameManager.Ins.Block(this, seconds: .5f); // blocks taps, which would hit the row that comes to this place
        }).LinkActive(this);
        ShowChest();
        m_Chest.Rest().PunchMove(new Vector2(0, 40), .5f, 2, 0);
    }

    /// <summary>Leads to where the mission can be done: the gifts that come after a rewarded ad, the wheel, or the next level.</summary>
    void Go(MissionContainer row)
    {
        if (row.Mission.Type == MissionType.WatchAds && Manager.CurrentTaskIndex < Manager.Tasks.Count)
        {
            m_Tabs.Right = true;
            ShowTab();
            return;
        }
        Manager.RefreshIfNewDay(); // the next level counts for the day on which it is won
        Closed += row.Mission.Type == MissionType.CompletedluckySpin
            ? static () => UIManager.Ins.OpenUI<SpinUI>()
            : UIManager.Ins.GetUI<HomeUI>().GoOn;
        Close(c_FadeTime);
    }

    void OpenChest()
    {
        if (Manager.ClaimMissionChest() is { } given)
            PrizeUI.Show(given, "Mission_Chest", Spotlight.Gold, new ChestIcon(), voice: AudioControler.MissionReward).Closed += ShowChest;
        else if (!Manager.IsChestClaimed)
        {
            Tell("Mission_ChestHint", m_Chest, new Vector2(0, 110));
            HideTipSoon();
        }
    }

    // The street

    void EnterStreet()
    {
        ShowTasks();
        PlaceTasks();
        for (var i = 0; i < m_Tasks.Length; i++) m_Tasks[i].PopIn(.25f).Delay(.06f * i);
        Drive();
    }

    void PlaceTasks()
    {
        var pitch = PitchOf(m_Tasks.Length, c_Tags, DailyTaskContainer.Pitch, DailyTaskContainer.MostPitch);
        for (var i = 0; i < m_Tasks.Length; i++) m_Tasks[i].At(0, c_Tags + i * pitch);
    }

    void Drive()
    {
        m_Van.Rest();
        m_Van.Position = m_Van.Position with { X = -900 };
        m_Van.MoveX(-70, .9f).Ease(Ease.OutCubic).OnDone(() => m_Van.Breathe(new Vector2(.01f, -.015f), .22f));
        foreach (var wheel in m_Wheels)
        {
            wheel.KillTweens();
            wheel.TurnBy(-990, .9f).Ease(Ease.OutCubic); // turns as far as the van drives
        }
    }

    /// <summary>Updates all gifts, and the time until the free one comes back.</summary>
    void ShowTasks()
    {
        foreach (var row in m_Tasks) row.Refresh();
        var wait = Manager.Gift.IsUsedUp ? TimeSpan.Zero : Manager.Gift.Wait;
        m_Left.Text = Help.FormatTimeSpanFull(wait);
        if (wait > TimeSpan.Zero == m_Next.ActiveSelf) return;
        if (m_Next.ActiveSelf) m_Next.Close();
        else m_Next.Open();
    }

    /// <summary>Claims a gift of the chain. Most of them come after a rewarded ad.</summary>
    void Claim(DailyTaskContainer row)
    {
        var (index, task) = (row.TaskIndex, Manager.Tasks[row.TaskIndex]);
        if (index == 0 || task.isFirst)
        {
            Present(row, Manager.ClaimTask(index));
            return;
        }
        IReadOnlyList<Reward>? given = null;
        WatchAd(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "taskClaim_button", rewardPlacement = "popup_dailyTask",
            reward_name = $"coins_{task.Reward.Amount}", reward_type = "coins", value = task.Reward.Amount,
        }, () => given = Manager.ClaimTask(index, byAd: true), () => Present(row, given));
    }

    void Present(DailyTaskContainer row, IReadOnlyList<Reward>? given)
    {
        if (given == null) return;
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Rewards.Fly(given, [row.Prize]);
        ShowTasks();
        m_Van.PunchMove(new Vector2(0, 30), .5f, 3, 0);
    }
}
