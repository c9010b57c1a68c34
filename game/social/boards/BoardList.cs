namespace Marrowick;

/// <summary>
/// Scrolling rows of a leaderboard. The player's own row scrolls along, but stops at the edge instead of leaving the screen.
/// </summary>
public class BoardList : Rect
{
    const float c_Own = 144;

    /// <summary>Free room below the last row.</summary>
    const float c_End = 40;

    /// <summary>Width of the sheet's edge.</summary>
    const float c_Edge = 34;

    const float c_ButtonsStay = 2;
    const float c_Button = 66;

    readonly float m_RowWidth;
    readonly float m_RowGap;
    readonly float m_Foot;
    readonly Rect? m_Head;
    readonly Rect? m_Sheet;
    readonly int m_First;
    readonly ScrollView m_List;
    readonly List<BoardRow> m_Rows = [];

    /// <summary>Points of each player when the list was shown last. What they won since then is counted up.</summary>
    Dictionary<PlayerEntry, int> m_Known = [];

    readonly BoardRow m_Own;
    readonly SlabButton m_Up, m_Down;
    readonly Tips m_Tips = new();

    /// <summary>Distance from the top of the list to the player's own row. Infinite if the player isn't on the board.</summary>
    float m_OwnPlace;

    /// <summary>True if the player is one of the best three that <see cref="m_Head"/> shows.</summary>
    bool m_IsInHead;

    /// <summary>Height of the whole list.</summary>
    float m_Length;

    float m_Seen;
    Tween? m_Hiding;

    /// <param name="foot">Space below the rows while the own row stands at the foot, so that they disappear behind it.</param>
    /// <param name="head">Node that shows the best three in place of their rows. It scrolls along with the rows.</param>
    /// <param name="sheet">Background of the rows. It begins a little above them.</param>
    public BoardList(float rowWidth, float rowGap, float foot, Rect? head = null, Frame? sheet = null)
    {
        m_RowWidth = rowWidth;
        m_RowGap = rowGap;
        m_Foot = foot;
        m_Head = head;
        m_First = head == null ? 0 : 3;
        if (sheet != null) m_Sheet = Add(new Image(sheet with { Radius = 70, Swell = 6 }, 0, 0));
        m_List = Add(new ScrollView(World.Width, 0, new Rect(World.Width, 0)));
        if (head != null) m_List.Clip = Clip.Round(60); // keeps rows from showing behind the round corners of the own row
        m_List.Stretch();
        if (head != null) m_List.Content.Add(head).At(0, 0);
        m_Own = Add(new BoardRow(MathF.Max(1012, rowWidth + 4), c_Own, isOwn: true) { Over = m_List });
        m_Up = Add(new SlabButton(Hue.Plum, Glyph.Next, c_Button) { Over = m_List });
        m_Up.Top.Rotation = 90;
        m_Down = Add(new SlabButton(Hue.Plum, Glyph.Next, c_Button) { Over = m_List });
        m_Down.Top.Rotation = -90;
        Add(m_Tips).Over = m_List;
        m_List.Changed += Follow;
        m_Up.SetListener(() => Jump(0));
        m_Down.SetListener(() => Jump(m_List.Range));
    }

    /// <summary>Returns what a player's next win is worth. Null on boards where every win counts the same.</summary>
    public Func<PlayerEntry, int>? Streak { get; init; }

    public void ToTop()
    {
        m_Tips.Hide();
        m_List.Stop();
        m_List.Offset = m_Seen = 0;
        HideButtons();
        Follow();
    }

    /// <summary>Shows these players. The list keeps its scroll position, because it is also refreshed while the player looks.</summary>
    /// <param name="players">Players on the board, the best first.</param>
    /// <param name="own">The player's own entry. It is shown even if it isn't among the others.</param>
    /// <param name="prizes">Returns the prize of a place. Null on boards without prizes.</param>
    public void Show(IReadOnlyList<PlayerEntry> players, PlayerEntry own, Func<int, IReadOnlyList<Reward>>? prizes = null)
    {
        var ownRank = players.TakeWhile(player => player != own).Count() + 1;
        m_IsInHead = ownRank <= m_First;
        m_OwnPlace = m_IsInHead ? 0 : float.PositiveInfinity;
        var y = m_Head?.Height ?? 30;
        for (var rank = m_First + 1; rank <= players.Count; rank++)
        {
            var row = RowOf(rank);
            var isOwn = rank == ownRank; // then the player's own row takes this place
            row.At((World.Width - m_RowWidth) / 2, y).SetActive(!isOwn);
            if (isOwn) m_OwnPlace = y;
            else Show(row, rank, players.Count, players[rank - 1], prizes);
            y += (isOwn ? c_Own : row.Height) + m_RowGap;
        }
        for (var i = Math.Max(0, players.Count - m_First); i < m_Rows.Count; i++) m_Rows[i].SetActive(false);
        Show(m_Own, ownRank, players.Count, own, prizes);
        m_Known = players.Append(own).Distinct().ToDictionary(player => player, player => player.Score);
        m_Length = y + (float.IsPositiveInfinity(m_OwnPlace) ? c_Own : c_End + Hem);
        Follow();
    }

    /// <summary>Returns the row of a rank, and creates it if needed. Rows of the first three ranks are taller.</summary>
    BoardRow RowOf(int rank)
    {
        while (m_Rows.Count < rank - m_First)
        {
            var height = m_Rows.Count + m_First < 3 ? 118 : m_Head == null ? 96 : 116;
            m_Rows.Add(m_List.Content.Add(new BoardRow(m_RowWidth, height)));
        }
        var row = m_Rows[rank - m_First - 1];
        row.KillTweens();
        row.Alpha = 1;
        return row;
    }

    void Show(BoardRow row, int rank, int most, PlayerEntry player, Func<int, IReadOnlyList<Reward>>? prizes)
    {
        row.Show(rank, most, player, Streak?.Invoke(player));
        if (prizes?.Invoke(rank) is { Count: > 0 } prize) row.ShowPrize(PictureOf(rank, prize)!, button => ShowPrize(button, prize));
        if (m_Known.TryGetValue(player, out var known) && known < player.Score) row.CountFrom(known);
    }

    /// <summary>Returns the picture of a prize, or null if there is none. The first three places win a chest.</summary>
    public static Look? PictureOf(int rank, IReadOnlyList<Reward> prize) =>
        prize.Count == 0 ? null : rank <= 3 ? new ChestIcon((ChestIcon.Metal)(rank - 1)) : RewardIcon.Of(prize[0]);

    /// <summary>Shows all rewards of a prize in a bubble beside its button.</summary>
    void ShowPrize(Rect button, IReadOnlyList<Reward> prize)
    {
        m_Tips.Tell(new RewardBubble(SpeechBubble.Side.Right, .5f, 150, prize, room: 820), button, new Vector2(-60, 0));
        m_Tips.HideSoon();
    }

    /// <summary>Lets the rows slide in one after the other. The own row, which may stand at the foot, only fades in.</summary>
    public void Enter()
    {
        m_Own.Alpha = 0;
        m_Own.FadeTo(1, .4f);
        for (var i = 0; i < Math.Min(m_Rows.Count, 8); i++)
        {
            var place = m_Rows[i].Anchored.X;
            m_Rows[i].Alpha = 0;
            m_Rows[i].Anchored += new Vector2(250, 0);
            m_Rows[i].FadeTo(1, .4f).Delay(i * .05f);
            m_Rows[i].AnchorX(place, .4f).Ease(Ease.OutCubic).Delay(i * .05f);
        }
    }

    protected override void OnResized()
    {
        if (m_Rows.Count > 0) Follow();
    }

    /// <summary>Space below the rows while the own row stands among them.</summary>
    float Hem => m_Sheet == null ? -c_Own / 3 : c_Edge;

    void Follow()
    {
        var y = m_OwnPlace - m_List.Offset;
        var lowest = MathF.Max(0, Height - c_Own);
        m_Own.At((Width - m_Own.Width) / 2, Math.Clamp(y, 0, lowest));
        var isAtFoot = y >= lowest;
        var below = isAtFoot ? m_Foot : Hem;
        m_List.Stretch(0, 0, 0, below);
        m_List.Content.Height = m_Length - below; // otherwise jumping to the end would miss it, because the end moves with the own row
        m_Sheet?.Stretch(36, -18, 36, isAtFoot ? m_Foot - 20 : 0);
        m_Own.SetActive(!m_IsInHead || m_List.Offset > m_Head!.Height / 2);
        if (MathF.Abs(m_List.Offset - m_Seen) < 1) return;
        m_Seen = m_List.Offset;
        m_Tips.Hide();
        ShowButtons();
    }

    // The two buttons that lead to the ends

    /// <summary>Shows the buttons that jump to both ends of the list. They fade out after a while.</summary>
    void ShowButtons()
    {
        var x = Width - c_Button - 7; // 7 is the width of the rim
        var y = Math.Clamp(m_List.Offset, 0, m_List.Range); // dragging the list beyond its end doesn't count
        m_Up.At(x, m_Own.Active && m_Own.Anchored.Y > -c_Own ? c_Own + 8 : 16).SetActive(y > 60);
        m_Down.At(x, Height - c_Own - c_Button - 8).SetActive(y < m_List.Range - 60);
        m_Up.Alpha = m_Down.Alpha = 1;
        m_Hiding?.Kill();
        m_Hiding = Tween.Call(c_ButtonsStay, FadeButtons, real: true).Link(this);
    }

    void FadeButtons() =>
        m_Hiding = Tween.To(() => m_Up.Alpha, alpha => m_Up.Alpha = m_Down.Alpha = alpha, 0, .5f).Link(this).OnDone(HideButtons);

    void HideButtons()
    {
        m_Hiding?.Kill();
        m_Up.SetActive(false);
        m_Down.SetActive(false);
    }

    void Jump(float to) => m_List.ScrollTo(to, .35f);
}
