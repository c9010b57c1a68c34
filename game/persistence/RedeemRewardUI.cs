/*
 * Presents a parcel and runs the caller's action once the player claims it. Configure keeps the
 * action, fills the layout, lets the slots pop in and enables the button; a click then disables
 * the button, starts closing and runs the action.
 */
namespace Marrowick;

/// <summary>Shows the parcel behind a code. Only taking it closes the popup.</summary>
public partial class RedeemRewardUI : UICanvas
{
    const float c_FirstSlotDelay = .3f;
    const float c_SlotStagger = .1f;

    Action? m_OnClaim;

    protected override void OnCreated() => m_ClaimButton.AddListener(OnClaimClick);

    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(AudioControler.SkyStreakReward, .35f);
    }

    public void Configure(DataBaseRedeemCode reward, Action onClaim)
    {
        m_OnClaim = onClaim;
        // Creates the well whose slots PopIn goes through, so it has to come first.
        ShowReward(reward);
        PopIn();
        m_ClaimButton.SetInteractable(true, true);
        GameManager.Ins.Block(this, seconds: 1);
    }

    void PopIn()
    {
        // The slots follow one another at .3, .4, .5 seconds and so on.
        var delay = c_FirstSlotDelay;
        foreach (var slot in m_Rewards!.Slots)
        {
            slot.PopIn(.35f).Delay(delay).Real().OnStart(() => Effects.Burst.PlayOn(slot));
            delay += c_SlotStagger;
        }
    }

    void OnClaimClick()
    {
        if (m_OnClaim == null) return;
        m_ClaimButton.SetInteractable(false, true);
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Close(.25f);
        ActionManager.Run(ref m_OnClaim);
    }
}
