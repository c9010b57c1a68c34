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

    /// <summary>Round and round, as the rays behind something great.</summary>
    /// <param name="seconds">Of a round; below 0 clockwise.</param>
    public static T Spin<T>(this T node, float seconds = 60) where T : Node
    {
        node.TurnBy(MathF.CopySign(360, seconds), MathF.Abs(seconds)).Ease(Ease.Linear).Loops(-1);
        return node;
    }

    /// <summary>Up and down, as on water.</summary>
    public static T Bob<T>(this T node, float height = 12, float seconds = 1.2f) where T : Node
    {
        node.MoveY(node.Position.Y + height, seconds).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        return node;
    }
}
