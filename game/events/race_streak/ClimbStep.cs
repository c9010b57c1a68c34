namespace Marrowick;

/// <summary>One floating rock of the climb. It bobs in a time of its own, with all that stands on it.</summary>
public sealed class ClimbStep : Rect
{
    /// <summary>Feet of the other teams on the rock that the player stands on, from its upper left corner.</summary>
    static readonly (float X, float Y)[] s_Places = [(152, 46), (652, 42), (80, 92), (292, 42), (786, 46), (220, 100), (718, 100), (358, 96), (852, 92)];

    readonly Rect m_Rock;

    /// <param name="isFoot">True for the rock on which the player's team stands.</param>
    public ClimbStep(int number, bool isFoot)
    {
        var isTop = number == RaceStreakManager.Top;
        var (width, height, deep) = isFoot ? (920, 330, 122f) : isTop ? (600, 250, 66f) : (330, 178, 49f);
        Size = new Vector2(width, height);
        Number = number;
        m_Rock = Add(new Rect(width, height));
        m_Rock.Add(new Image(new SkyStep(deep), width, height));
        m_Rock.Add(new CountBadge($"{number}", 68, isFoot ? Hue.Gold : Hue.Plum)).At(width / 2f - 34, deep + (height - deep) * .3f);
        if (isTop) AddPrize(isFoot ? 560 : 370);
        if (isFoot) return;
        if (number == 5) m_Rock.Add(new Image(new Picture("snowman-without-snow"), 112, 112)).At(20, -88);
        if (number is 2 or 6)
            foreach (var (x, tall) in ((float, float)[])[(232, 82), (282, 108)])
                m_Rock.Add(new Image(new Pine("#4FB496", "#227A7C", Snowy: true), tall * .7f, tall)).At(x - tall * .35f, 22 - tall);
    }

    /// <summary>Adds the prize at the top. It towers over the teams before it.</summary>
    void AddPrize(float size) => m_Rock.Add(new Image(new SummitPrize(), size, size * .84f)).At((Width - size) / 2, 46 - size * .84f);

    public int Number { get; }

    /// <summary>Parent for the teams that stand on this rock, so that they bob with it.</summary>
    public Rect Rock => m_Rock;

    protected override void OnEnabled()
    {
        m_Rock.KillTweens();
        m_Rock.Position = Vector2.Zero;
        m_Rock.Bob(6, 1.5f + Number * .37f % 1);
    }

    /// <summary>The player's place, in the middle of the rock.</summary>
    public Vector2 OwnPlace => At(506, 120);

    /// <summary>Returns the place of another team on the player's rock.</summary>
    public Vector2 PlaceOf(int index) => At(s_Places[index].X, s_Places[index].Y);

    /// <summary>Returns where a team lands that jumps on to this rock. These places are closer together, as the rock is small.</summary>
    public Vector2 LandingOf(int index) => new((index % 4 - 1.5f) * 68 + index / 4 * 30, Height / 2 - 22 - index / 4 * 18);

    Vector2 At(float x, float y) => new(x - Width / 2, Height / 2 - y);
}
