using System.Globalization;
using System.Runtime.InteropServices;

namespace Marrowick.Platform;

/// <summary>What the game may know of the machine it runs on.</summary>
public static class Device
{
    const string c_IdKey = "device_id";

    /// <summary>Drawn at the first start; nothing of the machine or its owner is in it.</summary>
    public static string Id
    {
        get
        {
            var prefs = World.Current.Prefs;
            if (!prefs.Has(c_IdKey)) prefs.Set(c_IdKey, Guid.NewGuid().ToString("N"));
            return prefs.GetString(c_IdKey);
        }
    }

    public static string Model => $"{RuntimeInformation.OSArchitecture} computer, {Environment.ProcessorCount} cores";
    public static string System => RuntimeInformation.OSDescription;

    /// <summary>The language's English name.</summary>
    public static string Language => CultureInfo.InstalledUICulture is { IsNeutralCulture: false, Parent: { Name.Length: > 0 } parent }
        ? parent.EnglishName : CultureInfo.InstalledUICulture.EnglishName;

    /// <summary>Two letters; "" when the system doesn't say, or names a part of the world.</summary>
    public static string Country => CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name.Length: > 0 } culture
        && new RegionInfo(culture.Name).TwoLetterISORegionName is { Length: 2 } country ? country : "";
}
