namespace Marrowick;

/// <summary>What the pointer can hit on the board.</summary>
public static class HitLayer
{
    public const int Dock = 1;
    public const int PackCard = 2;
}
