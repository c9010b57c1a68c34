namespace Marrowick;

/// <summary>The way to the gift of the day. Without a known date it stays away.</summary>
public class DailyLoginButton() : FeatureButton(new DailyIcon(), 106)
{
    static DailyLoginManger Login => DailyLoginManger.Ins;

    public override int Level => GameSetting.Ins.LevleUnlockDailyGift;

    protected override FeatureSign? Sign
    {
        get
        {
            Login.RefreshIfNewDay();
            return Login.CanClaim ? new FeatureSign(Texts.Get("Claim"), Hue.Leaf) { Notice = "!" }
                : Login.LoadTimeSuccess ? FeatureSign.Until(Login.UntilTomorrow) : null;
        }
    }

    public override UICanvas Screen => UIManager.Ins.GetUI<DailyLoginUI>();
}
