namespace Marrowick;

/// <summary>A face that players can choose.</summary>
public sealed class UserAvatarData
{
    public string AvatarName = "";

    /// <summary>Won levels with which the player gets it; below 1 for never.</summary>
    public int LevelUnLock;

    /// <summary>Name of the picture.</summary>
    public string Avatar = "";
}
