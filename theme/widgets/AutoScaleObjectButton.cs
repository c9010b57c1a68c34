/*
 * Runs an endless pulse on the owner's scale while the part is enabled: grow, hold or let the
 * light sweep, shrink, rest. OnCreated has to store the resting scale before Animation first runs,
 * since each pulse multiplies it and returns to it.
 */
namespace Marrowick;

/// <summary>Pulse of a button that asks to be tapped; a light sweeps over it while it is large.</summary>
public class AutoScaleObjectButton : Part
{
    Tween? m_Animation;
    Vector2 m_DefaultScale;

    public float ScaleUpFactor { get; init; } = 1.1f;
    public float ScaleUpDuration { get; init; } = .5f;
    public float ScaleUpHoldDuration { get; init; } = .5f;
    public float ScaleDownDuration { get; init; } = .5f;
    public float ScaleDownHoldDuration { get; init; } = .5f;
    public Shine? Light { get; init; }

    public void Animation()
    {
        // Ends the running loop and restores the resting scale, so a restart midway neither begins
        // enlarged nor leaves two loops competing for the scale.
        StopAnimation();
        var pulse = new Sequence().Append(Owner.ScaleTo(m_DefaultScale * ScaleUpFactor, ScaleUpDuration).Ease(Ease.OutBack));
        if (Light == null) pulse.Wait(ScaleUpHoldDuration);
        else pulse.Append(Light.Sweep(ScaleUpHoldDuration));
        m_Animation = pulse
            .Append(Owner.ScaleTo(m_DefaultScale, ScaleDownDuration).Ease(Ease.InOutSine))
            .Wait(ScaleDownHoldDuration)
            .Loops(-1).Link(Owner);
    }

    public void StopAnimation()
    {
        m_Animation?.Kill();
        Owner.Scale = m_DefaultScale;
    }

    protected override void OnCreated() => m_DefaultScale = Owner.Scale;

    protected override void OnEnabled() => Animation();

    protected override void OnDisabled() => StopAnimation();
}
