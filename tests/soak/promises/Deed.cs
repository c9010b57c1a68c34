namespace Marrowick.Soak;

/// <summary>One thing that somebody does with the game. What else follows from it depends on who it is.</summary>
/// <param name="Amount">Hours or days.</param>
/// <param name="Name">Of a button at home, or of a tab.</param>
sealed record Deed(DeedKind Kind, int Amount = 0, string Name = "")
{
    /// <summary>The game is killed after so many tenths of a second; 0 for a deed that comes to its end.</summary>
    public int KilledAfter { get; init; }

    /// <summary>Says which of the dear questions are asked after it: the same ones when other deeds are left out. 0 for none.</summary>
    public int Chance { get; init; }

    string InLevel => Amount > 0 ? $", which stands open for {Amount} hours" : "";

    public override string ToString() => Kind switch
    {
        DeedKind.Win => $"wins a level{InLevel}",
        DeedKind.Lose => $"loses a level{InLevel}",
        DeedKind.Visit => $"taps {Name}",
        DeedKind.Buy => $"buys something at {Name}{(Amount > 0 ? ", and it takes a minute to arrive" : "")}",
        DeedKind.Sleep => $"closes the game for {Amount} hours",
        DeedKind.LeaveOpen => $"leaves the game open for {Amount} hours",
        DeedKind.TurnClock => $"turns the clock by {Amount} days",
        DeedKind.OtherDevice => $"goes on at another device{(Amount > 0 ? " without a network" : "")}",
        _ => "starts the game",
    } + (KilledAfter > 0 ? $", and kills the game after {KilledAfter / 10f:0.0} s" : "");
}

enum DeedKind { Start, Win, Lose, Visit, Buy, Sleep, LeaveOpen, TurnClock, OtherDevice }
