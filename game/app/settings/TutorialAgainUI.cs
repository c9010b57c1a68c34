namespace Marrowick;

/// <summary>Asks before the first lesson begins once more.</summary>
public class TutorialAgainUI : PopupUI
{
    public TutorialAgainUI() : base("Play_Tutorial", 940, 600, Hue.Plum)
    {
        Frame.AddHero(new Picture("fox"));
        Sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 820, 200) { Wrap = true }.Say("Play_Tutorial_Question")).At(60, 140);
        Sheet.Add(new TextButton(Hue.Leaf, "Play", 420)).At(260, 380).SetListener(GamePlayManager.Ins.LoadTutorial);
    }
}
