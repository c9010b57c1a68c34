namespace Marrowick;

/// <summary>What a day has brought, booked already.</summary>
/// <param name="Number">Of the gift in its round, from 1.</param>
/// <param name="Chest">Number of the chest that opened with it, from 0; below 0 if none did.</param>
public sealed record DailyGift(int Number, IReadOnlyList<Reward> Given, int Chest, IReadOnlyList<Reward> FromChest);
