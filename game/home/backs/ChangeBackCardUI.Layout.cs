/*
 * Builds the fixed parts of the popup, a preview table above a scrolling list, and holds the grid
 * measures by which the list is filled.
 */
namespace Marrowick;

public sealed partial class ChangeBackCardUI
{
    const int c_Columns = 4;
    const int c_FewestPlaces = 2 * c_Columns;
    /// <summary>
    /// Counted from the sheet's edge; Put subtracts the list's own 20. Place 5 lands at x 36 + 223,
    /// y 22 + 312.
    /// </summary>
    const float c_Left = 56;
    const float c_PitchX = 223, c_PitchY = 312;

    readonly CardBackTable m_Table;
    readonly ScrollView m_List;

    public ChangeBackCardUI() : base(new PopupFrame(new TitleRibbon(Hue.Lagoon, "CardBacks", 660), new Frame(Hue.Lagoon), 980, 1356))
    {
        m_Table = Sheet.Add(new CardBackTable(872, 530)).At(54, 122);
        m_List = Sheet.Add(new ScrollView(940, 636, new Rect(940, 0))).At(20, 678);
        Frame.CloseButton.ToFront();
    }

    /// <summary>Puts something into the list, by its number from the upper left.</summary>
    static T Put<T>(T thing, int place) where T : Rect => thing.At(c_Left - 20 + place % c_Columns * c_PitchX, 22 + place / c_Columns * c_PitchY);
}
