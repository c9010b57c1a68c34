namespace Marrowick;

/// <summary>Grass that grows on a dock while the ladybug sits there.</summary>
public sealed class DockGrass : Node
{
    static readonly Meadow s_Meadow = new();

    public DockGrass() => Zoom = 1 / TableManager.Unit;

    protected override void OnDraw(Painter painter) =>
        painter.Draw(s_Meadow, -CardBody.Width / 2, -CardBody.Height / 2, CardBody.Width, CardBody.Height);
}
