namespace Marrowick;

/// <summary>Button at home that leads to coin mania, or to the coins that still wait after its end.</summary>
public class CoinManiaButton() : FeatureButton(new MineCart(), 92)
{
    static CoinManiaManager Mania => CoinManiaManager.Ins;

    public override int Level => Mania.Config.LevelUnlock + 1;

    protected override void BringUpToDate() => Mania.RefreshEventIfExpired();

    protected override FeatureSign? Sign
    {
        get
        {
            var sign = Mania.WaitingForRecycle ? FeatureSign.Finished
                : Mania.IsEventActive() ? FeatureSign.Until(Mania.GetRemainingTime()) : null;
            return sign == null ? null : sign with { Waiting = Mania.GetClaimableCount() };
        }
    }

    public override UICanvas Screen => UIManager.Ins.GetUI<CoinManiaUI>();

    protected override void Enter()
    {
        if (Mania.WaitingForRecycle) CoinManiaUI.ClaimRest();
        else base.Enter();
    }
}
