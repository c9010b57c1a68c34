namespace Marrowick;

/// <summary>What can be undone: nothing, or the last move.</summary>
public sealed class SnapshotDataBaseCommad
{
    public List<DataActionDo> DataBaseCommad = [];
    public List<PinJokerData> ListPinJoker = [];
}
