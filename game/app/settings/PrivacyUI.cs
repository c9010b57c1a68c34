namespace Marrowick;

/// <summary>Tells what becomes known of the player, and to whom.</summary>
public sealed class PrivacyUI() : InfoUI("Privacy",
    (new Picture("desktop-computer"), "Privacy_Progress"), (new Picture("alarm-clock"), "Privacy_Time"), (new Picture("envelope"), "Privacy_Mail"));
