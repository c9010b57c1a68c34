namespace Marrowick;

/// <summary>Levels as files of their own, written by the level editor.</summary>
public static class LevelDataJsonUtility
{
    public static string GetPersistentLevelFolderFullPath() => Path.Combine(World.Current.Get<StartOptions>().Levels, "Level");

    public static string GetPersistentLevelJsonPath(string levelName) => Path.Combine(GetPersistentLevelFolderFullPath(), levelName + ".json");

    /// <summary>Returns the name of a level by its index, such as Level1 for index 0.</summary>
    public static string GetLevelJsonNameByIndex(int index) => $"Level{index + 1}";

    /// <summary>Returns a copy of the level that shares nothing with it.</summary>
    public static LevelDataBase CloneLevel(LevelDataBase source) => JsonText.Read<LevelDataBase>(JsonText.Write(source))!;

    /// <summary>Loads a level from the editor's files. Returns null if there is none; a damaged one is logged.</summary>
    public static LevelDataBase? TryLoadLevelByName(string levelName) => TryLoad(GetPersistentLevelJsonPath(levelName));

    /// <summary>Loads an edited level that every player gets. Returns null if there is none; a damaged one is logged.</summary>
    public static LevelDataBase? TryLoadShippedLevel(string levelName) =>
        TryLoad(Path.Combine(World.Current.Get<StartOptions>().Edited, "Level", levelName + ".json"));

    static LevelDataBase? TryLoad(string path) => File.Exists(path) ? JsonText.ReadFile<LevelDataBase>(path, Mistake) : null;

    /// <summary>Returns why nobody could play this level, or null if it is fine.</summary>
    public static string? Mistake(LevelDataBase level)
    {
        if (level.NumberStep < 1) return $"NumberStep is {level.NumberStep}";
        if (level.numberDockNomarl < 1 || level.numberDockNomarl > Math.Min(level.ListDock.Count, LevelDataBase.MostDocks))
            return $"numberDockNomarl is {level.numberDockNomarl}, and ListDock has {level.ListDock.Count}";
        if (level.numberDockTopic < 1 || Math.Max(level.numberDockTopic, level.ListDockTopic.Count) > LevelDataBase.MostDocks)
            return $"numberDockTopic is {level.numberDockTopic}, and ListDockTopic has {level.ListDockTopic.Count}";
        return level.ListDock.Select((dock, i) => Mistake($"ListDock[{i}].ListDataInDock", dock.ListDataInDock))
            .Concat(level.ListDockTopic.Select((dock, i) => Mistake($"ListDockTopic[{i}].ListDataInDock", dock.ListDataInDock)))
            .Append(Mistake("ListCardInPack", level.ListCardInPack))
            .FirstOrDefault(mistake => mistake != null);
    }

    static string? Mistake(string list, List<DataImportLevel> cards)
    {
        var game = DataGameManager.Ins;
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            if (!card.StateCard.HasTopic) return $"{list}[{i}].StateCard is {(int)card.StateCard}";
            if (!game.CheckTopicName(card.SelectedTopic)) return $"{list}[{i}].SelectedTopic \"{card.SelectedTopic}\" is no topic";
            if (card.StateCard == StateCard.Nomarl && game.GetSprite(card.SelectedTopic, card.NameSprite) == null)
                return $"{list}[{i}].NameSprite \"{card.NameSprite}\" is no picture of {card.SelectedTopic}";
        }
        return null;
    }

    /// <summary>Names the level and writes it down, in place of any older file.</summary>
    public static void WriteLevelByName(LevelDataBase level, string levelName)
    {
        level.LevelName = levelName;
        JsonText.WriteFile(GetPersistentLevelJsonPath(levelName), level);
    }

    /// <summary>Deletes all level files of the editor, and returns how many there were.</summary>
    public static int DeleteAllPersistentLevels()
    {
        var folder = GetPersistentLevelFolderFullPath();
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [];
        foreach (var file in files) File.Delete(file);
        RuntimeJsonBootstrap.ClearInitializedMarker();
        return files.Length;
    }
}
