using System.Collections;

namespace Marrowick;

/// <summary>Label for something that takes its time. One, two, three dots run after the words, which keep their place.</summary>
public class WaitingLabel(TextLook look, float width, float interval) : Label(look, "", width)
{
    Routine? m_Dots;

    public void Say(string key)
    {
        Show(() => Texts.Get(key) + "...");
        TypeDots();
    }

    protected override void OnEnabled() => TypeDots();

    void TypeDots()
    {
        m_Dots?.Stop();
        m_Dots = Run(Steps());
    }

    IEnumerator Steps()
    {
        for (var dots = 0; ; dots = (dots + 1) % 3)
        {
            VisibleCount = Count - 2 + dots;
            yield return new Wait.Real(interval);
        }
    }
}
