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
        CultureInfo.CurrentCulture = new CultureInfo(culture); // for this test alone: it ends with it
        Assert.Equal(country, Device.Country);
    }
}
