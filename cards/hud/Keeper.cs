namespace Marrowick;

/// <summary>The keeper of the stall looks over the counter and says something, letter by letter. A tap shows it whole.</summary>
public sealed class Keeper : Rect
{
    const float c_LettersPerSecond = 200;

    readonly Image m_Face;
    readonly Bubble m_Bubble;
    Tween? m_Typing;
    Tween? m_Leaving;

    public Keeper() : base(1040, 240)
    {
        BlocksInput = false;
        m_Face = Add(new Image(new Picture("fox"), 220, 220) { Position = new Vector2(-400, 0) });
        m_Bubble = Add(new Bubble(770, 170, SpeechBubble.Side.Left, .6f) { Position = new Vector2(-260, -2) });
        SetActive(false);
    }

    /// <param name="key">Key of the text, or null if he only watches.</param>
    public void Say(string? key)
    {
        m_Leaving?.Complete();
        if (!ActiveSelf)
        {
            SetActive(true);
            m_Face.PopIn(.3f);
        }
        if (key == null) m_Bubble.Close();
        else if (!m_Bubble.ActiveSelf || m_Bubble.Label.Text != Texts.Get(key)) Type(key);
    }

    void Type(string key)
    {
        var label = m_Bubble.Label.Say(key);
        m_Typing?.Kill();
        m_Typing = Tween.Float(0, label.Count, label.Count / c_LettersPerSecond, count => label.VisibleCount = (int)count).Ease(Ease.Linear)
            .OnDone(() => label.VisibleCount = int.MaxValue).Link(this);
        if (m_Bubble is not { ActiveSelf: true, Zoom: 1 }) m_Bubble.Open();
    }

    public void Leave() => m_Leaving = this.Fade(false, .2f).OnDone(() => m_Bubble.SetActive(false)); // it opens anew with the next words

    /// <summary>Draws attention to the keeper.</summary>
    public void Wave() => m_Face.Rest().PunchScale(.18f, .5f, 3);

    protected override void OnFrame()
    {
        if (World.Current.Pointer.Down) m_Typing?.Complete();
    }
}
