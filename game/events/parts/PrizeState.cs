namespace Marrowick;

/// <summary>How far the player is with one prize of a ladder.</summary>
public enum PrizeState
{
    /// <summary>Still ahead.</summary>
    Locked,

    /// <summary>The one that is played for now.</summary>
    Current,

    /// <summary>Won, and waits to be taken.</summary>
    Ready,

    Claimed,
}
