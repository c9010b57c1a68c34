namespace Marrowick;

/// <summary>A badge beside an avatar.</summary>
public sealed class UserTokenData
{
    public string TokenName = "";

    /// <summary>Text that says how the badge is earned: by the albums of its season, or by filling those of any season twice.</summary>
    public string Notice =>
        CollectionSeason.WithBadge(TokenName) is { } season ? Texts.Get("Badge_Locked", Texts.Get(season.Name)) : Texts.Get("Badge_Twice");
}
