namespace Marrowick;

/// <summary>Button at home that leads to the season pass: the month's coin, in a ring that fills on the way to the next step.</summary>
public sealed class SeasonPassButton() : FeatureButton(new CoinIcon(), 98)
{
    static SeasonPassManager Pass => SeasonPassManager.Ins;

    static Look Coin => PassMonth.Of(Pass.Month).Token;

    public override int Level => Pass.Config.LevelUnlock + 1;
    public override bool ShowsLocked => true;

    protected override FeatureSign? Sign
    {
        get
        {
            if (Pass.AwaitingNewSeasonStartPresentation) return null;
            var (_, current, total) = Pass.GetProgress(Pass.CurrentResource);
            var sign = Pass.WaitingForRecycle ? FeatureSign.Finished : FeatureSign.Until(Pass.GetRemainingTime());
            return sign with { Waiting = Pass.GetRewardWaitingCount(), Picture = new RingedCoin(Coin, (float)current / total) };
        }
    }

    public override UICanvas? Screen => Pass.WaitingForRecycle ? null : UIManager.Ins.GetUI<SeasonPassUI>();

    protected override void Enter()
    {
        if (Pass.WaitingForRecycle) SeasonPassEndUI.ShowEnd();
        else base.Enter();
    }

    /// <summary>Shows what the last wins have earned as it hops into the button.</summary>
    public void Receive()
    {
        var amount = Pass.ResourceWaitingForAnimation;
        Pass.ResourceWaitingForAnimation = 0;
        Receive(Coin, amount);
    }
}
