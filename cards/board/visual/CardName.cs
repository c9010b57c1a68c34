namespace Marrowick;

/// <summary>Bubble above a card with the name of its topic.</summary>
public sealed class CardName : Node
{
    const float c_Height = 78, c_Widest = 340;

    /// <summary>Height of the open and the closed bubble above the middle of the card, in units of the board.</summary>
    const float c_Open = 2.78f, c_Closed = 2.1f;

    readonly Image m_Bubble;
    readonly Label m_Text;

    public CardName()
    {
        Zoom = 1 / TableManager.Unit;
        Layer = Layers.Top; // over the topics, where the bar would otherwise hide it
        m_Bubble = Add(new Image(new SpeechBubble(Hue.Plum), 0, c_Height));
        m_Text = Add(new Label(Letters.On(Hue.Plum, 44), "", c_Widest - 56) { Position = new Vector2(0, 2) });
        Hide();
    }

    public void Open(string text)
    {
        m_Text.Text = text;
        m_Bubble.Width = MathF.Max(130, MathF.Round(m_Text.TextSize.X) + 56);
        if (!ActiveSelf)
        {
            SetActive(true);
            Position = new Vector2(0, c_Closed);
            Alpha = 0;
        }
        this.KillTweens();
        this.MoveTo(new Vector2(0, c_Open), .2f).Ease(Ease.OutBack);
        this.FadeTo(1, .12f);
    }

    /// <summary>Keeps the bubble on the screen when the card is at its edge.</summary>
    protected override void OnFrame()
    {
        var room = (World.Current.Root.Size - m_Bubble.Size) / 2 - new Vector2(8);
        var shift = Vector2.Clamp(WorldPosition, -room, room) - WorldPosition;
        m_Bubble.Position = shift;
        m_Text.Position = shift + new Vector2(0, 2);
    }

    public void Close()
    {
        if (!ActiveSelf) return;
        this.KillTweens();
        this.MoveTo(new Vector2(0, c_Closed), .2f);
        this.FadeTo(0, .2f).OnDone(Hide);
    }

    public void Hide()
    {
        this.KillTweens();
        SetActive(false);
    }
}
