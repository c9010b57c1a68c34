namespace Marrowick;

/// <summary>Why a dock lays its cards out again.</summary>
public enum DockSetupMode
{
    Normal = 0,

    /// <summary>Cards left its top.</summary>
    LastOnly = 1,

    /// <summary>A picked run comes back.</summary>
    BackFromSelect = 2,
}
