namespace Marrowick;

public sealed class EndlessOfferDataConfig : EventConfig
{
    /// <summary>A chain that is done stays at home for so long.</summary>
    public int CompletingGraceHours = 1;

    /// <summary>Taken one after the other.</summary>
    public List<EndlessOfferStepConfig> Steps = [];

    protected internal override string? Mistake()
    {
        for (var i = 0; i < Steps.Count; i++)
        {
            var step = Steps[i];
            if (step.IsFree && !IsPrize(step.Rewards)) return $"Steps, row {i + 1}: needs a ProductId, or Rewards, each with an Amount above 0";
            if (!step.IsFree && IapDataConfig.Find(step.ProductId) == null) return $"Steps, row {i + 1}: purchases.json has no '{step.ProductId}'";
        }
        return Steps.Count >= EndLessUI.InSight ? null : $"Steps: the pond needs {EndLessUI.InSight} at least";
    }
}
