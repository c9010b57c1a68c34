namespace Marrowick;

/// <summary>Tells the player that nothing can be saved, as when the disk is full.</summary>
public sealed class NotSavedUI : PopupUI
{
    public NotSavedUI() : base("NotSaved_Title", 880, 650, Hue.Coral)
    {
        Frame.AddHero(new Picture("floppy-disk"), 260);
        Sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 740, 250) { Wrap = true }.Say("NotSaved_Text")).At(70, 135);
        Sheet.Add(new TextButton(Hue.Leaf, "System_OK", 420)).At(230, 430).SetListener(() => Close(c_FadeTime));
    }
}
