#pragma warning disable CS8981
namespace Marrowick;

/// <summary>How cards are dealt: one to each dock in turn, or dock after dock.</summary>
public enum distribution { Horizontal = 0, Vertical = 1 }
