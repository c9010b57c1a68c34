namespace Marrowick;

/// <summary>Does what can't be taken back, so it asks first: only a second tap within moments does it.</summary>
public sealed class LossButton : TextButton
{
    const float c_TimeToThink = 4;

    Tween? m_Forgets;

    public LossButton(string text, string question, float width, Action action) : base(Hue.Coral, "", width, 104)
    {
        Label.Text = text;
        AddListener(() =>
        {
            var isSure = Label.Text == question;
            m_Forgets?.Kill();
            Label.Text = isSure ? text : question;
            if (isSure) action();
            else m_Forgets = Tween.Call(c_TimeToThink, () => Label.Text = text).Link(this);
        });
    }
}
