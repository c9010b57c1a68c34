namespace Marrowick;

/// <summary>A face that players can choose.</summary>
public sealed class UserAvatarData
{
    public string AvatarName = "";

    /// <summary>Number of won levels that unlocks it. Below 1, no level does.</summary>
    public int LevelUnLock;

    /// <summary>Name of the picture.</summary>
    public string Avatar = "";

    /// <summary>Text that says what unlocks it.</summary>
    public string Notice => NoticeOf(LevelUnLock < 1 ? 0 : LevelUnLock + 1);

    public static string NoticeOf(int level) => level < 1 ? Texts.Get("Lock") : $"{Texts.Get("UnlockAtLevel")} <color=#FFE36B>{level}</color>";
}
