namespace Marrowick;

/// <summary>The way to the season pass: the month's coin, in a ring that closes with each step.</summary>
public sealed class SeasonPassButton() : FeatureButton(new CoinIcon(), 112)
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

    /// <summary>What the last win earned comes from the play button.</summary>
    public void Receive()
    {
        var amount = Pass.ResourceWaitingForAnimation;
        Pass.ResourceWaitingForAnimation = 0;
        var from = UIManager.Ins.GetUI<HomeUI>().PlayButton;
        GameManager.Ins.Block(this, 1.2f);
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectOpen, .65f);
        FadingRewardIconManager.Ins.Work(from, Coin, amount);
        HighCanvas.Ins.Flights.Add(new PrizeFlight(Coin, from.WorldPosition, () => Picture.WorldPosition, amount, (_, _) => Land()));
    }

    void Land()
    {
        Picture.KillTweens();
        Picture.Zoom = 1;
        Picture.PunchScale(.14f, .22f, 3, .55f);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Light);
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectTouch, .55f);
    }
}
