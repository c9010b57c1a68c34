/*
 * Bounces an arrow from its resting place, fades it out and deactivates it. StartAnimation may be
 * called again while it still runs.
 */
namespace Marrowick;

/// <summary>Arrow that points up beside a rank that has improved. It bounces a few times and disappears.</summary>
public class UpgradeArrowAnimation : Image
{
    const int c_BounceCount = 3;
    const float c_BounceDistance = 24;
    const float c_BounceDuration = .82f;
    const float c_FadeOutDuration = .25f;

    Tween? m_Sequence;
    Vector2 m_BaseAnchoredPosition;

    public UpgradeArrowAnimation() : base(new GlyphIcon(Glyph.Next, Hue.Leaf) { Face = Hue.Leaf }, 70, 70)
    {
        Rotation = 90;
        SetActive(false);
    }

    public void StartAnimation()
    {
        if (m_Sequence is { Alive: true })
        {
            m_Sequence.Kill();
            // Without this, the next line would take a spot in mid-bounce as the new resting
            // place.
            Anchored = m_BaseAnchoredPosition;
        }
        m_BaseAnchoredPosition = Anchored;
        Alpha = 1;
        SetActive(true);
        // Six legs of .41 seconds, up and down in turn, end where they began; the fade brings the
        // total to 2.71 seconds.
        m_Sequence = new Sequence()
            .Append(this.AnchorTo(Anchored + new Vector2(0, c_BounceDistance), c_BounceDuration / 2)
                .Ease(Ease.OutQuad).Loops(c_BounceCount * 2, yoyo: true))
            .Append(this.FadeTo(0, c_FadeOutDuration).Ease(Ease.InCubic))
            .Link(this).OnDone(() => SetActive(false));
    }
}
