namespace Marrowick;

/// <summary>Albums, cards and packs.</summary>
public class CollectionManager : Singleton<CollectionManager>
{
    public void Initialized() { }
}
