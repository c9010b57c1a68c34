namespace Marrowick;

/// <summary>Milestones of the journey, with their backgrounds.</summary>
public class JourneyManager : Singleton<JourneyManager>
{
    public void Initialized() { }

    /// <summary>The place that the player has chosen for home.</summary>
    public Scenery CurrentGameBackground { get; private set; } = new MarketPlace();

    /// <summary>A milestone waits to be claimed for the level of this number.</summary>
    public bool IsThisLevelHasJorneyClaim(int level) => false;
}
