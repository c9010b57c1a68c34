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

    /// <summary>One after the other: each rises, grows and fades in. For the lines of an explanation.</summary>
    public static Sequence LineByLine(IEnumerable<Rect> lines, float? start = null, float? stagger = null)
    {
        var tuning = GameSetting.Ins;
        var seconds = tuning.m_InfoPanelFadeDuration;
        var at = start ?? tuning.m_InfoPanelStartDelay;
        var all = new Sequence();
        foreach (var line in lines)
        {
            var rest = line.Anchored;
            line.Alpha = 0;
            line.Zoom = tuning.m_InfoPanelScaleFrom;
            line.Anchored = rest - new Vector2(0, tuning.m_InfoPanelSlideOffset);
            all.Insert(at, line.FadeTo(1, seconds).Ease(Ease.OutCubic));
            all.Insert(at, line.ScaleTo(1, seconds).Ease(Ease.OutBackBy(1.08f)));
            all.Insert(at, line.AnchorTo(rest, seconds).Ease(Ease.OutCubic));
            at += stagger ?? tuning.m_InfoPanelStaggerDelay;
        }
        return all;
    }
}
