namespace Marrowick;

/// <summary>A badge beside an avatar.</summary>
public sealed class UserTokenData
{
    public string TokenName = "";
}
