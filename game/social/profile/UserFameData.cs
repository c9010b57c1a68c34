namespace Marrowick;

/// <summary>A frame around an avatar.</summary>
public sealed class UserFameData
{
    public string FameName = "";

    /// <summary>Won levels with which the player gets it; below 0 for never.</summary>
    public int LevelUnLock;

    public Portrait.Kind Fame;

    /// <summary>Key of the text that says what brings it; "" for a level.</summary>
    public string Earned = "";

    public string Notice => Earned != "" ? Texts.Get(Earned) : UserAvatarData.NoticeOf(LevelUnLock + 1);
}
