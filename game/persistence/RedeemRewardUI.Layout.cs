/*
 * Builds the fixed parts of the popup once, while ShowReward fills in what differs from parcel to
 * parcel.
 */
namespace Marrowick;

public partial class RedeemRewardUI
{
    readonly PopupFrame m_Frame;
    readonly Label m_Level;
    readonly TextButton m_ClaimButton;
    RewardWell? m_Rewards;

    public RedeemRewardUI()
    {
        m_Frame = Add(new PopupFrame("Redeem_Reward", 880, 700, Hue.Gold));
        m_Frame.CloseButton.SetActive(false);
        m_Level = m_Frame.Sheet.Add(new Label(Letters.OnCream(), "", 740, 80)).At(70, 115);
        m_ClaimButton = m_Frame.Sheet.Add(new TextButton(Hue.Leaf, "Claim", 420, 150)).At(230, 500);
    }

    /// <summary>
    /// An index of 0 or less means no level line, and the rewards move up to 170. Index 4 is shown
    /// as 5.
    /// </summary>
    void ShowReward(DataBaseRedeemCode reward)
    {
        var hasLevel = reward.IndexLevel > 0;
        m_Level.SetActive(hasLevel);
        if (hasLevel) m_Level.Say("Redeem_Level", reward.IndexLevel + 1);
        // Removes the well of an earlier parcel, which would otherwise stay beneath the new one.
        m_Rewards?.Destroy();
        m_Rewards = m_Frame.Sheet.Add(new RewardWell(740, 250, reward.Rewards)).At(70, hasLevel ? 210 : 170);
    }
}
