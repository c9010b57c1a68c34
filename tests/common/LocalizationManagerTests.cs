/*
 * Checks how the game's language is chosen at the first start, kept over later ones and used in
 * writing amounts. Start replaces the LocalizationManager and loads the new one, like a restart of
 * the game, while the CloudSaveManager added by the constructor stays and carries the saved
 * choice. Cultures are set before Start, since they play the device's settings.
 */
using System.Globalization;

namespace Marrowick.Tests;

public class LocalizationManagerTests
{
    readonly World m_World = World.Headless();

    public LocalizationManagerTests() => m_World.Root.Add(new CloudSaveManager());

    LocalizationManager Start()
    {
        m_World.Find<LocalizationManager>()?.Destroy();
        var manager = m_World.Root.Add(new LocalizationManager());
        manager.Load();
        return manager;
    }

    [Theory]
    [InlineData("ja-JP", "ja")]
    [InlineData("pt-BR", "pt")]
    [InlineData("ms-MY", "en")]
    [InlineData("sv-SE", "en")]
    public void TheFirstStartTakesTheDevicesLanguage(string device, string code)
    {
        CultureInfo.CurrentUICulture = new CultureInfo(device);
        var manager = Start();
        Assert.Equal(code, Texts.Language);
        Assert.Equal(manager.CurrentLanguageIndex, CloudSaveManager.Ins.LoadData<int>("CurrentLanguageIndex"));
    }

    /// <summary>
    /// The system's region decides the separator where its language is the game's: Arabic gives
    /// 6,000 in Egypt but 6.000 in Morocco. German on an Australian device still gives 6.000.
    /// </summary>
    [Theory]
    [InlineData("en-AU", "de", "6.000", "AU")]
    [InlineData("en-AU", "ar", "6,000", "AU")]
    [InlineData("ar-EG", "ar", "6,000", "EG")]
    [InlineData("ar-MA", "ar", "6.000", "MA")]
    [InlineData("es-ES", "es", "6.000", "ES")]
    [InlineData("es-MX", "es", "6,000", "MX")]
    public void AmountsFollowTheGamesLanguageAndTheCountryThatOfTheSystem(string device, string code, string amount, string country)
    {
        CultureInfo.CurrentCulture = new CultureInfo(device);
        // Going through Polish first shows that an earlier switch leaves no trace in the amount or
        // the country.
        Start().ChangeLocale(Texts.IndexOf("pl"));
        LocalizationManager.Ins.ChangeLocale(Texts.IndexOf(code));
        Assert.Equal((amount, country), (RewardSlot.AmountOf(new(RewardType.Coin, 6000)), Device.Country));
    }

    [Fact]
    public void ThePlayersChoiceStays()
    {
        CultureInfo.CurrentUICulture = new CultureInfo("de-DE");
        Start().ChangeLocale(Texts.IndexOf("ar"));
        LocalizationManager.Ins.ChangeLocale(99);
        // Index 99 must change nothing. The tuple is evaluated from left to right, so the language
        // is read before the restart and the booster's name after it, when the German device must
        // not win over the saved Arabic.
        Assert.Equal(("ar", "المغناطيس"), (Texts.Language, Start().GetNameBooster(BoosterType.Magnet)));
    }
}
