namespace Marrowick;

/// <summary>A face that players can choose.</summary>
public sealed class UserAvatarData
{
    public string AvatarName = "";

    /// <summary>Won levels with which the player gets it; below 1 for never.</summary>
    public int LevelUnLock;

    /// <summary>Name of the picture.</summary>
    public string Avatar = "";

    /// <summary>Why it is still locked.</summary>
    public string Notice => NoticeOf(LevelUnLock);

    public static string NoticeOf(int level) => level < 1 ? Texts.Get("Lock") : $"{Texts.Get("UnlockAtLevel")} <color=#FFE36B>{level}</color>";
}
