using System.Globalization;
using System.Runtime.CompilerServices;

namespace Marrowick.Tests;

static class TestSettings
{
    /// <summary>Expected texts and numbers are English, whatever this machine speaks.</summary>
    [ModuleInitializer]
    internal static void SpeakEnglish() =>
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture =
            CultureInfo.InvariantCulture;

    /// <summary>Where the clock shows UTC, as on most servers, a moment that is read by the wrong clock looks right.</summary>
    [ModuleInitializer]
    internal static void LiveFarFromGreenwich()
    {
        Environment.SetEnvironmentVariable("TZ", "America/Los_Angeles");
        TimeZoneInfo.ClearCachedData();
    }

    /// <summary>Sounds are made and saves reach the disk beside the tests: with a thread for each processor most of them would wait for one.</summary>
    [ModuleInitializer]
    internal static void GiveThreads() => ThreadPool.SetMinThreads(64, 64);

    /// <summary>Much is broken here on purpose, and the game says so: in a terminal, "dotnet test" would show all of it, as "-e LOUD=1" does.</summary>
    [ModuleInitializer]
    internal static void KeepSilent()
    {
        Console.SetError(new Complaints(Environment.GetEnvironmentVariable("LOUD") == null ? TextWriter.Null : Console.Error));
    }
}
