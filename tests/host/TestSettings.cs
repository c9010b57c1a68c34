using System.Globalization;
using System.Runtime.CompilerServices;

namespace Marrowick.Tests;

/// <summary>Expected texts and numbers are English, whatever this machine speaks.</summary>
static class TestSettings
{
    [ModuleInitializer]
    internal static void Fix() =>
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture =
            CultureInfo.InvariantCulture;
}
