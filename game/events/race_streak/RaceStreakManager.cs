using System.Collections;

namespace Marrowick;

/// <summary>The climb of seven steps.</summary>
public class RaceStreakManager : Singleton<RaceStreakManager>
{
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
}
