namespace Marrowick;

/// <summary>Figure of a team in the climb. It turns and grows about its foot.</summary>
public sealed class ClimbMarker : Image
{
    public ClimbMarker(TeamMarker team, float size) : base(team, size, size * 1.24f) => Pivot = new Vector2(.5f, 0);

    /// <summary>Places the team with its foot at this point, from the parent's upper left corner.</summary>
    public ClimbMarker Stand(float x, float foot) => this.At(x - Width / 2, foot - Height);

    /// <summary>Lets the team jump to this point, leaning in that direction.</summary>
    public Tween LeapTo(Vector2 to, float height, float seconds)
    {
        Rotation = 0;
        var lean = to.X > Position.X + 2 ? -10 : 10;
        new Sequence()
            .Append(this.TurnTo(lean, seconds / 2).Ease(Ease.OutQuad))
            .Append(this.TurnTo(0, seconds / 2).Ease(Ease.OutQuad))
            .On(this);
        return this.Jump(to, height, 1, seconds);
    }

    /// <summary>Lets the team appear out of the snow.</summary>
    public void PopUp()
    {
        SetActive(true);
        this.PopIn(.38f, 2);
        Effects.Puff.PlayOn(this);
    }
}
