namespace Marrowick;

public sealed class UserAvatarData
{
    public string AvatarName = "";

    /// <summary>Won levels with which the player gets it; below 1 for never.</summary>
    public int LevelUnLock;
}
