namespace Marrowick;

/// <summary>A badge beside an avatar.</summary>
public sealed class UserTokenData
{
    public string TokenName = "";

    /// <summary>What brings it: each season has its own, and one is for who does it once more.</summary>
    public string Notice =>
        CollectionSeason.WithBadge(TokenName) is { } season ? Texts.Get("Badge_Locked", Texts.Get(season.Name)) : Texts.Get("Badge_Twice");
}
