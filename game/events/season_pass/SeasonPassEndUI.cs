namespace Marrowick;

/// <summary>A season is over: hands out all that still waited in it, and goes on to the next one.</summary>
public sealed class SeasonPassEndUI : EventPopup
{
    const int c_InARow = 7;

    /// <summary>Of the rewards, between ribbon and plate.</summary>
    const float c_Top = 694, c_Room = 238, c_Gap = 12;

    readonly RewardWell[] m_Rewards;

    public SeasonPassEndUI() : base(Month.Name, "Pass_Over", Hue.Gold, 1376, 560)
    {
        IsDestroyOnClose = true;
        View.Add(new Image(new PassHead(Month), World.Width, 700)).At(-82, 0);
        Hero.Add(new Image(new ChestIcon { Crest = Month.Token, Open = true }, 330, 330)).At(305, 150);
        var rows = Pass.GetAggregatedUnclaimedRewards().Chunk(c_InARow).ToList();
        var pitch = (c_Room + c_Gap) / rows.Count;
        m_Rewards = [.. rows.Select((row, i) => Sheet.Add(new RewardWell(840, pitch - c_Gap, row)).At(50, c_Top + i * pitch))];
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
        Rewards.Fly(Pass.OnContinueNextEvent(), [.. m_Rewards.SelectMany(row => row.Slots)]);
        Close(c_FadeTime);
    }
}
