/*
 * Hands startup, with its callback, to FirebaseManager, and passes events on to the analytics of
 * the current Services.
 */
namespace Marrowick;

/// <summary>Reports what the player does.</summary>
public sealed class AnalyticManager : Singleton<AnalyticManager>
{
    public void Initialize(Action onDone) => FirebaseManager.Ins.Initialize(onDone);

    public static void LogEvent(string name, params (string Name, object Value)[] parameters) => Services.Current.Analytics.Log(name, parameters);
}
