namespace Marrowick;

/// <summary>Name, avatar, frame and statistics of the player.</summary>
public class UserProfileManager : Singleton<UserProfileManager>
{
    public string UserName { get; private set; } = "Player";

    public void Init() { }

    /// <summary>Number of the highest prize won in the card streak.</summary>
    public void SetZeltoStreakWins(int Number) => Raise("ProfileZeltoStreakWins", Number);

    /// <summary>The longest run of the sky streak.</summary>
    public void PlusPropellerMaxStreak(int Number) => Raise("ProfilePropellerMaxStreak", Number);

    static void Raise(string key, int number)
    {
        if (number > CloudSaveManager.Ins.LoadData<int>(key)) CloudSaveManager.Ins.SaveData(key, number);
    }
}
