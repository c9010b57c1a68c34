namespace Marrowick;

/// <summary>The bee of the card streak: it hovers on beating wings and hops from card to card.</summary>
public class FlyingBee : Rect
{
    readonly Rect m_Body;
    readonly Image m_Wings;

    public FlyingBee(float size) : base(size, size)
    {
        m_Body = Add(new Rect(size, size));
        m_Wings = m_Body.Add(new Image(new Bee(Bee.Part.Wings), size, size) { Pivot = new Vector2(.5f, .64f) });
        m_Wings.Position = new Vector2(0, size * .14f);
        m_Body.Add(new Image(new Bee(Bee.Part.Body), size, size));
    }

    protected override void OnEnabled()
    {
        m_Wings.Scale = Vector2.One;
        m_Wings.ScaleTo(new Vector2(1, .7f), .05f).Ease(Ease.Linear).Loops(-1, yoyo: true).LinkActive(this);
        m_Body.KillTweens();
        m_Body.Position = Vector2.Zero;
        m_Body.Bob(8);
    }

    /// <summary>Lets the bee hop to a place, with a squash where it lands.</summary>
    public Tween HopTo(Vector2 place, float height, float seconds) => new Sequence()
        .Append(this.Jump(place, height, 1, seconds))
        .Join(new Sequence().Append(this.TurnTo(18, seconds * .4f)).Append(this.TurnTo(0, seconds * .6f)))
        .Append(this.PunchScale(new Vector2(.25f, -.3f), .25f, 6, .5f))
        .On(this);
}
