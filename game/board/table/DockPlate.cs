namespace Marrowick;

/// <summary>The empty place under the cards of a dock, sunk into the ground.</summary>
public sealed class DockPlate : Node
{
    LevelTheme? m_Theme;
    Look? m_Look;

    public DockPlate() => Zoom = 1 / TableManager.Unit;

    public bool IsTopic { get; init; }

    /// <summary>Something else stands on the empty dock, in place of the ghost of a Z.</summary>
    public bool Taken { get; init; }

    protected override void OnDraw(Painter painter)
    {
        if (m_Theme != BoardGround.Theme)
        {
            m_Theme = BoardGround.Theme;
            m_Look = IsTopic ? new EmptyDock(m_Theme.Plate, !Taken) : new Plate(m_Theme.Plate);
        }
        var edge = IsTopic ? 5 : 6;
        painter.Draw(m_Look!, -CardBody.Width / 2 - edge, -CardBody.Height / 2 - edge, CardBody.Width + 2 * edge, CardBody.Height + 2 * edge);
    }
}
