/*
 * Moves one wide picture of evenly spaced arrows by a single spacing, again and again, behind a
 * clip, which looks like an endless run. It starts out inactive, and the movement is set up when
 * it is enabled.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Golden arrows that run over the whole width, while the wheel turns.</summary>
public class ArrowStrip : Rect
{
    const float c_Apart = 90;
    const float c_Speed = 450;

    readonly Image m_Arrows;
    readonly float m_Way;

    public ArrowStrip(bool toLeft) : base(World.Width, 60)
    {
        Clip = Clip.Box;
        FollowsReader = false; // not mirrored in Arabic: the arrows run where they point
        m_Way = toLeft ? -1 : 1;
        // One spacing wider on each side, so no gap shows at the ends of the way.
        m_Arrows = Add(new Image(new Arrows(toLeft), World.Width + 2 * c_Apart, 60));
        SetActive(false);
    }

    protected override void OnEnabled()
    {
        m_Arrows.Position = new Vector2(-m_Way * c_Apart / 2, 0);
        // From -45 to 45 in .2 seconds when running right; each arrow ends where its neighbour
        // began, which hides the jump back.
        m_Arrows.MoveX(m_Way * c_Apart / 2, c_Apart / c_Speed).Ease(Ease.Linear).Loops(-1).LinkActive(this);
    }

    sealed record Arrows(bool ToLeft) : Backdrop
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            var way = ToLeft ? -1 : 1;
            for (var x = 0f; x <= w; x += c_Apart)
                canvas.Pole(Shapes.Path($"M{x - way * 12} 14L{x + way * 8} {h / 2}L{x - way * 12} {h - 14}"), "#FFD25A", 14, Hue.Gold.Rim, 24);
        }
    }
}
