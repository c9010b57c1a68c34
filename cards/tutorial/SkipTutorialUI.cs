using System.Collections;

namespace Marrowick;

/// <summary>
/// Asks before the first lesson is skipped. No sound effects play meanwhile. The button waits for a moment, so that no hasty tap skips the
/// lesson.
/// </summary>
public sealed class SkipTutorialUI : PopupUI
{
    const int c_Seconds = 3;

    readonly TextButton m_Skip;
    readonly TextButton m_Stay;

    public SkipTutorialUI() : base("Skip_Lesson", 900, 640)
    {
        Frame.AddHero(new Picture("fox"));
        Sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 760, 250) { Wrap = true }.Say("Skip_Lesson_Question")).At(70, 120);
        m_Skip = Sheet.Add(new TextButton(Hue.Coral, "", 380)).At(60, 420);
        m_Skip.SetListener(Skip);
        m_Stay = Sheet.Add(new TextButton(Hue.Leaf, "Play_Tutorial", 380)).At(460, 420);
        m_Stay.SetListener(() => Close(c_FadeTime));
    }

    public override void Open()
    {
        base.Open();
        m_Skip.Label.Say("Skip"); // the text after the countdown, for which both labels get one size
        Label.Match(m_Skip.Label, m_Stay.Label);
        AudioControler.Ins.IsHushed = () => IsHere;
        StopRoutines();
        Run(CountDown());
    }

    IEnumerator CountDown()
    {
        m_Skip.SetInteractable(false, true);
        for (var left = c_Seconds; left > 0; left--)
        {
            m_Skip.Label.Text = left.ToString();
            yield return 1f;
        }
        m_Skip.Label.Say("Skip");
        m_Skip.SetInteractable(true, true);
    }

    void Skip()
    {
        m_Skip.SetInteractable(false);
        Close(c_FadeTime);
        GamePlayManager.Bar.SkipLesson();
    }
}
