namespace Marrowick;

/// <summary>
/// Keeps what the next ads are for, by the names that their reports use. Whoever asks for an ad sends these labels first.
/// </summary>
public sealed class AdLabels
{
    SendInterData m_Inter = new("", "");
    SendRewardData m_Reward = new();

    /// <summary>Labels of the rewarded ad on screen. Another one may be asked for meanwhile.</summary>
    SendRewardData m_Shown = new();

    public string Placement(AdKind kind) => kind == AdKind.Rewarded ? m_Shown.rewardPlacement : m_Inter.interPlacement;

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

    public void ReportRewardedAd()
    {
        m_Shown = m_Reward;
        AppsflyerEvent.LogEventAf("af_rewarded_displayed");
    }

    public void ReportReward() => AnalyticManager.LogEvent("ads_reward_complete", ("level", m_Shown.levelReward), ("button_name", m_Shown.button_name),
        ("reward_name", m_Shown.reward_name), ("reward_type", m_Shown.reward_type), ("value", m_Shown.value), ("placement", m_Shown.rewardPlacement));
}
