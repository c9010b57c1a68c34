namespace Marrowick;

/// <summary>Short notice in the middle of the screen, or floating up from where it belongs. A new one takes its place.</summary>
public class Toast : PassingWords
{
    const float c_Glance = 1;

    /// <summary>Screen on which the notice appeared, unless that closed at the same moment.</summary>
    UICanvas? m_Screen;

    public Toast() : base(Letters.Body, 860, new Vector2(90, 64)) => Alpha = 0;

    /// <summary>Shows a notice in the middle of the screen, from anywhere in the game.</summary>
    public static void Say(string key, params ReadOnlySpan<object?> args) => EventManager.Trigger(new OnNotice(Texts.Get(key, args)));

    protected override void OnEnabled() => this.Listen<OnNotice>(Show);

    void Show(OnNotice notice)
    {
        Stop();
        m_Screen = null;
        Words = notice.Content;
        if (notice.NoticeAnchor is { } anchor) FloatFrom(anchor.ToWorld(notice.NoticeAnchorOffset));
        else Appear(notice.UntilPress);
    }

    void Appear(bool untilPress)
    {
        Position = Vector2.Zero;
        Alpha = 0;
        Zoom = 1.2f;
        Stay(new Sequence().Append(this.FadeTo(1, .25f)).Join(this.ScaleTo(1, .25f).Ease(Ease.OutBack)), c_Glance, untilPress);
    }

    void FloatFrom(Vector2 world)
    {
        WorldPosition = world;
        Alpha = 1;
        Zoom = 1;
        Play(new Sequence().Append(this.MoveTo(Position + new Vector2(0, 100), ReadingTime)).Append(this.FadeTo(0, .2f)));
    }

    protected override bool IsOutdated => m_Screen is { IsHere: false };

    protected override void OnLate()
    {
        m_Screen ??= UIManager.Ins.TopScreen;
        base.OnLate();
    }

    protected override Tween Vanish() => new Sequence().Append(this.MoveTo(Position + new Vector2(0, 100), .5f)).Join(this.FadeTo(0, .25f));
}
