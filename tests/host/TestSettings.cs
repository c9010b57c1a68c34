using System.Globalization;
using System.Runtime.CompilerServices;

namespace Marrowick.Tests;

static class TestSettings
{
    /// <summary>Runs the tests in English, whatever the machine's language, because they expect English texts and numbers.</summary>
    [ModuleInitializer]
    internal static void SpeakEnglish() =>
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture =
            CultureInfo.InvariantCulture;

    /// <summary>Moves the tests far from UTC. On a machine with UTC, a time that is read by the wrong clock would look right.</summary>
    [ModuleInitializer]
    internal static void LiveFarFromGreenwich()
    {
        Environment.SetEnvironmentVariable("TZ", "America/Los_Angeles");
        TimeZoneInfo.ClearCachedData();
    }

    /// <summary>Allows more threads than processors. Otherwise most tests would wait while sounds are made and saves are written.</summary>
    [ModuleInitializer]
    internal static void GiveThreads() => ThreadPool.SetMinThreads(64, 64);

    /// <summary>Hides what the game writes about faults, as tests make many on purpose. CONVENTIONS.md has the command that shows it.</summary>
    [ModuleInitializer]
    internal static void KeepSilent()
    {
        Console.SetError(new Complaints(Environment.GetEnvironmentVariable("LOUD") == null ? TextWriter.Null : Console.Error));
    }
}
