namespace Marrowick;

/// <summary>Explains a feature over its own screen: up to five pictures with a line each, which come in one by one.</summary>
public class InfoPanel : Rect
{
    /// <summary>
    /// Seconds that a panel stays at least if it came by itself. A tap on its cross may have been meant for the screen below.
    /// </summary>
    const float c_Stays = 1.8f;

    /// <summary>Seconds in which the panel fades away. It keeps no taps from what is behind it then.</summary>
    public const float FadeTime = .2f;

    readonly List<InfoLine> m_Lines = [];
    readonly List<Vector2> m_Places = [];
    Tween? m_Motion, m_Stay;
    bool m_Leaves;

    public InfoPanel(string title, params (Look Picture, string Key)[] lines)
    {
        const float height = 216;
        Stretch();
        Frame = Add(new PopupFrame(title, 940, 200 + lines.Length * height, Hue.Lagoon));
        var y = 120f;
        foreach (var (picture, key) in lines)
        {
            var line = Frame.Sheet.Add(new InfoLine(picture, key)).At(60, y);
            m_Lines.Add(line);
            m_Places.Add(line.Anchored);
            y += height;
        }
        Frame.CloseButton.SetListener(Leave);
        SetActive(false);
    }

    public PopupFrame Frame { get; }

    public event Action? Closed;

    /// <param name="byItself">True if the player hasn't asked for the panel.</param>
    public void Open(bool byItself = false)
    {
        for (var i = 0; i < m_Lines.Count; i++) m_Lines[i].Anchored = m_Places[i];
        Label.Match([.. m_Lines.Select(static line => line.Text)]);
        if (Active) Frame.Enter();
        ToFront();
        this.Fade(true, FadeTime).Ease(Ease.OutCubic);
        m_Motion = LineByLine(m_Lines).Link(this);
        m_Leaves = false;
        m_Stay?.Kill();
        m_Stay = !byItself ? null : Tween.Call(c_Stays, () =>
        {
            m_Stay = null;
            if (m_Leaves) Close();
        }).Link(this); // goes on while its screen is hidden, which may come back
    }

    /// <summary>Closes the panel, but not before everything could be seen.</summary>
    void Leave()
    {
        if (m_Stay == null) Close();
        else m_Leaves = true;
    }

    public void Close()
    {
        m_Motion?.Kill();
        World.Current.Pointer.Renew();
        Frame.Leave(FadeTime);
        this.Fade(false, FadeTime).Ease(Ease.InOutSine);
        Closed?.Invoke();
    }

    /// <summary>Lets lines come in one after the other: each rises, grows and fades in. Serves other explanations, too.</summary>
    public static Sequence LineByLine(IEnumerable<Rect> lines, float? start = null, float? stagger = null)
    {
        var tuning = GameSetting.Ins;
        var seconds = tuning.m_InfoPanelFadeDuration;
        var at = start ?? tuning.m_InfoPanelStartDelay;
        var all = new Sequence();
        foreach (var line in lines)
        {
            var rest = line.Anchored;
            line.Alpha = 0;
            line.Zoom = tuning.m_InfoPanelScaleFrom;
            line.Anchored = rest - new Vector2(0, tuning.m_InfoPanelSlideOffset);
            all.Insert(at, line.FadeTo(1, seconds).Ease(Ease.OutCubic));
            all.Insert(at, line.ScaleTo(1, seconds).Ease(Ease.OutBackBy(1.08f)));
            all.Insert(at, line.AnchorTo(rest, seconds).Ease(Ease.OutCubic));
            at += stagger ?? tuning.m_InfoPanelStaggerDelay;
        }
        return all;
    }
}
