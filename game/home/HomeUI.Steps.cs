using System.Collections;

namespace Marrowick;

public partial class HomeUI
{
    /// <summary>Home comes into sight before anything plays there.</summary>
    const float c_FirstLook = .1f;

    /// <summary>Between two things that play on home itself.</summary>
    const float c_Apart = .2f;

    const float c_LongestFlight = 3;

    /// <summary>A tap that was meant for home doesn't fall onto the screen that has just opened there.</summary>
    const float c_Unfolding = .4f;

    Routine? m_Steps;

    /// <summary>What may still come, most important first.</summary>
    List<HomeStep> m_Ahead = [];

    /// <summary>The player has tapped PLAY and doesn't wait for what still flies.</summary>
    bool m_GoesOn;

    /// <summary>The player was offered something a moment ago, here or at the end of a level: none follows the next time.</summary>
    public bool HadOffer { get; set; }

    /// <summary>Nothing lies over home: the next popup may come.</summary>
    bool IsFree => UIManager.Ins.IsAlone(this) && !GameManager.Ins.IsBlocked && !HighCanvas.Ins.IsCovered;

    /// <summary>All that was won has arrived and faded.</summary>
    static bool IsQuiet => HighCanvas.Ins is { PopupIconHudPushCount: 0, Flights.Children.Count: 0 };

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
    /// What plays on home itself begins at once. Then the first step that is due opens its screen: one is enough, the others wait at their
    /// buttons or come the next time. Whoever makes levels is left alone.
    /// </summary>
    public void Show(IEnumerable<HomeStep> steps)
    {
        if (Active && !World.Current.Get<StartOptions>().Editor) m_Steps = Run(Show(steps.ToList(), m_Steps));
    }

    /// <summary>Into the next level, or to the screen that comes before it. An offer is no answer to PLAY: it comes another time.</summary>
    void GoOn()
    {
        m_GoesOn = m_Steps is { Running: true }
            && m_Ahead.Exists(static step => step is { PlaysHere: false, IsOffer: false } && IsDue(step));
        if (m_GoesOn) return;
        if (WinActionCoin != null) ShowWonCoins();
        Play();
    }

    /// <summary>Each step comes once at most, so that none can hold the player up for ever.</summary>
    IEnumerator Show(List<HomeStep> steps, Routine? before)
    {
        if (before is { Running: true }) yield return before;
        (m_Ahead, m_GoesOn) = (steps, false);
        yield return new Wait.Until(() => IsFree);
        yield return c_FirstLook;
        if (HadOffer && steps.RemoveAll(static step => step.IsOffer) > 0) HadOffer = false;
        foreach (var step in steps.FindAll(static step => step.PlaysHere && IsDue(step)))
        {
            yield return new Wait.Until(() => IsFree); // or nobody would see it
            Begin(step);
            yield return new Wait.Until(() => m_GoesOn, c_Apart);
        }
        steps.RemoveAll(static step => step.PlaysHere);
        yield return UntilQuiet();
        while (steps.Find(IsDue) is { } step)
        {
            steps.Remove(step);
            if (step.IsOffer)
            {
                HadOffer = true;
                steps.RemoveAll(static other => other.IsOffer);
            }
            LeaveBelow();
            Begin(step);
            var opened = !UIManager.Ins.IsAlone(this);
            if (opened) GameManager.Ins.Block(this, c_Unfolding);
            yield return null;
            yield return new Wait.Until(() =>
            {
                opened |= !UIManager.Ins.IsAlone(this); // late, after something that it plays
                return IsFree;
            });
            if (opened)
            {
                steps.RemoveAll(static other => !other.MustShow);
                m_GoesOn = false;
            }
            Configure();
            yield return UntilQuiet();
        }
        HomeTab.Ins.TryPlayFakeLeaderboardRankUpgradeAnimation();
        Log.Info("[Home] free");
        if (m_GoesOn) Play(); // what was due had no screen to open
    }

    /// <summary>What still flies, because the player goes on, doesn't cross the screen that opens.</summary>
    static void LeaveBelow()
    {
        foreach (var flight in HighCanvas.Ins.Flights.Children.ToList()) flight.SetParent(UIManager.Ins.canvasParentTF);
    }

    static void Begin(HomeStep step)
    {
        Log.Info($"[Home] {step.Name}");
        World.Current.Guard(step.Show);
    }

    /// <summary>What was won has arrived and faded, or the player wants to go on, and nothing that they have opened lies over home.</summary>
    IEnumerator UntilQuiet()
    {
        yield return new Wait.Until(() => m_GoesOn || IsQuiet, c_LongestFlight);
        yield return new Wait.Until(() => IsFree);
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
