namespace Marrowick;

/// <summary>One of the boards of the ranking page.</summary>
public abstract class Board : Rect
{
    protected Board(InfoPanel rules)
    {
        Rules = rules;
        Stretch();
    }

    public InfoPanel Rules { get; }

    /// <summary>Until the board begins anew.</summary>
    public abstract TimeSpan Left { get; }

    /// <summary>The player has come to see it.</summary>
    public abstract void Show();
}
