/*
 * Holds the days of rest and each stage's targets and rewards; Settle checks the rest, and Mistake
 * returns the first fault in the stages, or null.
 */
namespace Marrowick;

public sealed class MissionStageDataConfig : EventConfig
{
    public const int StageCount = 5;

    const int c_Rest = 4;

    /// <summary>Days of rest after each season.</summary>
    public int OffDays = c_Rest;

    public List<MissionStageRow> Stages = [];

    protected internal override void Settle(Action<string> complain) =>
        OffDays = Sound(OffDays, OffDays >= 0, c_Rest, "must not be below 0", complain);

    protected internal override string? Mistake()
    {
        if (Stages.Count != StageCount) return $"Stages: there must be {StageCount}";
        for (var i = 0; i < Stages.Count; i++)
        {
            // Stages share one running progress, so targets must rise from row to row. The first
            // row is compared with zeros, so 1 is its lowest target; after 10, another 10 fails
            // and 11 passes.
            var (row, before) = (Stages[i], i == 0 ? new int[Jigsaw.Pieces] : Stages[i - 1].Targets);
            var isHigher = row.Targets.Length == Jigsaw.Pieces && row.Targets.Zip(before).All(static pair => pair.First > pair.Second);
            if (!isHigher) return $"Stages, row {i + 1}: needs {Jigsaw.Pieces} Targets, each higher than in the row before";
            if (!IsPrize(row.rewards)) return $"Stages, row {i + 1}: needs rewards, each with an Amount above 0";
        }
        return null;
    }
}
