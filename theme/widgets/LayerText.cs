namespace Marrowick;

/// <summary>Titles and big numbers; their letters can pop in one after another.</summary>
public class LayerText(TextLook look, string text, float width = 0, float height = 0) : LetterLabel(look, text, width, height)
{
    const float c_ScalePeak = 1.75f;
    const float c_ScalePhaseUpRatio = .425f;
    const float c_CharStagger = .04f;
    const float c_CharScaleDuration = .35f;
    const float c_CharFadeDuration = .15f;
    const float c_CharBounceHeight = 60;

    /// <summary>Used for whole words, which are too wide to grow like letters.</summary>
    const float c_WordScalePeak = 1.2f, c_WordStagger = .15f;

    Tween? m_Appearing;

    /// <summary>True if letters pop in whenever the text is set or the title is shown.</summary>
    public bool needAppearAnimation { get; set; }

    public void SetText(string content)
    {
        Text = content;
        if (needAppearAnimation && Active) AppearAnimation();
    }

    public void AppearAnimation()
    {
        StopAppearAnimation();
        var drawn = Drawn();
        if (drawn.Count == 0) return;
        var letters = Enumerable.Repeat(Letter.Plain, Count).ToArray();
        var (stagger, peak) = MovesByWord ? (c_WordStagger, c_WordScalePeak) : (c_CharStagger, c_ScalePeak);
        var length = (drawn.Count - 1) * stagger + c_CharScaleDuration;
        SetTime(0);
        m_Appearing = Tween.Float(0, length, length, SetTime).Ease(Ease.Linear).Link(this).OnDone(StopAppearAnimation);

        void SetTime(float time)
        {
            for (var i = 0; i < drawn.Count; i++) letters[drawn[i]] = At(time - i * stagger, peak);
            Letters = letters;
        }
    }

    /// <summary>Ends the animation and shows the plain text.</summary>
    public void StopAppearAnimation()
    {
        m_Appearing?.Kill();
        m_Appearing = null;
        Letters = null;
    }

    /// <summary>Returns how a letter looks at this time, in seconds since its start.</summary>
    Letter At(float time, float peak)
    {
        const float up = c_CharScaleDuration * c_ScalePhaseUpRatio;
        var rising = Part(time / up);
        var falling = Part((time - up) / (c_CharScaleDuration - up));
        var scale = falling > 0 ? float.Lerp(peak, 1, falling) : peak * rising;
        return new Letter(scale, Part(time / c_CharFadeDuration), (rising - falling) * c_CharBounceHeight);

        static float Part(float share) => Ease.OutQuad(Math.Clamp(share, 0, 1));
    }

    protected override void OnEnabled()
    {
        if (needAppearAnimation) AppearAnimation();
    }

    protected override void OnDisabled()
    {
        StopAppearAnimation();
        base.OnDisabled();
    }
}
