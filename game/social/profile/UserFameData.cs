namespace Marrowick;

/// <summary>A frame around an avatar.</summary>
public sealed class UserFameData
{
    public string FameName = "";

    /// <summary>Number of won levels that unlocks it. Below 0, no level does.</summary>
    public int LevelUnLock;

    public Portrait.Kind Fame;

    /// <summary>Key of the text that says which event unlocks it. Empty if a level does.</summary>
    public string Earned = "";

    public string Notice => Earned != "" ? Texts.Get(Earned) : UserAvatarData.NoticeOf(LevelUnLock + 1);
}
