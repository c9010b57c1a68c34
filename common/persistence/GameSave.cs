namespace Marrowick;

/// <summary>The player's settings, and how far they have come.</summary>
public class GameSave : Singleton<GameSave>
{
    public static readonly Saved<int> CURREN_INDEX_LEVEL = new("CurrenIndexLevel");
    public static readonly Saved<int> REAL_CURREN_INDEX_LEVEL = new("RealCurrenIndexLevel");

    /// <summary>Switch for the sound, on until the player turns it off.</summary>
    public static readonly Saved<bool> KEY_SOUND = new("SOUND_ON");

    static readonly Saved<bool> KEY_HAPTIC = new("HAPTIC_ON");
    static readonly Saved<bool> KEY_MUSIC = new("MUSIC_ON");
    static readonly Saved<bool> KEY_NOTIE_GAME_PLAY = new("NOTIE_GAME_PLAY");
    static readonly Saved<bool> KEY_MOVE_PRAISE_GAME_PLAY = new("MOVE_PRAISE_GAME_PLAY");
    static readonly Saved<bool> s_Reminders = new("REMINDERS_ON");

    /// <summary>Upper limit of the saved level, more than anybody wins. The journey counts its places up to there.</summary>
    public const int MostLevels = 100_000;

    /// <summary>Index of the next level to play; the number shown is one more.</summary>
    public int IndexLevel { get; set; }

    /// <summary>
    /// Index in the level list of the level that is played. It differs from <see cref="IndexLevel"/> once the list is through.
    /// </summary>
    public int RealIndexLevel { get; set; }

    /// <summary>Number of the next level, as players count them.</summary>
    public int Number => IndexLevel + 1;

    /// <summary>Number of the next level as a text for reports.</summary>
    public string NumberText => $"{Number}";

    public bool SoundOn { get => KEY_SOUND.LoadOrWrite(true); set => KEY_SOUND.Value = value; }
    public bool HapticOn { get => IsOn(KEY_HAPTIC); set => KEY_HAPTIC.Value = value; }
    public bool MusicOn { get => IsOn(KEY_MUSIC); set => KEY_MUSIC.Value = value; }

    /// <summary>True if notices about wrong moves are shown in a level.</summary>
    public bool NotieGamePlay { get => IsOn(KEY_NOTIE_GAME_PLAY); set => KEY_NOTIE_GAME_PLAY.Value = value; }

    /// <summary>True if good moves in a level are praised.</summary>
    public bool MovePraiseGamePlay { get => IsOn(KEY_MOVE_PRAISE_GAME_PLAY); set => KEY_MOVE_PRAISE_GAME_PLAY.Value = value; }

    /// <summary>True if reminders may come while the game is minimised.</summary>
    public bool Reminders { get => IsOn(s_Reminders); set => s_Reminders.Value = value; }

    static bool IsOn(Saved<bool> key) => !key.Exists || key.Value;

    /// <summary>Saves how far the player is. The first level never overwrites a later one.</summary>
    public void SaveIndexLevel()
    {
        if (IndexLevel > 0) CURREN_INDEX_LEVEL.Value = IndexLevel;
        if (RealIndexLevel > 0) REAL_CURREN_INDEX_LEVEL.Value = RealIndexLevel;
    }

    /// <summary>Reads how far the player is.</summary>
    public void ExportData()
    {
        IndexLevel = LoadIndex(CURREN_INDEX_LEVEL);
        RealIndexLevel = LoadIndex(REAL_CURREN_INDEX_LEVEL);
    }

    static int LoadIndex(Saved<int> key) => Math.Clamp(key.LoadOrWrite(0), 0, MostLevels);

    /// <summary>Deletes all progress, on the device and in the cloud.</summary>
    public void ResetAll()
    {
        IndexLevel = RealIndexLevel = 0;
        World.Current.Prefs.DeleteAll();
        CloudSaveManager.Ins.DeleteAllKeyPrefs();
        CloudSaveManager.Ins.ClearAllData();
    }
}
