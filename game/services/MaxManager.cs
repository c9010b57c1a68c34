namespace Marrowick;

/// <summary>The first ad network.</summary>
public sealed class MaxManager : Singleton<MaxManager>
{
    public bool IsReadyToShowInter() => false;
}
