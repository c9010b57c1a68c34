namespace Marrowick.Soak;

/// <summary>One thing that a player does with the game. What else follows from it depends on the player.</summary>
/// <param name="Amount">Hours or days. Above 0, a purchase comes late, or the other device has no network.</param>
/// <param name="Name">Name of a button at home, or of a tab.</param>
sealed record Deed(DeedKind Kind, int Amount = 0, string Name = "")
{
    /// <summary>Tenths of a second after which the game is killed, or 0 if the deed comes to its end.</summary>
    public int KilledAfter { get; init; }

    /// <summary>Random number that picks the slow checks after this deed, the same ones if other deeds are left out. 0 for none.</summary>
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
