namespace Marrowick;

/// <summary>A topic whose cards must be collected in order.</summary>
public sealed class TopicOder
{
    public string TopicName = "";
    public List<OderSprite> ListImageTopic = [];
}
