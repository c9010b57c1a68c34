using System.Collections;

namespace Marrowick;

/// <summary>The place of a season, with all that moves in it.</summary>
public class SeasonPlace : Rect
{
    SeasonScene? m_Scene;
    Routine? m_Birds;

    public SeasonPlace() => Stretch();

    public void Show(SeasonScene scene)
    {
        if (m_Scene == scene) return;
        m_Scene = scene;
        DestroyChildren();
        Add(new Image(scene, 0, 0)).Stretch();
        foreach (var part in scene.Parts)
            Add(new Image(part.Look, part.Wide, part.Tall) { Rotation = -part.Turn }).At(part.X, scene.Horizon + part.Y);
        foreach (var cabin in Children.OfType<Image>().Where(static part => part.Look is LogCabin))
            cabin.Add(new Particles(Effects.Smoke) { Position = new Vector2((LogCabin.Chimney.X - .5f) * cabin.Width, (.5f - LogCabin.Chimney.Y) * cabin.Height) }).Play();
        var sky = Add(new Rect()).SetAnchor(.5f, 1);
        if (scene.Falling.Count > 0) sky.Add(new Particles(Effects.FallingFrom(scene.Falling)) { Position = new Vector2(0, 40) }).Play();
        if (Active) Move();
    }

    protected override void OnEnabled() => Move();

    protected override void OnDisabled()
    {
        foreach (var part in Children) part.KillTweens();
    }

    void Move()
    {
        foreach (var part in Children.OfType<Image>())
        {
            part.KillTweens();
            if (part.Look is MillSails) part.TurnBy(360, 12).Ease(Ease.Linear).Loops(-1);
            else if (part.Look is LighthouseBeam) part.TurnBy(360, 24).Ease(Ease.Linear).Loops(-1);
            else if (part.Look is SailBoat) part.Bob(6, 1.6f);
            else if (part.Look is NorthernLights) part.MoveX(part.Position.X + 60, 6).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
            else if (part.Look is Sunflower) part.TurnBy(3, 1.8f).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
            else if (part.Look is SongBird) new Sequence().Wait(2.3f).Append(part.Jump(part.Position, 12, 2, .4f)).Loops(-1).On(part);
        }
        m_Birds?.Stop();
        if (m_Scene != null) m_Birds = Run(LookOut(m_Scene.Parts));
    }

    /// <summary>Birds look out of their houses in turn. A house without one is empty.</summary>
    IEnumerator LookOut(IReadOnlyList<SeasonScene.Part> parts)
    {
        var houses = Children.OfType<Image>().Skip(1).Zip(parts).Where(static pair => pair.Second.Look is Birdhouse).ToList();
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
