namespace Marrowick;

/// <summary>The five pages of the game, from left to right.</summary>
public enum TabPage { Shop, Rank, Home, Journey, Collection }
