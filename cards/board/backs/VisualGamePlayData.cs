namespace Marrowick;

/// <summary>The player's card backs as they are saved.</summary>
public sealed class VisualGamePlayData
{
    public string? BackCardUse;
    public List<string> BackCardHave = [];
}
