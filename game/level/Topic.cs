namespace Marrowick;

/// <summary>A named set of pictures.</summary>
public sealed class Topic
{
    public string TopicName = "";
    public Look? IconTopic;
    public List<Look> ListImageTopic = [];
}
