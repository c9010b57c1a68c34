using System.Collections;

namespace Marrowick;

/// <summary>
/// Base of the box that an event shows below the win or lose popup. It unfolds and plays what the win brought, or what a loss would cost.
/// The event itself books both, the win before this and the loss when it comes.
/// </summary>
public abstract class ResultBox : Rect
{
    public const float Wide = 900, Tall = 306;

    protected ResultBox(Look plate, Func<TimeSpan> left) : base(Wide, Tall)
    {
        Add(new Image(plate, Wide, Tall));
        Add(new EventClock(left, 270) { Zoom = .8f }).At(688, -40);
        SetActive(false);
    }

    /// <summary>Plays what the win has brought.</summary>
    public void ShowWin() => Unfold(Win());

    /// <summary>Plays what a loss would cost.</summary>
    public void ShowLoss() => Unfold(Loss());

    protected abstract IEnumerator Win();

    protected abstract IEnumerator Loss();

    void Unfold(IEnumerator show)
    {
        SetActive(false);
        SetActive(true);
        this.KillTweens();
        Scale = new Vector2(1, 0);
        this.ScaleTo(Vector2.One, .35f).Ease(Ease.OutBackBy(1.2f));
        Run(show);
    }
}
