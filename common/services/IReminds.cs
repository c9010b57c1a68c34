namespace Marrowick;

/// <summary>A manager with reminders of its own for a player who is away.</summary>
public interface IReminds
{
    /// <param name="schedule">Takes name, text and time of each.</param>
    void Remind(Action<string, string, DateTime> schedule);
}
