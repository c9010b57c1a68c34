/*
 * Checks which country Device reads from the current culture, and that Services gets real links
 * and web access only when it is given a folder to save in.
 */
using System.Globalization;

namespace Marrowick.Tests;

public class DeviceTests
{
    /// <summary>
    /// A culture may name no region, as "pt" does, or a three-digit area larger than a country, as
    /// "es-419" does. Both must give an empty text.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "AT")]
    [InlineData("es-419", "")]
    [InlineData("en-150", "")]
    [InlineData("pt", "")]
    [InlineData("", "")]
    public void ACountryHasTwoLetters(string culture, string country)
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture); // only for this test
        Assert.Equal(country, Device.Country);
    }

    [Fact]
    public void OnlyThoseWhoPlayOpenPagesAndReachTheWeb()
    {
        var folder = Directory.CreateTempSubdirectory("device");
        using (var played = new Services(folder.FullName, new CloudFile(), null))
        using (var tested = new Services())
            Assert.Equal((true, true, false, false), (played.Links is DesktopLinks, played.Web is HttpWeb, tested.Links is DesktopLinks, tested.Web is HttpWeb));
        folder.Delete(recursive: true);
    }
}
