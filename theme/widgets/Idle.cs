namespace Marrowick;

/// <summary>Small motions that go on while a node shows.</summary>
public static class Idle
{
    /// <summary>For the one button that the player should tap next.</summary>
    public static T Breathe<T>(this T node, float more = .02f, float seconds = .9f) where T : Node
    {
        node.ScaleTo(node.Scale * (1 + more), seconds).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        return node;
    }

    /// <summary>Up and down, as on water.</summary>
    public static T Bob<T>(this T node, float height = 12, float seconds = 1.2f) where T : Node
    {
        node.MoveY(node.Position.Y + height, seconds).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        return node;
    }
}
