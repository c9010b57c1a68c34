/*
 * Checks which language the game takes at its first start, that a choice outlasts a restart, and
 * how amounts are written. Start replaces the manager within one world, so only what was saved
 * passes from one to the next.
 */
using System.Globalization;

namespace Marrowick.Tests;

public class LocalizationManagerTests
{
    readonly World m_World = World.Headless();

    /// <summary>
    /// The language index is saved through this manager, so it must stand in the world before
    /// Start.
    /// </summary>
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
        // Malay and Swedish devices get English, the fallback; for the others the region is
        // ignored.
        CultureInfo.CurrentUICulture = new CultureInfo(device);
        var manager = Start();
        Assert.Equal(code, Texts.Language);
        Assert.Equal(manager.CurrentLanguageIndex, CloudSaveManager.Ins.LoadData<int>("CurrentLanguageIndex"));
    }

    [Fact]
    public void AmountsFollowTheGamesLanguageAndTheCountryThatOfTheSystem()
    {
        CultureInfo.CurrentCulture = new CultureInfo("en-AU");
        Start().ChangeLocale(Texts.IndexOf("de"));
        // German groups thousands with a dot, though the system is Australian; the country still
        // comes from the system.
        Assert.Equal(("6.000", "AU"), (RewardSlot.AmountOf(new(RewardType.Coin, 6000)), Device.Country));
        LocalizationManager.Ins.ChangeLocale(Texts.IndexOf("ar"));
        Assert.Equal("6,000", RewardSlot.AmountOf(new(RewardType.Coin, 6000)));
    }

    [Fact]
    public void ThePlayersChoiceStays()
    {
        CultureInfo.CurrentUICulture = new CultureInfo("de-DE");
        Start().ChangeLocale(Texts.IndexOf("ar"));
        // An index outside the list must leave Arabic in place.
        LocalizationManager.Ins.ChangeLocale(99);
        Assert.Equal(("ar", "المغناطيس"), (Texts.Language, Start().GetNameBooster(BoosterType.Magnet)));
    }
}
