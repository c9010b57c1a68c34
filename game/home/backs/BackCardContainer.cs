/*
 * Draws one selectable card back and marks it by comparing its key with the chosen one, so the
 * owner has to call Choose on all cards after a change.
 */
namespace Marrowick;

/// <summary>One card back to choose; the chosen one lies in light under its seal.</summary>
public class BackCardContainer : BaseButton
{
    public const float Wide = 199, Tall = 257;

    readonly Image m_Light;
    readonly Image m_Seal;

    public BackCardContainer(BackCardData back) : base(back.BackCardNormal, Wide, Tall)
    {
        Back = back;
        m_Light = Add(new Image(new TabLight(), Wide + 28, Tall + 28));
        m_Light.ToBack();
        m_Seal = Add(new Image(new DoneSeal(), 104, 104) { Position = new Vector2(Wide / 2 - 19, 21 - Tall / 2) });
    }

    public BackCardData Back { get; }

    public void Choose(string key)
    {
        m_Light.SetActive(key == Back.key);
        m_Seal.SetActive(key == Back.key);
        // The seal sticks out 33 to the right, but the gap in the list is only 24, so a neighbour
        // could cover it.
        if (key == Back.key) ToFront();
    }
}
