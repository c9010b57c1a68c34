namespace Marrowick;

/// <summary>The keeper of the stall looks over the counter and says something.</summary>
public sealed class Keeper : Rect
{
    readonly Image m_Face;
    readonly Bubble m_Bubble;

    public Keeper() : base(1040, 240)
    {
        BlocksInput = false;
        m_Face = Add(new Image(new Picture("fox"), 220, 220) { Position = new Vector2(-400, 0) });
        m_Bubble = Add(new Bubble(770, 170, NameBubble.Side.Left, .6f) { Position = new Vector2(-260, -2) });
        SetActive(false);
    }

    public void Say(string key)
    {
        if (!ActiveSelf)
        {
            SetActive(true);
            m_Face.PopIn(.3f);
        }
        if (m_Bubble.Label.Text == Texts.Get(key)) return;
        m_Bubble.Label.Say(key);
        m_Bubble.Open();
    }
}
