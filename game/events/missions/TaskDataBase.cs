namespace Marrowick;

/// <summary>A gift of the chain beside the missions.</summary>
/// <param name="taskID">Name of the gift, with which its saved key begins.</param>
/// <param name="isFirst">True if the gift comes without a rewarded ad.</param>
public sealed record TaskDataBase(string taskID, Reward Reward, bool isFirst = false);
