using SkiaSharp;

namespace Marrowick;

/// <summary>The picture of the ice over a topic dock: each hit takes a layer off, the last one shatters it.</summary>
public abstract class AnimLockGlass : Node
{
    const float c_PopTime = .5f;
    static readonly SKColor s_Blush = SKColor.Parse("#FF4545");

    readonly Image m_Block;
    readonly Rect m_Sign;
    readonly Label m_Count;
    readonly TextLook m_CountLook;
    int m_Layers, m_MostLayers;

    /// <param name="sky">Node on which the broken pieces fly, measured in points.</param>
    /// <param name="sign">Plate that bears the number of layers.</param>
    protected AnimLockGlass(Node sky, Rect sign, TextLook count)
    {
        Sky = sky;
        Zoom = 1 / TableManager.Unit;
        m_Block = Add(new Image(null, CardBody.Width, CardBody.Height));
        m_Sign = Add(sign);
        m_Sign.Zoom = 0;
        m_CountLook = count;
        m_Count = m_Sign.Add(new Label(count));
        SetActive(false);
    }

    /// <summary>Returns ice that suits the theme of the board.</summary>
    public static AnimLockGlass Make(Node sky) => VisualGamePlayManager.Ins.ThemeType == ThemeType.Halloween ? new NightIce(sky) : new DayIce(sky);

    protected Node Sky { get; }

    /// <summary>Share of the layers that are left: 1 for whole ice.</summary>
    protected float Left => (float)m_Layers / Math.Max(1, m_MostLayers);

    /// <param name="left">Share of the layers that are left: 1 for whole ice.</param>
    protected abstract Look LookOf(float left);

    /// <summary>Shows the ice with this many layers left.</summary>
    public void Config(int currenLayer, int maxLayer)
    {
        StandStill();
        if (!ActiveSelf) this.Fade(true);
        m_MostLayers = maxLayer;
        Show(currenLayer);
        if (World.Current.Watched) m_Count.Text = currenLayer.ToString();
    }

    void StandStill()
    {
        this.KillTweens();
        Position = Vector2.Zero;
        Rotation = 0;
        Zoom = 1 / TableManager.Unit;
    }

    /// <summary>Shows this many layers, and draws the picture after the next hit ahead.</summary>
    void Show(int layers)
    {
        m_Layers = layers;
        m_Block.Look = LookOf(Left);
        if (layers > 1) Bakery.Prepare(LookOf((layers - 1f) / m_MostLayers), m_Block.Width, m_Block.Height);
    }

    /// <summary>Plays how the ice starts a level, such as frost that clears, then lets the count pop up.</summary>
    public void AnimLock()
    {
        AudioControler.Ins.PlayAudio(AudioControler.Wind);
        Wake(() => m_Sign.ScaleTo(1, c_PopTime).Ease(Ease.OutBack).OnDone(Shine));
    }

    protected abstract void Wake(Action then);

    /// <summary>Lets a stripe of light run over ice that is whole.</summary>
    void Shine()
    {
        if (!World.Current.Watched || Left < 1) return;
        var pane = Add(new Rect(CardBody.Width, CardBody.Height) { Clip = Clip.Round(30) });
        var stripe = pane.Add(new Image(CardGlint.Look, CardGlint.Width, CardBody.Height) { Position = new Vector2(-CardBody.Width, 0) });
        stripe.MoveX(CardBody.Width, c_PopTime).Ease(Ease.InOutSine).OnDone(pane.Destroy);
    }

    /// <summary>Counts the shown number down by one, and colours it red for a moment.</summary>
    public virtual void DivNumberLayerText()
    {
        if (!World.Current.Watched || m_Layers < 1) return;
        m_Sign.KillTweens();
        m_Sign.Zoom = 1;
        m_Count.KillTweens();
        m_Count.Text = (m_Layers - 1).ToString();
        m_Count.Look = m_CountLook with { Fill = s_Blush, FillTo = null };
        m_Count.Zoom = 1.35f;
        m_Count.ScaleTo(1, .3f).Ease(Ease.OutBack).OnDone(() => m_Count.Look = m_CountLook);
    }

    /// <summary>Takes one layer off the ice. The last one shatters it.</summary>
    public void RemoveLayer()
    {
        if (m_Layers < 1) return;
        Show(m_Layers - 1);
        if (m_Layers > 0)
        {
            if (World.Current.Watched) Crack();
            return;
        }
        AudioControler.Ins.PlayHaptic(HapticType.Soft);
        AudioControler.Ins.PlayAudio(AudioControler.IceBreakEnd);
        if (World.Current.Watched) Shatter();
        SetActive(false);
    }

    protected virtual void Crack()
    {
        AudioControler.Ins.PlayAudio(Left > .5f ? AudioControler.BreakStepIce1 : Left > .25f ? AudioControler.BreakStepIce2 : AudioControler.BreakStepIce3);
        StandStill();
        this.PunchScale(new Vector2(-.05f) / TableManager.Unit, .2f, 10, .5f);
        this.ShakeMove(.25f, new Vector2(.08f), 30, 60);
        this.ShakeTurn(.25f, 2.5f, 30, 60);
    }

    protected abstract void Shatter();

    protected void Throw(ParticleLook pieces, Vector2 from = default) => pieces.PlayOn(Sky).WorldPosition = ToWorld(from);
}
