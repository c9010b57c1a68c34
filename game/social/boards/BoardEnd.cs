namespace Marrowick;

/// <summary>Panel below a leaderboard whose time is over: the player's place, its prize, and a button to go on.</summary>
public sealed class BoardEnd : Rect
{
    readonly Label m_Place;
    readonly Image m_Prize;
    readonly Label m_NoPrize;

    public BoardEnd(Action goOn) : base(1008, 170)
    {
        Pivot = new Vector2(.5f, 0);
        Add(new Image(new Frame(Hue.Gold) { Radius = 60, Swell = 4 }, Width, Height));
        m_Place = Add(new Label(Letters.OnCream(72), "", 260) { Position = new Vector2(-320, 0) });
        m_Prize = Add(new Image(null, 150, 150) { Position = new Vector2(-130, 10) });
        m_NoPrize = Add(new Label(Letters.OnCream(72), "–", 190) { Position = new Vector2(-122, 0) });
        Add(new TextButton(Hue.Leaf, "Continue", 480, 130) { Position = new Vector2(230, 2) }).SetListener(goOn);
    }

    /// <summary>Chest that the player has won, or null if they aren't among the first three.</summary>
    public ChestIcon? Chest => m_Prize.Look as ChestIcon;

    /// <param name="rank">Place on the board, from 1.</param>
    public void Show(int rank, Func<int, IReadOnlyList<Reward>> prizes)
    {
        m_Place.Text = $"#{rank}";
        m_Prize.Look = BoardList.PictureOf(rank, prizes(rank));
        m_NoPrize.SetActive(m_Prize.Look == null);
        m_Prize.Zoom = Chest == null ? .7f : 1;
        if (Active) AudioControler.Ins.PlayAudio(Chest == null ? AudioControler.SeasonPassEndUIOpen : AudioControler.RaceStreakWin, .6f);
    }
}
