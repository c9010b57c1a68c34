using SkiaSharp;

namespace Marrowick;

/// <summary>The banner of a hard level: while the cards are dealt a band sweeps across, says what is coming, and folds away.</summary>
public sealed class HardIntro : Rect
{
    const float c_Stays = .9f;

    readonly Image m_Band;
    readonly Label m_Caption;
    readonly Image[] m_Icons;
    Tween? m_Outro;

    public HardIntro()
    {
        Stretch();
        BlocksInput = false;
        Add(new Dimmer(.55f));
        m_Band = Add(new Image(null, 1180, 260));
        m_Icons = [AddIcon(-400), AddIcon(400)];
        m_Caption = m_Band.Add(new Label(Letters.On(Hue.Coral, 110), "", 580, 160));
        SetActive(false);
    }

    Image AddIcon(float x) => m_Band.Add(new Image(null, 170, 170) { Position = new Vector2(x, 0) });

    public void Hide()
    {
        m_Outro?.Kill();
        SetActive(false);
    }

    public void Play(TypeLevel type)
    {
        Hide();
        var hard = type == TypeLevel.Hard;
        var hue = LevelTheme.Of(type).Plaque;
        m_Band.Look = new HardBand(hue);
        m_Caption.Look = Letters.On(hue, 110);
        m_Caption.Say(hard ? "HardLevelBanner" : "SuperHardLevelBanner");
        AudioControler.Ins.PlayAudio(hard ? AudioControler.HardLevel : AudioControler.SuperHardLevel, .5f);
        SetActive(true);
        this.KillTweens();
        Alpha = 0;
        this.FadeTo(1, .25f);
        m_Band.KillTweens();
        m_Band.Scale = new Vector2(0, 1);
        m_Band.ScaleTo(Vector2.One, .25f).Ease(Ease.InOutQuad);
        m_Caption.KillTweens();
        m_Caption.PopIn(.25f).Delay(.25f);
        foreach (var icon in m_Icons)
        {
            icon.Look = new Picture(hard ? "fire" : "skull");
            icon.KillTweens();
            icon.PopIn(.2f).Delay(.25f);
            icon.Sway(10, 1);
        }
        m_Outro = Tween.Call(c_Stays, Leave, real: true);
    }

    /// <summary>A tap is enough to have seen it, and counts on the board as well.</summary>
    protected override void OnFrame()
    {
        if (World.Current.Pointer.Down) m_Outro?.Complete();
    }

    void Leave()
    {
        m_Band.ScaleTo(new Vector2(1, 0), .3f).Ease(Ease.InOutQuad);
        this.FadeTo(0, .35f).Ease(Ease.InQuad).OnDone(() => SetActive(false));
    }

    sealed record HardBand(Hue Hue) : Look
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            var band = Shapes.Path($"M0 18Q{w / 2} -18 {w} 18V{h - 18}Q{w / 2} {h + 18} 0 {h - 18}Z");
            canvas.Shadow(band, 14, 10, .5f);
            canvas.Rimmed(band, Hue.Face, Hue.Rim, 14);
            canvas.Within(band, () =>
            {
                for (var x = -60f; x < w; x += 120) canvas.Fill(Shapes.Path($"M{x} {h}L{x + 90} 0H{x + 150}L{x + 60} {h}Z"), SKColors.White, .1f);
            });
            canvas.Inner(band, SKColors.White, 6, 3, .7f);
        }
    }
}
