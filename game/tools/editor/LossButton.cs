namespace Marrowick;

/// <summary>Does what can't be taken back, so it asks first: only a second tap within moments does it, and no quick one.</summary>
public sealed class LossButton : TextButton
{
    const float c_TimeToThink = 4;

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

    /// <summary>The same for a button without words that drops what isn't saved. It has to cost something.</summary>
    /// <param name="ask">What its next tap does when there was no second one.</param>
    public static void AskFirst(BaseButton button, Action drop, Action ask)
    {
        Toast.Say("Editor_AskUndo");
        button.SetListener(drop);
        Tween.Call(c_TimeToThink, () => button.SetListener(ask)).Link(button);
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
        m_Forgets = Tween.Call(c_TimeToThink, Rest).Link(this);
        SetListener(() =>
        {
            Rest();
            m_Action();
        });
    }
}
