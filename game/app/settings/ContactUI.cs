/*
 * Keeps one index for both the ticked row and the subject that is sent. OnCreated wires the
 * buttons once, Open resets the choice to the first subject, and the send listener reads the index
 * only when pressed.
 */
namespace Marrowick;

/// <summary>Lets the player choose what to write about, then opens the mail program.</summary>
public partial class ContactUI : PopupUI
{
    int m_SelectedIndex;

    public override TopBar? Bar => TopBar.Hidden;

    protected override void OnCreated()
    {
        Frame.CloseButton.SetListener(Leave);
        m_Send.SetListener(() => ContactManager.Ins.SendMail(Texts.Get(ContactManager.Subjects[m_SelectedIndex])));
        for (var i = 0; i < m_Subjects.Count; i++)
        {
            // The loop has a single i for all listeners; without this copy each would select
            // m_Subjects.Count.
            var index = i;
            m_Subjects[i].SetListener(() => SelectSubject(index));
        }
    }

    public override void Open()
    {
        base.Open();
        SelectSubject(0);
    }

    void SelectSubject(int index)
    {
        m_SelectedIndex = index;
        for (var i = 0; i < m_Subjects.Count; i++) m_Subjects[i].Chosen = i == index;
    }

    void Leave()
    {
        Close(.2f);
        UIManager.Ins.OpenUI<SettingUI>();
    }
}
