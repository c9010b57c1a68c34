/*
 * Holds the steps of the endless offer and checks them: Settle falls back to a default grace
 * period, while Mistake describes the first unusable step.
 */
namespace Marrowick;

public sealed class EndlessOfferDataConfig : EventConfig
{
    const int c_Grace = 1;

    /// <summary>Number of hours for which home still shows an offer whose steps are all taken.</summary>
    public int CompletingGraceHours = c_Grace;

    public List<EndlessOfferStepConfig> Steps = [];

    protected internal override void Settle(Action<string> complain) =>
        CompletingGraceHours = Sound(CompletingGraceHours, CompletingGraceHours > 0, c_Grace, "must be above 0", complain);

    /// <summary>
    /// Returns null if the steps are usable. Rows count from 1, so Steps[0] is reported as row 1.
    /// </summary>
    protected internal override string? Mistake()
    {
        for (var i = 0; i < Steps.Count; i++)
        {
            var step = Steps[i];
            if (step.IsFree && !IsPrize(step.Rewards)) return $"Steps, row {i + 1}: needs a ProductId, or Rewards, each with an Amount above 0";
            if (!step.IsFree && IapDataConfig.Find(step.ProductId) == null) return $"Steps, row {i + 1}: purchases.json has no '{step.ProductId}'";
        }
        // With fewer steps than InSight, EndLessUI.LastFirst would be negative and leaves would
        // point at steps before the first.
        return Steps.Count >= EndLessUI.InSight ? null : $"Steps: the pond needs {EndLessUI.InSight} at least";
    }
}
