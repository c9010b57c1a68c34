namespace Marrowick;

/// <summary>The wheel on the grass beside the play button. It turns a round now and then, and says when a spin is free.</summary>
public class SpinButton : FeatureButton
{
    const float c_Size = 184;

    readonly LuckyWheel m_Wheel;

    public SpinButton() : base(new WheelStand(), c_Size, c_Size, 152)
    {
        m_Wheel = Picture.Add(new LuckyWheel(c_Size));
        m_Wheel.ToBack();
    }

    public override int Level => GameSetting.Ins.LevelUnlockSpinning;

    protected override FeatureSign? Sign => !LuckySpin.Ins.IsWhole ? null
        : LuckySpin.SpinsLeftToday > 0 ? new FeatureSign(Texts.Get("Spin"), Hue.Leaf) : FeatureSign.Until(LuckySpin.TimeUntilDailyReset);

    public override UICanvas Screen => UIManager.Ins.GetUI<SpinUI>();

    protected override void OnEnabled() =>
        new Sequence().Wait(2.5f).Append(m_Wheel.Face.TurnBy(-360, 4).Ease(Ease.InOutSine)).Loops(-1).LinkActive(this);
}
