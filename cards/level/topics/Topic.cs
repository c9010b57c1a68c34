namespace Marrowick;

/// <summary>A named set of pictures.</summary>
public sealed class Topic
{
    public string TopicName = "";

    /// <summary>Key of the title in the player's language.</summary>
    public string LocalizeName = "";

    /// <summary>Colours of its title card.</summary>
    public TopicHue Hue = TopicHue.Coral;

    public Picture? IconTopic;
    public List<Picture> ListImageTopic = [];
}
