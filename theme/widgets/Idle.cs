namespace Marrowick;

/// <summary>Small motions that repeat as long as a node is visible.</summary>
public static class Idle
{
    /// <summary>Lets a node swell gently, again and again. For the one button that the player should tap next.</summary>
    public static T Breathe<T>(this T node, float more = .02f, float seconds = .9f) where T : Node => node.Breathe(new Vector2(more), seconds);

    /// <summary>Lets somebody or something breathe: a little wider and lower, or the other way round, again and again.</summary>
    public static T Breathe<T>(this T node, Vector2 more, float seconds) where T : Node
    {
        node.ScaleTo(node.Scale * (Vector2.One + more), seconds).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        return node;
    }

    /// <summary>Swings a node from side to side by this many degrees, as a lantern in the wind.</summary>
    public static T Sway<T>(this T node, float degrees, float seconds) where T : Node
    {
        node.Rotation = -degrees;
        node.TurnTo(degrees, seconds).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        return node;
    }

    /// <summary>Lets a node swell and shake every few seconds, to show that something new waits there.</summary>
    public static T Wiggle<T>(this T node) where T : Node
    {
        new Sequence().Append(node.ScaleTo(1.2f, .25f)).Append(node.PunchTurn(15, 1, 8)).Append(node.ScaleTo(1, .1f)).Wait(2.9f).Loops(-1).On(node);
        return node;
    }

    /// <summary>Turns a node round and round, like the rays behind a prize.</summary>
    /// <param name="seconds">Duration of one turn. Below 0, it turns clockwise.</param>
    public static T Spin<T>(this T node, float seconds = 60) where T : Node
    {
        node.TurnBy(MathF.CopySign(360, seconds), MathF.Abs(seconds)).Ease(Ease.Linear).Loops(-1);
        return node;
    }

    /// <summary>Moves a node up and down, as on water. It stays beside its neighbours when the window changes its shape.</summary>
    public static T Bob<T>(this T node, float height, float seconds = 1.2f) where T : Rect
    {
        node.AnchorY(node.Anchored.Y + height, seconds).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        return node;
    }
}
