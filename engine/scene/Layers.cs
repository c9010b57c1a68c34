namespace Marrowick.Engine;

/// <summary>Drawing layers above the tree's own order, lowest first.</summary>
public static class Layers
{
    public const string Default = "Default";
    public const string BackCard = "BackCard";
    public const string NormalCard = "NormalCard";
    public const string MoveCard = "MoveCard";
    public const string EffectBooster = "EffectBooster";
    public const string HightCanvas = "HightCanvas";

    internal static int Rank(string layer) => layer switch
    {
        Default => 0,
        BackCard => 1,
        NormalCard => 2,
        MoveCard => 3,
        EffectBooster => 4,
        HightCanvas => 5,
        _ => throw new ArgumentException($"no layer named {layer}"),
    };
}
