using SkiaSharp;

namespace Marrowick;

/// <summary>A player's row on a leaderboard. The best three shine, the player's own is green. A tap opens the player's card.</summary>
public class BoardRow : BaseButton
{
    /// <summary>Distance between the row's left edge and the name.</summary>
    const float c_Name = 286;

    /// <summary>Width of the text "x10". Shorter texts begin at the same place.</summary>
    const float c_LongStreak = 62;

    static readonly string[] s_Medals = ["1st-place-medal", "2nd-place-medal", "3rd-place-medal"];

    readonly bool m_IsOwn;
    readonly Label m_Rank;
    readonly Image m_Medal;
    readonly PlayerPicture m_Picture;
    readonly Label m_Name;
    readonly CountingLabel m_Score;
    readonly Image m_Star;
    readonly IconLabel m_Streak;
    readonly BaseButton m_Chest;
    int m_Points;

    public BoardRow(float width, float height, bool isOwn = false) : base(isOwn ? ListRow.Own : new ListRow(), width, height)
    {
        m_IsOwn = isOwn;
        SizeClick = .98f;
        var size = height * .5f;
        m_Rank = Add(new Label(isOwn ? Letters.On(Hue.Leaf, size) : Letters.Note(size), "", 94));
        m_Medal = Add(new Image(null, height * .8f, height * .8f));
        m_Picture = Add(new PlayerPicture(height * .61f));
        m_Name = Add(new Label(Letters.OnCream(size)) { Tags = false, Align = Align.Left });
        m_Score = Add(new CountingLabel(isOwn ? Letters.On(Hue.Leaf, size * .92f) : Letters.Note(size * .92f), width: 170) { Align = Align.Right });
        m_Star = Add(new Image(new StarIcon(), 50, 50));
        var letters = isOwn ? Letters.On(Hue.Leaf, 40) with { Fill = SKColors.White }
            : Letters.Note(38) with { Fill = SKColor.Parse("#C43A1C") };
        m_Streak = Add(new IconLabel(new FlameIcon(), 48, letters, 150, 60));
        m_Chest = Add(new BaseButton(null, 112, 112));
    }

    /// <param name="rank">Place on the board, from 1.</param>
    /// <param name="most">Number of places on the board. Any place beyond is shown as this number with a plus.</param>
    /// <param name="streak">Points that the player's next win brings, or null if every win counts the same.</param>
    public void Show(int rank, int most, PlayerEntry player, int? streak)
    {
        SetListener(() => PlayerCardUI.Show(player));
        var number = rank > most ? $"{most}+" : $"{rank}";
        m_Rank.Text = rank <= 3 ? "" : number;
        m_Medal.Look = rank <= 3 ? new Picture(s_Medals[rank - 1]) : null;
        if (!m_IsOwn) Face!.Look = new ListRow(rank <= 3 ? rank : 0);
        m_Picture.Show(player.AvatarName, player.FrameName, player.TokenName);
        m_Name.Text = player.ShortName(18);
        var size = m_Name.Look.Size;
        m_Name.Look = player.HasZeltoPass ? Letters.Prize(size) : m_IsOwn ? Letters.On(Hue.Leaf, size) : Letters.OnCream(size);
        m_Score.Value = m_Points = player.Score;
        m_Star.SetActive(streak == null);
        m_Streak.SetActive(streak != null);
        m_Streak.Label.Text = $"x{streak}";
        m_Chest.SetActive(false);
        Arrange(Width - 60);
    }

    /// <summary>Counts up from the points that the player has seen last.</summary>
    public void CountFrom(int points)
    {
        if (!Active) return;
        m_Score.Value = points;
        m_Score.CountTo(m_Points, .8f, Letters.Prize(m_Score.Look.Size));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Score.Value = m_Points;
    }

    /// <summary>Shows the prize of this place at the end of the row.</summary>
    /// <param name="open">Called with the prize's button when that is tapped.</param>
    public void ShowPrize(Look prize, Action<Rect> open)
    {
        m_Chest.Face!.Look = prize;
        m_Chest.Face.Zoom = prize is ChestIcon ? 1 : .68f;
        m_Chest.SetActive(true);
        m_Chest.SetListener(() => open(m_Chest));
        Arrange(Width - 160);
    }

    /// <param name="end">Right edge of the score.</param>
    void Arrange(float end)
    {
        var streak = MathF.Min(Width - (m_IsOwn ? 350 : 326), end - m_Score.TextSize.X - 85); // a long score moves it aside
        var begin = m_Streak.ActiveSelf ? streak - 74 : end - m_Score.TextSize.X - 88;
        m_Name.FontSize = Height * (m_Streak.ActiveSelf || m_Chest.ActiveSelf ? .4f : .5f); // where room is short, all names shrink
        m_Name.Width = begin - c_Name;
        Put(m_Rank, 76);
        Put(m_Medal, 76);
        Put(m_Picture, 200);
        Put(m_Name, c_Name + m_Name.Width / 2);
        Put(m_Score, end - m_Score.Width / 2);
        Put(m_Star, end - m_Score.TextSize.X - 40);
        Put(m_Streak, streak - (c_LongStreak - m_Streak.Label.TextSize.X) / 2);
        Put(m_Chest, Width - 84);

        void Put(Rect part, float x) => part.Position = new Vector2(x - Width / 2, 3);
    }
}
