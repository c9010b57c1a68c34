namespace Marrowick;

public sealed class OderSprite
{
    /// <summary>Place in the order, from 1.</summary>
    public int Index;
    public Picture? Sprite;
}
