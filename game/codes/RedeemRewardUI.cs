namespace Marrowick;

/// <summary>Popup with the rewards of a redeem code. It closes only when they are claimed.</summary>
public sealed class RedeemRewardUI : PopupUI
{
    readonly Label m_Level;
    readonly RewardWell m_Rewards;
    readonly TextButton m_Claim;

    public RedeemRewardUI() : base("Redeem_Reward", 880, 700, Hue.Gold)
    {
        Frame.CloseButton.SetActive(false);
        Frame.AddHero(new GiftBox(Hue.Plum, Hue.Gold), 340);
        m_Level = Sheet.Add(new Label(Letters.OnCream(), "", 740, 80)).At(70, 115);
        m_Rewards = Sheet.Add(new RewardWell(740, 250)).At(70, 210);
        m_Claim = Sheet.Add(new TextButton(Hue.Leaf, "Claim", 420, 150)).At(230, 500);
    }

    /// <summary>Slots that show the rewards, which fly from there to the purse.</summary>
    public IReadOnlyList<Node> Slots => m_Rewards.Slots;

    public override void BackKey() => m_Claim.Click();

    public void Configure(DataBaseRedeemCode parcel, Action onClaim)
    {
        UIManager.Ins.CloseUI<RedeemInputUI>(c_FadeTime); // otherwise the input would show again until the claim is answered
        AudioControler.Ins.PlayAudio(AudioControler.SkyStreakReward, .35f);
        m_Level.SetActive(parcel.IndexLevel > 0);
        m_Level.Say("Redeem_Level", parcel.IndexLevel + 1);
        m_Rewards.At(70, parcel.IndexLevel > 0 ? 210 : 170);
        m_Rewards.Show(parcel.Contents);
        m_Rewards.PopIn();
        m_Claim.SetListener(() =>
        {
            AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
            Close(c_FadeTime);
            onClaim();
        });
        GameManager.Ins.Block(this, seconds: 1);
    }
}
