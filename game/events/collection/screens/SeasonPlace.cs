using System.Collections;

namespace Marrowick;

/// <summary>The place of a season, with all that moves in it.</summary>
public class SeasonPlace : Rect
{
    SeasonScene? m_Scene;
    Routine? m_Birds;

    public SeasonPlace()
    {
        FollowsReader = false;
        Stretch();
    }

    /// <summary>Creates a season's place in small, which fills a popup's view from edge to edge.</summary>
    public static SeasonPlace In(Rect view)
    {
        var zoom = view.Width / World.Width;
        var place = view.Add(new SeasonPlace());
        place.SetAnchor(.5f, .5f);
        (place.Size, place.Zoom) = (view.Size / zoom, zoom);
        return place;
    }

    public void Show(SeasonScene scene)
    {
        if (m_Scene == scene) return;
        m_Scene = scene;
        DestroyChildren();
        Add(new Image(scene, 0, 0)).Stretch();
        foreach (var part in scene.Parts) Add(new Image(part.Look, part.Wide, part.Tall));
        foreach (var cabin in Children.OfType<Image>().Where(static part => part.Look is LogCabin))
        {
            var chimney = new Vector2((LogCabin.Chimney.X - .5f) * cabin.Width, (.5f - LogCabin.Chimney.Y) * cabin.Height);
            cabin.Add(new Particles(Effects.Smoke) { Position = chimney }).Play();
        }
        var sky = Add(new Rect()).SetAnchor(.5f, 1);
        if (scene.Falling.Count > 0) sky.Add(new Particles(Effects.FallingFrom(scene.Falling)) { Position = new Vector2(0, 40) }).Play();
        if (Active) Move();
    }

    protected override void OnEnabled() => Move();

    protected override void OnDisabled()
    {
        foreach (var part in Children) part.KillTweens();
    }

    /// <summary>Puts everything into its own place, wherever it was when the player left, and sets it in motion.</summary>
    void Move()
    {
        if (m_Scene == null) return;
        var things = Children.OfType<Image>().Skip(1).Zip(m_Scene.Parts).ToList();
        foreach (var (thing, part) in things)
        {
            thing.KillTweens();
            thing.At(part.X, m_Scene.Horizon + part.Y).Rotation = -part.Turn;
            part.Moves?.Invoke(thing);
        }
        m_Birds?.Stop();
        m_Birds = Run(LookOut(things.FindAll(static thing => thing.Second.Look is Birdhouse)));
    }

    /// <summary>Lets birds look out of their houses in turn.</summary>
    static IEnumerator LookOut(List<(Image First, SeasonScene.Part Second)> houses)
    {
        for (var turn = 0; houses.Count > 1; turn++)
        {
            for (var i = 0; i < houses.Count; i++)
            {
                var home = (Birdhouse)houses[i].Second.Look;
                houses[i].First.Look = i == turn % houses.Count ? home : home with { Bird = null };
            }
            yield return 3.2f;
        }
    }
}
