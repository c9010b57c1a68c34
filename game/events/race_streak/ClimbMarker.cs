namespace Marrowick;

/// <summary>A team that stands somewhere. It turns and grows about its foot.</summary>
public sealed class ClimbMarker : Image
{
    public ClimbMarker(TeamMarker team, float size) : base(team, size, size * 1.24f) => Pivot = new Vector2(.5f, 0);

    /// <summary>With its foot there, from the parent's upper left corner.</summary>
    public ClimbMarker Stand(float x, float foot) => this.At(x - Width / 2, foot - Height);

    /// <summary>Out of the snow.</summary>
    public void PopUp()
    {
        SetActive(true);
        this.PopIn(.38f, 2);
        Effects.Puff.PlayOn(this);
    }
}
