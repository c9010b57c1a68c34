namespace Marrowick;

/// <summary>What the catalogue knows about a card.</summary>
public sealed class InfoCard
{
    public Topic? topic;
    public TopicOder? topicOder;
    public StateCard State;
}
