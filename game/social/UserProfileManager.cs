namespace Marrowick;

/// <summary>Name, avatar, frame and statistics of the player.</summary>
public class UserProfileManager : Singleton<UserProfileManager>
{
    public string UserName { get; private set; } = "Player";

    public void Init() { }
}
