/*
 * Checks in a headless game that a tapped row decides the language and that the texts of open
 * screens follow a change. Both tests start at home, open screens through UIManager and run the
 * world between steps, so that taps and new texts take effect before the asserts.
 */
using System.Text.RegularExpressions;

namespace Marrowick.Tests;

public class LanguageChangeTests
{
    [Theory]
    [InlineData("en", "ar")]
    [InlineData("ar", "en")]
    public void ADoubleClickChoosesTheLanguageThatWasClicked(string from, string to)
    {
        var world = World.Headless();
        App.StartAtHome(world, 23);
        world.Run(1);
        var screen = UIManager.Ins.OpenUI<LanguageSettingUI>();
        screen.ChangeLanguage(from);
        world.Run(1);
        // Read once, before the first tap. The second tap hits the same spot even if the rows have
        // moved with the new language, and must not choose another.
        var spot = screen.All<LanguageRow>().First(row => row.Code == to).WorldPosition;
        world.Tap(spot);
        world.Run(.6f); // a slow double click
        world.Tap(spot);
        world.Run(1);
        Assert.Equal(to, Texts.Language);
    }

    [Fact]
    public void AllTextsInSightTurnAtOnce()
    {
        var world = World.Headless();
        App.StartAtHome(world, 23);
        world.Run(.5f);
        UIManager.Ins.OpenUI<ContactUI>();
        UIManager.Ins.OpenUI<RedeemInputUI>();
        UIManager.Ins.OpenUI<SettingUI>();
        UIManager.Ins.OpenUI<LanguageSettingUI>().ChangeLanguage("ru");
        world.Run(1);

        var names = Texts.Languages.Select(code => Texts.In(code, "Language_Name")).ToHashSet();
        // Two small Latin letters side by side betray a text that isn't Russian. Names of
        // languages, logos, the ID and labels with WrittenIn set are exempt.
        var latin = from label in world.FindAll<Label>()
                    where label.Active && label.WrittenIn == null && !names.Contains(label.Text) && !label.Look.Logo
                    where Regex.IsMatch(label.Text, "[a-z][a-z]") && !label.Text.StartsWith("ID: ")
                    select $"{label}: {label.Text}";
        Assert.True(!latin.Any(), "still English, or missing in content/texts:\n" + string.Join('\n', latin));
    }
}
