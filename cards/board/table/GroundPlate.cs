namespace Marrowick;

/// <summary>A place for cards, sunk into the ground: it takes the colours of the level that is on the board.</summary>
public sealed class GroundPlate : Image
{
    readonly Func<LevelTheme, Look> m_LookIn;

    /// <param name="margin">How far it reaches out around one card.</param>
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
