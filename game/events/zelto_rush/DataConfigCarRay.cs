/*
 * Holds one row for each stage and reports the first problem in them as text, counting rows from
 * 1, or null if there is none.
 */
namespace Marrowick;

/// <summary>Configuration of the rush, the race of carts.</summary>
public sealed class DataConfigCarRay : EventConfig
{
    public List<RushStageConfig> Stages = [];

    protected internal override string? Mistake()
    {
        if (Stages.Count != ZeltoRushManager.LastStage) return $"Stages needs {ZeltoRushManager.LastStage} rows";
        for (var i = 0; i < Stages.Count; i++)
            if (Stages[i].Mistake() is { } mistake) return $"Stages, row {i + 1}: {mistake}";
        return null;
    }
}
