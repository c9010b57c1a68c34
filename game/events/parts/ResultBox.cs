using System.Collections;

namespace Marrowick;

/// <summary>
/// An event's box below the popup of a result. It unfolds there and plays what the win brought, or what a loss would cost. It only
/// shows: the event has booked the win before, and books the loss when it comes.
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

    /// <summary>What the win has just brought.</summary>
    public void ShowWin() => Unfold(Win());

    /// <summary>What a loss costs.</summary>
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
