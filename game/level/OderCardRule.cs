namespace Marrowick;

/// <summary>Moves of cards whose topic must be collected in order.</summary>
public static class OderCardRule
{
    public static bool IsRunLink(CardControler? lower, CardControler? upper) => true;
    public static bool CanStackOnCard(CardControler? lead, CardControler? target) => true;
    public static bool CanEnterTopicDock(DockTopicControler? topicDock, List<CardControler>? cards) => true;
}
