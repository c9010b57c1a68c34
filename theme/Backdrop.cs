namespace Marrowick;

/// <summary>A look that fills its box and draws nothing around it, such as a ground, a sky or a light.</summary>
public abstract record Backdrop : Look
{
    public sealed override float Margin => 0;
}
