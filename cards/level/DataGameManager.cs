namespace Marrowick;

/// <summary>What the board and its neighbours share: tuning values, the topics, the forms of keys and locks.</summary>
public sealed class DataGameManager : Singleton<DataGameManager>
{
    public float DistansCardIndock = 1;
    public float ScaleTimeChangeFace = .7f;
    public float TimeUpCard = .2f;
    public float TimeOpenLoadSecen = .5f;
    public int NumberStepFirtLadybug = 8;
    public int NumberStepLadybug = 4;

    /// <summary>Forms of keys and locks that levels name.</summary>
    public DataFormMode DataLockKey { get; set; } = DataFormModeJsonUtility.Played();

    public TopicCatalogue Catalogue { get; set; } = TopicCatalogue.Shipped;

    public List<Topic> ListTopic => Catalogue.ListTopic;
    public List<TopicOder> ListTopicOder => Catalogue.ListTopicOder;

    /// <summary>Returns the topic of this name, ordered or not, or an empty one if there is none.</summary>
    public Topic GetTopicByname(string? name) => Catalogue.Find(name) ?? new Topic();

    public TopicOder GetTopicOderByname(string? name) => Catalogue.FindOrdered(name) ?? new TopicOder();

    public bool CheckTopicName(string? name) => Catalogue.Find(name) != null;

    public bool IsTopicOder(string? name) => Catalogue.FindOrdered(name) != null;

    public Picture? GetSprite(string? topic, string? pictureName) =>
        Catalogue.Find(topic)?.ListImageTopic.Find(picture => picture.Name == pictureName);

    public Picture? GetIconTopic(string? topic) => Catalogue.Find(topic)?.IconTopic;

    /// <summary>Returns the topic's title in the player's language, or no text for an unknown name.</summary>
    public string Getlocalize(string? name) => Catalogue.Find(name) is { } topic ? Texts.Get(topic.LocalizeName) : "";
}
