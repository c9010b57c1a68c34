namespace Marrowick.Platform;

/// <summary>Everything a phone's services did for the game, each with a local stand-in.</summary>
public sealed class Services
{
    public static Services Current => World.Current.Get<Services>();

    public ICloudStore Cloud { get; init; } = new LocalCloudStore();
}
