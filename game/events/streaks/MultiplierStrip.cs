namespace Marrowick;

/// <summary>All multipliers of the card streak. After a win the strip slides out below the bar, and its marker moves on.</summary>
public sealed class MultiplierStrip : Rect
{
    /// <summary>Seconds until the marker has arrived.</summary>
    public const float Moving = c_SlideTime + c_Look + c_MoveTime;

    const float c_SlideTime = .3f, c_Look = .15f, c_MoveTime = .25f;
    const float c_Step = 122, c_Tall = 104;

    /// <summary>Height of the strip, from the middle of the bar, while it is hidden behind that and while it is out.</summary>
    const float c_In = 0, c_Out = -132;

    readonly Image m_Marker;
    readonly Label[] m_Labels;

    public MultiplierStrip(IReadOnlyList<int> multipliers) : base(multipliers.Count * c_Step + 20, c_Tall)
    {
        Add(new Image(new Slab(Hue.Plum) { Radius = 44, Lip = 9, Gloss = .1f }, Width, c_Tall));
        m_Marker = Add(new Image(new Slab(Hue.Gold) { Radius = 34, Lip = 8 }, c_Step - 8, c_Tall - 26));
        m_Labels = [.. multipliers.Select((number, i) => Add(new Label(Letters.On(Hue.Plum, 52), $"x{number}") { Position = PlaceOf(i) }))];
        SetActive(false);
    }

    Vector2 PlaceOf(int streak) => new(10 + (streak + .5f) * c_Step - Width / 2, 5);

    public void Play(int from, int to)
    {
        this.KillTweens();
        SetActive(true);
        Position = new Vector2(0, c_In);
        m_Marker.KillTweens();
        m_Marker.Position = PlaceOf(from);
        new Sequence()
            .Append(this.MoveY(c_Out, c_SlideTime).Ease(Ease.OutBack))
            .Wait(c_Look)
            .Append(m_Marker.MoveTo(PlaceOf(to), c_MoveTime).Ease(Ease.InOutSine))
            .Append(m_Labels[to].Rest().PunchScale(.35f, .35f, 4))
            .Wait(.6f)
            .Append(this.MoveY(c_In, .25f).Ease(Ease.InBack))
            .On(this).LinkActive(this).OnKill(() => SetActive(false)); // hides the strip also if the player leaves home in between
    }
}
