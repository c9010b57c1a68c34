/*
 * Throws a Finding when one popup lies on another for longer than a fade and no exception allows
 * it. Watch takes the seconds since its last call and adds them to each pair of neighbouring
 * popups. The sums stay in m_Together between calls, so one instance should follow one game.
 */
namespace Marrowick.Soak;

/// <summary>Finds popups that lie on each other. Only those may that the player opened from there, or that may open anywhere.</summary>
sealed class Popups
{
    /// <summary>Seconds for which two popups may be open, as one may fade out while the next one comes.</summary>
    const float c_Fading = 1;

    /// <summary>
    /// The order counts: ContactUI may lie on SettingUI, but not the other way round.
    /// </summary>
    static readonly HashSet<(Type Lower, Type Upper)> s_Known =
    [
        (typeof(WinUI), typeof(RemoveAdsSingleUI)),
        (typeof(WinUI), typeof(RaceStreakStageUI)),
        (typeof(OutOfMoveUI), typeof(RaceStreakStageUI)),
        (typeof(WinUI), typeof(RaceStreakRewardUI)),
        (typeof(SettingUI), typeof(LanguageSettingUI)),
        (typeof(SettingUI), typeof(ContactUI)),
        (typeof(SettingUI), typeof(RedeemInputUI)),
        (typeof(SettingUI), typeof(TutorialAgainUI)),
        (typeof(SettingUI), typeof(TermsUI)),
        (typeof(SettingUI), typeof(PrivacyUI)),
        (typeof(SettingUI), typeof(ChangeBackCardUI)),
        (typeof(PauseUI), typeof(ChangeBackCardUI)),
        (typeof(PauseUI), typeof(TutorialAgainUI)),
        (typeof(CollectionAlbumPopupUI), typeof(CollectionCardDisplayUI)),
        (typeof(ArenaRaceUI), typeof(PlayerCardUI)),
        (typeof(WeekEndUI), typeof(PlayerCardUI)),
    ];

    /// <summary>
    /// Looked up for the upper popup only; what lies on one of these still needs its own
    /// permission.
    /// </summary>
    static readonly HashSet<Type> s_Anywhere =
    [
        typeof(LiveOutUI), typeof(LoadIAPUI), typeof(IAPFailUI), typeof(IAPClaim), typeof(SeasonPassPopupUI),
        typeof(SeasonPassPremiumPurchaseDoneUI), typeof(PrizeUI), typeof(SpotlightUI),
        typeof(CollectionInfoUI), typeof(CollectionOddsUI), typeof(CollectionPackOpenUI), typeof(CollectionAlbumCompletedUI),
        typeof(CollectionWildCardOpenUI), typeof(CollectionWildCardConvertStarUI),
    ];

    readonly Dictionary<(Type, Type), float> m_Together = [];

    public void Watch(float seconds)
    {
        var open = UIManager.Ins.Children.SelectMany(parent => parent.Children).OfType<UICanvas>().Where(IsPopup).ToList();
        // A pair starts again from zero once either popup is gone, so short overlaps don't add up.
        foreach (var pair in m_Together.Keys.ToList())
            if (!open.Exists(screen => screen.GetType() == pair.Item1) || !open.Exists(screen => screen.GetType() == pair.Item2)) m_Together.Remove(pair);
        // Compares neighbours only: A, B, C gives A-B and B-C. Fewer than two popups give no pair.
        for (var i = 1; i < open.Count; i++)
        {
            var pair = (open[i - 1].GetType(), open[i].GetType());
            var time = m_Together[pair] = m_Together.GetValueOrDefault(pair) + seconds;
            // With steps of 0.5 s, the second call reaches 1.0 and passes; the third reaches 1.5
            // and throws.
            if (time > c_Fading && !s_Anywhere.Contains(pair.Item2) && !s_Known.Contains(pair))
                throw new Finding($"{pair.Item2.Name} lies on {pair.Item1.Name}");
        }
    }

    /// <summary>
    /// These two are left out because popups normally lie on them.
    /// </summary>
    static bool IsPopup(UICanvas screen) => screen.Active && screen is not (GameplayUI or MarketPage);
}
