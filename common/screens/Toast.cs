namespace Marrowick;

/// <summary>
/// A short notice: in the middle of the screen, or floating up from where it belongs. It stays until slow eyes have read it, the
/// player goes on, or a new one comes.
/// </summary>
public class Toast : Rect
{
    const float c_MostWidth = 860;
    const float c_Glance = 1;

    readonly Image m_Ground;
    readonly Label m_Text;
    Tween? m_Showing;

    /// <summary>It was there for a glance; who reads on may, until the next press.</summary>
    bool m_IsWaiting;

    public Toast()
    {
        BlocksInput = false;
        Alpha = 0;
        m_Ground = Add(new Image(new Pill(), c_MostWidth, 120));
        m_Text = Add(new Label(Letters.OnScene(Letters.Body), "", c_MostWidth) { Wrap = true });
    }

    /// <summary>In the middle, from anywhere in the game.</summary>
    public static void Say(string key, params ReadOnlySpan<object?> args) => EventManager.Trigger(new OnNotice(Texts.Get(key, args)));

    protected override void OnEnabled() => this.Listen<OnNotice>(Show);

    void Show(OnNotice notice)
    {
        m_Showing?.Kill();
        m_IsWaiting = false;
        m_Text.Text = notice.Content;
        m_Ground.Size = m_Text.TextSize + new Vector2(90, 64);
        m_Showing = (notice.Type == TypeNotice.Anim1 ? Float(notice) : Appear()).Link(this);
    }

    Sequence Appear()
    {
        Position = Vector2.Zero;
        Alpha = 0;
        Zoom = 1.2f;
        return new Sequence()
            .Append(this.FadeTo(1, .25f))
            .Join(this.ScaleTo(1, .25f).Ease(Ease.OutBack))
            .Wait(c_Glance)
            .Call(() => m_IsWaiting = true)
            .Wait(MathF.Max(0, m_Text.ReadingTime - c_Glance))
            .Call(Leave);
    }

    protected override void OnLate()
    {
        if (m_IsWaiting && World.Current.Pointer.Down) Leave();
    }

    void Leave()
    {
        m_Showing?.Kill();
        m_IsWaiting = false;
        m_Showing = new Sequence().Append(this.MoveTo(new Vector2(0, 100), .5f)).Join(this.FadeTo(0, .25f)).Link(this);
    }

    Sequence Float(OnNotice notice)
    {
        Position = notice.NoticeAnchor is { } anchor
            ? Parent!.SpotAt(anchor.ToWorld(notice.NoticeAnchorOffset))
            : notice.PosStart;
        Alpha = 1;
        Zoom = 1;
        return new Sequence()
            .Append(this.MoveTo(Position + new Vector2(0, 100), 1))
            .Insert(.7f, this.FadeTo(0, .2f));
    }
}
