namespace Marrowick.Soak;

/// <summary>A move of cards, lowest first, to a dock or a topic dock. Without cards it is a draw from the pile.</summary>
readonly record struct Move(List<CardControler>? Run = null, DockControler? Dock = null, DockTopicControler? Topic = null)
{
    public bool IsDraw => Run == null;
    public bool IsFromRow => Run![0].CardInDockReady;
}
