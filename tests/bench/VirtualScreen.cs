/*
 * Starts an Xvfb server if a Linux machine names no display, and points this process and its
 * children to it. Elsewhere m_Server stays null and Dispose has nothing to end. It must be created
 * before SDL opens its video, which looks for the display then.
 */
using System.ComponentModel;
using System.Diagnostics;
using static SDL.SDL3;

namespace Marrowick.Bench;

/// <summary>Provides a screen in memory on a Linux machine without a screen.</summary>
sealed class VirtualScreen : IDisposable
{
    readonly Process? m_Server;

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux() || Has("DISPLAY") || Has("WAYLAND_DISPLAY")) return;
        m_Server = Start();
        // With "-displayfd 1" the server writes its display number to the standard output when it
        // is ready, so this line also waits for it.
        var display = ":" + m_Server.StandardOutput.ReadLine();
        // SDL reads the native environment, which .NET's own call below doesn't change on Linux.
        SDL_setenv_unsafe("DISPLAY", display, 1);
        Environment.SetEnvironmentVariable("DISPLAY", display); // for the games that are started
    }

    static Process Start()
    {
        try
        {
            return Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1100x24") { RedirectStandardOutput = true })!;
        }
        catch (Win32Exception)
        {
            throw new PlatformNotSupportedException("There is no screen. Install Xvfb, which provides one in memory (on Debian: apt install xvfb).");
        }
    }

    static bool Has(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    public void Dispose() => m_Server?.Kill();
}
