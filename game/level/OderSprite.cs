/*
 * One picture of a TopicOder, held with its index and icon scale.
 */
namespace Marrowick;

public sealed class OderSprite
{
    public int Index;
    public Look? Sprite;
    public Vector2 IconScale;
}
