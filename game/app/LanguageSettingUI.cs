/*
 * Fades the list of languages in and out, and keeps IsBlockRay set while it is open.
 * ChangeLanguage calls Configure again after the change, because the marked row is found by
 * Texts.Language.
 */
namespace Marrowick;

/// <summary>Lets the player choose among all languages; the whole game turns at once.</summary>
public partial class LanguageSettingUI : UICanvas
{
    public override void Open()
    {
        base.Open();
        Configure();
        UIManager.Ins.IsBlockRay = true;
        Alpha = 0;
        this.FadeTo(1, .25f).Ease(Ease.Linear).Link(this);
    }

    public override void BackKey() => Close(.25f);

    public override void Close(float delayTime)
    {
        // Takes .25 whatever delayTime is; BackKey passes the same .25 to match.
        this.FadeTo(0, .25f).Ease(Ease.Linear).Link(this);
        UIManager.Ins.IsBlockRay = false;
        base.Close(delayTime);
    }

    public void Configure()
    {
        foreach (var row in m_Rows) row.Show(row.Code == Texts.Language);
    }

    public void ChangeLanguage(string localeCode)
    {
        LocalizationManager.Ins.ChangeLocale(LocalizationManager.IndexOf(localeCode));
        Configure();
    }
}
