namespace Marrowick;

/// <summary>The double sale.</summary>
public class DoubleSaleManager : Singleton<DoubleSaleManager>
{
    public void Initialized() { }
}
