namespace Marrowick;

/// <summary>How contents come in, the same on every screen.</summary>
public static class Appear
{
    /// <summary>Springs up from nothing.</summary>
    public static Tween PopIn(this Node node, float seconds, float overshoot = 1.7f)
    {
        node.Zoom = 0;
        return node.ScaleTo(1, seconds).Ease(Ease.OutBackBy(overshoot));
    }
}
