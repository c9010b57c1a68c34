namespace Marrowick;

/// <summary>One of the cards that say what the next win earns.</summary>
public class StreakCard : Image
{
    readonly Label m_Text;
    readonly float m_Size;

    /// <param name="winStreak">Number of wins in a row that lead to this card.</param>
    public StreakCard(int winStreak, float width, float height) : base(null, width, height)
    {
        m_Size = width * .39f;
        m_Text = Add(new Label(Letters.OnScene(m_Size), $"x{CardStreakManager.Ins.GetMultiplierNumber(winStreak)}"));
    }

    public MultiplierCard.State State
    {
        set
        {
            Look = new MultiplierCard(value);
            m_Text.Look = value switch
            {
                MultiplierCard.State.Ahead => Letters.OnScene(m_Size * .9f),
                MultiplierCard.State.Current => Letters.On(Hue.Gold, m_Size),
                _ => Letters.On(Hue.Rose, m_Size),
            };
        }
    }

    /// <summary>Returns the state of a card while the streak has this length.</summary>
    public static MultiplierCard.State StateOf(int card, int streak) =>
        card < streak ? MultiplierCard.State.Passed : card == streak ? MultiplierCard.State.Current : MultiplierCard.State.Ahead;
}
