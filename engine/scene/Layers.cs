namespace Marrowick.Engine;

/// <summary>Drawing layers above the tree's own order, lowest first.</summary>
public enum Layers { NormalCard, MoveCard, EffectBooster, HightCanvas }
