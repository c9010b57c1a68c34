namespace Marrowick;

/// <summary>Why a dock lays its cards out again.</summary>
public enum DockSetupMode
{
    Normal = 0,

    /// <summary>Cards were taken from the top of the dock.</summary>
    LastOnly = 1,

    /// <summary>A run that was picked up comes back.</summary>
    BackFromSelect = 2,
}
