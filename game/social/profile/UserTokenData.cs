namespace Marrowick;

/// <summary>A badge beside an avatar.</summary>
public sealed class UserTokenData
{
    public string TokenName = "";

    /// <summary>Season whose little house it shows, by the name of its place.</summary>
    public string Season = "";
}
