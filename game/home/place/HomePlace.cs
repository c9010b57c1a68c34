namespace Marrowick;

/// <summary>A place of the journey with the stall in it, alive: rays turn, clouds drift, boats bob, snow falls. Fills the screen.</summary>
public class HomePlace : Rect
{
    /// <summary>Seconds in which a mill or a big wheel turns once.</summary>
    const float c_Round = 40;

    const float c_StallSize = .9f;

    Scenery? m_Shown;

    public HomePlace()
    {
        FollowsReader = false;
        Stretch();
    }

    public MarketStall? Stall { get; private set; }

    public void Show(Scenery place)
    {
        if (place == m_Shown) return;
        m_Shown = place;
        place = place with { Clear = true }; // the lucky wheel and the piggy bank stand there
        DestroyChildren();
        var view = Add(new Rect(Scenery.Wide, Scenery.Tall));
        view.Add(new Image(place with { Shown = Scenery.Part.Sky }, Scenery.Wide, Scenery.Tall));
        AddRays(view, place);
        foreach (var (x, y, scale) in place.Clouds) AddCloud(view, x, y, scale);
        view.Add(new Image(place with { Shown = Scenery.Part.Land }, Scenery.Wide, Scenery.Tall));
        foreach (var mover in place.Movers) AddMover(view, mover);
        Stall = view.Add(new MarketStall(c_StallSize, place.Shade, place.Snowy) { Position = new Vector2(0, Scenery.Tall / 2 - Scenery.Ground) });
        if (place.Falling.Count > 0)
            view.Add(new Particles(Effects.FallingFrom(place.Falling)) { Position = new Vector2(0, Scenery.Tall / 2 + 40) }).Play();
        OnLate();
    }

    /// <summary>Fits the place to the screen. On a taller one it grows, and the stall keeps its size between the buttons.</summary>
    protected override void OnLate()
    {
        if (Stall == null) return;
        var zoom = MathF.Max(Width / Scenery.Wide, Height / Scenery.Tall);
        Stall.Parent!.Zoom = zoom;
        Stall.Zoom = c_StallSize / zoom;
    }

    static void AddRays(Rect view, Scenery place)
    {
        var sky = view.Add(new Rect(Scenery.Wide, Scenery.Horizon) { Clip = Clip.Box }).At(0, 0);
        sky.Add(new Image(new RaysLook(18, place.Rays), 2200, 2200)).At(Scenery.Wide / 2 - 1100, place.SunY - 1100).Spin(-120);
    }

    static void AddCloud(Rect view, float x, float y, float scale)
    {
        var cloud = view.Add(new Image(new Cloud(), 264 * scale, 140 * scale)).At(x - 132 * scale, y - 84 * scale);
        cloud.MoveX(cloud.Position.X + (x < Scenery.Wide / 2 ? 50 : -50) * scale, 16).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
    }

    static void AddMover(Rect view, Mover mover)
    {
        var piece = view.Add(new Image(mover.Look, mover.Wide, mover.Tall) { Rotation = mover.Turn });
        switch (mover.How)
        {
            case Mover.Kind.Turns:
                piece.At(mover.X, mover.Y).Spin(-c_Round);
                AddRiders(piece, mover.Riders);
                break;
            case Mover.Kind.Bobs:
                piece.At(mover.X, mover.Y).Bob(mover.Tall * .04f, 1.6f);
                break;
            default:
                piece.Pivot = new Vector2(.5f, 1);
                piece.At(mover.X, mover.Y).Sway(3, 2.2f);
                break;
        }
    }

    /// <summary>Adds the riders of a wheel. They turn back as much as the wheel turns, and stay upright.</summary>
    static void AddRiders(Image wheel, IReadOnlyList<Look> riders)
    {
        for (var i = 0; i < riders.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / riders.Count);
            var size = wheel.Width / 2 * FerrisCabin.Share;
            var rider = wheel.Add(new Image(riders[i], size, size) { Position = new Vector2(cos, -sin) * wheel.Width / 2, Rotation = -wheel.Rotation });
            rider.Spin(c_Round);
        }
    }
}
