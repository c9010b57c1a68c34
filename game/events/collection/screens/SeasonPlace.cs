namespace Marrowick;

/// <summary>The place of a season, with all that moves in it.</summary>
public class SeasonPlace : Rect
{
    SeasonScene? m_Scene;

    public SeasonPlace() => Stretch();

    public void Show(SeasonScene scene)
    {
        if (m_Scene == scene) return;
        m_Scene = scene;
        DestroyChildren();
        Add(new Image(scene, 0, 0)).Stretch();
        foreach (var part in scene.Parts)
            Add(new Image(part.Look, part.Wide, part.Tall) { Rotation = -part.Turn }).At(part.X, scene.Horizon + part.Y);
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
        }
    }
}
