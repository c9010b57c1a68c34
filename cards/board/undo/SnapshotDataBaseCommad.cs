namespace Marrowick;

/// <summary>The saved undo history: the last move, or nothing.</summary>
public sealed class SnapshotDataBaseCommad
{
    public List<DataActionDo> DataBaseCommad = [];
    public List<PinJokerData> ListPinJoker = [];
}
