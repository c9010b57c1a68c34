using SkiaSharp;

namespace Marrowick;

/// <summary>A light that sweeps over a button or card now and then. Add it to what shall shine.</summary>
public class Shine : Rect
{
    readonly Image m_Light;
    readonly float m_Pause;

    public Shine(float width, float height, float radius, float pause = 2.6f) : base(width, height)
    {
        m_Pause = pause;
        Clip = Clip.Round(radius);
        m_Light = Add(new Image(new Gleam(), height * .9f, height * 1.2f));
    }

    /// <summary>Distance from the middle at which the light can't be seen any more.</summary>
    float Way => (Width + m_Light.Width) / 2 + 20;

    protected override void OnEnabled()
    {
        m_Light.Position = new Vector2(-Way, 0);
        var sweep = Tween.Float(-Way, Way, .7f, x => m_Light.Position = new Vector2(x, 0)).Ease(Ease.InOutSine);
        new Sequence().Wait(m_Pause).Append(sweep).Loops(-1).LinkActive(this);
    }

    sealed record Gleam : Backdrop
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            canvas.Fill(Shapes.Path($"M{w * .45f} 0H{w * .8f}L{w * .45f} {h}H{w * .1f}Z"), SKColors.White, .38f);
            canvas.Fill(Shapes.Path($"M{w * .87f} 0H{w * .95f}L{w * .6f} {h}H{w * .52f}Z"), SKColors.White, .3f);
        }
    }
}
