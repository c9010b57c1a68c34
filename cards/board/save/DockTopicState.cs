namespace Marrowick;

/// <summary>A saved topic dock. Without a topic, or with a nameless one, it is free.</summary>
public sealed class DockTopicState
{
    public Topic? TopicIndock;
    public int MaxNumberTopic;
    public int CurrenNamberTopic;
    public List<StateCardInDock> ListCardInDock = [];
    public bool LockGlass;
    public int MaxNumberLockGlass;
    public int NumberLockGlass;
    public bool OderTopicPlace;
    public int IndexOderTopicPlace;
}
