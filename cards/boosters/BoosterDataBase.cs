using System.Text.Json.Serialization;

namespace Marrowick;

/// <summary>What content/boosters.json says of one booster.</summary>
public sealed class BoosterDataBase
{
    [JsonRequired, JsonPropertyName("BoosterName")] public BoosterType BoosterType;
    public int BoosterPrice;

    /// <summary>Number of the level that introduces the booster, from 1.</summary>
    public int BoosterLevelUnlock;

    /// <summary>Key of the text that the board shows when the booster can't be used now.</summary>
    public string Notice = "";

    /// <summary>
    /// Loads the boosters in the order of the bar: undo, magnet, choose-topic, joker. A booster with a mistake is left out.
    /// </summary>
    public static List<BoosterDataBase> LoadAll()
    {
        var all = Content.Read<Table>("boosters.json").Boosters;
        foreach (var wrong in all.FindAll(booster => booster.BoosterPrice < 1 || IsSecondRow(booster)))
        {
            Log.Error($"content/boosters.json: {wrong.BoosterType} is left out: each needs one row, with a BoosterPrice above 0");
            all.Remove(wrong);
        }
        return all;

        bool IsSecondRow(BoosterDataBase booster) => all.Find(other => other.BoosterType == booster.BoosterType) != booster;
    }

    sealed class Table
    {
        public List<BoosterDataBase> Boosters = [];
    }
}
