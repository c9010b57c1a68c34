namespace Marrowick;

/// <summary>Tells that a season is over. Then come the prizes that still wait in it, and the player is in the new one.</summary>
public sealed class SeasonPassEndUI : EventPopup
{
    public SeasonPassEndUI() : base(Month.Name, "Pass_Over", Hue.Gold, 1210, 640)
    {
        View.Add(new Image(PassStage.AtSunset(Month), World.Width, 1920)).At(-82, -830);
        Hero.Add(new Image(new ChestIcon { Crest = Month.Token }, 330, 330)).At(305, 230);
        StartButton.Label.Say("Continue");
        StartButton.SetListener(GoOn);
        Frame.CloseButton.SetListener(GoOn); // closing the popup counts as having seen the end, so that the next wins count
    }

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    static PassMonth Month => PassMonth.Of(Pass.Month);

    protected override string Jingle => AudioControler.SeasonPassEndUIOpen;

    /// <summary>Ends the player's season. If no prizes wait in it, the next season presents itself at once.</summary>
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

    void GoOn()
    {
        var month = Month;
        AudioControler.Ins.PlayAudio(AudioControler.SeasonPassEndUIContinue, .6f);
        Close(c_FadeTime);
        if (Pass.OnContinueNextEvent() is not { Count: > 0 } given) return; // the prizes were taken on another device meanwhile
        PrizeUI.Show(given, "Pass_Reward", PassStage.AtSunset(month), new ChestIcon { Crest = month.Token },
            voice: AudioControler.SeasonPassChestRewardClaim).Of("Pass_Next");
    }
}
