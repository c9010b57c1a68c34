/*
 * Places the question, one row for each entry of ContactManager.Subjects in the same order, and
 * the send button, leaving the listeners to OnCreated.
 */
namespace Marrowick;

public partial class ContactUI
{
    readonly List<ContactContainer> m_Subjects = [];
    readonly TextButton m_Send;

    public ContactUI() : base("Contact_Us", 880, 1110, Hue.Lagoon)
    {
        Frame.AddHero(new Postmaster(), 280);
        var question = Sheet.Add(new Label(Letters.OnCream(), "", 740, 60)).At(70, 110);
        question.Say("Contact_Question");
        // Rows are 112 high with gaps of 16: the five tops run from 200 to 712, and the last ends
        // at 824, above the button at 900.
        foreach (var subject in ContactManager.Subjects)
            m_Subjects.Add(Sheet.Add(new ContactContainer(subject, 740, 112, 200 + m_Subjects.Count * 128)));
        m_Send = Sheet.Add(new TextButton(Hue.Leaf, "Contact_Send", 460, 144, new Picture("envelope"))).At(210, 900);
    }
}
