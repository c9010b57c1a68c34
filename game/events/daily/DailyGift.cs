namespace Marrowick;

/// <summary>What a day has brought, booked already.</summary>
/// <param name="Chest">Number of the chest that opened with it, from 0; below 0 if none did.</param>
public sealed record DailyGift(IReadOnlyList<Reward> Given, int Chest, IReadOnlyList<Reward> FromChest);
