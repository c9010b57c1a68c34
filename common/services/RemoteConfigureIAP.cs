namespace Marrowick;

/// <summary>Levels at which the offers of the out-of-moves screen change.</summary>
public sealed class RemoteConfigureIAP
{
    public int LevelShowIAP;
    public int LevelChangeIAPFailOffer;
}
