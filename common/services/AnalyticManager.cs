namespace Marrowick;

/// <summary>Reports what the player does. The name of every event and parameter counts: dashboards are built on them.</summary>
public sealed class AnalyticManager : Singleton<AnalyticManager>
{
    public void Initialize(Action onDone) => FirebaseManager.Ins.Initialize(onDone);

    /// <summary>
    /// Reports an event. Values are texts or numbers; any other kind is sent as its text. What comes before the services are ready is lost.
    /// </summary>
    public static void LogEvent(string name, params (string Name, object Value)[] param)
    {
        if (IsSilent) return;
        if (FirebaseManager.Exists() && FirebaseManager.Ins.DoneInitFirebase) FirebaseManager.Ins.LogEvent(name, param);
        else Log.Warn("Firebase not init done, can't send log event");
    }

    /// <summary>Reports coins or hearts that the player has spent. The placement says for what.</summary>
    public static void LogSpend(string resource, int amount, string placement) =>
        LogEvent("resource_spend", ("level", GameSave.Ins.NumberText), ("value", amount), ("resource_name", resource), ("placement", placement));

    /// <summary>Reports coins or hearts that the player has received. The placement says for what.</summary>
    public static void LogEarn(string resource, int amount, string placement) =>
        LogEvent("resource_earn", ("level", GameSave.Ins.NumberText), ("value", amount), ("resource_name", resource), ("placement", placement));

    /// <summary>True if nothing is reported, because developers and level designers would spoil the numbers.</summary>
    internal static bool IsSilent =>
        Services.Current.IsDebugBuild || World.Current.Get<StartOptions>().Editor || GameManager.Exists() && GameManager.Ins.IsCheat;
}
