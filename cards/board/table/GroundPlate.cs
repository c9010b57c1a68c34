namespace Marrowick;

/// <summary>A place for cards, sunk into the ground. It takes the colours of the level on the board.</summary>
public sealed class GroundPlate : Image
{
    readonly Func<LevelTheme, Look> m_LookIn;

    /// <param name="margin">How far the plate reaches beyond a card on each side.</param>
    public GroundPlate(float margin, Func<LevelTheme, Look> lookIn) : this(CardBody.Width + 2 * margin, CardBody.Height + 2 * margin, lookIn) { }

    public GroundPlate(float width, float height, Func<LevelTheme, Look> lookIn) : base(null, width, height)
    {
        m_LookIn = lookIn;
        Zoom = 1 / TableManager.Unit;
    }

    protected override void OnDraw(Painter painter)
    {
        Look = m_LookIn(BoardGround.Theme);
        base.OnDraw(painter);
    }
}
