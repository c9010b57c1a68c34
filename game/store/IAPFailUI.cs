namespace Marrowick;

/// <summary>Says why something isn't the player's, or not yet, and that nothing was paid in vain.</summary>
public sealed class IAPFailUI : PopupUI
{
    readonly Label m_Why;

    public IAPFailUI() : base("Purchase_Title", 860, 860, Hue.Lagoon)
    {
        Sheet.Add(new Image(new OfferPanel(Hue.Silver), 740, 320)).At(60, 110).Add(new Image(new Picture("fox"), 230, 230));
        m_Why = Sheet.Add(new Label(Letters.OnCream(), "", 700, 200) { Wrap = true }).At(80, 440);
        Sheet.Add(new TextButton(Hue.Leaf, "System_OK", 420)).At(220, 660).SetListener(() => Close(c_FadeTime));
    }

    public override TopBar? Bar => TopBar.Hidden;

    public void Configer(string problem)
    {
        AudioControler.Ins.PlayAudio(AudioControler.CardWrong, 1);
        m_Why.Say(problem);
    }
}
