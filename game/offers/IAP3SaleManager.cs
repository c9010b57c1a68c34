namespace Marrowick;

/// <summary>The sale of three packs.</summary>
public class IAP3SaleManager : Singleton<IAP3SaleManager>
{
    public void Initialized() { }
}
