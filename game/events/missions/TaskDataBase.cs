namespace Marrowick;

/// <summary>A gift of the chain beside the missions.</summary>
/// <param name="taskID">Begins its saved keys.</param>
/// <param name="isFirst">Comes without a film.</param>
public sealed record TaskDataBase(string taskID, Reward Reward, bool isFirst = false);
