namespace Marrowick;

/// <summary>The bars over and under the board.</summary>
public sealed class GameplayUI : UICanvas
{
    /// <summary>Where the ladybug waits.</summary>
    public Rect EndFly { get; } = new();
}
