namespace Marrowick;

/// <summary>All avatars, frames and tokens that there are, in the order in which they are shown.</summary>
public sealed class UserPofileData
{
    static readonly Hue[] s_Grounds = [Hue.Lagoon, Hue.Gold, Hue.Leaf, Hue.Plum, Hue.Coral];

    public static UserPofileData Shipped { get; } = Load();

    public List<UserAvatarData> AvatarDatabase = [];
    public List<UserFameData> FameDatabase = [];
    public List<UserTokenData> UserTokenDatabase = [];

    /// <summary>Loads the content. The game needs at least two faces and one frame, so missing ones are replaced.</summary>
    static UserPofileData Load()
    {
        var all = Content.Read<UserPofileData>("profile.json");
        if (!all.FameDatabase.Exists(static row => row.LevelUnLock >= 0))
        {
            Log.Error("content/profile.json: FameDatabase needs a frame that won levels unlock; a wooden one is used instead");
            all.FameDatabase.Add(new() { FameName = "Frame1", Fame = Portrait.Kind.Wood });
        }
        if (all.AvatarDatabase.Count > 1) return all;
        Log.Error("content/profile.json: AvatarDatabase needs two faces or more; a bear and a fox are used instead");
        all.AvatarDatabase = [new() { AvatarName = "Avatar1", LevelUnLock = 1, Avatar = "bear" }, new() { AvatarName = "Avatar2", LevelUnLock = 1, Avatar = "fox" }];
        return all;
    }

    /// <summary>Returns the portrait with this avatar and frame. Names that no longer exist are replaced by the first ones.</summary>
    public Portrait PortraitOf(string avatar, string frame)
    {
        var index = Math.Max(0, AvatarDatabase.FindIndex(row => row.AvatarName == avatar));
        var fame = FameDatabase.Find(row => row.FameName == frame)?.Fame ?? default;
        return new Portrait(AvatarDatabase[index].Avatar, s_Grounds[index % s_Grounds.Length], fame);
    }

    public bool IsToken(string name) => UserTokenDatabase.Exists(row => row.TokenName == name);

    /// <summary>Returns the picture of a badge, or null if there is none of this name.</summary>
    public SeasonBadge? BadgeOf(string token) =>
        IsToken(token) ? new SeasonBadge(CollectionSeason.WithBadge(token)?.Scene) : null;
}
