namespace Marrowick;

/// <summary>One of the leaderboards of the ranking page.</summary>
public abstract class Board : Rect
{
    /// <param name="left">Returns the time until the board begins anew.</param>
    protected Board(Func<TimeSpan> left)
    {
        Clock = new EventClock(left, 238);
        Stretch();
    }

    protected EventClock Clock { get; }

    protected override void OnCreated() => Add(Clock).At(812, 188);

    /// <summary>Called when the player opens this board.</summary>
    public abstract void Show();

    /// <summary>Called when progress came from another device. The board stays where the player has scrolled it.</summary>
    public abstract void Refresh();
}
