namespace Marrowick;

/// <summary>The player's switches and how far they have come. The board of a level in progress is kept beside it.</summary>
public partial class GameSave : Singleton<GameSave>
{
    public const string KEY_SOUND = "SOUND_ON";
    public const string KEY_HAPTIC = "HAPTIC_ON";
    public const string KEY_MUSIC = "MUSIC_ON";
    public const string KEY_NOTIE_GAME_PLAY = "NOTIE_GAME_PLAY";
    public const string KEY_MOVE_PRAISE_GAME_PLAY = "MOVE_PRAISE_GAME_PLAY";
    public const string CURREN_INDEX_LEVEL = "CurrenIndexLevel";
    public const string REAL_CURREN_INDEX_LEVEL = "RealCurrenIndexLevel";

    /// <summary>More than anybody wins. The journey counts its places up to there.</summary>
    public const int MostLevels = 100_000;

    /// <summary>Index of the next level to play; the number shown is one more.</summary>
    public int CurrenIndexLevel { get; set; }

    /// <summary>The place in the level list that is played for it: another one once the list is through.</summary>
    public int RealCurrenIndexLevel { get; set; }

    static CloudSaveManager Store => CloudSaveManager.Ins;

    public bool SoundOn { get => Store.LoadOrWrite(KEY_SOUND, true); set => Store.SaveData(KEY_SOUND, value); }
    public bool HapticOn { get => IsOn(KEY_HAPTIC); set => Store.SaveData(KEY_HAPTIC, value); }
    public bool MusicOn { get => IsOn(KEY_MUSIC); set => Store.SaveData(KEY_MUSIC, value); }

    /// <summary>Notices about wrong moves within a level.</summary>
    public bool NotieGamePlay { get => IsOn(KEY_NOTIE_GAME_PLAY); set => Store.SaveData(KEY_NOTIE_GAME_PLAY, value); }

    /// <summary>Praise for good moves within a level.</summary>
    public bool MovePraiseGamePlay { get => IsOn(KEY_MOVE_PRAISE_GAME_PLAY); set => Store.SaveData(KEY_MOVE_PRAISE_GAME_PLAY, value); }

    static bool IsOn(string key) => !Store.HasKey(key) || Store.LoadData<bool>(key);

    /// <summary>Hands the saved progress to the level manager.</summary>
    public void ExportData()
    {
        LoadCurrentGameState();
        LevelManager.Ins.IndexLevel = CurrenIndexLevel;
        LevelManager.Ins.RealIndexLevel = RealCurrenIndexLevel;
    }

    /// <summary>Saves the level manager's progress. The first level never overwrites a later one.</summary>
    public void SaveIndexLevel()
    {
        var level = LevelManager.Ins;
        if (level.IndexLevel > 0) Store.SaveData(CURREN_INDEX_LEVEL, level.IndexLevel);
        if (level.RealIndexLevel > 0) Store.SaveData(REAL_CURREN_INDEX_LEVEL, level.RealIndexLevel);
    }

    public void LoadCurrentGameState()
    {
        CurrenIndexLevel = LoadIndex(CURREN_INDEX_LEVEL);
        RealCurrenIndexLevel = LoadIndex(REAL_CURREN_INDEX_LEVEL);
        if (LevelManager.ExistsInScene() && CurrenIndexLevel < LevelManager.Ins.ListLevelBase.AllLevelData.Count) RealCurrenIndexLevel = CurrenIndexLevel;
    }

    static int LoadIndex(string key) => Math.Clamp(Store.LoadOrWrite(key, 0), 0, MostLevels);

    /// <summary>Back to a fresh start, on the device and in the cloud.</summary>
    public void ResetAll()
    {
        CurrenIndexLevel = RealCurrenIndexLevel = 0;
        using var saves = World.Current.Prefs.Batch();
        World.Current.Prefs.DeleteAll();
        Store.DeleteAllKeyPrefs();
        Store.ClearAllData();
    }
}
