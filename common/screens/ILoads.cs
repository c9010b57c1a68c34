namespace Marrowick;

/// <summary>The scene that stands before the game while that loads.</summary>
public interface ILoads;
