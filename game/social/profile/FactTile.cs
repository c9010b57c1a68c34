/*
 * Lays out one PlayerFact as a picture, a number and a name, in a wide or a tall shape. The
 * constructor builds all that stays the same, and Show fills in the number later and can be called
 * again when the player's data changes. A tap tells the explanation through the Tips that the
 * caller passes in, so several tiles can share one.
 */
namespace Marrowick;

/// <summary>Tile with one of a player's statistics. A tap explains it.</summary>
public class FactTile : BaseButton
{
    readonly PlayerFact m_Fact;
    readonly Label m_Number;

    /// <param name="isWide">True if the picture stands beside the number, not above it.</param>
    public FactTile(PlayerFact fact, Tips tips, bool isWide) : base(new ListRow { Radius = isWide ? 40 : 34 }, isWide ? 452 : 180, isWide ? 164 : 236)
    {
        m_Fact = fact;
        SizeClick = .96f;
        var (picture, size) = isWide ? (new FactDisc(fact.Picture, fact.Hue), 124) : (fact.Picture, 94f);
        var sign = Face!.Add(new Image(picture, size, size)).At(isWide ? 22 : 43, isWide ? 20 : 11);
        m_Number = Face.Add(new Label(Letters.OnCream(isWide ? 70 : 64), "–", isWide ? 264 : 164));
        var name = Face.Add(new Label(Letters.Note(isWide ? 36 : 30), "", isWide ? 264 : 164, 62) { Wrap = !isWide, LineSpacing = .9f });
        name.Say(fact.Key);
        if (isWide)
        {
            m_Number.Align = name.Align = Align.Left;
            (m_Number.Position, name.Position) = (new Vector2(74, 24), new Vector2(74, -37));
        }
        else (m_Number.Position, name.Position) = (new Vector2(0, -20), new Vector2(0, -78));
        // A fact without a function is grey, and its number stays at the dash because Show skips
        // it.
        Face.Grey = fact.Of == null;
        SetListener(() =>
        {
            tips.Tell(fact.Explanation, sign, new Vector2(0, size / 2));
            tips.HideSoon();
        });
    }

    public void Show(PlayerEntry player)
    {
        if (m_Fact.Of != null) m_Number.Text = m_Fact.Of(player).ToString("N0");
    }
}
