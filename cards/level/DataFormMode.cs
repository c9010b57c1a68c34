namespace Marrowick;

/// <summary>The forms by which levels place keys and locks.</summary>
public sealed class DataFormMode
{
    public List<StepFormMode> ListStepFormMode = [];

    public StepFormMode? Find(string name) => ListStepFormMode.Find(form => form.NameFormMode == name);
}
