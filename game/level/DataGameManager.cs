/*
 * Keeps shared numbers, the forms of locks and keys and the topic lists in one instance, reached
 * through Ins.
 */
namespace Marrowick;

public sealed class DataGameManager : Singleton<DataGameManager>
{
    public float DistansCardIndock = 1;
    public float ScaleTimeChangeFace = .7f;
    public float TimeUpCard = .2f;
    public float TimeOpenLoadSecen = .5f;
    public float TimeDelayOpening = 1;
    public int NumberStepFirtLadybug = 8;
    public int NumberStepLadybug = 4;

    /// <summary>
    /// Null until it is assigned, so readers must allow for that.
    /// </summary>
    public DataFormMode? DataLockKey { get; set; }
    public List<Topic> ListTopic { get; } = [];
    public List<TopicOder> ListTopicOder { get; } = [];

    public Look? GetSprite(string? topic, string? pictureName) => null;
    public Look? GetIconTopic(string? topic) => null;
    /// <summary>
    /// Gives a new Topic at each call and not null, so WinUI.ShowTopics hands it to TopicCard.Show
    /// unchecked.
    /// </summary>
    public Topic GetTopicByname(string? name) => new();
    public TopicOder GetTopicOderByname(string? name) => new();
    public bool CheckTopicName(string? name) => false;
    public bool IsTopicOder(string? name) => false;
}
