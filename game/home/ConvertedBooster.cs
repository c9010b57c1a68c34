/*
 * Shows hints turning into undos, and carries out that conversion when the player leaves through
 * the button or the back key.
 */
namespace Marrowick;

/// <summary>Tells players of early versions that their hints have become undos.</summary>
public sealed class ConvertedBooster : PopupUI
{
    public ConvertedBooster() : base("HintsBecomeUndos", 880, 880, Hue.Lagoon)
    {
        // Without the close button, the player can't dismiss the popup past Continue, which does
        // the converting.
        Frame.CloseButton.SetActive(false);
        Sheet.Add(new Image(new OfferPanel(Hue.Plum), 760, 280)).At(60, 108);
        Sheet.Add(new Image(new BoosterIcon(BoosterType.Suggest), 200, 200)).At(150, 140);
        Sheet.Add(new Image(new GlyphIcon(Glyph.Next, Hue.Leaf), 100, 100)).At(390, 190);
        Sheet.Add(new Image(new BoosterIcon(BoosterType.Undo), 200, 200)).At(530, 140);
        Sheet.Add(new Label(Letters.OnCream(), "", 700, 180) { Wrap = true }.Say("HintsBecomeUndosText")).At(90, 425);
        Sheet.Add(new TextButton(Hue.Leaf, "Continue", 460)).At(210, 660).SetListener(Continue);
    }

    /// <summary>
    /// Goes through Continue as well, because merely closing would leave the hints unconverted.
    /// </summary>
    public override void BackKey() => Continue();

    void Continue()
    {
        BoosterManager.Ins.ConvertSuggestToUndo();
        Close(c_FadeTime);
    }
}
