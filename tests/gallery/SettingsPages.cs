/*
 * Draws the language popup in English and in Arabic, setting the language before the popup is
 * built.
 */
namespace Marrowick.Gallery;

static class SettingsPages
{
    [Page("language", "en")]
    [Page("language-ar", "ar")]
    static void Language(World world, string language)
    {
        world.Get<Language>().Code = language;
        world.Root.Add(new UIManager()).OpenUI<LanguageSettingUI>();
        world.Run(.5f);
    }
}
