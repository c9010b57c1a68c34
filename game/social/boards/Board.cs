namespace Marrowick;

/// <summary>One of the boards of the ranking page.</summary>
public abstract class Board : Rect
{
    /// <param name="left">Until the board begins anew.</param>
    protected Board(Func<TimeSpan> left)
    {
        Clock = new EventClock(left, 238);
        Stretch();
    }

    protected EventClock Clock { get; }

    protected override void OnCreated() => Add(Clock).At(812, 188);

    /// <summary>The player has come to see it.</summary>
    public abstract void Show();

    /// <summary>News from another device: all stays where the player has left it.</summary>
    public abstract void Refresh();
}
