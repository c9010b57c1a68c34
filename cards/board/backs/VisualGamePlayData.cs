namespace Marrowick;

/// <summary>The card backs of the player, as they are saved.</summary>
public sealed class VisualGamePlayData
{
    public string? BackCardUse;
    public List<string> BackCardHave = [];
}
