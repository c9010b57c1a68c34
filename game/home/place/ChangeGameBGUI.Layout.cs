/*
 * Builds the scene once, with the picture and texts still lacking the place's data. Configure
 * fills them and starts the show, while Open puts the picture back to its starting point and size,
 * which the show's end has changed.
 */
namespace Marrowick;

public sealed partial class ChangeGameBGUI
{
    /// <summary>Zoom at which the frame lies outside even the tallest screen.</summary>
    const float c_Largest = 2.4f;

    /// <summary>
    /// The picture rests here, above the middle, until it moves to the centre while growing.
    /// </summary>
    static readonly Vector2 s_Picture = new(0, 89);

    readonly Image m_Picture;
    readonly TitleRibbon m_Title, m_Name;
    readonly CountBadge m_Levels;
    readonly Rect[] m_Texts;

    public ChangeGameBGUI()
    {
        Add(new Image(new WorldMap(), 0, 0) { Touch = true }).Stretch();
        Add(new Image(new RaysLook(22, .26f, "#D6FFF0"), 2300, 2300)).Spin();
        Add(new Image(new Halo("#FFFFFF", .7f), 1500, 1500));
        Add(new Fireworks(4, (-430, 560, 330, Hue.Coral), (445, 630, 280, Hue.Gold), (-490, 0, 240, Hue.Leaf),
            (485, 70, 320, Hue.Rose), (-470, -440, 280, Hue.Gold), (466, -480, 240, Hue.Lagoon)));
        m_Picture = Add(new Image(null, 780, 1110));
        m_Title = Add(new TitleRibbon(Hue.Coral, "NewPlace", 760, 150) { Position = new Vector2(0, 755) });
        m_Name = Add(new TitleRibbon(Hue.Lagoon, "", 640, 140) { Position = new Vector2(0, -460) });
        m_Levels = Add(new CountBadge("", 70, Hue.Plum) { Position = new Vector2(0, -588) });
        var hint = Add(new Label(Letters.OnScene(62), "", 530, 150) { Position = new Vector2(0, -760), Wrap = true });
        hint.Say("TapToContinue");
        // The order sets the entrance: each text pops in .12 seconds after the one before, from
        // the title at .37 to the hint at .73.
        m_Texts = [m_Title, m_Name, m_Levels, hint];
    }

    static FramedView PictureOf(Scenery place) => new(new PlacePicture(place), Hue.Gold) { Radius = 84, Thick = 28 };
}
