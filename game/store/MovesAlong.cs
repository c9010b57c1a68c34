namespace Marrowick;

/// <summary>Tag on a pack with the number of moves that come along. Hidden if there are none.</summary>
public class MovesAlong : Image
{
    readonly string m_Product;
    readonly PlaceBuyIAP m_Place;
    readonly Label m_Moves;

    public MovesAlong(string productId, PlaceBuyIAP place) : base(new MoveTag(Hue.Plum.Lip), 150, 116)
    {
        (m_Product, m_Place) = (productId, place);
        m_Moves = Add(new Label(Letters.Prize(64), "") { Position = new Vector2(0, -4) });
        Refresh();
    }

    public void Refresh()
    {
        var moves = IAPManager.MovesWith(m_Product, m_Place);
        m_Moves.Text = $"+{moves}";
        SetActive(moves > 0);
    }
}
