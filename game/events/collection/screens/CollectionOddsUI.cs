/*
 * Lists one row for each rarity in the configured weights, then two pack promises. AddRow places
 * each row at y and moves y on by reference, so the order of calls is the order on the sheet.
 */
namespace Marrowick;

/// <summary>Tells how likely each kind of card is, and what some packs promise.</summary>
public sealed class CollectionOddsUI : PopupUI
{
    const float c_Row = 110, c_Promise = 156, c_Left = 60, c_Wide = 780;

    /// <summary>
    /// Room for six rarities: 150 + 660 + 312 + 50 = 1172. Another entry in the weights needs a
    /// taller sheet.
    /// </summary>
    public CollectionOddsUI() : base("Album_Odds", 900, 150 + 6 * c_Row + 2 * c_Promise + 50, Hue.Lagoon)
    {
        IsDestroyOnClose = true; // the odds may change with the next season
        var (y, weights) = (140f, CollectionManager.Ins.Config.RarityDropWeights);
        foreach (var (rarity, weight) in weights)
        {
            var row = AddRow(ref y, c_Row, new AlbumBack(rarity == CollectionCardRarity.Golden), 54);
            for (var star = 0; star < CollectionAlbumCard.StarsOf(rarity); star++) row.Add(new Image(new StarIcon(), 62, 62)).At(130 + star * 66, 14);
            // The weights need not add up to 100: a weight of 5 in a sum of 40 reads as 12.5%.
            row.Add(new Label(Letters.OnCream(Letters.Row), $"{weight / weights.Values.Sum():0.#%}", 220, 80) { Align = Align.Right }).At(c_Wide - 256, 6);
        }
        // Arguments are evaluated from left to right, so the black pack gets the upper row.
        Label.Match(AddPromise(ref y, RewardType.Collection_Pack_Black, "Album_OddsStars"),
            AddPromise(ref y, RewardType.Collection_Pack_Royal, "Album_OddsNew"));
    }

    Label AddPromise(ref float y, RewardType pack, string key)
    {
        var row = AddRow(ref y, c_Promise, new PackIcon(pack), 110);
        return row.Add(new Label(Letters.OnCream(42), "", 600, c_Promise - 44) { Wrap = true, Align = Align.Left }.Say(key)).At(146, 14);
    }

    Image AddRow(ref float y, float height, Look picture, float width)
    {
        var row = Sheet.Add(new Image(new ListRow(), c_Wide, height - 18)).At(c_Left, y);
        // An album back keeps the shape of a card, 54 wide and about 72 tall; other pictures are
        // square.
        var tall = picture is AlbumBack ? width * CollectionCardContainer.Shape : width;
        row.Add(new Image(picture, width, tall) { Position = new Vector2(76 - c_Wide / 2, 3) });
        y += height;
        return row;
    }
}
