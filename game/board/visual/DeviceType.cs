namespace Marrowick;

/// <summary>Shape of the screen.</summary>
public enum DeviceType { NormalPhone = 0, LongPhone = 1, Tablet = 2, FoldZ = 3 }
