using SkiaSharp;

namespace Marrowick;

/// <summary>The ice over a topic dock, as it looks: each layer lost leaves more cracks, the last one shatters it.</summary>
public class AnimLockGlass : Node
{
    const int c_MostCracks = 6;
    const float c_ClearTime = 1, c_PopTime = .5f;

    public static readonly TextLook CountLook = new(50, SKColors.White) { Outline = SKColor.Parse("#0D3F7A"), OutlineWidth = .18f };
    static readonly TextLook s_HitLook = CountLook with { Fill = SKColor.Parse("#FF4545") };

    readonly Image m_Block, m_Frost;
    readonly Label m_Count;
    Node? m_Cloud;
    int m_Layers, m_MostLayers;

    public AnimLockGlass()
    {
        Zoom = 1 / TableManager.Unit;
        m_Block = Add(new Image(null, CardBody.Width, CardBody.Height));
        m_Count = Add(new Label(CountLook) { Position = new Vector2(0, -13), Zoom = 0 });
        m_Frost = Add(new Image(new Frost(), CardBody.Width + 8, CardBody.Height + 14));
        if (World.Current.Watched) AddCloud();
    }

    /// <summary>Snows on the dock until the frost clears.</summary>
    void AddCloud()
    {
        m_Cloud = Add(new Node { Position = new Vector2(0, CardBody.Height / 2 + 6) });
        m_Cloud.Add(new Particles(BoardEffects.Snow)).Play();
        m_Cloud.Add(new Image(new Cloud(), 230, 110));
    }

    /// <summary>Whole or already hit ice, as the dock has it.</summary>
    public void Config(int currenLayer, int maxLayer)
    {
        SetActive(true);
        StandStill();
        m_MostLayers = maxLayer;
        Show(currenLayer);
        SetNumberLayerText(currenLayer);
    }

    void StandStill()
    {
        this.KillTweens();
        Position = Vector2.Zero;
        Rotation = 0;
        Zoom = 1 / TableManager.Unit;
    }

    void Show(int layers)
    {
        m_Layers = layers;
        var lost = 1 - (float)layers / Math.Max(1, m_MostLayers);
        m_Block.Look = new IceBlock((int)MathF.Ceiling(lost * c_MostCracks));
    }

    void SetNumberLayerText(int number)
    {
        if (World.Current.Watched) m_Count.Text = number.ToString();
    }

    /// <summary>At the start of a level the frost clears, then the count pops up.</summary>
    public void AnimLock()
    {
        AudioControler.Ins.PlayAudio(AudioControler.Wind);
        m_Frost.FadeTo(0, c_ClearTime).Ease(Ease.InOutSine);
        BlowCloudAway();
        m_Count.ScaleTo(1, c_PopTime).Ease(Ease.OutBack).Delay(c_ClearTime);
    }

    void BlowCloudAway()
    {
        if (m_Cloud is not { } cloud) return;
        m_Cloud = null;
        cloud.MoveX(120, c_ClearTime).Ease(Ease.InQuad);
        cloud.FadeTo(0, c_ClearTime).OnDone(cloud.Destroy);
    }

    /// <summary>The number goes down by one and blushes.</summary>
    public void DivNumberLayerText()
    {
        if (!World.Current.Watched || m_Layers < 1) return;
        m_Frost.Alpha = 0;
        BlowCloudAway();
        m_Count.KillTweens();
        m_Count.Text = (m_Layers - 1).ToString();
        m_Count.Look = s_HitLook;
        m_Count.Zoom = 1.35f;
        m_Count.ScaleTo(1, .3f).Ease(Ease.OutBack).OnDone(() => m_Count.Look = CountLook);
    }

    /// <summary>One hit. The action runs only with the last one, which shatters the ice.</summary>
    public void RemoveLayer(Action? OnComplete)
    {
        if (m_Layers < 1) return;
        Show(m_Layers - 1);
        if (m_Layers > 0)
        {
            Crack();
            return;
        }
        AudioControler.Ins.PlayHaptic(HapticType.Soft);
        AudioControler.Ins.PlayAudio(AudioControler.IceBreakEnd);
        EffectControler.Ins.RunEffect("EffectBreakIce", WorldPosition);
        SetActive(false);
        OnComplete?.Invoke();
    }

    void Crack()
    {
        if (!World.Current.Watched) return;
        var left = (float)m_Layers / m_MostLayers;
        var sound = left > .5f ? AudioControler.BreakStepIce1 : left > .25f ? AudioControler.BreakStepIce2 : AudioControler.BreakStepIce3;
        AudioControler.Ins.PlayAudio(sound);
        EffectControler.Ins.RunEffect("EffectIceBreakStep", WorldPosition);
        StandStill();
        this.PunchScale(new Vector2(-.05f) / TableManager.Unit, .2f, 10, .5f);
        this.ShakeMove(.25f, new Vector2(.08f), 30, 60);
        this.ShakeTurn(.25f, 2.5f, 30, 60);
    }
}
