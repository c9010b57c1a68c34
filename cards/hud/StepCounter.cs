/*
 * Shows the moves left as a number, or a sign in its place when they are unlimited. Set, Change
 * and CountTo each stop a running count first, then pass the number through Write, which keeps
 * m_Steps and the text in step. The look at rest follows from m_Steps, so the number must be
 * written before that look is read.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The tag under the awning that counts the moves left.</summary>
public sealed class StepCounter : Rect
{
    /// <summary>
    /// The comparisons are strict: 9 moves are few, 10 are not.
    /// </summary>
    const int c_Few = 10;

    static readonly SKColor s_Low = SKColor.Parse("#E0263C");
    static readonly SKColor s_LowFlash = SKColor.Parse("#FF8C8C");
    static readonly SKColor s_Good = SKColor.Parse("#2FA32A");

    readonly Image m_Tag;
    readonly Label m_Number;
    readonly Image m_Infinite;
    TextLook m_Resting = Letters.OnCream();
    Tween? m_Counting;
    int m_Steps;
    /// <summary>
    /// True once the warning has played; Set and CountTo clear it, so that it can play again.
    /// </summary>
    bool m_Warned;

    public StepCounter()
    {
        m_Tag = Add(new Image());
        m_Tag.Stretch();
        Add(new Label(Letters.Note(31) with { Capitals = true }, "", 200, 40).Say("Moves")).At(16, 16);
        m_Number = Add(new Label(m_Resting, "", 200, 110)).At(16, 52);
        m_Infinite = Add(new Image(new EndlessIcon(Hue.Plum), 130, 130)).At(51, 40);
        ShowInfinite(false);
    }

    public void Dress(LevelTheme theme)
    {
        m_Tag.Look = new MoveTag(theme.Hem);
        m_Resting = new TextLook(112, theme.Digits.Mid) { FillTo = theme.Digits.Lip, Outline = SKColors.White, OutlineWidth = .12f };
        m_Number.Look = Rest;
    }

    /// <summary>Shows the sign for unlimited moves in place of the number, as in the first level.</summary>
    public void ShowInfinite(bool infinite)
    {
        m_Infinite.SetActive(infinite);
        m_Number.SetActive(!infinite);
    }

    public void Set(int steps)
    {
        Stop();
        m_Warned = false;
        Write(steps);
        m_Number.Look = Rest;
    }

    /// <summary>Shows the number of moves after it has changed by one. Few moves left are red, and announced once.</summary>
    public void Change(int steps)
    {
        Stop();
        Write(steps);
        var few = steps < c_Few;
        if (few && !m_Warned)
        {
            m_Warned = true;
            AudioControler.Ins.PlayAudio(AudioControler.FewMoves);
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        }
        if (few) m_Tag.Rest().PunchScale(.06f, .25f, 2, .5f);
        new Sequence().Append(m_Number.ScaleTo(1.12f, .1f)).Append(m_Number.ScaleTo(1, .1f).Ease(Ease.InQuad)).On(m_Number);
        Flash(few ? s_LowFlash : s_Good, .3f);
    }

    /// <summary>Counts up to this number, because moves were bought.</summary>
    public void CountTo(int steps)
    {
        Stop();
        m_Warned = false;
        // Write runs at each step, so m_Steps follows the number on show, and a count cut short
        // leaves it partway.
        m_Counting = Tween.To(() => m_Steps, Write, steps, 1.5f).On(m_Number).OnDone(() => m_Number.PunchScale(.25f, .25f, 1, .8f));
        Flash(s_Good, 1.5f);
    }

    TextLook Rest => m_Steps < c_Few ? Plain(s_Low) : m_Resting;

    /// <summary>
    /// Without clearing FillTo, the theme's second colour would stay beside the new one.
    /// </summary>
    TextLook Plain(SKColor colour) => m_Resting with { Fill = colour, FillTo = null };

    void Flash(SKColor colour, float seconds)
    {
        m_Number.Look = Plain(colour);
        // Rest is read when the time is up, so a count from 5 to 15 ends in the theme's look, not
        // in red.
        Tween.Call(seconds, () => m_Number.Look = Rest).On(m_Number);
    }

    void Write(int steps)
    {
        m_Steps = steps;
        m_Number.Text = $"{steps}";
    }

    /// <summary>
    /// A count left running would overwrite the caller's next number.
    /// </summary>
    void Stop()
    {
        m_Counting?.Kill();
        m_Number.Rest();
    }
}
