namespace Marrowick;

/// <summary>Button at home that leads to the gift of the day. Hidden once that is taken.</summary>
public class DailyLoginButton() : FeatureButton(new DailyIcon(), 94)
{
    static DailyLoginManger Login => DailyLoginManger.Ins;

    public override int Level => GameSetting.Ins.LevleUnlockDailyGift;

    protected override void BringUpToDate() => Login.RefreshIfNewDay();

    protected override FeatureSign? Sign => Login.CanClaim ? new FeatureSign(Texts.Get("Claim"), Hue.Leaf) { Notice = "!" } : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<DailyLoginUI>();
}
