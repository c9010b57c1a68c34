namespace Marrowick;

/// <summary>Name and looks of the player, what of them they own, and what they have achieved. Everything is read where it is saved.</summary>
public class UserProfileManager : Singleton<UserProfileManager>
{
    /// <summary>Frame and name style that come with the season pass.</summary>
    public const string ZeltoPassFameName = "BP01";

    public const int LongestName = 32;

    const string c_FirstAvatar = "Avatar1", c_FirstFrame = "Frame1";
    const string c_AskedForName = "IsShowEditProfilePopup", c_NewFrames = "NewFrames";

    static CloudSaveManager Save => CloudSaveManager.Ins;
    static UserPofileData All => UserPofileData.Shipped;

    public string UserName => Save.LoadData<string>("ProfileUserName").Trim() is { Length: > 0 } name ? name : FirstName;

    public string AvatarName => Worn("ProfileAvatar") is { Length: > 0 } avatar ? avatar : c_FirstAvatar;

    public string FrameName => Worn("ProfileFrame") is { Length: > 0 } frame ? frame : c_FirstFrame;

    /// <summary>"" for none.</summary>
    public string TokenName => Worn("ProfileToken");

    public Portrait Portrait => All.PortraitOf(AvatarName, FrameName);

    /// <summary>Frames that were won, until home has shown them, also at the next start.</summary>
    public List<string> NewFrames
    {
        get => [.. Save.LoadData<string>(c_NewFrames).Split(',').Where(Owns)];
        set => Save.SaveData(c_NewFrames, string.Join(',', value));
    }

    /// <summary>Until players choose their own.</summary>
    static string FirstName => "Player" + new string([.. Platform.Device.Id.Where(char.IsAsciiDigit).TakeLast(6)]);

    static string Worn(string key) => Save.LoadData<string>(key) is var name && Owns(name) ? name : "";

    /// <summary>An avatar, a frame or a token: no two of them share a name.</summary>
    public static bool Owns(string name) => name == c_FirstAvatar || name != "" && Save.LoadData<bool>("Have" + name);

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    /// <summary>At the start, and after progress came from another device: what was earned elsewhere is there without a word.</summary>
    public void Init()
    {
        using var saves = World.Current.Prefs.Batch();
        if (!Save.LoadData<bool>("HaveUserNameFontDefault")) Save.SaveData("HaveUserNameFontDefault", true);
        UnlockByLevel();
        if (Save.LoadData<bool>("SkyStreak_CycleDone") || Save.LoadData<int>("SkyStreak_HighestStreak") >= 60) Unlock("Frame7");
        if (Save.LoadData<bool>("ArenaRace_EverRank1")) Unlock("Frame9");
        if (ZeltoRushManager.HasWonLastStage) Unlock("Frame8");
    }

    void OnWin(OnCompleteLevel win)
    {
        using var saves = World.Current.Prefs.Batch();
        if (win.FirstTry) Count("ProfileNumberFirtTryWin");
        if (UnlockByLevel() is { Count: > 0 } frames) NewFrames = [.. NewFrames, .. frames];
    }

    /// <summary>Gives the frames that are new.</summary>
    static List<string> UnlockByLevel()
    {
        var level = LevelManager.Ins.IndexLevel;
        foreach (var avatar in All.AvatarDatabase)
            if (avatar.LevelUnLock >= 1 && avatar.LevelUnLock <= level) Unlock(avatar.AvatarName);
        return [.. All.FameDatabase.Where(frame => frame.LevelUnLock >= 0 && frame.LevelUnLock <= level).Select(frame => frame.FameName).Where(Unlock)];
    }

    /// <summary>False if the player had it already.</summary>
    static bool Unlock(string name)
    {
        if (Owns(name)) return false;
        Save.SaveData("Have" + name, true);
        return true;
    }

    // Looks

    /// <summary>An event has brought this frame; home shows it when the player comes there.</summary>
    public void EarnFrame(string frame)
    {
        if (Unlock(frame)) NewFrames = [.. NewFrames, frame];
    }

    /// <summary>False if the player had it already. Who wears none puts it on.</summary>
    public bool GrantToken(string token)
    {
        using var saves = World.Current.Prefs.Batch();
        if (token == "" || !Unlock(token)) return false;
        if (TokenName == "") Save.SaveData("ProfileToken", token);
        return true;
    }

    public void EquipFrame(string frame)
    {
        if (Owns(frame)) Save.SaveData("ProfileFrame", frame);
    }

    /// <summary>Puts on what the player has chosen. What they don't own, and a blank name, leave things as they are.</summary>
    public void Wear(string name, string avatar, string frame, string token)
    {
        using var saves = World.Current.Prefs.Batch();
        Rename(name);
        if (Owns(avatar)) Save.SaveData("ProfileAvatar", avatar);
        EquipFrame(frame);
        if (token == "" || Owns(token)) Save.SaveData("ProfileToken", token);
    }

    /// <summary>In one line, not too long, and without half a letter at the end.</summary>
    public static string Clean(string name)
    {
        name = string.Concat(name.Where(letter => !char.IsControl(letter))).Trim();
        return name.Length <= LongestName ? name : name[..(char.IsHighSurrogate(name[LongestName - 1]) ? LongestName - 1 : LongestName)];
    }

    /// <summary>False for a blank name.</summary>
    public bool Rename(string name)
    {
        name = Clean(name);
        if (name == "") return false;
        Save.SaveData("ProfileUserName", name);
        World.Current.Prefs.Set(c_AskedForName, 1);
        return true;
    }

    /// <summary>The player still has the name that came with the game. Says so once.</summary>
    public bool ShouldShowEditProfilePopup()
    {
        var isUnnamed = UserName == "User Name" || UserName.StartsWith("Player", StringComparison.Ordinal);
        var isDue = isUnnamed && World.Current.Prefs.GetInt(c_AskedForName) == 0;
        if (isDue) World.Current.Prefs.Set(c_AskedForName, 1);
        return isDue;
    }

    // The season pass

    /// <summary>Golden name and the month's frame.</summary>
    public void ReconcileZeltoPassPremiumCosmetics()
    {
        if (Owns(ZeltoPassFameName)) return;
        using var saves = World.Current.Prefs.Batch();
        EarnFrame(ZeltoPassFameName);
        Save.SaveData("HaveUserNameFont" + ZeltoPassFameName, true);
        Save.SaveData("ProfileUserNameFont", ZeltoPassFameName);
    }

    /// <summary>The season is over, and with it what came with its pass.</summary>
    public void RemoveZeltoPassCosmetics()
    {
        if (!Owns(ZeltoPassFameName)) return;
        using var saves = World.Current.Prefs.Batch();
        Save.SaveData("Have" + ZeltoPassFameName, false);
        Save.SaveData("ProfileFrame", c_FirstFrame);
        Save.SaveData("HaveUserNameFont" + ZeltoPassFameName, false);
        Save.SaveData("ProfileUserNameFont", "Default");
    }

    // What they have achieved

    /// <summary>Number of the highest prize won in the card streak.</summary>
    public void SetZeltoStreakWins(int Number) => Raise("ProfileZeltoStreakWins", Number);

    /// <summary>The longest run of the sky streak.</summary>
    public void PlusPropellerMaxStreak(int Number) => Raise("ProfilePropellerMaxStreak", Number);

    /// <summary>An album was filled for the first time.</summary>
    public void PlusZeltoAlbuml() => Count("ProfileZeltoAlbuml");

    public void PlusClimbingWins() => Count("ProfileClimbingWins");

    public void PlusZeltoRushWins() => Count("ProfileZeltoRushWins");

    static void Count(string key) => Save.SaveData(key, Save.LoadData<int>(key) + 1);

    static void Raise(string key, int number)
    {
        if (number > Save.LoadData<int>(key)) Save.SaveData(key, number);
    }

    /// <summary>Writes all of it on the player's own entry of a board; the score is the board's.</summary>
    public T Describe<T>(T entry) where T : PlayerEntry
    {
        entry.DisplayName = UserName;
        entry.AvatarName = AvatarName;
        entry.FrameName = FrameName;
        entry.TokenName = TokenName;
        entry.HasZeltoPass = SeasonPassManager.Ins.HasPremiumPass;
        entry.Level = LevelManager.Ins.Number;
        entry.FirstTryWins = Save.LoadData<int>("ProfileNumberFirtTryWin");
        entry.ZeltoStreakWins = Save.LoadData<int>("ProfileZeltoStreakWins");
        entry.PropellerMaxStreak = Save.LoadData<int>("ProfilePropellerMaxStreak");
        entry.AlbumComplete = Save.LoadData<int>("ProfileZeltoAlbuml");
        entry.ClimbingWins = Save.LoadData<int>("ProfileClimbingWins");
        entry.ZeltoRushWins = Save.LoadData<int>("ProfileZeltoRushWins");
        return entry;
    }
}
