namespace Marrowick;

/// <summary>The weekly chain of offers.</summary>
public class EndlessOfferManager : Singleton<EndlessOfferManager>
{
    public void Initialized() { }
}
