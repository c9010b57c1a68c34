namespace Marrowick;

/// <summary>Notice of words on a plate that has their size.</summary>
public abstract class PassingWords : PassingNote
{
    readonly Image m_Ground;
    readonly Label m_Text;
    readonly Vector2 m_Rim;

    /// <param name="width">Width of the longest line.</param>
    /// <param name="rim">Width and height that the plate adds to those of the text.</param>
    protected PassingWords(float letters, float width, Vector2 rim)
    {
        m_Rim = rim;
        m_Ground = Add(new Image(new Pill(), 0, 0));
        m_Text = Add(new Label(Letters.OnScene(letters), "", width) { Wrap = true });
    }

    protected string Words
    {
        get => m_Text.Text;
        set
        {
            m_Text.Text = value;
            Size = m_Ground.Size = m_Text.TextSize + m_Rim;
        }
    }

    protected override float ReadingTime => m_Text.ReadingTime;
}
