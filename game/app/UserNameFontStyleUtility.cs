namespace Marrowick;

/// <summary>How a player's name is written on boards and profiles.</summary>
public static class UserNameFontStyleUtility
{
    /// <summary>Comes with the season pass.</summary>
    public const string ZeltoPassFontName = "BP01";

    /// <param name="plain">Of those who have no style of their own, as it fits the place where the name stands.</param>
    public static TextLook Of(string fontName, TextLook plain) => fontName == ZeltoPassFontName ? Letters.Prize(plain.Size) : plain;
}
