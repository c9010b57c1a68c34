namespace Marrowick;

/// <summary>The weekly leaderboard on the market square at night. When a week is over, it pays the best three and leads on.</summary>
public sealed class WeekBoard : Board
{
    const float c_ListTop = 894, c_Below = 230, c_EndBelow = 412;

    readonly BoardStand[] m_Stands;
    readonly BoardList m_List = new(912, 15, foot: 114, sheet: new Frame());
    readonly BoardEnd m_End;
    readonly Action m_GoneOn;
    bool m_IsOver;

    /// <summary>Sum of all scores on show. The board is refreshed when it changes.</summary>
    long m_Shown;

    /// <param name="goneOn">Called when the player leaves the end of a week. By default the board shows the new week.</param>
    public WeekBoard(Action? goneOn = null) : base(static () => Week.IsWaitingForRecycle ? TimeSpan.Zero : Week.GetCurrentWeekEnd() - SeverTime.Now)
    {
        m_GoneOn = goneOn ?? BeginWeek;
        Add(new Image(new LanternMarket(760), 0, 0)).Stretch();
        Add(new Image(new RaysLook(18, .3f, "#FFE9A0"), 1300, 1300)).At(-110, -180);
        (float, float, float, Hue)[] lanterns =
            [(344, 96, 62, Hue.Coral), (434, 40, 46, Hue.Gold), (646, 40, 46, Hue.Gold), (736, 96, 62, Hue.Coral)];
        foreach (var (x, length, size, hue) in lanterns)
        {
            var lantern = Add(new Image(new PaperLantern(hue), size, length + size * 1.24f) { Pivot = new Vector2(.5f, 1) }).At(x - size / 2, 100);
            lantern.Sway(3, 2 + length / 100);
        }
        m_Stands =
        [
            Add(new BoardStand(1, 336, 334)).At(372, 590),
            Add(new BoardStand(2, 312, 270)).At(63, 654),
            Add(new BoardStand(3, 312, 248)).At(705, 676),
        ];
        m_Stands[0].ToFront();
        Add(m_List);
        m_End = Add(new BoardEnd(GoOn));
        m_End.SetAnchor(.5f, 0).Anchored = new Vector2(0, 222);
    }

    static FakeLeadeboardManager Week => FakeLeadeboardManager.Ins;

    /// <summary>True if the ranking page and the board of the week are both unlocked. Otherwise only the scenery shows.</summary>
    static bool IsOpen => Week.IsFeatureUnlocked() && LeaderboardManager.Ins.IsFeatureUnlocked();

    /// <summary>True if a week is over and the player hasn't gone on yet. Until they do, their wins don't count.</summary>
    public static bool HasEnded => IsOpen && Week.IsWaitingForRecycle;

    /// <summary>Updates the board: other players win while it is open, and the week may end, or be left on another device.</summary>
    protected override void OnEnabled() => this.EverySecond(() =>
    {
        Week.TryRefreshEvent();
        if (m_IsOver == Week.IsWaitingForRecycle)
        {
            if (PointsOf(Players) != m_Shown) Refresh();
        }
        else if (m_IsOver) m_GoneOn();
        else Show();
    });

    static List<FakeUserData> Players => IsOpen ? Week.GetTop() : [];

    static long PointsOf(List<FakeUserData> players) => players.Sum(static player => (long)player.Score);

    public override void Show()
    {
        Refresh();
        foreach (var stand in m_Stands) stand.Rise();
        m_List.ToTop();
    }

    public override void Refresh()
    {
        var isOpen = IsOpen;
        Clock.SetActive(isOpen);
        m_List.SetActive(isOpen);
        var players = Players;
        m_Shown = PointsOf(players);
        m_IsOver = Week.IsWaitingForRecycle;
        for (var i = 0; i < m_Stands.Length; i++) m_Stands[i].Show(players.ElementAtOrDefault(i));
        m_List.Stretch(0, c_ListTop, 0, m_IsOver ? c_EndBelow : c_Below);
        m_List.Show(players, Week.User, PrizesOf);
        m_End.SetActive(isOpen && m_IsOver);
        m_End.Show(players.IndexOf(Week.User) + 1, PrizesOf);
        Week.CommitUserRankCache();
    }

    static IReadOnlyList<Reward> PrizesOf(int rank) => Rewards.Now(Week.GetRewardDataForRank(rank)?.rewards ?? []);

    /// <summary>Begins the new week. Books what the player has won in the last one, and shows it.</summary>
    public void GoOn()
    {
        if (!Week.IsWaitingForRecycle) return;
        var (rank, given) = (Week.GetUserGlobalRank(), Week.OnContinueRecycle());
        if (given.Count == 0) m_GoneOn();
        else
            PrizeUI.Show(given, "FakeLeaderboardRewardRankWeekly", Spotlight.Night, m_End.Chest, number: rank, voice: AudioControler.WeekReward)
                .Closed += m_GoneOn;
    }

    void BeginWeek()
    {
        Show();
        m_List.Enter();
    }
}
