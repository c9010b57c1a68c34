namespace Marrowick;

/// <summary>Handles links that open the game. Their host names what to do. So far there is one, and it is only logged.</summary>
public sealed class DeeplinkManager : Singleton<DeeplinkManager>
{
    protected override void OnEnabled() => Services.Current.Links.Opened += HandleDeepLink;

    protected override void OnDisabled() => Services.Current.Links.Opened -= HandleDeepLink;

    static void HandleDeepLink(Uri link)
    {
        Log.Info($"[Deeplink] {(link.Scheme == Uri.UriSchemeHttps ? "Universal link" : "Custom scheme")}: {link.OriginalString}");
        Log.Info("[Deeplink] Scheme: " + link.Scheme);
        Log.Info("[Deeplink] Host:   " + link.Host);
        Log.Info("[Deeplink] Path:   " + link.AbsolutePath);
        Log.Info("[Deeplink] Query:  " + link.Query);
        if (link.Host.Equals("worldcupevent", StringComparison.OrdinalIgnoreCase)) Log.Info("[Deeplink] Opening World Cup Event");
        else Log.Warn("[Deeplink] Unknown action: " + link.Host);
    }
}
