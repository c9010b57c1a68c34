namespace Marrowick.Engine;

/// <summary>Drawing layers above the tree's own order, lowest first.</summary>
public enum Layers { Resting, Moving, Effects, Top }
