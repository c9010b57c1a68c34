namespace Marrowick;

public sealed partial class PrizeUI
{
    /// <summary>Middle of the chest, where its prizes come out.</summary>
    static readonly Vector2 s_Middle = new(0, -300);

    const int c_InARow = 6;

    readonly Image m_Ground;
    readonly TitleRibbon m_Title;
    readonly Label m_Name;
    readonly Image m_Chest;

    /// <summary>Holds the prizes while they hang in the air.</summary>
    readonly Rect m_Prizes;

    /// <summary>Fills the screen: a tap anywhere claims the prizes, as the button does.</summary>
    readonly BaseButton m_Anywhere;
    readonly TextButton m_Claim;

    public PrizeUI()
    {
        Add(new Dimmer(.5f));
        m_Ground = Add(new Image());
        m_Ground.Stretch();
        Add(new Image(new RaysLook(20, .34f, "#FFFDE0"), 2500, 2500)).Spin();
        Add(new Image(new Halo("#FFF6B0", .95f), 1300, 1300) { Position = new Vector2(0, -100) });
        m_Anywhere = Add(new BaseButton());
        m_Anywhere.Stretch();
        m_Chest = Add(new Image(null, 680, 680));
        m_Prizes = Add(new Rect());
        m_Title = Add(new TitleRibbon(Hue.Coral, "", 760, 150) { Position = new Vector2(0, 695) });
        m_Name = Add(new Label(Letters.Prize(76), "", 740, 100) { Position = new Vector2(0, 564) });
        m_Claim = Add(new TextButton(Hue.Leaf, "Claim", 460, 156) { Position = new Vector2(0, -780) });
    }

    /// <summary>Returns place and size of each prize: in arcs above the chest, or in the middle for a single one without a chest.</summary>
    static IEnumerable<(Vector2 Place, float Size)> Places(int count, bool hasChest)
    {
        if (!hasChest && count == 1) return [(Vector2.Zero, 420)];
        if (count > c_InARow) return [.. Row((count + 1) / 2, 80, 160), .. Row(count / 2, -115, 160)];
        return Row(count, 0, count == 1 ? 300 : 232);
    }

    /// <summary>Returns place and size of each prize in one row, which is an arc.</summary>
    /// <param name="up">Height above the place of a single row.</param>
    static IEnumerable<(Vector2 Place, float Size)> Row(int count, float up, float size)
    {
        var apart = MathF.Min(243, 728f / Math.Max(1, count - 1));
        return Enumerable.Range(0, count).Select(i =>
        {
            var x = (i - (count - 1) / 2f) * apart;
            return (new Vector2(x, 375 + up - 180 * x * x / (364 * 364)), count == 1 ? size : MathF.Min(size, apart * 1.05f));
        });
    }
}
