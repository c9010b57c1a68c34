namespace Marrowick;

/// <summary>Label whose text is updated every second of real time.</summary>
public class Countdown(TextLook look, Func<string> text, float width) : Label(look, "", width)
{
    protected override void OnEnabled() => this.EverySecond(() => Text = text());
}
