using System.Globalization;

namespace Marrowick.Tests;

public class DeviceTests
{
    [Theory]
    [InlineData("de-AT", "AT")]
    [InlineData("es-419", "")]
    [InlineData("en-150", "")]
    [InlineData("pt", "")]
    [InlineData("", "")]
    public void ACountryHasTwoLetters(string culture, string country)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try
        {
            Assert.Equal(country, Device.Country);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }
}
