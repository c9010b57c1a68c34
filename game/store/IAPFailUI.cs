/*
 * The constructor builds the popup with no picture and an empty message, so Configer must be
 * called to fill in both, and the ribbon, from one text key.
 */
namespace Marrowick;

/// <summary>Tells the player why a purchase failed or has to wait, and that nothing was paid in vain.</summary>
public sealed class IAPFailUI : PopupUI
{
    readonly Image m_Picture;
    readonly Label m_Why;

    public IAPFailUI() : base("Purchase_Title", 860, 860, Hue.Lagoon)
    {
        var panel = Sheet.Add(new Image(new OfferPanel(Hue.Silver), 740, 320)).At(60, 110);
        m_Picture = panel.Add(new Image(null, 230, 230));
        m_Why = Sheet.Add(new Label(Letters.OnCream(), "", 700, 200) { Wrap = true }).At(80, 440);
        Sheet.Add(new TextButton(Hue.Leaf, "System_OK", 420)).At(220, 660).SetListener(() => Close(c_FadeTime));
    }

    public override TopBar? Bar => TopBar.Hidden;

    public void Configer(string problem)
    {
        AudioControler.Ins.PlayAudio(AudioControler.CardWrong, 1);
        m_Why.Say(problem);
        // Keys not listed here count as failures, even unknown ones: "Purchase_UserCancelled"
        // brings the fox, any other key the purse.
        var isFailure = problem is not ("Purchase_Waits" or "Purchase_Later" or "Purchase_UserCancelled");
        m_Picture.Look = new Picture(isFailure ? "purse" : "fox");
        // Set in both cases, so a later call can't keep an earlier "Purchase_Failed".
        Frame.Ribbon.Label.Say(isFailure ? "Purchase_Failed" : "Purchase_Title");
    }
}
