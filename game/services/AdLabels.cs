/*
 * Keeps the labels last announced through EventManager, for the reports to read when an ad is
 * shown or its reward earned. Listen has to run before the first announcement, since earlier ones
 * are missed.
 */
namespace Marrowick;

/// <summary>What the next ads are for, as their reports name it: whoever asks for an ad says so first.</summary>
public sealed class AdLabels
{
    /// <summary>
    /// Both are filled from the start, so Placement and the reports can read them before any
    /// announcement.
    /// </summary>
    SendInterData m_Inter = new("", "");
    SendRewardData m_Reward = new();

    /// <summary>
    /// Any kind other than Rewarded gets the interstitial's placement.
    /// </summary>
    public string Placement(AdKind kind) => kind == AdKind.Rewarded ? m_Reward.rewardPlacement : m_Inter.interPlacement;

    public void Listen()
    {
        EventManager.AddListener<SendInterData>(data => m_Inter = data);
        EventManager.AddListener<SendRewardData>(data => m_Reward = data);
    }

    public void ReportInter()
    {
        AnalyticManager.LogEvent("ad_inter_show", ("placement", m_Inter.interPlacement), ("level", m_Inter.levelInter));
        AppsflyerEvent.LogEventAf("af_inters_displayed");
    }

    public void ReportReward() => AnalyticManager.LogEvent("ads_reward_complete", ("level", m_Reward.levelReward), ("button_name", m_Reward.button_name),
        ("reward_name", m_Reward.reward_name), ("reward_type", m_Reward.reward_type), ("value", m_Reward.value), ("placement", m_Reward.rewardPlacement));
}
