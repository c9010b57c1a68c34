namespace Marrowick;

/// <summary>Today's gift and the chest that opened with it, both booked already.</summary>
/// <param name="Number">Number of the gift in its round, from 1.</param>
/// <param name="Chest">Number of the chest that opened with it, from 0; below 0 if none did.</param>
public sealed record DailyGift(int Number, IReadOnlyList<Reward> Given, int Chest, IReadOnlyList<Reward> FromChest);
