namespace Marrowick;

/// <summary>The amount of coins that just came in: it pops up, holds and floats away.</summary>
public class CoinRewardAnimation : Rect
{
    const float c_FadeIn = .35f;
    const float c_Hold = .45f;
    const float c_FadeOut = .4f;
    const float c_FloatDistance = 24;

    /// <summary>Distance from what the coins come from, so that the amount doesn't cover it.</summary>
    const float c_Above = 152;

    /// <summary>Height of the purse and the buttons beside it, at the upper edge.</summary>
    const float c_Top = 200;

    readonly Vector2 m_World;
    readonly Label m_Text;

    public CoinRewardAnimation(Vector2 world, int coins)
    {
        m_World = world;
        m_Text = Add(new Label(Letters.Prize(), coins.ToString("N0")) { Alpha = 0, Zoom = 1.45f });
    }

    protected override void OnCreated()
    {
        var isHigh = m_World.Y + c_Above > World.Current.Root.Height / 2 - c_Top;
        WorldPosition = m_World + (isHigh ? new Vector2(-MathF.CopySign(c_Above, m_World.X), -c_Above) : new Vector2(0, c_Above));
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
