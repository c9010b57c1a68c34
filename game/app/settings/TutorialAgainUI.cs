/*
 * Builds a popup with a picture, a question and one button that starts the tutorial.
 */
namespace Marrowick;

/// <summary>Asks before the first lesson begins once more.</summary>
public class TutorialAgainUI : PopupUI
{
    public TutorialAgainUI() : base("Play_Tutorial", 880, 620, Hue.Plum)
    {
        Frame.AddHero(new Picture("fox"));
        Sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 760, 220) { Wrap = true }.Say("Play_Tutorial_Question")).At(60, 140);
        // Ins is read here and not on the tap, so GamePlayManager must exist before this popup is
        // made.
        Sheet.Add(new TextButton(Hue.Leaf, "Play", 420)).At(230, 400).SetListener(GamePlayManager.Ins.LoadTutorial);
    }
}
