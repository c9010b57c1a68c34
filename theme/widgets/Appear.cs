namespace Marrowick;

/// <summary>Animations with which contents appear, equal on all screens.</summary>
public static class Appear
{
    /// <summary>Lets a node spring up from nothing.</summary>
    public static Tween PopIn(this Node node, float seconds, float overshoot = 1.7f)
    {
        node.Zoom = 0;
        return node.ScaleTo(1, seconds).Ease(Ease.OutBackBy(overshoot));
    }
}
