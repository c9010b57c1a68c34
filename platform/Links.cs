using System.Diagnostics;

namespace Marrowick.Platform;

/// <summary>Addresses that lead out of the game, and those that lead into it.</summary>
public interface ILinks
{
    /// <summary>The game was opened through a link of its own.</summary>
    event Action<Uri>? Opened;

    /// <summary>Shows a web page, or a mail to be written. False when nothing on this machine can.</summary>
    bool Open(string address);

    void Follow(Uri link);
}

public sealed class DesktopLinks : ILinks
{
    public event Action<Uri>? Opened;

    public void Follow(Uri link) => Opened?.Invoke(link);

    /// <summary>The address is one argument of the system's opener: nothing in it is ever run.</summary>
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "mailto"))
        {
            Log.Error($"this is no address to open: {address}");
            return false;
        }
        try
        {
            using var process = Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception fault)
        {
            Log.Warn($"{address} can't be opened: {fault.Message}");
            return false;
        }
    }
}

/// <summary>Leads nowhere: a program that plays must not open the browser.</summary>
public sealed class NoLinks : ILinks
{
    public event Action<Uri>? Opened;

    public void Follow(Uri link) => Opened?.Invoke(link);

    public bool Open(string address) => true;
}
