using System.Diagnostics;

namespace Marrowick.Platform;

/// <summary>Addresses that lead out of the game, and those that lead into it.</summary>
public interface ILinks
{
    /// <summary>Called when the game was opened through a link of its own.</summary>
    event Action<Uri>? Opened;

    /// <summary>Opens a web page, or a mail to be written. Returns false if no program on this machine can.</summary>
    Task<bool> Open(string address);

    void Follow(Uri link);
}

public sealed class DesktopLinks : ILinks
{
    /// <summary>Seconds after which the system's opener counts as successful, even if it still runs.</summary>
    const int c_Patience = 5;

    public event Action<Uri>? Opened;

    public void Follow(Uri link) => Opened?.Invoke(link);

    /// <summary>Passes the address to the system's opener as one argument, so that nothing in it is ever run.</summary>
    public async Task<bool> Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "mailto"))
        {
            Log.Error($"this is no address to open: {address}");
            return false;
        }
        try
        {
            using var opener = Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            if (opener == null || OperatingSystem.IsWindows()) return true; // on Windows, a missing program is an exception at once
            await Task.WhenAny(opener.WaitForExitAsync(), Task.Delay(TimeSpan.FromSeconds(c_Patience)));
            if (!opener.HasExited || opener.ExitCode == 0) return true;
        }
        catch (Exception)
        {
            // its text contains the address, and that may be a whole mail of the player
        }
        Log.Info($"no program opens {uri.Scheme} addresses");
        return false;
    }
}

/// <summary>Opens nothing, because a program that plays must not open the browser.</summary>
public sealed class NoLinks : ILinks
{
    public event Action<Uri>? Opened;

    public void Follow(Uri link) => Opened?.Invoke(link);

    public Task<bool> Open(string address) => Task.FromResult(true);
}
