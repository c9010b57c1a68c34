namespace Marrowick;

/// <summary>What lies behind the board: the coloured ground and the awning of the level's type.</summary>
public sealed class BoardGround : Rect
{
    public void Show(TypeLevel type) { }
}
