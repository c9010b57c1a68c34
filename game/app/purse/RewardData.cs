namespace Marrowick;

/// <summary>A kind of reward, with a picture of its own if the usual one won't do. The amount stands in the row that holds it.</summary>
public sealed record RewardData(RewardType RewardType = RewardType.None, Look? Sprite = null);
