namespace Marrowick;

/// <summary>A manager with progress of its own rules, asked whenever device and cloud are compared.</summary>
public interface IMeetsCloud
{
    /// <summary>Before one side takes the place of the other. True when this device learns something.</summary>
    bool Note(IReadOnlyDictionary<string, object> cloud) => false;

    /// <summary>One progress is left.</summary>
    void AfterMeeting() { }
}
