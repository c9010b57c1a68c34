using System.Globalization;
using System.Runtime.CompilerServices;

namespace Marrowick.Tests;

/// <summary>Expected texts and numbers are English, whatever this machine speaks.</summary>
static class TestLanguage
{
    [ModuleInitializer]
    internal static void Set() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture =
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo("en-US");
}
