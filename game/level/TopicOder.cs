namespace Marrowick;

/// <summary>A topic whose cards must be collected in order.</summary>
public sealed class TopicOder
{
    public string TopicName = "";
    public Look? IconTopic;
    public List<OderSprite> ListImageTopic = [];
}
