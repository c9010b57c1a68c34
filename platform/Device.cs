using System.Globalization;
using System.Runtime.InteropServices;

namespace Marrowick.Platform;

/// <summary>What the game may know of the machine it runs on.</summary>
public static class Device
{
    const string c_IdKey = "device_id";

    /// <summary>Random id of this device, drawn at the first start. It tells nothing of the machine or its owner.</summary>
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

    /// <summary>English name of the system's language.</summary>
    public static string Language => CultureInfo.InstalledUICulture is { IsNeutralCulture: false, Parent: { Name.Length: > 0 } parent }
        ? parent.EnglishName : CultureInfo.InstalledUICulture.EnglishName;

    /// <summary>Two letters of the system's country, or "" if it names none, or only a part of the world.</summary>
    public static string Country => CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name.Length: > 0 } culture
        && new RegionInfo(culture.Name).TwoLetterISORegionName is { Length: 2 } country ? country : "";
}
