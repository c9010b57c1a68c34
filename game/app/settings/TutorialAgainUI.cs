namespace Marrowick;

/// <summary>Asks before the first lesson begins once more.</summary>
public class TutorialAgainUI : PopupUI
{
    public TutorialAgainUI() : base("Play_Tutorial", 880, 560, Hue.Plum)
    {
        Frame.AddHero(new Picture("fox"));
        Sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 740, 160) { Wrap = true }.Say("Play_Tutorial_Question")).At(70, 140);
        Sheet.Add(new TextButton(Hue.Leaf, "Play", 420)).At(230, 340).SetListener(GamePlayManager.Ins.LoadTutorial);
    }
}
