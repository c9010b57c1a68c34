/*
 * Announces a hard level with a band, two bars and a caption that animate in, stay briefly and
 * fold away. The constructor builds the parts without looks; Play gives them the colours and texts
 * of the level type, starts their tweens and sets m_Outro, the timer that calls Leave. A tap
 * completes that timer early, and Hide kills it, so that no old timer can end a newer showing.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>
/// The banner of a hard level: while the cards are dealt a band with running stripes sweeps across between two bars, says what is coming, and
/// folds away.
/// </summary>
public sealed class HardIntro : Rect
{
    /// <summary>
    /// Seconds from the start of Play until Leave, opening included. The last part, the caption, is
    /// in place after .25 + .25 = .5, which leaves .4 to read it.
    /// </summary>
    const float c_Stays = .9f;
    const float c_BarTall = 750;

    readonly Image[] m_Bars;
    readonly Image m_Band;
    readonly Image m_Stripes;
    readonly Label m_Caption;
    readonly Image[] m_Icons;
    Tween? m_Outro;

    public HardIntro()
    {
        Stretch();
        BlocksInput = false;
        Add(new Dimmer(.35f));
        // The upper bar must come first, because Play takes index 0 as the upper one.
        m_Bars = [AddBar(1), AddBar(0)];
        m_Band = Add(new Image(null, 1180, 260));
        // The image is one stripe distance wider than the clip on each side. It spans -710 to 710
        // at first and -590 to 830 after moving by 120, so it still covers the clip from -590 to
        // 590.
        m_Stripes = m_Band.Add(new Rect(1180, 212) { Clip = Clip.Box }).Add(new Image(new Stripes(), 1180 + 2 * Stripes.Apart, 212));
        // Moves by exactly one stripe distance, so the jump back at each repeat can't be seen.
        m_Stripes.MoveX(Stripes.Apart, .8f).Ease(Ease.Linear).Loops(-1);
        m_Icons = [AddIcon(-400), AddIcon(400)];
        m_Caption = m_Band.Add(new Label(Letters.On(Hue.Coral, 110), "", 580, 160));
        SetActive(false);
    }

    /// <param name="edge">1 for the upper bar, 0 for the lower one.</param>
    Image AddBar(int edge)
    {
        // The pivot lies on the outer edge, so scaling the height from 0 lets the bar grow out of
        // the edge of the screen and later fold back into it.
        var bar = Add(new Image(null, World.Width, c_BarTall) { Pivot = new Vector2(.5f, edge) });
        bar.SetAnchor(.5f, edge);
        return bar;
    }

    Image AddIcon(float x) => m_Band.Add(new Image(null, 170, 170) { Position = new Vector2(x, 0) });

    public void Hide()
    {
        m_Outro?.Kill();
        SetActive(false);
    }

    /// <summary>
    /// Expects a hard type: any type but Hard is announced as super hard, and Warn filters out
    /// Normal.
    /// </summary>
    public void Play(TypeLevel type)
    {
        Hide();
        var hard = type == TypeLevel.Hard;
        var theme = LevelTheme.Of(type);
        var hue = theme.Plaque;
        m_Band.Look = new HardBand(hue);
        m_Caption.Look = Letters.On(hue, 110);
        m_Caption.Say(hard ? "HardLevelBanner" : "SuperHardLevelBanner");
        AudioControler.Ins.PlayAudio(hard ? AudioControler.HardLevel : AudioControler.SuperHardLevel, .5f);
        this.Fade(true, .25f);
        // Hide stops only the timer. Folding tweens from an earlier Leave may still run and would
        // work against the new opening, here and on the bars.
        m_Band.KillTweens();
        m_Band.Scale = new Vector2(0, 1);
        m_Band.ScaleTo(Vector2.One, .25f).Ease(Ease.InOutQuad);
        for (var i = 0; i < m_Bars.Length; i++)
        {
            m_Bars[i].Look = new Bar(theme.TrayEdge, hue.Mid, IsUpper: i == 0);
            m_Bars[i].KillTweens();
            m_Bars[i].Scale = new Vector2(1, 0);
            m_Bars[i].ScaleTo(Vector2.One, .3f).Delay(.15f);
        }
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

    /// <summary>Ends the banner early at a tap, which counts on the board as well.</summary>
    protected override void OnFrame()
    {
        if (World.Current.Pointer.Down) m_Outro?.Complete();
    }

    /// <summary>
    /// The folding takes .3 seconds and the fade .35, so the parts are flat before the whole has
    /// faded.
    /// </summary>
    void Leave()
    {
        m_Band.ScaleTo(new Vector2(1, 0), .3f).Ease(Ease.InOutQuad);
        foreach (var bar in m_Bars) bar.ScaleTo(new Vector2(1, 0), .3f).Ease(Ease.InQuad);
        this.Fade(false, .35f).Ease(Ease.InQuad);
    }

    sealed record HardBand(Hue Hue) : Look
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            // The curves bulge to the full height only in the middle: the upper edge runs from 18
            // at the sides to 0, halfway between 18 and -18. At a height of 260 the sides span 18
            // to 242, so the stripes, 24 to 236, stay inside.
            var band = Shapes.Path($"M0 18Q{w / 2} -18 {w} 18V{h - 18}Q{w / 2} {h + 18} 0 {h - 18}Z");
            canvas.Shadow(band, 14, 10, .5f);
            canvas.Rimmed(band, Hue.Face, Hue.Rim, 14);
            canvas.Inner(band, SKColors.White, 6, 3, .7f);
        }
    }

    sealed record Stripes : Look
    {
        public const float Apart = 120;

        public override void Draw(SKCanvas canvas, float w, float h)
        {
            // Starts one distance before the left edge, because each stripe leans right by 90 and
            // the first corner would otherwise stay bare.
            for (var x = -Apart; x < w; x += Apart) canvas.Fill(Shapes.Path($"M{x} {h}L{x + 90} 0H{x + 150}L{x + 60} {h}Z"), SKColors.White, .16f);
        }
    }

    sealed record Bar(SKColor Colour, SKColor Edge, bool IsUpper) : Look
    {
        public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, 1, () =>
        {
            // Flips the lower bar, so that the edge line, drawn at the bottom, faces the band on
            // both bars.
            if (!IsUpper) canvas.Scale(1, -1);
            canvas.Fill(Shapes.Box(-w / 2, -h / 2, w, h), Fill.Down((Colour, 0, .8f), (Colour, 1, .4f)));
            canvas.Fill(Shapes.Box(-w / 2, h / 2 - 14, w, 14), Edge);
        });
    }
}
