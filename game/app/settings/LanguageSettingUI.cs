namespace Marrowick;

/// <summary>Lets the player choose among all languages; the whole game turns at once.</summary>
public partial class LanguageSettingUI : PopupUI
{
    public override void Open()
    {
        base.Open();
        Configure();
    }

    public void Configure()
    {
        foreach (var row in m_Rows)
        {
            row.Show(row.Code == Texts.Language);
            row.SetListener(() => ChangeLanguage(row.Code)); // a new listener drops a second click, as Arabic has mirrored the list
        }
    }

    public void ChangeLanguage(string localeCode)
    {
        LocalizationManager.Ins.ChangeLocale(Texts.IndexOf(localeCode));
        Configure();
    }
}
