namespace Marrowick;

/// <summary>Text that is asked again each second of real time.</summary>
public class Countdown(TextLook look, Func<string> text, float width) : Label(look, "", width)
{
    protected override void OnEnabled() => this.EverySecond(() => Text = text());
}
