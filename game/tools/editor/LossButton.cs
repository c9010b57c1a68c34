namespace Marrowick;

/// <summary>Button for something that can't be undone. It asks first, and only acts if it is tapped again within moments.</summary>
public sealed class LossButton : TextButton
{
    const float c_TimeToThink = 4;

    readonly string m_Text, m_Question;
    readonly Action m_Action;
    Tween? m_Forgets;

    /// <param name="text">Key of the button's text.</param>
    public LossButton(string text, string question, float width, Action action) : base(Hue.Coral, "", width, 104)
    {
        Costs = true;
        (m_Text, m_Question, m_Action) = (text, question, action);
        Rest();
    }

    /// <summary>Lets a button without a text ask before it discards unsaved work. The button must have Costs set.</summary>
    /// <param name="ask">Action that the button gets back if it isn't tapped a second time.</param>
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
