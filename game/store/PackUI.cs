/*
 * Builds the popup around one countdown delegate: the clock counts it down, and IsOver calls it
 * afresh each time it is read.
 */
namespace Marrowick;

/// <summary>Base of the popups for packs that are on sale for some time.</summary>
public abstract class PackUI : OfferUI
{
    readonly Func<TimeSpan> m_Left;
    readonly RewardWell m_Goods;

    protected PackUI(string productId, string placement, Hue ribbon, Hue? cloth, Func<TimeSpan> left)
        : base(productId, placement, ribbon, FullCrate.Of(cloth, IAPManager.Ins.GetRewards(productId)), 720, 780, sunk: 158)
    {
        m_Left = left;
        Sheet.Add(new EventClock(left, 270)).At(315, 172);
        m_Goods = Sheet.Add(new RewardWell(780, 250, IAPManager.Ins.GetRewards(productId))).At(60, 270);
    }

    public override bool IsOutdated => IsOfOtherLanguage;

    public override void Open()
    {
        base.Open();
        m_Goods.PopIn();
    }

    /// <summary>
    /// Zero already counts as over, and so does a negative rest, which PackWindow.Left gives after
    /// the end.
    /// </summary>
    protected override bool IsOver => m_Left() <= TimeSpan.Zero;
}
