/*
 * Lays out a sheet whose height follows its message and optional picture, with one or two buttons
 * below. Both buttons and the back key lead to Answer, which ends the dialog and then passes the
 * choice to the caller's action.
 */
namespace Marrowick;

/// <summary>A question that the device asks over the game. It is answered once.</summary>
public sealed class SystemDialog : Overlay
{
    const float c_Width = 860;

    /// <summary>
    /// Not called when Leave is used directly, as FullScreenAd does to withdraw its question.
    /// </summary>
    readonly Action<bool> m_Answered;
    readonly bool m_CanRefuse;

    /// <param name="no">Text of the button that refuses. If it is empty, there is none.</param>
    /// <param name="picture">Anything to be shown above the title.</param>
    public SystemDialog(string title, string message, string yes, string no, Action<bool> answered, Rect? picture = null)
    {
        m_Answered = answered;
        m_CanRefuse = no != "";
        Add(new Dimmer(.6f));
        var top = 60 + (picture == null ? 0 : picture.Height + 16);
        var text = new Label(Letters.OnCream(42), message, c_Width - 140) { Wrap = true };
        // The 124 and 60 at the end are the button's height and the margin below it, which
        // AddButton takes off again as 184. With a picture 190 high, top is 60 + 190 + 16 = 266.
        var height = top + 90 + text.TextSize.Y + 70 + 124 + 60;
        var sheet = Add(new Rect(c_Width, height));
        sheet.Add(new Image(new Frame(Hue.Lagoon) { Radius = 56 }, c_Width, height));
        if (picture != null) sheet.Add(picture).At((c_Width - picture.Width) / 2, 60);
        sheet.Add(new Label(Letters.OnCream(Letters.Row), title, c_Width - 140, 80)).At(70, top);
        sheet.Add(text).Box(70, top + 80, c_Width - 140, text.TextSize.Y + 20);
        var agree = AddButton(sheet, Hue.Leaf, yes, m_CanRefuse ? c_Width / 2 + 12 : 70, true);
        if (m_CanRefuse) Label.Match(agree.Label, AddButton(sheet, Hue.Cream, no, 70, false).Label);
        sheet.Zoom = .85f;
        sheet.ScaleTo(1, .22f).Ease(Ease.OutBack).Real();
    }

    TextButton AddButton(Rect sheet, Hue hue, string text, float x, bool isYes)
    {
        // Two buttons are 860 / 2 - 82 = 348 wide, at 70 and 442, which leaves 24 between them and
        // 70 at either side. A single one takes 720.
        var width = m_CanRefuse ? c_Width / 2 - 82 : c_Width - 140;
        var button = sheet.Add(new TextButton(hue, "", width, 124) { Costs = isYes });
        button.Label.Text = text;
        button.Box(x, sheet.Height - 184, width, 124);
        button.SetListener(() => Answer(isYes));
        return button;
    }

    public override void Back()
    {
        // Without a button that refuses, the back key does nothing and the question stays.
        if (m_CanRefuse) Answer(false);
    }

    void Answer(bool isYes)
    {
        // Leave destroys the dialog, so a second tap ends here and the action runs only once.
        // Leaving first also lets the action close the parent or open another overlay.
        if (!Alive) return;
        Leave();
        m_Answered(isYes);
    }
}
