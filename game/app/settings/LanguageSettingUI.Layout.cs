namespace Marrowick;

public partial class LanguageSettingUI
{
    /// <summary>Height of a row with two languages, and of the gap below it.</summary>
    const float c_Row = 166;

    readonly List<LanguageRow> m_Rows = [];

    public LanguageSettingUI() : base("Language", 980, 168 + c_Row * ((Texts.Languages.Count + 1) / 2))
    {
        var list = Sheet.Add(new Grid(430, 146, 20) { Columns = 2 }).Box(40, 100, 900, Sheet.Height - 140);
        foreach (var code in Texts.Languages) m_Rows.Add(list.Add(new LanguageRow(code)));
    }
}
