namespace Marrowick.Soak;

/// <summary>Leads nowhere: a program that plays must not open the browser.</summary>
sealed class NoLinks : ILinks
{
    public event Action<Uri>? Opened;

    public bool Open(string address) => true;

    public void Follow(Uri link) => Opened?.Invoke(link);
}
