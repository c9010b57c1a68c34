namespace Marrowick;

/// <summary>The network asked first. Without one, everything that waits for an ad goes on at once.</summary>
public enum AdsType { None, Max, Google }
