namespace Marrowick;

/// <summary>A new booster: the player claims it and tries it out.</summary>
public sealed class BoosterUnlockUI : UICanvas
{
    public Action? ActionClose { get; set; }

    public void Configure(Booster booster) { }
}
