namespace Marrowick;

/// <summary>Look of the board.</summary>
public enum ThemeType { Normal = 0, Halloween = 1 }
