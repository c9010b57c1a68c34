namespace Marrowick;

/// <summary>The amount of coins that just came in: it pops up, holds and floats away.</summary>
public class CoinRewardAnimation : Rect
{
    const float c_FadeIn = .35f;
    const float c_Hold = .45f;
    const float c_FadeOut = .4f;
    const float c_FloatDistance = 100;

    /// <summary>Clear of what the coins come from.</summary>
    const float c_Above = 170;

    readonly Vector2 m_World;
    readonly Label m_Text;

    public CoinRewardAnimation(Vector2 world, int coins)
    {
        m_World = world;
        m_Text = Add(new Label(Letters.Prize(), coins.ToString("N0")) { Alpha = 0, Zoom = 1.45f });
    }

    protected override void OnCreated()
    {
        WorldPosition = m_World + new Vector2(0, c_Above);
        new Sequence()
            .Append(m_Text.FadeTo(1, .65f * c_FadeIn))
            .Join(m_Text.ScaleTo(1, c_FadeIn).Ease(Ease.OutBackBy(1.4f)))
            .Wait(c_Hold)
            .Append(m_Text.FadeTo(0, .9f * c_FadeOut).Ease(Ease.InQuad))
            .Join(m_Text.ScaleTo(.85f, c_FadeOut).Ease(Ease.InCubic))
            .Join(this.MoveY(Position.Y + c_FloatDistance, c_FadeOut).Ease(Ease.InQuad))
            .Link(this).OnDone(Destroy);
    }
}
