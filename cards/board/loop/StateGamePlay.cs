namespace Marrowick;

/// <summary>Where the loop of a level stands. The board takes input in <see cref="Play"/> alone.</summary>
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
