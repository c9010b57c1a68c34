using System.Collections;
using System.Globalization;

namespace Marrowick;

/// <summary>The monthly leaderboard on the festival stage: the best of the world, or of the player's country.</summary>
public sealed class MonthBoard : Board
{
    /// <summary>Upper edge of the list, and height of the area for the podiums in it.</summary>
    const float c_ListTop = 286, c_Head = 716;

    const int c_Country = 1, c_Masters = 2;

    /// <summary>Seconds until the loading text appears. It would only flash up if the board comes sooner.</summary>
    const float c_Patience = .2f;

    readonly ChoiceBar m_Scope;
    readonly BoardStand[] m_Stands;
    readonly BoardList m_List;
    readonly Rect m_Notice;
    readonly Label m_NoticeText;
    readonly WaitingLabel m_Waiting;
    Routine? m_Loading;
    DateTime? m_Shown;

    public MonthBoard() : base(static () => LeaderboardManager.Left)
    {
        Add(new Image(new FestivalStage(), 0, 0)).Stretch();
        var head = new Rect(World.Width, c_Head);
        m_Stands = [Stand(1, 336, 375), Stand(2, 286, 56), Stand(3, 256, 694)];
        m_List = Add(new BoardList(1020, 16, foot: 72, head));
        m_List.Stretch(0, c_ListTop, 0, 230);
        m_Scope = Add(new ChoiceBar(76, 172, 268, 172)).At(160, 187);
        m_Scope.Texts[0].Say("Rank_World");
        m_Scope.Texts[c_Country].Show(() => new RegionInfo($"{Texts.Language}-{LeaderboardManager.Country}").NativeName
            .Replace("Invariant Country", LeaderboardManager.Country)); // .NET's name for every country if system languages are missing
        m_Scope.Texts[c_Masters].Say("Rank_Masters");
        m_Scope.Changed += Load;
        m_Notice = Add(new Rect(880, 320) { Position = new Vector2(0, -190) });
        m_Notice.Add(new Image(new Halo("#FFF6B0", .8f), 1000, 1000) { Position = new Vector2(0, 420) });
        m_Notice.Add(new Image(new Picture("trophy"), 560, 560) { Position = new Vector2(0, 420) }).Breathe();
        m_Notice.Add(new Image(new Frame(), 880, 320));
        m_NoticeText = m_Notice.Add(new Label(Letters.OnCream(Letters.Row), "", 760, 220) { Wrap = true });
        m_Waiting = Add(new WaitingLabel(Letters.OnScene(Letters.Row), 700, .3f));
        m_Waiting.Say("Loading");

        BoardStand Stand(int rank, float height, float x) => head.Add(new BoardStand(rank, 330, height, isNumbered: true)).At(x, c_Head - 52 - height);
    }

    /// <summary>Reloads the board at midnight: each day has its own, and the first of a month shows how the last one ended.</summary>
    protected override void OnEnabled() => this.EverySecond(() =>
    {
        if (m_Shown is { } shown && shown != SeverTime.Now.Date) Load();
    });

    public override void Show()
    {
        m_Scope.Chosen = 0;
        Load();
    }

    public override void Refresh()
    {
        if (!m_List.ActiveSelf)
        {
            Load();
            return;
        }
        m_Loading?.Stop();
        m_Loading = Run(LoadAgain(Top));
    }

    Task<(List<UserIdentity> Players, UserIdentity Own)> Top => LeaderboardManager.Ins.GetTop(m_Scope.Chosen == c_Country);

    /// <summary>Loads the chosen board. The answer to an earlier request is no longer shown.</summary>
    void Load()
    {
        m_Shown = SeverTime.Now.Date;
        m_Loading?.Stop();
        m_Loading = null;
        m_List.SetActive(false);
        m_Notice.SetActive(false);
        m_Waiting.SetActive(false);
        if (m_Scope.Chosen == c_Masters) Say(() => Texts.Get("Rank_MastersText"));
        else if (!FirebaseManager.Ins.AllowToShowLeaderboard) Say(() => Texts.Get("ComingSoon"));
        else m_Loading = Run(Load(Top));
        Clock.SetActive(m_Loading != null);
    }

    IEnumerator Load(Task<(List<UserIdentity> Players, UserIdentity Own)> board)
    {
        yield return new Wait.Until(() => board.IsCompleted, c_Patience, real: true);
        if (!board.IsCompleted) m_Waiting.Fade(true);
        yield return new Wait.Until(() => board.IsCompleted);
        m_Waiting.SetActive(false);
        if (board is { IsCompletedSuccessfully: true, Result: { Players.Count: > 0 } top })
        {
            ShowPlayers(top.Players, top.Own);
            foreach (var stand in m_Stands) stand.Rise();
            m_List.ToTop();
            m_List.Enter();
        }
        else if (board.IsFaulted) Say(static () => Texts.Get("FailedString"));
        else Say(() => Texts.Get("LeaderboardMonthUpdating", NameOfMonth));
    }

    /// <summary>Loads the board anew while its present list stays on screen.</summary>
    IEnumerator LoadAgain(Task<(List<UserIdentity> Players, UserIdentity Own)> board)
    {
        yield return new Wait.Until(() => board.IsCompleted);
        if (board is { IsCompletedSuccessfully: true, Result: { Players.Count: > 0 } top }) ShowPlayers(top.Players, top.Own);
    }

    /// <summary>Name of the month on show, in the player's language. It is always a month of the Gregorian calendar.</summary>
    static string NameOfMonth
    {
        get
        {
            var names = (DateTimeFormatInfo)new CultureInfo(Texts.Language).DateTimeFormat.Clone();
            names.Calendar = new GregorianCalendar();
            return LeaderboardManager.ShownMonth.ToString("MMMM", names);
        }
    }

    void Say(Func<string> text)
    {
        m_Notice.SetActive(true);
        m_NoticeText.Show(text);
    }

    void ShowPlayers(List<UserIdentity> players, UserIdentity own)
    {
        m_List.SetActive(true);
        for (var i = 0; i < m_Stands.Length; i++) m_Stands[i].Show(players.ElementAtOrDefault(i));
        m_List.Show(players, own);
    }
}
