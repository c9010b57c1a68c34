namespace Marrowick;

/// <summary>Looks of the board on certain days of the year.</summary>
public enum ThemeType { Normal, Halloween }
