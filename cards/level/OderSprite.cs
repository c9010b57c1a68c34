namespace Marrowick;

public sealed class OderSprite
{
    /// <summary>Place of the picture in the order of its topic, from 1.</summary>
    public int Index;
    public Picture? Sprite;
}
