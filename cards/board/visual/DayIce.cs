/*
 * Covers a card with a cracking ice block, a frost image and, in a watched world, a snowing cloud.
 * The overrides supply the steps: LookOf picks the block, Wake clears frost and cloud before it
 * calls back, Crack and Shatter throw pieces. DivNumberLayerText clears frost and cloud too.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Plain ice, white with frost, under a cloud that snows until the level opens. Each lost layer leaves one more crack.</summary>
public sealed class DayIce : AnimLockGlass
{
    const float c_ClearTime = 1;

    static readonly TextLook s_Count = new(50, SKColors.White) { Outline = SKColor.Parse("#0D3F7A"), OutlineWidth = .18f };

    readonly Image m_Frost;
    Node? m_Cloud;

    public DayIce(Node sky) : base(sky, new Rect { Position = new Vector2(0, -13) }, s_Count)
    {
        m_Frost = Add(new Image(new Frost(), CardBody.Width + 8, CardBody.Height + 14));
        if (World.Current.Watched) AddCloud();
    }

    void AddCloud()
    {
        m_Cloud = Add(new Node { Position = new Vector2(0, CardBody.Height / 2 + 6) });
        m_Cloud.Add(new Particles(BoardEffects.Snow)).Play();
        m_Cloud.Add(new Image(new Cloud(), 230, 110));
    }

    /// <summary>
    /// Rounds up, so that the first loss already shows a crack: a left of 1 gives none, 0 gives
    /// MostCracks.
    /// </summary>
    protected override Look LookOf(float left) => new IceBlock((int)MathF.Ceiling((1 - left) * IceBlock.MostCracks));

    protected override void Wake(Action then)
    {
        m_Frost.FadeTo(0, c_ClearTime).Ease(Ease.InOutSine).OnDone(then);
        BlowCloudAway();
    }

    void BlowCloudAway()
    {
        if (m_Cloud is not { } cloud) return;
        // Forgotten before the fade ends, so that a second call from Wake or DivNumberLayerText
        // does nothing.
        m_Cloud = null;
        cloud.MoveX(120, c_ClearTime).Ease(Ease.InQuad);
        cloud.FadeTo(0, c_ClearTime).OnDone(cloud.Destroy);
    }

    public override void DivNumberLayerText()
    {
        base.DivNumberLayerText();
        m_Frost.KillTweens();
        m_Frost.Alpha = 0;
        BlowCloudAway();
    }

    protected override void Crack()
    {
        base.Crack();
        Throw(BoardEffects.IceChips);
    }

    protected override void Shatter() => Throw(BoardEffects.IceBlast);
}
