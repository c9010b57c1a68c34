namespace Marrowick;

/// <summary>Tells once per start that there is a newer version.</summary>
public sealed class AppUpdateNotice : Singleton<AppUpdateNotice>
{
    /// <summary>The last of the popups at home; the action runs when the player may go on.</summary>
    public void TryRunHomeUpdateGate(Action? onContinue) => onContinue?.Invoke();
}
