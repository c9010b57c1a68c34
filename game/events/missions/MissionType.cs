namespace Marrowick;

/// <summary>What a daily mission counts. The names are saved.</summary>
public enum MissionType { CompleteLevel, WatchAds, UseBoosters, CollectZelto, CompletedluckySpin }
