namespace Marrowick;

/// <summary>State of a level. The board takes input only in <see cref="Play"/>.</summary>
public enum StateGamePlay
{
    Play = 0,
    Home = 1,
    ShowPanel = 2,
    Win = 3,
    OutOffMove = 4,
    Lose = 5,
    Pause = 6,
    Transition = 7,
}
