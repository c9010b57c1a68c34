namespace Marrowick;

public partial class LanguageSettingUI
{
    readonly List<LanguageRow> m_Rows = [];

    public LanguageSettingUI() : base("Language", 980, 1330)
    {
        var list = Sheet.Add(new Grid(430, 146, 20) { Columns = 2 }).Box(40, 100, 900, 1190);
        foreach (var code in Texts.Languages)
        {
            var row = list.Add(new LanguageRow(code));
            row.AddListener(() => ChangeLanguage(code));
            m_Rows.Add(row);
        }
    }
}
