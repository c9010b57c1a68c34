using System.Collections;

namespace Marrowick;

public partial class HomeUI
{
    /// <summary>Home comes into sight before anything plays there.</summary>
    const float c_FirstLook = .1f;

    /// <summary>Between two things that play on home itself.</summary>
    const float c_Apart = .1f;

    /// <summary>Nothing that flies or plays holds the next screen up for longer.</summary>
    const float c_LongestFlight = 3;

    Routine? m_Steps;

    /// <summary>What may still come, in this order. Whoever leaves home before finds it when they are back.</summary>
    List<HomeStep> m_Ahead = [];

    /// <summary>The player has tapped PLAY: the level follows what is due.</summary>
    bool m_GoesOn;

    /// <summary>So many screens had opened by then.</summary>
    int m_OpeningsAtPlay;

    /// <summary>
    /// Times in a row that an offer stayed away because something else had just come. It does so once for a screen or a film, twice for ads that
    /// nobody asked for, and then comes all the same: a sale of some days could pass unseen.
    /// </summary>
    int m_GaveWay;

    /// <summary>When the last one came before the player was here. Null until then: the ads' clock starts with the game.</summary>
    float? m_LastAd;

    /// <summary>What is open has come by itself, or more still does.</summary>
    public bool IsShowing => m_Steps is { Running: true };

    /// <summary>Nothing lies over home: the next popup may come.</summary>
    bool IsFree => MarketManager.Ins.IsFree(this);

    /// <summary>Names of the steps that may open a screen; null stands for all. Tests and pictures name those that they are about.</summary>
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

    /// <summary>What is due when the game starts.</summary>
    public void StartGameFlowHomeUISequence() => ShowChosen(HomeSteps.AtStart);

    /// <summary>What a win leaves to show at home.</summary>
    public void RewardAnimationSequence() => ShowChosen(HomeSteps.AfterWin);

    /// <summary>Offers for whoever left a level without winning it.</summary>
    public void TryActiveIAPBundle() => ShowChosen(HomeSteps.AfterLeaving);

    void ShowChosen(HomeStep[] steps) => Show(steps.Where(static step => step.PlaysHere || Only == null || Only.Contains(step.Name)));

    /// <summary>
    /// All that is due comes in this order: what plays on home itself side by side, the screens one after the other. Whoever makes levels is left alone.
    /// </summary>
    public void Show(IEnumerable<HomeStep> steps)
    {
        if (!Active || World.Current.Get<StartOptions>().Editor) return;
        m_Ahead = [.. steps.Union(m_Ahead)];
        if (!IsShowing) m_Steps = Run(ShowAll());
    }

    /// <summary>As soon as the player is here: they may be in the shop, or in a level.</summary>
    public void ShowOnceBack(HomeStep step)
    {
        m_Ahead = [.. m_Ahead.Union([step])];
        Show([]);
    }

    /// <summary>Into the next level, after whatever comes before it. An offer is no answer to PLAY: it comes another time.</summary>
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
            yield return new Wait.Until(() => IsFree); // or nobody would see it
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
            m_Ahead.Remove(step); // once at most, so that none can hold the player up for ever
            Begin(step);
            if (step.PlaysHere) yield return new Wait.Until(() => m_GoesOn, c_Apart);
            else yield return UntilLeft(step);
        }
        m_Ahead.Clear();
        HomeTab.Ins.TryPlayFakeLeaderboardRankUpgradeAnimation();
        if (m_GoesOn) Play();
    }

    /// <summary>What comes next waits until all that was won has landed and is counted, an offer until home is at rest.</summary>
    bool HasRoom(HomeStep? next) => next switch
    {
        { PlaysHere: true } => true,
        { IsOffer: true } => !HighCanvas.Ins.IsLookedAt && !StreakBar.IsPlaying,
        _ => HighCanvas.Ins.IsSettled && !StreakBar.IsGaining,
    };

    /// <summary>PLAY ends that wait for what flew when it was tapped. What a later screen brings lands, or it would lie over the next one.</summary>
    bool IsHurried(HomeStep? next) => m_GoesOn && (next == null || m_OpeningsAtPlay == UIManager.Ins.Openings);

    /// <summary>One offer comes each time, and after another screen or an ad none if it can give way.</summary>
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

    /// <summary>They come another time, unless one gave way so often in a row already.</summary>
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

    /// <summary>Too many screens come before it, or out of its own.</summary>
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
