/*
 * Stacks the settings sheet from top to bottom: switches, two rows, a block of two by two buttons,
 * the device id with its copy button, and two links. All below the switches is measured from
 * m_Below, so it moves along when SwitchList.FullHeight changes. The helpers place and return the
 * controls, which are kept in fields.
 */
namespace Marrowick;

public partial class SettingUI
{
    const float c_Left = 70;
    const float c_Width = 740;

    /// <summary>Where the switches end, from the top of the sheet.</summary>
    readonly float m_Below = 120 + SwitchList.FullHeight;

    readonly BaseButton m_Language, m_Backs;
    readonly Image m_Back;
    readonly TextButton m_SaveProgress, m_Contact, m_Redeem, m_Tutorial;
    readonly Image m_Connected;
    readonly Label m_DeviceId;
    readonly SlabButton m_CopyId;
    readonly BaseButton m_Terms, m_Privacy;

    /// <summary>
    /// The height grows with the switches just as m_Below does. That leaves 734 below it; the links
    /// end at 674, so 60 remain as a margin.
    /// </summary>
    public SettingUI() : base("Settings", 880, 854 + SwitchList.FullHeight)
    {
        Sheet.Add(new SwitchList()).At(c_Left, 120);
        (m_Language, _) = AddRow("Language", 0, new Picture("globe-with-meridians"), 76, 76);
        m_Language.Add(new Label(Letters.Note(Letters.Body), "", 300, SwitchList.RowHeight) { Align = Align.Right, Position = new Vector2(160, 2) }).Say("Language_Name");
        (m_Backs, m_Back) = AddRow("CardBacks", 120, null, 62, 80);
        m_Contact = AddButton(0, 0, Hue.Lagoon, "Contact_Us");
        m_Redeem = AddButton(1, 0, Hue.Gold, "Redeem_Code");
        m_Tutorial = AddButton(0, 1, Hue.Plum, "Play_Tutorial");
        m_SaveProgress = AddButton(1, 1, Hue.Leaf, "Save_Progress");
        // Lies on the spot of m_SaveProgress, which AddButton(1, 1) puts at the same left and top.
        // Moving one means moving the other.
        m_Connected = Sheet.Add(new Image(new Well(), 358, 104)).At(c_Left + 382, m_Below + 392);
        m_Connected.Add(new Label(Letters.Note(36), "", 320, 90) { Wrap = true }).Say("Connected");
        m_DeviceId = Sheet.Add(new Label(Letters.Note(), "", 640, 40) { Align = Align.Left }).At(c_Left, m_Below + 544);
        m_CopyId = Sheet.Add(new SlabButton(Hue.Cream, 80, 64)).At(730, m_Below + 530);
        m_CopyId.Top.Add(new Image(new Picture("clipboard"), 44, 44));
        m_Terms = AddLink("Terms", c_Left);
        m_Privacy = AddLink("Privacy", c_Left + c_Width / 2);
    }

    /// <summary>Adds a row that leads to a screen of its own.</summary>
    (BaseButton, Image) AddRow(string text, float y, Look? picture, float width, float height)
    {
        var row = Sheet.Add(new BaseButton(new ListRow(), c_Width, SwitchList.RowHeight) { SizeClick = .97f }).At(c_Left, m_Below + y);
        row.Add(new Label(Letters.OnCream(Letters.Row), "", 340, SwitchList.RowHeight) { Align = Align.Left, Position = new Vector2(-65, 2) }).Say(text);
        row.Add(new Image(new GlyphIcon(Glyph.Next, Hue.Gold), 44, 44)).Position = new Vector2(338, 2);
        // Child positions count from the row's centre, so 68 - c_Width / 2 puts the picture's
        // middle 68 from the left edge. The image is returned too, for a caller that changes it.
        return (row, row.Add(new Image(picture, width, height) { Position = new Vector2(68 - c_Width / 2, 2) }));
    }

    /// <summary>
    /// Column 1 starts 382 to the right, which is a width of 358 and a gap of 24, and ends at 810,
    /// flush with the rows. Lines are 140 apart for a height of 112.
    /// </summary>
    TextButton AddButton(int column, int line, Hue hue, string text) =>
        Sheet.Add(new TextButton(hue, text, 358, 112)).At(c_Left + column * 382, m_Below + 252 + line * 140);

    /// <summary>
    /// Each link takes half of c_Width, so two of them fill the line without overlapping.
    /// </summary>
    BaseButton AddLink(string text, float x)
    {
        var link = Sheet.Add(new BaseButton(null, c_Width / 2, 60)).At(x, m_Below + 614);
        link.Add(new Label(Letters.Note(), "", c_Width / 2 - 20, 50)).Say(text);
        return link;
    }
}
