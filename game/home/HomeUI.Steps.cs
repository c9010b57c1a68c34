using System.Collections;

namespace Marrowick;

public partial class HomeUI
{
    /// <summary>Seconds that home can be seen before anything plays there.</summary>
    const float c_FirstLook = .1f;

    /// <summary>Seconds between the starts of two steps that play on home itself, without a screen.</summary>
    const float c_Apart = .1f;

    /// <summary>Most seconds that the next screen waits for what flies or plays.</summary>
    const float c_LongestFlight = 3;

    Routine? m_Steps;

    /// <summary>Steps that may still come, in this order. What is left when the player leaves home comes when they are back.</summary>
    List<HomeStep> m_Ahead = [];

    /// <summary>True if the player has tapped PLAY. The level then follows the steps that are due.</summary>
    bool m_GoesOn;

    /// <summary>Number of screens that had opened when the player tapped PLAY.</summary>
    int m_OpeningsAtPlay;

    /// <summary>
    /// How often in a row offers were left out because something else had just come: at most once after a screen or a rewarded ad, and
    /// twice after other ads. Otherwise a short sale could pass unseen.
    /// </summary>
    int m_GaveWay;

    /// <summary>Time of the last ad before the player came home. Null at first, because the ads' clock starts with the game.</summary>
    float? m_LastAd;

    /// <summary>True if the open screen has come by itself, or more screens are to come.</summary>
    public bool IsShowing => m_Steps is { Running: true };

    /// <summary>True if nothing lies over home, so that the next popup may come.</summary>
    bool IsFree => MarketManager.Ins.IsFree(this);

    /// <summary>Names of the only steps that may open a screen at home, or null for all. Set by tests and the gallery.</summary>
    public static string[]? Only
    {
        get => World.Current.Get<Choice>().Names;
        set
        {
            var known = HomeSteps.All.Select(static step => step.Name).ToHashSet();
            if (value?.FirstOrDefault(name => !known.Contains(name)) is { } unknown) throw new ArgumentException($"home has no step \"{unknown}\"");
            World.Current.Get<Choice>().Names = value;
        }
    }

    /// <summary>Shows the steps that are due when the game starts.</summary>
    public void StartGameFlowHomeUISequence() => ShowChosen(HomeSteps.AtStart);

    /// <summary>Shows the steps that are due after a win.</summary>
    public void RewardAnimationSequence() => ShowChosen(HomeSteps.AfterWin);

    /// <summary>Shows offers to players who left a level without winning it.</summary>
    public void TryActiveIAPBundle() => ShowChosen(HomeSteps.AfterLeaving);

    void ShowChosen(HomeStep[] steps) => Show(steps.Where(static step => step.PlaysHere || Only == null || Only.Contains(step.Name)));

    /// <summary>
    /// Shows all steps that are due, in this order: what plays on home itself side by side, screens one after the other. Not in the editor.
    /// </summary>
    public void Show(IEnumerable<HomeStep> steps)
    {
        if (!Active || World.Current.Get<StartOptions>().Editor) return;
        m_Ahead = [.. steps.Union(m_Ahead)];
        if (!IsShowing) m_Steps = Run(ShowAll());
    }

    /// <summary>Shows this step as soon as the player is at home: they may be in the shop, or in a level.</summary>
    public void ShowOnceBack(HomeStep step)
    {
        m_Ahead = [.. m_Ahead.Union([step])];
        Show([]);
    }

    /// <summary>Leads into the next level, after the steps that are due. Offers come another time, as they are no answer to PLAY.</summary>
    public void GoOn()
    {
        LeaveOutOffers();
        m_OpeningsAtPlay = UIManager.Ins.Openings;
        m_GoesOn = IsShowing && m_Ahead.Exists(static step => !step.PlaysHere && IsDue(step));
        if (!m_GoesOn) Play();
    }

    IEnumerator ShowAll()
    {
        m_GoesOn = false;
        yield return new Wait.Until(() => IsFree);
        yield return c_FirstLook;
        var ads = AdsManager.Ins;
        if (ads.LastAd > m_LastAd) LetOffersGiveWay(atMost: ads.lastInterTime > m_LastAd ? 2 : 1);
        m_LastAd = ads.LastAd;
        var before = UIManager.Ins.Openings;
        while (true)
        {
            yield return new Wait.Until(() => IsFree); // nothing plays behind another screen
            m_Ahead.RemoveAll(step => IsLate(step, UIManager.Ins.Openings - before));
            var step = m_Ahead.Find(IsDue);
            if (step == null) EventManager.Trigger(new OnHomeStep(null));
            if (!HasRoom(step))
            {
                yield return new Wait.Until(() => IsHurried(step) || HasRoom(step) || !IsFree, c_LongestFlight);
                if (!IsFree || m_Ahead.Find(IsDue) != step) continue;
            }
            if (step == null) break;
            if (step.Pause > 0)
            {
                yield return new Wait.Until(() => m_GoesOn, step.Pause);
                yield return new Wait.Until(() => IsFree);
            }
            m_Ahead.Remove(step); // each step comes once at most, so that none can hold the player up for ever
            Begin(step);
            if (step.PlaysHere) yield return new Wait.Until(() => m_GoesOn, c_Apart);
            else yield return UntilLeft(step);
        }
        m_Ahead.Clear();
        HomeTab.Ins.TryPlayFakeLeaderboardRankUpgradeAnimation();
        if (m_GoesOn) Play();
    }

    /// <summary>True if the next step may begin: a screen when all that was won has landed, an offer when home is at rest.</summary>
    bool HasRoom(HomeStep? next) => next switch
    {
        { PlaysHere: true } => true,
        { IsOffer: true } => !HighCanvas.Ins.IsLookedAt && !StreakBar.IsPlaying,
        _ => HighCanvas.Ins.IsSettled && !StreakBar.IsGaining,
    };

    /// <summary>True if PLAY cuts the waiting short. What flew at the tap may go on; what a later screen brings must land first.</summary>
    bool IsHurried(HomeStep? next) => m_GoesOn && (next == null || m_OpeningsAtPlay == UIManager.Ins.Openings);

    /// <summary>Waits until the screen of the step has gone. Offers that would follow it are left out, unless they waited before.</summary>
    IEnumerator UntilLeft(HomeStep step)
    {
        var opened = !UIManager.Ins.IsAlone(this);
        if (opened) GameManager.Ins.Block(this, c_Fresh);
        if (step.IsOffer)
        {
            m_GaveWay = 0;
            LeaveOutOffers();
        }
        else if (opened) LetOffersGiveWay(atMost: 1);
        yield return null;
        yield return new Wait.Until(() => IsFree);
        Configure();
    }

    /// <summary>Leaves out the offers of this time, unless one gave way this often in a row already.</summary>
    void LetOffersGiveWay(int atMost)
    {
        if (m_GaveWay >= atMost) return;
        m_GaveWay = m_Ahead.Exists(static step => step.IsOffer && IsDue(step)) ? m_GaveWay + 1 : 0;
        LeaveOutOffers();
    }

    void LeaveOutOffers() => m_Ahead.RemoveAll(static step => step.IsOffer);

    static void Begin(HomeStep step)
    {
        Log.Info($"[Home] {step.Name}");
        EventManager.Trigger(new OnHomeStep(step));
        World.Current.Guard(step.Show);
    }

    /// <summary>True if too many screens come before the step, or follow its own.</summary>
    static bool IsLate(HomeStep step, int before)
    {
        var isLate = true;
        World.Current.Guard(() => isLate = step.MostBefore < before + step.Followed());
        return isLate;
    }

    static bool IsDue(HomeStep step)
    {
        var isDue = false;
        World.Current.Guard(() => isDue = step.IsDue());
        return isDue;
    }

    sealed class Choice
    {
        public string[]? Names;
    }
}
