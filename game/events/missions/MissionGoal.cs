namespace Marrowick;

/// <summary>What a mission asks for, and pays in coins or lives.</summary>
public sealed record MissionGoal(int Target, Reward Reward);
