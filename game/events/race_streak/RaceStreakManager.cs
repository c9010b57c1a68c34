using System.Collections;

namespace Marrowick;

/// <summary>The climb of seven steps.</summary>
public class RaceStreakManager : Singleton<RaceStreakManager>
{
    /// <summary>So many levels have to be won before it opens.</summary>
    public int FeatureUnlockLevel => 38;

    public void Initialized() { }

    /// <summary>A loss would cost a step of the climb.</summary>
    public bool CanShowLoseSectionOnPopup() => false;

    /// <summary>Counts the win and shows the step up, if there is one.</summary>
    public IEnumerator PlayWinPresentation()
    {
        yield break;
    }

    /// <summary>Books the loss and shows the fall; the action runs however that ends.</summary>
    public void PlayLosePresentation(Action onComplete) => onComplete();

    /// <summary>Until the player may climb again after a loss; zero when nothing stands in the way.</summary>
    public TimeSpan GetRematchCooldownRemainingTime() => TimeSpan.Zero;

    /// <summary>When half of the running round is over, by the device's clock.</summary>
    public bool TryGetRoundHalfTimeNotificationTarget(out DateTime fireAt)
    {
        fireAt = default;
        return false;
    }
}
