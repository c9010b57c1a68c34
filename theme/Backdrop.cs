namespace Marrowick;

/// <summary>A look that fills its box and throws nothing around it: grounds, skies, lights.</summary>
public abstract record Backdrop : Look
{
    public sealed override float Margin => 0;
}
