/*
 * Holds the form steps that DataFormModeJsonUtility fills from a JSON file.
 */
namespace Marrowick;

public sealed class DataFormMode
{
    public List<StepFormMode> ListStepFormMode = [];
}
