namespace Marrowick;

/// <summary>Notice over a page until the player has reached its level, or for as long as the page is switched off.</summary>
public sealed class LockedNotice : Image
{
    public LockedNotice(Func<int> level) : base(new Frame(), 880, 520)
    {
        Add(new Image(new PadlockIcon(KeyHue.Yellow), 230, 230) { Position = new Vector2(0, 90) });
        Add(new Label(Letters.OnCream(Letters.Row), "", 760) { Position = new Vector2(0, -130) })
            .Show(() => level() > EventConfig.Never ? Texts.Get("ComingSoon") : $"{Texts.Get("UnlockAtLevel")} <color=#D96F06>{level()}</color>");
    }
}
