namespace Marrowick;

/// <summary>Does what can't be taken back, so it asks first: only a second tap within moments does it, and no quick one.</summary>
public sealed class LossButton : TextButton
{
    public const float TimeToThink = 4;

    readonly string m_Text, m_Question;
    readonly Action m_Action;
    Tween? m_Forgets;

    /// <param name="text">Its key.</param>
    public LossButton(string text, string question, float width, Action action) : base(Hue.Coral, "", width, 104)
    {
        Costs = true;
        (m_Text, m_Question, m_Action) = (text, question, action);
        Rest();
    }

    void Rest()
    {
        m_Forgets?.Kill();
        Label.Say(m_Text);
        SetListener(Ask);
    }

    void Ask()
    {
        Label.Say(m_Question);
        m_Forgets = Tween.Call(TimeToThink, Rest).Link(this);
        SetListener(() =>
        {
            Rest();
            m_Action();
        });
    }
}
