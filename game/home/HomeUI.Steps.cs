using System.Collections;

namespace Marrowick;

public partial class HomeUI
{
    /// <summary>What plays on home itself keeps the player there if something else follows; otherwise they may go on at once.</summary>
    const float c_Watching = 1;

    const float c_LongestFlight = 3;

    /// <summary>Screens that open by themselves, one after the other. What has a button waits there for the player, or comes the next time.</summary>
    const int c_MostScreens = 2;

    Routine? m_Steps;

    /// <summary>The player was offered something a moment ago, here or at the end of a level: none follows the next time.</summary>
    public bool HadOffer { get; set; }

    /// <summary>Nothing lies over home: the next popup may come.</summary>
    bool IsFree => UIManager.Ins.IsAlone(this) && !GameManager.Ins.IsBlocked && !HighCanvas.Ins.IsCovered;

    /// <summary>What is due when the game starts, one after the other.</summary>
    public void StartGameFlowHomeUISequence() => Show(HomeSteps.AtStart);

    /// <summary>What a win leaves to show at home.</summary>
    public void RewardAnimationSequence() => Show(HomeSteps.AfterWin);

    /// <summary>Offers for whoever left a level without winning it.</summary>
    public void TryActiveIAPBundle() => Show(HomeSteps.AfterLeaving);

    /// <summary>The first step that is due opens its screen; when that has gone, all others are asked anew. Whoever makes levels is left alone.</summary>
    public void Show(IEnumerable<HomeStep> steps)
    {
        if (Active && !World.Current.Get<StartOptions>().Editor) m_Steps = Run(Show(steps.ToList(), m_Steps));
    }

    /// <summary>Each step comes once at most, so that none can hold the player up for ever.</summary>
    IEnumerator Show(List<HomeStep> steps, Routine? before)
    {
        yield return before;
        yield return UntilFree();
        var screens = 0;
        if (HadOffer && steps.RemoveAll(static step => step.IsOffer) > 0) HadOffer = false;
        while (steps.Find(IsDue) is { } step)
        {
            Log.Info($"[Home] {step.Name}");
            steps.Remove(step);
            if (step.IsOffer)
            {
                HadOffer = true;
                steps.RemoveAll(static other => other.IsOffer);
            }
            World.Current.Guard(step.Show);
            yield return null;
            if (UIManager.Ins.IsAlone(this) && steps.Exists(IsDue)) GameManager.Ins.Block(this, c_Watching);
            var opened = false;
            yield return UntilFree(() => opened |= !UIManager.Ins.IsAlone(this));
            if (opened && ++screens == c_MostScreens) steps.RemoveAll(static other => !other.MustShow);
            Configure();
        }
        HomeTab.Ins.TryPlayFakeLeaderboardRankUpgradeAnimation();
        Log.Info("[Home] free");
    }

    /// <summary>Whatever was won last has reached the purse, too, and its amount has faded.</summary>
    /// <param name="look">Runs meanwhile: a screen may open late, after something that plays on home.</param>
    IEnumerator UntilFree(Action? look = null)
    {
        var bar = HighCanvas.Ins;
        yield return new Wait.Until(() => bar is { PopupIconHudPushCount: 0, Flights.Children.Count: 0 }, c_LongestFlight);
        yield return new Wait.Until(() =>
        {
            look?.Invoke();
            return IsFree;
        });
    }

    static bool IsDue(HomeStep step)
    {
        var isDue = false;
        World.Current.Guard(() => isDue = step.IsDue());
        return isDue;
    }
}
