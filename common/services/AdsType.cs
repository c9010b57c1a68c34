namespace Marrowick;

/// <summary>Ad network that is asked first. Without one, everything that waits for an ad goes on at once.</summary>
public enum AdsType { None, Max, Google }
