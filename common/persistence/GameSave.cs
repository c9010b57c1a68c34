namespace Marrowick;

/// <summary>The player's switches and how far they have come.</summary>
public class GameSave : Singleton<GameSave>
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
    public int IndexLevel { get; set; }

    /// <summary>The place in the level list that is played for it: another one once the list is through.</summary>
    public int RealIndexLevel { get; set; }

    /// <summary>Number of the next level, as players count them.</summary>
    public int Number => IndexLevel + 1;

    /// <summary>The same for reports.</summary>
    public string NumberText => $"{Number}";

    static CloudSaveManager Store => CloudSaveManager.Ins;

    public bool SoundOn { get => Store.LoadOrWrite(KEY_SOUND, true); set => Store.SaveData(KEY_SOUND, value); }
    public bool HapticOn { get => IsOn(KEY_HAPTIC); set => Store.SaveData(KEY_HAPTIC, value); }
    public bool MusicOn { get => IsOn(KEY_MUSIC); set => Store.SaveData(KEY_MUSIC, value); }

    /// <summary>Notices about wrong moves within a level.</summary>
    public bool NotieGamePlay { get => IsOn(KEY_NOTIE_GAME_PLAY); set => Store.SaveData(KEY_NOTIE_GAME_PLAY, value); }

    /// <summary>Praise for good moves within a level.</summary>
    public bool MovePraiseGamePlay { get => IsOn(KEY_MOVE_PRAISE_GAME_PLAY); set => Store.SaveData(KEY_MOVE_PRAISE_GAME_PLAY, value); }

    static bool IsOn(string key) => !Store.HasKey(key) || Store.LoadData<bool>(key);

    /// <summary>How many levels there are, told by whoever has them.</summary>
    public Func<int> LevelCount { get; set; } = static () => 0;

    /// <summary>Saves how far the player is. The first level never overwrites a later one.</summary>
    public void SaveIndexLevel()
    {
        if (IndexLevel > 0) Store.SaveData(CURREN_INDEX_LEVEL, IndexLevel);
        if (RealIndexLevel > 0) Store.SaveData(REAL_CURREN_INDEX_LEVEL, RealIndexLevel);
    }

    /// <summary>Reads how far the player is.</summary>
    public void ExportData()
    {
        IndexLevel = LoadIndex(CURREN_INDEX_LEVEL);
        RealIndexLevel = LoadIndex(REAL_CURREN_INDEX_LEVEL);
        if (IndexLevel < LevelCount()) RealIndexLevel = IndexLevel;
    }

    static int LoadIndex(string key) => Math.Clamp(Store.LoadOrWrite(key, 0), 0, MostLevels);

    /// <summary>Back to a fresh start, on the device and in the cloud.</summary>
    public void ResetAll()
    {
        IndexLevel = RealIndexLevel = 0;
        using var saves = World.Current.Prefs.Batch();
        World.Current.Prefs.DeleteAll();
        Store.DeleteAllKeyPrefs();
        Store.ClearAllData();
    }
}
