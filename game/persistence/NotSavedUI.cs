/*
 * Builds a popup from a picture, a wrapped message and an OK button that merely fades it out;
 * closing it here starts no new attempt to save.
 */
namespace Marrowick;

/// <summary>The disk takes nothing, as when it is full.</summary>
public sealed class NotSavedUI : PopupUI
{
    public NotSavedUI() : base("NotSaved_Title", 880, 860, Hue.Coral)
    {
        Sheet.Add(new Image(new Picture("floppy-disk"), 230, 230)).At(325, 110);
        Sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 740, 250) { Wrap = true }.Say("NotSaved_Text")).At(70, 365);
        Sheet.Add(new TextButton(Hue.Leaf, "System_OK", 420)).At(230, 648).AddListener(() => Close(c_FadeTime));
    }
}
