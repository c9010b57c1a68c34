/*
 * Builds the stall from layers and keeps two kinds of them moving. The constructor adds back,
 * keeper, goods, front and lanterns in that order, so the counter covers the feet of what stands
 * behind it. Place takes heights downwards from the ground line, as the drawn layers do, and turns
 * them round for the node. OnEnabled starts the endless motions.
 */
namespace Marrowick;

/// <summary>The stall that sells zeltos: its keeper nods, its lanterns sway. The pivot is the middle of the ground line.</summary>
public class MarketStall : Rect
{
    internal const float NaturalWidth = 740;
    const float c_NaturalHeight = 830;

    static readonly (string Picture, float X, float Y, float Size)[] s_Goods =
        [("red-apple", -196, -176, 86), ("pineapple", -130, -188, 96), ("cupcake", 140, -180, 86), ("teapot", 206, -180, 90)];

    readonly Image m_Keeper;
    readonly Image[] m_Lanterns = new Image[2];

    public MarketStall(float scale = 1) : base(NaturalWidth, c_NaturalHeight)
    {
        Pivot = new Vector2(.5f, 0);
        Zoom = scale;
        Add(new Image(new StallBack(), NaturalWidth, c_NaturalHeight));
        m_Keeper = Place(new Picture("fox"), 0, -250, 204, 204);
        m_Keeper.Pivot = new Vector2(.5f, 0);
        // The pivot went from the middle to the feet, so the position drops by 102, half of 204;
        // the nod then squeezes the keeper from the ground up.
        m_Keeper.Position += new Vector2(0, -102);
        foreach (var (picture, x, y, size) in s_Goods) Place(new Picture(picture), x, y, size, size);
        Add(new Image(new StallFront(), NaturalWidth, c_NaturalHeight));
        for (var i = 0; i < 2; i++)
        {
            m_Lanterns[i] = Place(new Lantern(), i == 0 ? -205 : 205, -494.5f, 93, 93);
            m_Lanterns[i].Pivot = new Vector2(.5f, 1);
            // Likewise the lantern is raised by half its height, to swing from its top.
            m_Lanterns[i].Position += new Vector2(0, 46.5f);
        }
    }

    Image Place(Look look, float x, float y, float width, float height)
    {
        var image = Add(new Image(look, width, height));
        image.Position = new Vector2(x, -y);
        return image;
    }

    protected override void OnEnabled()
    {
        // Setting the pose first gives the loop the same two ends each time, wherever an earlier
        // one stopped.
        m_Keeper.Scale = Vector2.One;
        m_Keeper.ScaleTo(new Vector2(1.02f, .97f), 1.1f).Ease(Ease.InOutSine).Loops(-1, yoyo: true).LinkActive(this);
        for (var i = 0; i < 2; i++)
        {
            m_Lanterns[i].Rotation = -4;
            // Swings of 1.7 and 2 seconds keep the lanterns out of step.
            m_Lanterns[i].TurnTo(4, 1.7f + i * .3f).Ease(Ease.InOutSine).Loops(-1, yoyo: true).LinkActive(this);
        }
    }
}
