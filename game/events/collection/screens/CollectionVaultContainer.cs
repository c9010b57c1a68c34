/*
 * Shows one chest of the vault with two things to tap: the chest tells what it holds, and the
 * button below buys it or tells what is missing. The owner passes in the shared tips and the buy
 * callback, so this node spends nothing itself. Price and colours stay unset until the owner calls
 * Refresh, which it must do again whenever the stars change.
 */
namespace Marrowick;

/// <summary>A chest of the vault in its niche, with its price in stars.</summary>
public class CollectionVaultContainer : Rect
{
    const float c_Wide = 324, c_Tall = 640, c_Chest = 334;

    readonly CollectionVaultTier m_Tier;
    readonly SlabButton m_Open;
    readonly Label m_Cost;

    public CollectionVaultContainer(CollectionVaultTier tier, Tips tips, Action<CollectionVaultTier> buy) : base(c_Wide, c_Tall)
    {
        m_Tier = tier;
        Add(new Image(new VaultNiche(MetalOf(tier)), c_Wide, c_Tall));
        // The chest is wider than its niche, so x becomes (324 - 334) / 2 = -5 and it sticks out
        // evenly. Its lower edge ends 4 units below the stand.
        var chest = Add(new BaseButton(new ChestIcon(MetalOf(tier)), c_Chest, c_Chest)).At((c_Wide - c_Chest) / 2, c_Tall * VaultNiche.Stand - c_Chest + 4);
        chest.Add(new Image(new InfoMark(), 64, 64)).At(238, -26);
        m_Open = Add(new SlabButton(Hue.Leaf, 296, 124) { Costs = true }).At(14, 558);
        m_Open.Top.Add(new Image(new StarIcon(), 66, 66)).At(51, 20);
        m_Cost = m_Open.Top.Add(new Label(Letters.On(Hue.Leaf, 62), "", 150, 80) { Align = Align.Left }).At(132, 15);
        m_Open.SetListener(() =>
        {
            // Asks for the missing amount at the tap, not at the last Refresh, and binds it for
            // the text. Zero missing leads to the purchase.
            if (CollectionManager.Ins.MissingFor(tier) is > 0 and var missing) tips.Tell(Texts.Get("Vault_Missing", missing), m_Open, new Vector2(0, 130));
            else buy(tier);
        });
        chest.SetListener(() =>
        {
            // Shifts the bubble's tail by tier: the values 0, 1 and 2 give .2, .5 and .8.
            var bubble = new RewardBubble(SpeechBubble.Side.Up, .2f + (int)tier * .3f, 220, [.. Rewards.Now(Chest.FixedRewards), .. PacksOf(tier)]);
            tips.Tell(bubble, m_Open, new Vector2(0, -84));
        });
    }

    CollectionVaultTierConfig Chest => CollectionManager.Ins.Config.VaultTiers[m_Tier];

    public static ChestIcon.Metal MetalOf(CollectionVaultTier tier) => tier switch
    {
        CollectionVaultTier.Bronze => ChestIcon.Metal.Bronze,
        CollectionVaultTier.Silver => ChestIcon.Metal.Silver,
        _ => ChestIcon.Metal.Gold,
    };

    public static IEnumerable<Reward> PacksOf(CollectionVaultTier tier) => Rewards.Now(
        CollectionManager.Ins.Config.VaultTiers[tier].FixedPacks.Select(static pack => new Reward(pack.PackType.AsReward(), pack.Amount)));

    /// <summary>Updates the price. It is grey while doubles are missing, and a tap then tells how many stars they must be worth.</summary>
    public void Refresh()
    {
        var canOpen = CollectionManager.Ins.CanOpenVault(m_Tier);
        m_Open.Hue = canOpen ? Hue.Leaf : Hue.Grey;
        m_Cost.Look = Letters.On(canOpen ? Hue.Leaf : Hue.Grey, 62);
        m_Cost.Text = $"{Chest.StarCost}";
    }
}
