/*
 * Builds the update popup once and leaves its purpose to Configure, which sets the update action
 * and whether the player may postpone. Configure has to run after each opening, because the same
 * popup may serve a forced update and then an optional one.
 */
namespace Marrowick;

/// <summary>Offers a newer version of the game, or insists on it.</summary>
public sealed class AppUpdateNoticeUI : PopupUI
{
    readonly TextButton updateButton;
    readonly TextButton laterButton;

    public AppUpdateNoticeUI() : base("Update_Title", 880, 900)
    {
        Frame.CloseButton.SetActive(false);
        var window = Sheet.Add(new Image(new OfferPanel(Hue.Leaf), 760, 350)).At(60, 110);
        window.Add(new Image(new Picture("package"), 240, 240));
        Sheet.Add(new Label(Letters.OnCream(), "", 700, 170) { Wrap = true }.Say("Update_Text")).At(90, 480);
        laterButton = Sheet.Add(new TextButton(Hue.Lagoon, "Update_Later", 340)).At(70, 690);
        updateButton = Sheet.Add(new TextButton(Hue.Leaf, "Update_Now", 380)).At(430, 690);
        laterButton.SetListener(() => Close(c_FadeTime));
    }

    /// <summary>Sets what the button does. A forced update can't be put off.</summary>
    public void Configure(bool forceUpdate, Action onUpdate)
    {
        // The delegates run in order: first onUpdate, then the closing.
        updateButton.SetListener(onUpdate + (() => Close(c_FadeTime)));
        laterButton.SetInteractable(!forceUpdate, needEffect: true);
        Label.Match(laterButton.Label, updateButton.Label);
    }

    /// <summary>
    /// Goes through the button, so the back key and a tap share one listener.
    /// </summary>
    public override void BackKey() => laterButton.Click();
}
