namespace Marrowick;

/// <summary>All avatars, frames and tokens that there are, in the order in which they are shown.</summary>
public sealed class UserPofileData
{
    public static UserPofileData Shipped { get; } = Content.Read<UserPofileData>("profile.json");

    public List<UserAvatarData> AvatarDatabase = [];
    public List<UserFameData> FameDatabase = [];
    public List<UserTokenData> UserTokenDatabase = [];
}
