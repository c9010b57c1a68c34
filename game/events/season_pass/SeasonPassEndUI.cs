namespace Marrowick;

/// <summary>A season is over: hands out all that still waited in it, and goes on to the next one.</summary>
public sealed class SeasonPassEndUI : EventPopup
{
    readonly RewardWell m_Rewards;

    public SeasonPassEndUI() : base(Month.Name, "Pass_Over", Hue.Gold, 1376, 560)
    {
        IsDestroyOnClose = true;
        View.Add(new Image(new PassHead(Month), World.Width, 700)).At(-82, 0);
        Hero.Add(new Image(new ChestIcon { Crest = Month.Token, Open = true }, 330, 330)).At(305, 150);
        m_Rewards = Sheet.Add(new RewardWell(840, 238, Pass.GetAggregatedUnclaimedRewards())).At(50, 694);
        StartButton.Label.Say("Claim");
        StartButton.SetListener(Claim);
    }

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    static PassMonth Month => PassMonth.Of(Pass.Month);

    protected override string Jingle => AudioControler.SeasonPassEndUIOpen;

    /// <summary>Where nothing waits, the next season presents itself at once.</summary>
    public static void ShowEnd()
    {
        if (Pass.GetAggregatedUnclaimedRewards().Count > 0)
        {
            UIManager.Ins.OpenUI<SeasonPassEndUI>();
            return;
        }
        Pass.OnContinueNextEvent();
        UIManager.Ins.OpenUI<SeasonPassStartUI>();
    }

    void Claim()
    {
        if (!Pass.WaitingForRecycle) return;
        AudioControler.Ins.PlayAudio(AudioControler.SeasonPassEndUIContinue, .6f);
        Rewards.Fly(Pass.OnContinueNextEvent(), m_Rewards.Slots);
        Close(c_FadeTime);
    }
}
