using System.Text.Json.Serialization;

namespace Marrowick;

/// <summary>One level. Its fields in this order are also the level's file.</summary>
public sealed class LevelDataBase
{
    public const string c_NoForm = "NOMOD";

    /// <summary>Most docks that a level can have side by side, with as many topic docks above them.</summary>
    public const int MostDocks = 5;

    public string LevelName = "";

    /// <summary>True if the level is played as it is laid out here, without a deal.</summary>
    public bool DontSF;

    public TypeLevel Type;
    public bool Haveladybug;

    /// <summary>Number of moves that the level starts with.</summary>
    public int NumberStep;

    /// <summary>Number of topics to complete.</summary>
    public int NumberTopic;

    public int NumberCardInDock;
    public List<string> ListNameTopic = [];

    /// <summary>Every card: those of the docks, of the topic docks, of the pile.</summary>
    public List<DataImportLevel> ListData = [];
    public List<DataImportLevel> ListDataBase = [];

    public List<ArrayCard> ListDock = [];

    /// <summary>What lies in the topic docks from the start, the title card first.</summary>
    public List<ArrayCard> ListDockTopic = [];

    /// <summary>The draw pile, the next card first.</summary>
    public List<DataImportLevel> ListCardInPack = [];

    public int numberDockNomarl = 4;
    public int numberDockTopic = 4;
    public int NumberCardInNormalDock = 1;

    /// <summary>True to deal by groups of topics instead of by the staircase. The next four fields steer it.</summary>
    public bool NewRuleShuffle;

    /// <summary>Share of each group's cards that moves into the group before it.</summary>
    public float CountDF = .3f;

    /// <summary>Number of groups that the topics are split into.</summary>
    public int TopicDiv = 3;

    public distribution DistributionCard;

    /// <summary>Most title cards that a dock may hide.</summary>
    public int numberCardTopicInchunk = 2;

    /// <summary>Name of the form that says where keys and locks lie.</summary>
    public string NameModKeyLock = c_NoForm;

    /// <summary>Title cards that the deal leaves in the pile; 0 for no such rule. No level's file has it.</summary>
    [JsonIgnore] public int NumberCardTopicInPack;

    /// <summary>Takes over what the file of an edited level doesn't hold from the level that it replaces.</summary>
    public LevelDataBase InPlaceOf(LevelDataBase? own)
    {
        NumberCardTopicInPack = own?.NumberCardTopicInPack ?? 0;
        return this;
    }

    /// <summary>Returns the topics of all title cards.</summary>
    public List<string> GetToppic() => [.. ListData.Where(card => card.StateCard == StateCard.Icon).Select(card => card.SelectedTopic!)];
}
