namespace Marrowick.Soak;

/// <summary>Cards, lowest first, and where they go. Without any it draws from the pile.</summary>
readonly record struct Move(List<CardControler>? Run = null, DockControler? Dock = null, DockTopicControler? Topic = null)
{
    public bool IsDraw => Run == null;
    public bool IsFromRow => Run![0].CardInDockReady;
}
