namespace Marrowick;

public sealed partial class ChangeGameBGUI
{
    /// <summary>So large the frame lies outside the tallest screen.</summary>
    const float c_Largest = 2.4f;

    static readonly Vector2 s_Picture = new(0, 89);

    static readonly (float X, float Y, float Size, Hue Hue)[] s_Fireworks =
    [
        (110, 400, 330, Hue.Coral), (985, 330, 280, Hue.Gold), (50, 960, 240, Hue.Leaf),
        (1025, 890, 320, Hue.Rose), (70, 1400, 280, Hue.Gold), (1006, 1440, 240, Hue.Lagoon),
    ];

    readonly Image m_Picture;
    readonly TitleRibbon m_Name;
    readonly CountBadge m_Levels;
    readonly Rect[] m_Texts;

    public ChangeGameBGUI()
    {
        Add(new Image(new WorldMap(), 0, 0) { Touch = true }).Stretch();
        Add(new Image(new RaysLook(22, .26f, "#D6FFF0"), 2300, 2300)).Spin();
        Add(new Image(new Halo("#FFFFFF", .7f), 1500, 1500));
        for (var i = 0; i < s_Fireworks.Length; i++) AddFirework(s_Fireworks[i], i * .45f);
        m_Picture = Add(new Image(null, 780, 1110));
        var title = Add(new TitleRibbon(Hue.Coral, "NewPlace", 760, 150) { Position = new Vector2(0, 755) });
        m_Name = Add(new TitleRibbon(Hue.Lagoon, "", 640, 140) { Position = new Vector2(0, -460) });
        m_Levels = Add(new CountBadge("", 70, Hue.Plum) { Position = new Vector2(0, -588) });
        m_Texts = [title, m_Name, m_Levels];
    }

    static FramedView PictureOf(Scenery place) => new(new PlacePicture(place), Hue.Gold) { Radius = 84, Thick = 28 };

    /// <summary>Opens, sinks a little and fades, again and again.</summary>
    void AddFirework((float X, float Y, float Size, Hue Hue) place, float delay)
    {
        var burst = Add(new Image(new Firework(place.Hue), place.Size, place.Size));
        burst.Position = new Vector2(place.X - World.Width / 2, World.Height / 2 - place.Y);
        burst.Zoom = 0;
        new Sequence()
            .Call(() => burst.Alpha = 1)
            .Append(burst.ScaleTo(1, .5f).Ease(Ease.OutCubic))
            .Append(burst.MoveY(burst.Position.Y - 20, .8f))
            .Join(burst.FadeTo(0, .8f).Ease(Ease.InQuad))
            .Call(() => burst.Zoom = 0)
            .Wait(1.4f)
            .Loops(-1).Delay(delay).On(burst);
    }
}
