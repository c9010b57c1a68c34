namespace Marrowick;

/// <summary>Shows the arena race: what the next win counts, and the board of all runners. After midnight, how the day ended.</summary>
public sealed class ArenaRaceUI : EventScreen
{
    const float c_List = 704, c_Apart = 200, c_First = 140;

    readonly Rect m_Row;
    readonly Image[] m_Fires;
    readonly SlabButton m_Next;
    readonly Label m_Points;
    readonly BoardList m_List;
    readonly BoardEnd m_End;
    bool m_IsOver;

    /// <summary>Sum of all runners' points when the board was last refreshed.</summary>
    long m_Shown;

    public ArenaRaceUI() : base("ArenaRace", Hue.Coral, Race.GetRemainingTime, ArenaRacePopupUI.Lines)
    {
        CloseButton.SetListener(() =>
        {
            if (m_IsOver) GoOn(); // closing the end of a day counts as having seen it
            else Close(c_FadeTime);
        });
        Place.Add(new Image(new ArenaStand(372, Rows: 8), 0, 0)).Stretch();
        Clock.At(405, 208);
        m_Row = Place.Add(new Rect(World.Width, c_List)).At(0, 0);
        var points = Race.Config.StreakMultiples;
        m_Fires = [.. points.Select((_, i) => m_Row
            .Add(new Image(new FireBowl(i / (points.Length - 1f)), 104, 120) { Pivot = new Vector2(.5f, 0) })
            .At(c_First + i * c_Apart - 52, 480))];
        for (var i = 0; i < points.Length; i++)
        {
            var badge = m_Row.Add(new CountBadge($"x{points[i]}", 54, Hue.Cream));
            badge.At(c_First + i * c_Apart - badge.Width / 2, 608);
        }
        m_Next = m_Row.Add(new SlabButton(Hue.Gold, 150, 92)).At(c_First - 75, 588);
        m_Points = m_Next.Top.Add(new Label(Letters.On(Hue.Gold, 62), "", 130));
        var fires = m_Row.Add(new BaseButton()).Box(40, 470, 1000, 215);
        fires.SetListener(() => Tell("ArenaRace_Rule1", fires, new Vector2(0, 110)));
        m_List = Place.Add(new BoardList(912, 14, foot: 120, sheet: new Frame(Hue.Coral))
        {
            Streak = player => Race.Config.GetMultiple(((ArenaRaceUserData)player).CurrentStreak),
        });
        m_End = Place.Add(new BoardEnd(GoOn));
        m_End.SetAnchor(.5f, 0).Anchored = new Vector2(0, 32);
    }

    static ArenaRaceManager Race => ArenaRaceManager.Ins;

    /// <summary>Refreshes the board while the others go on running, and when the day ends, here or on another device.</summary>
    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news =>
        {
            if (Race.IsEventActive() || Race.IsWaitingForRecycle) ShowRace();
            else Close(c_FadeTime);
        });
        m_Shown = Points; // points from before are counted up when the board opens
        this.EverySecond(() =>
        {
            if (m_IsOver) return;
            var points = Points;
            if (Race.IsWaitingForRecycle) Configure();
            else if (points > m_Shown) m_List.Show(Race.GetTop(), Race.User, Race.PrizesOf);
            m_Shown = points;
        });
    }

    static long Points => Race.GetTop().Sum(static player => (long)player.Score);

    protected override bool IsFirstLook() => !Race.IsWaitingForRecycle && Race.IsFirstLook();

    protected override void Configure()
    {
        ShowRace();
        m_List.ToTop();
    }

    void ShowRace()
    {
        var players = Race.GetTop();
        m_IsOver = Race.IsWaitingForRecycle;
        m_Row.SetActive(!m_IsOver);
        m_List.Stretch(0, m_IsOver ? 348 : c_List + 18, 0, m_IsOver ? 222 : 30);
        m_List.Show(players, Race.User, Race.PrizesOf);
        m_End.SetActive(m_IsOver);
        m_End.Show(players.IndexOf(Race.User) + 1, Race.PrizesOf);
        ShowStreak();
    }

    /// <summary>Moves the plate to the multiplier of the next win, where the fire flares up.</summary>
    void ShowStreak()
    {
        var step = Math.Min(Race.User.CurrentStreak, m_Fires.Length - 1);
        m_Points.Text = $"x{Race.Config.GetMultiple(step)}";
        m_Next.KillTweens();
        m_Next.MoveX(c_First + step * c_Apart - World.Width / 2, .5f).Ease(Ease.OutQuad).OnDone(() =>
        {
            m_Fires[step].PunchScale(.25f, .4f, 4);
            if (m_Row.Active) AudioControler.Ins.PlayProgressiveSFX("ArenaFire", step);
        });
        foreach (var fire in m_Fires)
        {
            fire.Rest();
            fire.ScaleTo(new Vector2(.98f, 1.05f), .35f + Array.IndexOf(m_Fires, fire) * .04f).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        }
    }

    /// <summary>Ends a day that is over: books the prize and shows it. The first place brings a frame, too.</summary>
    void GoOn()
    {
        var (rank, given) = (Race.Rank(), Race.OnContinueNextEvent());
        if (given.Count > 0) PrizeUI.Show(given, "ArenaRace_Prize", Spotlight.Rose, m_End.Chest, number: rank, voice: AudioControler.ArenaReward);
        Close(c_FadeTime);
        UIManager.Ins.GetUI<HomeUI>().Show([HomeSteps.NewFrame]);
    }
}
