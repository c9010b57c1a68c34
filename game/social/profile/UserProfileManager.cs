namespace Marrowick;

/// <summary>The player's name, looks and achievements, and all looks that they own. Everything is read straight from the save.</summary>
public class UserProfileManager : Singleton<UserProfileManager>
{
    /// <summary>Frame and name style that come with the season pass.</summary>
    public const string ZeltoPassFameName = "BP01";

    public const int LongestName = 32;

    const string c_FirstAvatar = "Avatar1", c_FirstFrame = "Frame1";

    static readonly Saved<string> s_Name = new("ProfileUserName"), s_NameFont = new("ProfileUserNameFont"), s_NewFrames = new("NewFrames");

    /// <summary>Name until players choose their own. Saved apart, so that it never replaces a name chosen on another device.</summary>
    static readonly Saved<string> s_FirstName = new("ProfileFirstName");

    static readonly Saved<string> s_Avatar = new("ProfileAvatar"), s_Frame = new("ProfileFrame"), s_Token = new("ProfileToken");

    /// <summary>True for each avatar, frame or badge, and each style of the name, that the player owns.</summary>
    static readonly SavedFamily<bool> s_Owned = new("Have*"), s_OwnedFonts = new("HaveUserNameFont*");

    static readonly Saved<int> s_AskedForName = new("IsShowEditProfilePopup") { WaitsForPlayer = true };

    static readonly Saved<int> s_FirstTries = new("ProfileNumberFirtTryWin"), s_CardStreak = new("ProfileZeltoStreakWins");
    static readonly Saved<int> s_SkyStreak = new("ProfilePropellerMaxStreak"), s_Albums = new("ProfileZeltoAlbuml");
    static readonly Saved<int> s_Climbs = new("ProfileClimbingWins"), s_Rushes = new("ProfileZeltoRushWins");

    static UserPofileData All => UserPofileData.Shipped;

    public string UserName => s_Name.Value.Trim() is { Length: > 0 } name ? name : s_FirstName.Value;

    public string AvatarName => Worn(s_Avatar) is { Length: > 0 } avatar ? avatar : c_FirstAvatar;

    public string FrameName => Worn(s_Frame) is { Length: > 0 } frame ? frame : c_FirstFrame;

    /// <summary>Name of the player's badge, or "" for none.</summary>
    public string TokenName => Worn(s_Token);

    public Portrait Portrait => All.PortraitOf(AvatarName, FrameName);

    /// <summary>Frames that were won but not shown at home yet. They are saved, so that the next start can show them.</summary>
    public List<string> NewFrames
    {
        get => [.. s_NewFrames.Value.Split(',').Where(Owns)];
        set => s_NewFrames.Value = string.Join(',', value);
    }

    static string Worn(Saved<string> part) => part.Value is var name && Owns(name) ? name : "";

    /// <summary>True if the player owns this avatar, frame or badge. No two of them share a name.</summary>
    public static bool Owns(string name) => name == c_FirstAvatar || name != "" && s_Owned[name].Value;

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    /// <summary>Called at the start and after progress came from another device. Unlocks what was earned, without celebrating it.</summary>
    public override void Load()
    {
        s_FirstName.LoadOrWrite("Player" + new string([.. Platform.Device.Id.Where(char.IsAsciiDigit).TakeLast(6)]));
        s_OwnedFonts["Default"].Change(true);
        UnlockByLevel();
        if (SkyStreakManager.Ins.HasReachedTop) Unlock("Frame7");
        if (ArenaRaceManager.HasEverWon.Value) Unlock("Frame9");
        if (ZeltoRushManager.HasWonLastStage) Unlock("Frame8");
    }

    void OnWin(OnCompleteLevel win)
    {
        if (win.FirstTry) s_FirstTries.Value++;
        if (UnlockByLevel() is { Count: > 0 } frames) NewFrames = [.. NewFrames, .. frames];
    }

    /// <summary>Unlocks all that the player's level brings. Returns the names of the frames that are new.</summary>
    static List<string> UnlockByLevel()
    {
        var level = LevelManager.Ins.IndexLevel;
        foreach (var avatar in All.AvatarDatabase)
            if (avatar.LevelUnLock >= 1 && avatar.LevelUnLock <= level) Unlock(avatar.AvatarName);
        return [.. All.FameDatabase.Where(frame => frame.LevelUnLock >= 0 && frame.LevelUnLock <= level).Select(frame => frame.FameName).Where(Unlock)];
    }

    /// <summary>Unlocks an avatar, frame or badge. Returns false if the player had it already.</summary>
    static bool Unlock(string name)
    {
        if (Owns(name)) return false;
        s_Owned[name].Value = true;
        return true;
    }

    // Looks

    /// <summary>Unlocks a frame that an event has brought. Home celebrates it the next time, if the content has such a frame.</summary>
    public void EarnFrame(string frame)
    {
        if (Unlock(frame) && All.FameDatabase.Exists(row => row.FameName == frame)) NewFrames = [.. NewFrames, frame];
    }

    /// <summary>Unlocks a badge and puts it on if the player wears none. Returns false if they had it already.</summary>
    public bool GrantToken(string token)
    {
        if (token == "" || !Unlock(token)) return false;
        if (TokenName == "") s_Token.Value = token;
        return true;
    }

    public void EquipFrame(string frame)
    {
        if (Owns(frame)) s_Frame.Value = frame;
    }

    /// <summary>Saves the name and looks that the player has chosen. A blank name, or looks they don't own, change nothing.</summary>
    public void Wear(string name, string avatar, string frame, string token)
    {
        Rename(name);
        if (Owns(avatar)) s_Avatar.Value = avatar;
        EquipFrame(frame);
        if (token == "" || Owns(token)) s_Token.Value = token;
    }

    /// <summary>Returns a name without line breaks and within the longest length. It is never cut in the middle of a letter.</summary>
    public static string Clean(string name) =>
        TextInput.Cut(string.Concat(name.Where(letter => !char.IsControl(letter))).Trim(), LongestName);

    /// <summary>Saves the player's name. Returns false if it is blank.</summary>
    public bool Rename(string name)
    {
        name = Clean(name);
        if (name == "") return false;
        s_Name.Value = name;
        s_AskedForName.Value = 1;
        return true;
    }

    /// <summary>Returns true if the player still has the name that came with the game, but only the first time.</summary>
    public bool ShouldShowEditProfilePopup()
    {
        var isUnnamed = UserName == "User Name" || UserName.StartsWith("Player", StringComparison.Ordinal);
        var isDue = isUnnamed && s_AskedForName.Value == 0;
        if (isDue) s_AskedForName.Value = 1;
        return isDue;
    }

    // The season pass

    /// <summary>Unlocks the golden name and the frame that come with the season pass.</summary>
    public void ReconcileZeltoPassPremiumCosmetics()
    {
        if (Owns(ZeltoPassFameName)) return;
        EarnFrame(ZeltoPassFameName);
        s_OwnedFonts[ZeltoPassFameName].Value = true;
        s_NameFont.Value = ZeltoPassFameName;
    }

    /// <summary>Takes back the golden name and the frame when the season of a pass is over.</summary>
    public void RemoveZeltoPassCosmetics()
    {
        if (!Owns(ZeltoPassFameName)) return;
        s_Owned[ZeltoPassFameName].Value = false;
        s_Frame.Value = c_FirstFrame;
        s_OwnedFonts[ZeltoPassFameName].Value = false;
        s_NameFont.Value = "Default";
    }

    // What the player has achieved

    /// <summary>Saves the number of the highest prize won in the card streak, if it is a new record.</summary>
    public void SetZeltoStreakWins(int Number) => Raise(s_CardStreak, Number);

    /// <summary>Saves the length of the longest sky streak, if it is a new record.</summary>
    public void PlusPropellerMaxStreak(int Number) => Raise(s_SkyStreak, Number);

    /// <summary>Counts an album that was filled for the first time.</summary>
    public void PlusZeltoAlbuml() => s_Albums.Value++;

    public void PlusClimbingWins() => s_Climbs.Value++;

    public void PlusZeltoRushWins() => s_Rushes.Value++;

    static void Raise(Saved<int> most, int number)
    {
        if (number > most.Value) most.Value = number;
    }

    /// <summary>Fills in the player's own entry on a leaderboard. Only the score is left to the board.</summary>
    public T Describe<T>(T entry) where T : PlayerEntry
    {
        entry.DisplayName = UserName;
        entry.AvatarName = AvatarName;
        entry.FrameName = FrameName;
        entry.TokenName = TokenName;
        entry.HasZeltoPass = SeasonPassManager.Ins.HasPremiumPass;
        entry.Level = LevelManager.Ins.Number;
        entry.FirstTryWins = s_FirstTries.Value;
        entry.ZeltoStreakWins = s_CardStreak.Value;
        entry.PropellerMaxStreak = s_SkyStreak.Value;
        entry.AlbumComplete = s_Albums.Value;
        entry.ClimbingWins = s_Climbs.Value;
        entry.ZeltoRushWins = s_Rushes.Value;
        return entry;
    }
}
