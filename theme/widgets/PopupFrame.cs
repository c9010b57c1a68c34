namespace Marrowick;

/// <summary>
/// Body of a popup: dimmer, sheet in a frame, ribbon with the title, close button. Add contents to <see cref="Sheet"/>,
/// placed with <see cref="RectPlacing.Box{T}"/> from its upper left corner; they grow in with it.
/// </summary>
public class PopupFrame : Rect
{
    Image? m_Hero;

    public PopupFrame(string title, float width, float height, Hue? ribbon = null)
        : this(new TitleRibbon(ribbon ?? Hue.Coral, title, MathF.Min(width - 320, 660)), new Frame(), width, height) { }

    public PopupFrame(TitleRibbon ribbon, Frame look, float width, float height)
    {
        Stretch();
        Dimmer = Add(new Dimmer());
        Sheet = Add(new Rect(width, height) { Touch = true });
        Sheet.Add(new Image(look, width, height));
        Ribbon = Sheet.Add(ribbon);
        Ribbon.SetAnchor(.5f, 1);
        CloseButton = Sheet.Add(new SlabButton(Hue.Coral, Glyph.Cross, 104));
        CloseButton.SetAnchor(1, 1).Anchored = new Vector2(-30, -30);
    }

    public Dimmer Dimmer { get; }
    public Rect Sheet { get; }
    public TitleRibbon Ribbon { get; }
    public SlabButton CloseButton { get; }

    protected override void OnEnabled()
    {
        Dimmer.Alpha = 0;
        Enter();
    }

    /// <summary>Adds a picture of somebody or something that looks out over the ribbon. It comes up last.</summary>
    public Image AddHero(Look? look, float size = 300)
    {
        m_Hero = Sheet.Add(new Image(look, size, size));
        m_Hero.SetAnchor(.5f, 1);
        m_Hero.ToBack();
        return m_Hero;
    }

    /// <summary>Lets the popup grow in. The ribbon comes a moment later.</summary>
    public void Enter()
    {
        Stop();
        Sheet.KillTweens();
        Dimmer.FadeTo(1, .2f);
        Sheet.Zoom = .8f;
        Sheet.ScaleTo(1, .25f).Ease(Ease.OutBack);
        Ribbon.Zoom = .8f;
        Ribbon.ScaleTo(1, .25f).Ease(Ease.OutBack).Delay(.05f);
        if (m_Hero == null) return;
        m_Hero.Anchored = new Vector2(0, -m_Hero.Height / 2);
        m_Hero.Alpha = 0; // or it would shine through the sheet, which still fades in
        m_Hero.AnchorTo(new Vector2(0, 146), .35f).Ease(Ease.OutBack).Delay(.2f).OnStart(() => m_Hero.Alpha = 1);
    }

    /// <summary>Shrinks the popup while its screen fades out.</summary>
    public void Leave(float seconds)
    {
        Stop(); // but not the sheet, which may be fading away by itself
        Sheet.ScaleTo(.85f, seconds).Ease(Ease.InBack);
    }

    void Stop()
    {
        Dimmer.KillTweens();
        Ribbon.KillTweens();
        m_Hero?.KillTweens();
    }
}
