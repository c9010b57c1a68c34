namespace Marrowick;

/// <summary>How the board is dressed.</summary>
public enum ThemeType { Normal, Halloween }
